using System.Text.Json;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

/// <remarks>The calendar: the events of last week, this week and the next, and what the player has reached in them.</remarks>
public partial class MILESTONE_MANAGER
{
    Task? latest_events_task;

    /// <summary>Those that the player sees: running ones first, then those that are just over.</summary>
    public List<EVENT_VIEW> qualified_milestone_content { get; private set; } = [];

    /// <inheritdoc cref="qualified_milestone_content"/>
    public List<EVENT_VIEW> qualified_event_content { get; private set; } = [];

    /// <summary>What the calendar says of the events that are for this player.</summary>
    public List<EVENTS_CALENDAR_ENTRY> calendar_view_events { get; private set; } = [];

    /// <summary>Those of them that the events screen shows, in the order of the calendar.</summary>
    public List<EVENTS_BUTTON_FUNCTIONS.CALENDAR_VIEW> calendar_events { get; set; } = [];

    bool is_forcing_events_update => latest_events_task is { IsCompleted: false };

    /// <summary>Everybody who asks while a calendar is on its way gets the same one.</summary>
    public Task force_get_latest_milestone_events_async() =>
        is_forcing_events_update ? latest_events_task! : latest_events_task = get_latest_events();

    async Task get_latest_events()
    {
        if (!events_active_for_player)
            return;

        var reply = await RETRY_ENDPOINT.call(
            () => new KelvoMicroserviceClient().milestone_calendar(), nameof(KelvoMicroserviceClient.milestone_calendar), silent: true);

        // Without an answer to the question everything stays as it was. Meanwhile somebody else may have signed in.
        if (reply.code == MILESTONE_CALENDAR_RESPONSE_CODE.SUCCESS && reply.upcoming_events.Count > 0 && instance.value == this)
            process_forced_events(reply);
    }

    void process_forced_events(MILESTONE_CALENDAR_RESPONSE reply)
    {
        var running = reply.running_events.Where(check_requirements_met).ToList();
        var reviewed = reply.done_events.Where(view => check_requirements_met(view) && is_in_review(view)).ToList();

        calendar_view_events = [.. reply.upcoming_events.Where(entry => is_for_player(entry, reply))];
        qualified_event_content = [.. running.Concat(reviewed).Where(view => get_assets(view).is_event)];
        qualified_milestone_content = [.. latest_first(running), .. latest_first(reviewed)];
        apply_effects(running);

        // Who listens may want the calendar anew, which is not possible before this one is done.
        latest_events_task = null;
        milestone_manager_content_updated_delegate.raise?.Invoke(true);

        static IEnumerable<EVENT_VIEW> latest_first(IEnumerable<EVENT_VIEW> views) =>
            views.Where(view => event_is_milestone(view.event_view)).OrderByDescending(view => view.endTime);
    }

    static bool is_in_review(EVENT_VIEW view) =>
        UTILITIES.get_real_world_epoch() - BASE_UTILITIES.get_epoch_from_date_time(view.endTime)
            < milestone_so.value.default_review_minutes * GLOBAL.SECONDS_PER_MINUTE;

    bool is_for_player(EVENTS_CALENDAR_ENTRY entry, MILESTONE_CALENDAR_RESPONSE reply)
    {
        var phases = entry.state switch
        {
            EVENTS_CALENDAR_ENTRY.STATE_PENDING => get_event_phases(entry) is { } announced && check_requirements_met(announced) ? announced : null,
            EVENTS_CALENDAR_ENTRY.STATE_RUNNING => find(reply.running_events) is { } running && check_requirements_met(running) ? running.allPhases : null,
            EVENTS_CALENDAR_ENTRY.STATE_DONE => find(reply.done_events)?.allPhases,
            _ => BASE_UTILITIES.UNHANDLED(entry.state, (List<EventPhase>?)null),
        };

        entry.event_key = phases?.FirstOrDefault()?.Name ?? "";
        return phases != null;

        EVENT_VIEW? find(List<EVENT_VIEW> views) => views.Find(view => view.id == entry.id);
    }

    static List<EventPhase>? get_event_phases(EVENTS_CALENDAR_ENTRY entry)
    {
        try
        {
            return WireJson.Read<EVENTS_CALENDAR_CONTENT>(entry.content_json)?.content.phases;
        }
        catch (JsonException error)
        {
            GLOBAL.DEBUG_ERROR($"Error deserialising event {entry.id} content: {error.Message}");
            return null;
        }
    }

    void forget_events()
    {
        calendar_view_events = [];
        calendar_events = [];
        qualified_event_content = [];
        qualified_milestone_content = [];
    }
}
