namespace Kelvo.Game;

/// <summary>What counters show of a currency instead of what the player has by now.</summary>
/// <param name="is_chosen">By a screen that counts up itself; else it is what was there before a payment.</param>
public sealed class HELD_AMOUNT(string currency_id, long value, bool is_chosen)
{
    public string currency_id { get; } = currency_id;

    public long value { get; } = value;

    public bool is_chosen { get; } = is_chosen;

    /// <summary>A picture is on its way to the counter with it, and lets go when it lands.</summary>
    public bool is_carried { get; set; }
}

/// <summary>What is held back of one payment. At the end of that, all is let go that no picture carries.</summary>
public sealed class HELD_REWARDS(IReadOnlyCollection<HELD_AMOUNT> amounts) : IDisposable
{
    public void Dispose() => WALLET.let_go(amounts.Where(amount => !amount.is_carried));
}
