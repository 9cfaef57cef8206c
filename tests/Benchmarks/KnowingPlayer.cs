using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>Somebody who knows a share of the answers: a little more of the easy ones, and less of the hard ones.</summary>
/// <param name="CashBuilder">How many right answers a minute of a cash builder brings, which says how quick the player is.</param>
sealed record KnowingPlayer(double Share, double CashBuilder)
{
    const double MoreOrLess = 0.1;
    const int Medium = 2;

    // Two of three questions of a cash builder are easy.
    public float SecondsPerQuestion { get; } = (float)(60 * (Share + MoreOrLess * 2 / 3) / CashBuilder);

    public bool Knows(int difficulty) => UTILITIES.get_random_bool((float)(Share + MoreOrLess * (Medium - difficulty)));
}
