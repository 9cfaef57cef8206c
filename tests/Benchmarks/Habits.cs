using Kelvo.Model.Cloud;

namespace Kelvo.Benchmarks;

/// <summary>How somebody plays day after day. The economy was made for these three.</summary>
/// <param name="Visits">The day's rounds are spread over so many visits, from morning to night.</param>
/// <param name="Offer">What is usually chosen.</param>
/// <param name="Dares">How often it is the next higher one instead.</param>
/// <param name="GoldKept">Push-backs are bought for gold only while more than this is left.</param>
/// <param name="LargestShareStaked">Of the cash: more than once the energy is staked only when a loss hurts little.</param>
/// <param name="BuysHeadStart">One more before each final round, for gold.</param>
sealed record Habits(
    string Name, KnowingPlayer Player, int Rounds, int Visits, INDIVIDUAL_PROWLE_OFFER_TYPE Offer, double Dares, int GoldKept,
    double LargestShareStaked, bool BuysHeadStart = false)
{
    public static readonly Habits Weak =
        new("Weak", new(0.45, CashBuilder: 5.2), Rounds: 3, Visits: 1, INDIVIDUAL_PROWLE_OFFER_TYPE.LOW, Dares: 0.5, GoldKept: 1100, LargestShareStaked: 0.33);

    public static readonly Habits Average =
        new("Average", new(0.65, CashBuilder: 8.5), Rounds: 8, Visits: 2, INDIVIDUAL_PROWLE_OFFER_TYPE.MEDIUM, Dares: 0.6, GoldKept: 400, LargestShareStaked: 0.2);

    public static readonly Habits Strong =
        new("Strong", new(0.85, CashBuilder: 13.4), Rounds: 20, Visits: 5, INDIVIDUAL_PROWLE_OFFER_TYPE.HIGH, Dares: 0, GoldKept: 600, LargestShareStaked: 0.25, BuysHeadStart: true);

    // In costs of the newest stage: what growing prowlers leave for rounds, and what is too much to keep.
    public const int CashKept = 2;
    public const int CashSpentAbove = 25;
    public const int GoldSpentAbove = 1300;

    public const int PushBacksOnLadder = 1;
    public const int PushBacksInFinal = 3;
}
