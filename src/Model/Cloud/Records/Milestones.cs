/*
 * Carries the answers about milestone events: the calendar, the claiming of score rewards and the
 * event's leaderboard. The calendar answer sorts events into three lists, of which the upcoming
 * ones are entries with their phases packed as JSON text, while the others are ready views. A
 * reader unpacks that text in a second step, into EVENTS_CALENDAR_CONTENT.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Rules;

namespace Kelvo.Model.Cloud;

public enum MILESTONE_CALENDAR_RESPONSE_CODE
{
    SUCCESS,
    ERROR,
}

public record MILESTONE_CALENDAR_RESPONSE
{
    public MILESTONE_CALENDAR_RESPONSE_CODE code;
    public List<EVENTS_CALENDAR_ENTRY> upcoming_events = [];
    public List<EVENT_VIEW> running_events = [];
    public List<EVENT_VIEW> done_events = [];
}

/// <summary>An event that is still to come.</summary>
public record EVENTS_CALENDAR_ENTRY
{
    public const string STATE_PENDING = "pending";
    public const string STATE_RUNNING = "running";
    public const string STATE_DONE = "done";

    public string id = "";
    public string name = "";
    /// <summary>
    /// Text, not an enum, so it is compared with the constants above; left unset, it equals none of
    /// them.
    /// </summary>
    public string state = "";
    public string event_key = "";
    /// <summary>
    /// Left empty, WireJson.Read gives null for it and not an empty content.
    /// </summary>
    public string content_json = "";
    public List<CalendarDateRange> dates = [];
}

/// <summary>What <see cref="EVENTS_CALENDAR_ENTRY.content_json"/> holds.</summary>
public record EVENTS_CALENDAR_CONTENT
{
    public PHASES content = new();

    public record PHASES
    {
        public List<EventPhase> phases = [];
    }
}

public record CalendarDateRange(string from, string to);

public enum MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE_CODE
{
    SUCCESS,
    ERROR,
}

public record MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE
{
    public MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE_CODE code;
    public List<EVENT_VIEW> views = [];

    /// <summary>What was granted; the quantities stand in the same order.</summary>
    public List<string> claimed_reward_ids = [];
    /// <summary>
    /// Paired by index: quantity 2 belongs to id 2, so both lists must grow together.
    /// </summary>
    public List<long> claimed_reward_quantities = [];
}

public enum MILESTONE_LEADERBOARD_RESPONSE_CODE
{
    SUCCESS,
    NO_MILESTONE_LEADERBOARD_FOUND,
    NO_RANKINGS_LIST_FOUND,
    NO_USER_DATA_FOUND_FOR_RANKING_USER_ID,
}

public record MILESTONE_LEADERBOARD_RESPONSE
{
    public MILESTONE_LEADERBOARD_RESPONSE_CODE code;
    public List<LEADERBOARD_SERVER_ENTRY> top_100_rankings = [];
    public List<LEADERBOARD_SERVER_ENTRY> find_me_rankings = [];
}
