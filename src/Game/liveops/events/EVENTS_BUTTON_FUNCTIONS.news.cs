/*
 * Counts the events that are news to the player and keeps in the save data which were seen.
 * remember_events gives each event that is not in review an entry; get_news pairs entries with the
 * calendar by id, so set_events_seen and get_number_of_new_events pass over an event until it has
 * one.
 */
namespace Kelvo.Game;

/// <remarks>An event is news twice: when it is announced, and when it begins.</remarks>
public partial class EVENTS_BUTTON_FUNCTIONS
{
    /// <summary>The player has the events before their eyes.</summary>
    public static void set_events_seen()
    {
        foreach (var (view, seen) in get_news())
        {
            seen.preview_event_seen = true;
            // Seen during the preview, an event keeps active_event_seen false, so it counts as new
            // once more when it goes live.
            seen.active_event_seen |= view.event_status == EVENT_STATUS.EVENT_LIVE;
        }

        F2P_SAVE_MANAGER.get().save_non_user_data();
    }

    static int get_number_of_new_events() =>
        get_news().Count(news => !(news.view.event_status == EVENT_STATUS.EVENT_LIVE ? news.seen.active_event_seen : news.seen.preview_event_seen));

    /// <summary>What is over is forgotten.</summary>
    static void remember_events()
    {
        var app_data = F2P_SAVE_MANAGER.get_app_data();
        var events = manager.calendar_events.Where(view => view.event_status != EVENT_STATUS.EVENT_REVIEW).ToList();
        app_data.events_data.RemoveAll(seen => !events.Exists(view => view.id == seen.event_entry_id));

        // The filter runs view by view while entries are added, so an id that occurs twice still
        // gets one entry.
        foreach (var view in events.Where(view => !app_data.events_data.Exists(seen => seen.event_entry_id == view.id)))
            app_data.events_data.Add(new() { event_entry_id = view.id, event_start_epoch = view.start, event_end_epoch = view.end, active_event = true, preview_event = true });

        F2P_SAVE_MANAGER.get().save_non_user_data();
    }

    static IEnumerable<(CALENDAR_VIEW view, APP_DATA.EVENTS_DATA seen)> get_news() =>
        from view in manager.calendar_events
        join seen in F2P_SAVE_MANAGER.get_app_data().events_data on view.id equals seen.event_entry_id
        select (view, seen);
}
