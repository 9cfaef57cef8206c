namespace Kelvo.Game;

public partial class CURRENCY_COST_DISPLAY
{
    /// <summary>What the player has is told at once.</summary>
    public void subscribe()
    {
        unsubscribe();
        WALLET.changed.add(follow_wallet);
    }

    public void unsubscribe() => WALLET.changed.remove(follow_wallet);

    void follow_wallet()
    {
        amount.set_target(WALLET.get_amount_to_show(currency_id) ?? GLOBAL.INVALID_LONG);

        if (WALLET.find_amount(currency_id) is { } owned)
            on_can_afford_change?.Invoke(currency_id, get_num_times_affordable(owned));
    }

    // What costs nothing can be had as often as one likes.
    int get_num_times_affordable(long owned) => cost <= 0 ? int.MaxValue : (int)Math.Min(owned / cost, int.MaxValue);
}
