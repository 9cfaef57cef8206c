namespace Kelvo.Game;

public partial class CURRENCY_COST_DISPLAY
{
    IReadOnlyDictionary<string, long>? currencies;
    IDisposable? inventory_change_subscription;
    bool subscribed;

    public void subscribe()
    {
        if (subscribed || !BACKEND_MANAGER.is_valid)
            return;

        subscribed = true;

        // The session may be ready only after the label has gone again.
        BACKEND_MANAGER.get().get_api(api =>
        {
            if (subscribed)
                inventory_change_subscription ??= api.Inventory.Subscribe(on_backend_inventory_change);
        });
    }

    public void unsubscribe()
    {
        subscribed = false;
        inventory_change_subscription?.Dispose();
        inventory_change_subscription = null;
    }

    void on_backend_inventory_change(InventoryView inventory_view)
    {
        currencies = inventory_view.Currencies;
        update_amount();
    }

    void update_amount()
    {
        if (currencies == null || !currencies.TryGetValue(currency_id, out var new_amount))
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
