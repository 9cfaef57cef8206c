namespace Kelvo.Service.Rules;

/// <summary>What a player has done so far, as the service itself has seen it.</summary>
sealed class Deeds
{
    public int CashBuilders { get; set; }
    public int HeadToHeadsWon { get; set; }
    public int FinalsWon { get; set; }
    public int StarsAdded { get; set; }

    public long BiggestCashBuilder { get; set; }
    public long BiggestHeadToHead { get; set; }
    public long BiggestFinal { get; set; }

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

    public void AddFinal(bool won, long winnings)
    {
        FinalsWon += won ? 1 : 0;
        BiggestFinal = Math.Max(BiggestFinal, winnings);
    }
}
