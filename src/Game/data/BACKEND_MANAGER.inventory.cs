namespace Kelvo.Game;

public delegate void BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION(InventoryView inventory_view);

/// <remarks>
/// Keeps the wallet up to date. What is in there differs from the backend's last view in the energy, which grows by itself,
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
            if (WALLET.owned is { } view)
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

    /// <inheritdoc cref="WALLET.owned"/>
    public InventoryView? inventory_view => WALLET.owned;

    public bool inventory_updates_paused { get; private set; }

    /// <summary>Calls the listener at once when there is a copy, and after each change.</summary>
    public static void subscribe_to_inventory_change(BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION listener) => inventory_view_updated_delegate.add(listener);

    public static void subscribe_to_next_inventory_change(BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION listener) =>
        inventory_view_updated_delegate.add(listener, is_up_to_date: true);

    public static void unsubscribe_to_inventory_change(BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION listener) => inventory_view_updated_delegate.remove(listener);

    public Task ensure_inventory_has_downloaded_from_server_async() => has_received_inventory_view.Task;

    /// <inheritdoc cref="WALLET.get_amount"/>
    public long get_currency_amount(string currency_id) => WALLET.get_amount(currency_id);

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

        WALLET.owned = get_view_with(inventory_view, currency_id, get_currency_amount(currency_id) + amount);

        // The wallet's energy is always an estimate, which begins with this.
        if (currency_id == CURRENCIES.ENERGY_ID)
            cached_energy_currency += amount;
    }

    /// <summary>Tells everybody who listens to the inventory what is in the wallet now.</summary>
    public void send_manual_inventory_update()
    {
        if (inventory_view != null)
            own(inventory_view);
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

    /// <summary>The backend tells what the player owns.</summary>
    public void inventory_view_subscription_handler(InventoryView view)
    {
        take_energy(view);
        own(view);
        has_received_inventory_view.TrySetResult();
    }

    void own(InventoryView view)
    {
        var owned = WALLET.owned = get_view_with(view, CURRENCIES.ENERGY_ID, get_estimated_energy());
        WALLET.changed.raise?.Invoke();
        KELVO_SAVE_MANAGER.get().on_backend_inventory_change(view);
        inventory_view_updated_delegate.raise?.Invoke(owned);
    }

    InventoryView get_view_with(InventoryView view, string currency_id, long amount)
    {
        // One without currencies says nothing about them.
        var amounts = view.Currencies.Count == 0 && inventory_view != null ? inventory_view.Currencies : view.Currencies;

        return new()
        {
            Currencies = new Dictionary<string, long>(amounts) { [currency_id] = amount },
            CurrencyProperties = view.CurrencyProperties,
            Items = view.Items,
        };
    }
}
