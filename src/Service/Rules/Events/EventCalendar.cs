/*
 * Makes the events of a week from the content's table: effects of one day, a milestone for the
 * whole week and, beside one certain milestone, a rush that ends with it. Make lays them out,
 * OfWeek keeps the finished week, and RunningAt and Find both go through OfWeek. Neither the
 * player nor the current time plays a part, so a week's number alone settles its ids and dates.
 */
using System.Globalization;
using Kelvo.Service.Content;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Events;

/// <summary>The events of every week, the same for every player. Their ids end in the running number of the week.</summary>
sealed class EventCalendar(GameContent content)
{
    const string ScorePerUnit = "1";

    readonly EventTable table = content.Events;
    readonly Dictionary<int, List<CalendarEvent>> weeks = [];

    /// <summary>No event lasts longer than its week.</summary>
    public IEnumerable<CalendarEvent> RunningAt(DateTime moment) =>
        OfWeek(ServiceClock.WeekOf(moment)).Where(each => each.Start <= moment && moment < each.End);

    public IReadOnlyList<CalendarEvent> OfWeek(int week)
    {
        if (!weeks.TryGetValue(week, out var events))
            weeks.Add(week, events = [.. Make(week)]);
        return events;
    }

    /// <summary>An event that a player has taken part in; none when it has been abolished since.</summary>
    public CalendarEvent? Find(string id) =>
        int.TryParse(Ids.LastPart(id), NumberStyles.None, CultureInfo.InvariantCulture, out var week)
            ? OfWeek(week).FirstOrDefault(each => each.Id == id)
            : null;

    IEnumerable<CalendarEvent> Make(int week)
    {
        // A clock without a battery begins in the first days of 1970.
        if (week < 0)
            yield break;

        var monday = ServiceClock.StartOfWeek(week);
        var nextMonday = monday.AddDays(7);

        foreach (var (name, effect) in table.Effects)
        {
            var day = DayOf(effect.Weekday);
            yield return new(IdOf(name), effect.Key, day, day.AddDays(1), [new(effect.Rule, $"{effect.Value}")], []);
        }

        // Milestones take turns by the week's number: with 4 in the table, week 9 has the one at
        // index 1. Adding one or changing their order gives weeks another milestone and so other
        // ids, and scores kept under the old ids are no longer found.
        var (milestoneName, milestone) = table.MilestonesInTurn.ElementAt(week % table.MilestonesInTurn.Count);
        // Milestones reads the cap at the player's stage as the index of the last open step, so a
        // 4 opens five steps.
        var cap = new RULE_JSON { type = MILESTONE_TYPE.MILESTONE_CAP, stage_cap = table.MilestoneStepsByStage };
        // The rule that scores must stand first: it becomes MainRule, and Scores multiplies by its
        // value.
        yield return new(
            IdOf(milestoneName), milestone.Key, monday, nextMonday, [new(milestone.Rule, ScorePerUnit), new(cap, "")],
            StepsOf(milestone.Steps, [.. table.MilestoneRewards, milestone.LastReward]));

        var rush = table.RedStarRush;
        if (rush.Beside != milestoneName)
            yield break;

        var forExperienced = new RULE_JSON { type = MILESTONE_TYPE.REQUIRE_MIN, currency = "player_xp" };
        yield return new(
            IdOf("milestone_rush"), rush.Key, DayOf(rush.FirstWeekday), nextMonday,
            [new(rush.Rule, ScorePerUnit), new(forExperienced, $"{rush.FromPlayerXp}")], StepsOf(rush.Steps, rush.Rewards));

        // The week must stay the last part, because Find reads it from there to know which week to
        // look in.
        string IdOf(string name) => $"events.{name}.{week}";
        // DayOfWeek begins with Sunday as 0, but these weeks begin on Monday: Monday gives (1 + 6)
        // % 7 = 0 days, Sunday (0 + 6) % 7 = 6.
        DateTime DayOf(DayOfWeek weekday) => monday.AddDays(((int)weekday + 6) % 7);
    }

    /// <summary>
    /// Scores and rewards belong together by position, and Zip drops what one list has beyond the
    /// other. A reward must name exactly one currency, or Single throws.
    /// </summary>
    static List<EventStep> StepsOf(int[] scores, Dictionary<string, int>[] rewards) =>
    [
        .. scores.Zip(rewards, (score, reward) => new EventStep(score, Ids.Currency(reward.Single().Key), reward.Single().Value)),
    ];
}
