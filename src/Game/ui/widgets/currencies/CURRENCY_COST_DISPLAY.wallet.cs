namespace Kelvo.Game;

public partial class CURRENCY_COST_DISPLAY
{
    /// <summary>What the player has is told at once.</summary>
    public void subscribe()
    {
        unsubscribe();
        BACKEND_MANAGER.subscribe_to_inventory_change(on_backend_inventory_change);
    }

    public void unsubscribe() => BACKEND_MANAGER.unsubscribe_to_inventory_change(on_backend_inventory_change);

    void on_backend_inventory_change(InventoryView inventory_view)
    {
        if (!inventory_view.Currencies.TryGetValue(currency_id, out var new_amount))
        {
            amount.set_target(GLOBAL.INVALID_LONG);
            return;
        }

        amount.set_target(new_amount);
        on_can_afford_change?.Invoke(currency_id, get_num_times_affordable(new_amount));
    }

    // What costs nothing can be had as often as one likes.
    int get_num_times_affordable(long owned) => cost <= 0 ? int.MaxValue : (int)Math.Min(owned / cost, int.MaxValue);
}
