/*
 * Plays simulated rounds for three players of rising knowledge and compares their shares of wins
 * with a table of expected percentages. Run goes through the table, and Compare plays every column
 * 2,000 times, prints the shares and hands the largest deviation to Measure.Within.
 */
using System.Globalization;
using Kelvo.Model.Cloud;

namespace Kelvo.Benchmarks;

/// <summary>
/// Whether the prowlers are beaten as often as the economy expects: what players can win and lose was made for these shares.
/// </summary>
static class WinBenchmarks
{
    const int Rounds = 2000;
    const int HeadStarts = 3;
    /// <summary>
    /// With 2,000 rounds the standard error of a share is at most about 1.1 points, so chance alone
    /// rarely reaches 4.
    /// </summary>
    const double MostPointsAway = 4;

    /// <summary>
    /// The position in an array is the offer or the difficulty passed to PaperRounds, so the order
    /// of the numbers matters.
    /// </summary>
    static readonly (KnowingPlayer Player, int[] HeadToHeads, int[] Finals)[] expected =
    [
        (new(0.45, CashBuilder: 5.2), [57, 27, 8], [67, 45, 11, 1, 0]),
        (new(0.65, CashBuilder: 8.5), [91, 69, 38], [99, 94, 67, 25, 2]),
        (new(0.85, CashBuilder: 13.4), [100, 98, 80], [100, 100, 100, 97, 66]),
    ];

    public static void Run()
    {
        using var rounds = new PaperRounds();

        foreach (var (player, headToHeads, finals) in expected)
        {
            Compare($"Head-to-heads won by who knows {player.Share:P0}, low to high offer", headToHeads,
                offer => rounds.WinsHeadToHead(player, (INDIVIDUAL_PROWLE_OFFER_TYPE)offer));
            Compare($"Finals won by who knows {player.Share:P0}, easiest to hardest", finals,
                difficulty => rounds.WinsFinal(player, HeadStarts, difficulty));
        }
    }

    static void Compare(string what, int[] expectedShares, Func<int, bool> wins)
    {
        // 1,140 wins in 2,000 rounds give 57.0.
        var shares = expectedShares.Select((_, kind) => 100.0 * Enumerable.Range(0, Rounds).Count(_ => wins(kind)) / Rounds).ToArray();
        var pairs = shares.Zip(expectedShares, (share, wanted) => string.Create(CultureInfo.InvariantCulture, $"{share:F1} ({wanted})"));
        Console.WriteLine($"{what}, % (expected): {string.Join(", ", pairs)}");
        Measure.Within("  furthest from that", shares.Zip(expectedShares, (share, wanted) => Math.Abs(share - wanted)).Max(), MostPointsAway, "points");
    }
}
