/*
 * Wraps the backend's view of a timed event and forwards its values through read-only properties,
 * so a change to the wrapped object shows here at once. The player's own claim state sits beside
 * it in stat_json and starts at its defaults.
 */
using Kelvo.Model.Backend;

namespace Kelvo.Model.Rules;

/// <summary>A timed event together with the player's own progress in it.</summary>
public class EVENT_VIEW(TimedEventView backend_event_view)
{
    public class STAT_JSON
    {
        public int next_claim_index;
        public bool rank_rewards_claimed;
        public double running_total;
        public bool start_mail_sent;
    }

    public TimedEventView backend_event_view = backend_event_view;
    public STAT_JSON stat_json = new();

    public TimedEventView event_view => backend_event_view;
    public string id => event_view.Id;
    public string name => event_view.Name;
    public string leaderboardId => event_view.LeaderboardId;
    public double score => event_view.Score;
    public long rank => event_view.Rank;
    public long secondsRemaining => event_view.SecondsRemaining;
    public DateTime endTime => event_view.EndTime;
    public List<EventReward> scoreRewards => event_view.ScoreRewards;
    public List<EventReward> rankRewards => event_view.RankRewards;
    public List<EventReward> groupRewards => event_view.GroupRewards;
    public EventPhase? currentPhase => event_view.CurrentPhase;
    public List<EventPhase> allPhases => event_view.AllPhases;

    /// <summary>
    /// An event without a name is inactive even with time left, and at exactly 0 seconds remaining
    /// it is over.
    /// </summary>
    public bool is_active => !string.IsNullOrEmpty(name) && secondsRemaining > 0;

    /// <summary>
    /// Writes through to the wrapped object, so other holders of the same TimedEventView see the
    /// new score too.
    /// </summary>
    public void correct_event_score(double new_score) => event_view.Score = new_score;
}
