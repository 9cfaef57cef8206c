using Kelvo.Model.Content;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;

namespace Kelvo.Service.Rules.Pass;

/// <summary>The seasons of the pass: one follows the other, for ever.</summary>
sealed class Seasons(GameContent content)
{
    readonly BattlePassTable table = content.BattlePass;
    readonly BATTLE_PASS_CONTENT pass = content.The<BATTLE_PASS_CONTENT>();
    readonly Dictionary<int, Season> made = [];

    public Season At(DateTime moment) => Get(ServiceClock.WeekOf(moment) * 7 / table.Days);

    public Season Get(int number)
    {
        if (!made.TryGetValue(number, out var season))
            made.Add(number, season = Make(number));
        return season;
    }

    Season Make(int number)
    {
        var start = ServiceClock.StartOfWeek(number * table.Days / 7);
        var pieces = "prowler_pieces." + table.ProwlersInTurn[number % table.ProwlersInTurn.Length];
        return new Season(
            number,
            Track(pass.free_event, table.Levels.Select(level => level.Free)),
            Track(pass.premium_event, table.Levels.Select(level => level.Premium)));

        // A track is an event like any other, except that no rule counts for its score.
        CalendarEvent Track(string name, IEnumerable<Dictionary<string, int>> rewards) =>
            new($"{name}.s{number}", name, start, start.AddDays(table.Days), [], [.. rewards.Select((reward, index) =>
            {
                var (currency, amount) = reward.Single();
                return new EventStep(index * table.TokensALevel, Ids.Currency(currency == BattlePassTable.PassPieces ? pieces : currency), amount);
            })]);
    }
}

/// <param name="Free">What everybody gets for tokens.</param>
/// <param name="Premium">What comes on top of it for those who have bought the pass.</param>
sealed record Season(int Number, CalendarEvent Free, CalendarEvent Premium)
{
    /// <summary>The game files everything about a season under the last part of its event's id.</summary>
    public string Key => Ids.LastPart(Free.Id);

    public bool Contains(DateTime moment) => Free.Start <= moment && moment < Free.End;
}
