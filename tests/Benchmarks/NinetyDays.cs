/*
 * Lets weak, average and strong players live through many days and prints what they have beside
 * what is expected. Run gives each kind a thread with a Lives, which plays its players one after
 * another and, after each day, adds the figures due on it to Sums. Once the threads have ended,
 * Print turns the sums into means. Only the calls of Measure.Within decide whether the run passes.
 * Leave is a separate way in, which plays one player and keeps the data.
 */
using System.Globalization;
using static Kelvo.Model.Content.BATTLE_PASS_TOKEN_CONTENT;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Benchmarks;

/// <summary>
/// Players of three kinds live for ninety days with the real service, whose clock is moved on. What they have then should be
/// what the economy was made for.
/// </summary>
static class NinetyDays
{
    public const string Command = "days";
    const int Days = 90;
    const int Players = 10;
    const int DaysLeft = 30;
    const double MostOff = 0.15;
    const double MostMegabytes = 20;
    const double MostMillisecondsACall = 5;

    /// <summary>A Monday on which a season begins.</summary>
    static readonly DateTimeOffset firstDay = new(2026, 1, 19, 0, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Their order counts: a kind's index here also finds its Lives and its row in each figure's
    /// Expected.
    /// </summary>
    static readonly Habits[] kinds = [Habits.Weak, Habits.Average, Habits.Strong];

    /// <summary>
    /// Each figure has its name, how it is read, the days, and then a row for each kind. A row
    /// needs as many values as there are days, since Zip silently drops a day without a partner.
    /// </summary>
    static readonly Figure[] figures =
    [
        new("Player level", player => player.Level, [1, 2, 7, 14, 30, 60, 90],
            [2, 3.2, 7.9, 11.8, 16.9, 22, 25], [4.4, 7.7, 14.8, 18.9, 24.1, 31, 35.9], [8.7, 12.2, 20, 26, 34, 43.9, 50.6]),
        new("Cash, in costs of a round", player => (double)player.Service.Cash / player.Cost, [1, 7, 30, 60, 90],
            [6.5, 7.4, 12.4, 14.9, 13.7], [4.8, 15, 20.1, 18.1, 18.5], [14.4, 15, 18.8, 15.9, 15]),
        new("Gold", player => player.Service[GOLD_ID], [1, 7, 30, 60, 90],
            [313, 1235, 1105, 1135, 1113], [622, 1250, 1120, 760, 812], [818, 1099, 966, 856, 768]),
        new("Energy", player => player.Service.Energy, [1, 7, 30, 90],
            [30, 80, 75, 25], [33, 36, 23, 17], [20, 14, 14, 15]),
        new("Prowlers", player => player.Service.Prowlers.Count(), [1, 7, 30, 90],
            [2.2, 3, 7.1, 8.4], [2.5, 5.9, 8.2, 9.3], [2.9, 7.1, 9, 10]),
        new("Highest prowler level", player => player.Service.Prowlers.Max(player.LevelOf), [90], [22.3], [29.5], [41.4]),
        new("League", player => player.Service.Account.Document.Standing.Tier, [85], [4.1], [8.2], [11]),
        new("Level of the pass", PassLevelOf, [28, 56, 84], [16, 20, 19], [30, 30, 30], [30, 30, 30]),
        new("Cases opened a day", player => (double)player.Tally.Cases / Days, [90], [3.2], [7.3], [19.1]),
        new("Head-to-heads won, %", player => Share(player.Tally.HeadToHeads), [90], [54], [65], [92]),
        new("Finals won, %", player => Share(player.Tally.Finals), [90], [65], [71], [89]),
        new("Milestone steps a week", player => player.Tally.MilestoneSteps * 7.0 / Days, [90], [3.1], [6.6], [9.9]),
    ];

    public static void Run(int players = Players, int days = Days)
    {
        // Each kind has a game of its own, and a game belongs to its thread.
        var lives = kinds.Select(kind => new Lives(kind, players, days)).ToList();
        var threads = lives.ConvertAll(each => new Thread(each.Run));
        threads.ForEach(thread => thread.Start());
        // Nothing may be read from the lives before this, as their threads write to them without a
        // lock.
        threads.ForEach(thread => thread.Join());

        for (var kind = 0; kind < kinds.Length; kind++)
        {
            Console.WriteLine($"{kinds[kind].Name} player after {days} days, mean of {players}:");
            // Added up over all players, not a mean, and one missed round is enough to fail.
            Measure.Within("  rounds that could not be started", lives[kind].RoundsMissed, 0, "rounds");
            Measure.Within("  largest database", lives[kind].LargestDatabase / 1e6, MostMegabytes, "MB");
            Measure.Within("  one call on the last day", lives[kind].CallMilliseconds, MostMillisecondsACall, "ms");
            foreach (var (figure, sums) in figures.Zip(lives[kind].Sums))
                Print(figure, kind, sums, players, days);
        }
    }

    /// <summary>Somebody plays for the thirty days until yesterday, and leaves a data folder that the game can open.</summary>
    public static void Leave(string folder, string kind)
    {
        using var rounds = new PaperRounds();
        // The name has to match a kind exactly, or Single throws. Day 0 is thirty days before
        // today in UTC, so the last one played, day 29, is yesterday.
        using var player = new DailyPlayer(kinds.Single(each => each.Name == kind), rounds, DateTime.UtcNow.Date.AddDays(-DaysLeft), seed: 1);
        for (var day = 0; day < DaysLeft; day++)
            player.PlayDay(day);
        player.Service.Leave(folder);
    }

    sealed class Lives(Habits kind, int players, int days)
    {
        /// <summary>
        /// Totals over all players, with a column for each day of the figure. Print divides them.
        /// </summary>
        public double[][] Sums { get; } = [.. figures.Select(figure => new double[figure.Days.Length])];
        public int RoundsMissed { get; private set; }
        public long LargestDatabase { get; private set; }
        public double CallMilliseconds { get; private set; }

        public void Run()
        {
            // Made here and not in the constructor, which runs on the caller's thread. All players
            // of the kind share it, so the turns of the prowlers go on from one player to the
            // next.
            using var rounds = new PaperRounds();
            for (var number = 1; number <= players; number++)
            {
                using var player = new DailyPlayer(kind, rounds, firstDay, seed: number);
                for (var day = 1; day <= days; day++)
                {
                    // PlayDay counts from 0 and the figures from 1: what a figure shows for day 7
                    // is read after PlayDay(6).
                    player.PlayDay(day - 1);
                    Read(player, day);
                }
                RoundsMissed += player.Tally.RoundsMissed;
                // Each player adds its share of the mean: with ten players, one at 2 ms adds 0.2.
                CallMilliseconds += player.MeanCallMilliseconds / players;
                LargestDatabase = Math.Max(LargestDatabase, player.Service.Leave());
            }
        }

        void Read(DailyPlayer player, int day)
        {
            foreach (var (figure, sums) in figures.Zip(Sums))
            {
                // A day that the figure does not ask for gives -1 and is skipped. For the pass,
                // with days 28, 56 and 84, day 56 goes to column 1.
                if (Array.IndexOf(figure.Days, day) is >= 0 and var column)
                    sums[column] += figure.Read(player);
            }
        }
    }

    static void Print(Figure figure, int kind, double[] sums, int players, int days)
    {
        // Days after the end of a shorter run are left out, as their sums are still zero.
        var pairs = figure.Days.Zip(sums, figure.Expected[kind]).Where(each => each.First <= days).Select(each =>
        {
            var (day, mean, expected) = (each.First, each.Second / players, each.Third);
            // With 20 expected, means from 17 to 23 pass without a mark. The mark is only for the
            // reader and does not make the run fail.
            var mark = Math.Abs(mean - expected) > MostOff * expected ? "!" : "";
            return string.Create(CultureInfo.InvariantCulture, $"day {day}: {mean:0.#} ({expected:0.#}){mark}");
        });
        Console.WriteLine($"  {figure.Name} (expected): {string.Join(", ", pairs)}");
    }

    static double PassLevelOf(DailyPlayer player)
    {
        var seasons = player.Service.PropertiesOf(BATTLE_PASS_TOKEN_ID).Where(BATTLE_PASS_DATA.is_data_property);
        // Taken from the last season found: 200 tokens make level 3, and from 2,900 on it stays at
        // 30. Without a season it is 0.
        return seasons.LastOrDefault() is { } last ? Math.Min(30, 1 + BATTLE_PASS_DATA.get_epoch_and_data(last).data.tokens / 100) : 0;
    }

    /// <summary>
    /// An empty list gives 0, since the divisor is at least 1. Winning 13 of 20 gives 65.
    /// </summary>
    static double Share(List<bool> won) => 100.0 * won.Count(each => each) / Math.Max(1, won.Count);

    /// <param name="Days">At whose end it is read.</param>
    /// <param name="Expected">For each kind of player, day by day.</param>
    sealed record Figure(string Name, Func<DailyPlayer, double> Read, int[] Days, params double[][] Expected);
}
