/*
 * Turns calendar entries into the views that the events screen lists. Entries that can't be shown
 * to this player are dropped first, then each one gets its status from the clock, its state and
 * the player's score, and those left INVALID are dropped too.
 */
using System.Globalization;

namespace Kelvo.Game;

/// <remarks>An event is announced before it begins, and can be looked at for a while by whoever took part in it.</remarks>
public partial class EVENTS_BUTTON_FUNCTIONS
{
    /// <summary>In the order in which they are listed.</summary>
    public enum EVENT_STATUS
    {
        /// <summary>
        /// EVENTS sorts by these values, so moving a member reorders the screen.
        /// </summary>
        EVENT_LIVE,
        EVENT_PREVIEW,
        EVENT_REVIEW,
        INVALID,
    }

    /// <param name="start">In seconds since 1970, as its end.</param>
    public sealed record CALENDAR_VIEW(string id, string event_key, EVENT_STATUS event_status, long start, long end);

    static List<CALENDAR_VIEW> get_shown_events() =>
        [.. manager.calendar_view_events.Where(is_shown_to_player).Select(get_view).Where(view => view.event_status != EVENT_STATUS.INVALID)];

    static bool is_shown_to_player(EVENTS_CALENDAR_ENTRY entry)
    {
        var assets = MILESTONE_MANAGER.milestone_so.value.get_assets(entry.event_key);
        return assets.is_event && entry.dates.Count > 0 && (!assets.is_milestone || manager.milestones_active_for_player);
    }

    static CALENDAR_VIEW get_view(EVENTS_CALENDAR_ENTRY entry)
    {
        // Only the first period counts. It exists because is_shown_to_player has already turned
        // away entries without dates.
        var (start, end) = (get_epoch(entry.dates[0].from), get_epoch(entry.dates[0].to));
        return new(entry.id, entry.event_key, get_status(entry, start, end), start, end);
    }

    static EVENT_STATUS get_status(EVENTS_CALENDAR_ENTRY entry, long start, long end)
    {
        var table = MILESTONE_MANAGER.milestone_so.value;
        var now = UTILITIES.get_real_world_epoch();

        // The start belongs to the event, the end doesn't. An entry marked done before its end
        // falls through to the review check below.
        if (now >= start && now < end && entry.state != EVENTS_CALENDAR_ENTRY.STATE_DONE)
            return EVENT_STATUS.EVENT_LIVE;

        if (table.get_assets(entry.event_key).hide_event_if_inactive)
            return EVENT_STATUS.INVALID;

        // With a preview of 60 minutes and a start at 10000, it is announced from 6400 on.
        if (now < start)
            return now >= start - table.default_preview_minutes * GLOBAL.SECONDS_PER_MINUTE ? EVENT_STATUS.EVENT_PREVIEW : EVENT_STATUS.INVALID;

        // Only a player with a score above zero in this very event gets to look back at it.
        return now < end + table.default_review_minutes * GLOBAL.SECONDS_PER_MINUTE && manager.qualified_event_content.Exists(view => view.id == entry.id && view.score > 0)
            ? EVENT_STATUS.EVENT_REVIEW
            : EVENT_STATUS.INVALID;
    }

    /// <summary>
    /// The invariant culture keeps the device's language from changing how a date is read.
    /// </summary>
    static long get_epoch(string date) => DateTimeOffset.Parse(date, CultureInfo.InvariantCulture).ToUnixTimeSeconds();
}
