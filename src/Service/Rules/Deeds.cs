/*
 * Holds counts and best winnings of one player. Three methods raise a count together with its
 * record; the other counts have no method here and change through their setters.
 */
namespace Kelvo.Service.Rules;

/// <summary>What a player has done so far, as the service itself has seen it.</summary>
sealed record Deeds
{
    public int CashBuilders { get; set; }
    public int HeadToHeadsStarted { get; set; }
    public int HeadToHeadsWon { get; set; }
    public int FinalsStarted { get; set; }
    public int FinalsWon { get; set; }
    public int Shootouts { get; set; }
    public int ShootoutsWon { get; set; }
    public int CasesOpened { get; set; }
    public int StarsAdded { get; set; }
    public int LevelsAdded { get; set; }

    public long BiggestCashBuilder { get; set; }
    public long BiggestHeadToHead { get; set; }
    public long BiggestFinal { get; set; }

    /// <summary>
    /// The round counts even if it sets no record: after a best of 500, winnings of 300 raise the
    /// count and leave 500. The two methods below work alike.
    /// </summary>
    public void AddCashBuilder(long winnings)
    {
        CashBuilders++;
        BiggestCashBuilder = Math.Max(BiggestCashBuilder, winnings);
    }

    public void AddWonHeadToHead(long winnings)
    {
        HeadToHeadsWon++;
        BiggestHeadToHead = Math.Max(BiggestHeadToHead, winnings);
    }

    public void AddWonFinal(long winnings)
    {
        FinalsWon++;
        BiggestFinal = Math.Max(BiggestFinal, winnings);
    }
}
