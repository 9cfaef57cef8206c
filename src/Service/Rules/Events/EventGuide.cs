/*
 * Answers the game's request for the calendar of events. Show gathers the events of three weeks,
 * writes an entry for each, and adds views with the player's progress, made by Milestones, for
 * those that run or are over. StateOf decides both the state in an entry and the list that an
 * event falls into.
 */
using System.Globalization;
using Kelvo.Model.Cloud;
using Kelvo.Model.Rules;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Rules.Events;

/// <summary>Tells the game which events there were last week, are this week and will be in the next.</summary>
sealed class EventGuide(ServiceClock clock, EventCalendar calendar, Milestones milestones)
{
    public MILESTONE_CALENDAR_RESPONSE Show(Account player)
    {
        // In week 10 these are weeks 9, 10 and 11. In week 0 the first is -1, for which the
        // calendar has no events.
        var events = Enumerable.Range(ServiceClock.WeekOf(clock.Now) - 1, 3).SelectMany(calendar.OfWeek).ToList();
        return new()
        {
            upcoming_events = [.. events.Select(ShowEntry)],
            running_events = InState(EVENTS_CALENDAR_ENTRY.STATE_RUNNING),
            done_events = InState(EVENTS_CALENDAR_ENTRY.STATE_DONE),
        };

        // Pending events get no view; they appear only among the entries.
        List<EVENT_VIEW> InState(string state) =>
            [.. events.Where(each => StateOf(each) == state).Select(each => milestones.Show(player, each))];
    }

    /// <summary>No event has a board.</summary>
    public static MILESTONE_LEADERBOARD_RESPONSE ShowBoard(Account player) =>
        new() { code = MILESTONE_LEADERBOARD_RESPONSE_CODE.NO_MILESTONE_LEADERBOARD_FOUND };

    /// <summary>The game asks for an entry of every event, whatever its state.</summary>
    EVENTS_CALENDAR_ENTRY ShowEntry(CalendarEvent each) => new()
    {
        id = each.Id,
        name = each.Key,
        state = StateOf(each),
        content_json = WireJson.Write(new EVENTS_CALENDAR_CONTENT { content = { phases = [each.ShowPhase()] } }),
        dates = [new(Write(each.Start), Write(each.End))],
    };

    /// <summary>
    /// The start belongs to the event and the end does not, just as in EventCalendar.RunningAt: at
    /// the very moment of End it is done.
    /// </summary>
    string StateOf(CalendarEvent each) =>
        clock.Now < each.Start ? EVENTS_CALENDAR_ENTRY.STATE_PENDING
        : clock.Now < each.End ? EVENTS_CALENDAR_ENTRY.STATE_RUNNING
        : EVENTS_CALENDAR_ENTRY.STATE_DONE;

    /// <summary>
    /// The offset comes from the kind of the DateTime: UTC gives +00:00, any other kind the offset
    /// of the machine's time zone.
    /// </summary>
    static string Write(DateTime moment) => new DateTimeOffset(moment).ToString("yyyy-MM-ddTHH:mm:sszzz", CultureInfo.InvariantCulture);
}
