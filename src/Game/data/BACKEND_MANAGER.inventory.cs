namespace Kelvo.Game;

public delegate void BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION(InventoryView inventory_view);

/// <remarks>
/// A copy of what the player owns. It differs from the backend's in the energy, which grows by itself between two views,
/// and in rewards that a screen has already shown.
/// </remarks>
public partial class BACKEND_MANAGER
{
    /// <summary>After each change of what the player owns. New listeners get the copy at once when there is one.</summary>
    public static readonly SIGNAL<BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION> inventory_view_updated_delegate = new()
    {
        may_go_unheard = true,
        catch_up = listener =>
        {
            if (instance.value?.inventory_view is { } view)
                listener(view);
        },
    };

    readonly TaskCompletionSource has_received_inventory_view = new();

    public enum CURRENCY_TYPE
    {
        INVALID,
        CASH,
        GOLD,
    }

    /// <summary>Nothing until the first view has come.</summary>
    public InventoryView? inventory_view { get; private set; }

    public bool inventory_updates_paused { get; private set; }

    /// <summary>Calls the listener at once when there is a copy, and after each change.</summary>
    public static void subscribe_to_inventory_change(BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION listener) => inventory_view_updated_delegate.add(listener);

    public static void subscribe_to_next_inventory_change(BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION listener) =>
        inventory_view_updated_delegate.add(listener, is_up_to_date: true);

    public static void unsubscribe_to_inventory_change(BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION listener) => inventory_view_updated_delegate.remove(listener);

    public Task ensure_inventory_has_downloaded_from_server_async() => has_received_inventory_view.Task;

    /// <summary>0 for a currency that the player does not have. For energy it is the estimate.</summary>
    public long get_currency_amount(string currency_id) => inventory_view?.Currencies.GetValueOrDefault(currency_id) ?? 0;

    public int get_item_count(string item_id) => inventory_view?.Items.GetValueOrDefault(item_id)?.Count ?? 0;

    public static CURRENCY_TYPE get_currency_type(ContentRef<CurrencyContent> currency) => currency.Id switch
    {
        CURRENCIES.GOLD_ID => CURRENCY_TYPE.GOLD,
        CURRENCIES.CASH_ID => CURRENCY_TYPE.CASH,
        _ => CURRENCY_TYPE.INVALID,
    };

    /// <summary>Counts a reward that the backend's next view will bring. Listeners hear of it with <see cref="send_manual_inventory_update"/>.</summary>
    public void add_currency_to_cached_inventory(string currency_id, long amount)
    {
        if (!GLOBAL.PTR_IS_VALID_ELSE_ASSERT(inventory_view, "Unexpected invalid pointer?"))
            return;

        inventory_view.Currencies[currency_id] = get_currency_amount(currency_id) + amount;

        // The copy's energy is always an estimate, which begins with this.
        if (currency_id == CURRENCIES.ENERGY_ID)
            cached_energy_currency += amount;
    }

    /// <summary>Shows the copy to everybody who listens to the inventory.</summary>
    public void send_manual_inventory_update()
    {
        if (inventory_view != null)
            BACKEND.api.Inventory.Publish(inventory_view);
    }

    public void pause_inventory_subscription_updates()
    {
        GLOBAL.ASSERT(!inventory_updates_paused);
        inventory_updates_paused = true;
        BACKEND.api.Inventory.Pause();
    }

    public void resume_inventory_subscription_updates()
    {
        GLOBAL.ASSERT(inventory_updates_paused);
        inventory_updates_paused = false;
        BACKEND.api.Inventory.Resume();
        BACKEND.api.Inventory.Refresh();
    }

    void inventory_view_subscription_handler(InventoryView view)
    {
        // Our own copy comes back when it is shown to everybody; only the backend's views tell the energy.
        if (view != inventory_view)
            take_energy(view);

        inventory_view = new InventoryView
        {
            Currencies = new(view.Currencies) { [CURRENCIES.ENERGY_ID] = get_estimated_energy() },
            CurrencyProperties = new(view.CurrencyProperties),
            Items = new(view.Items),
        };
        inventory_view_updated_delegate.raise?.Invoke(inventory_view);
        has_received_inventory_view.TrySetResult();
    }
}
