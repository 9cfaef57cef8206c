namespace Kelvo.Game;

/// <summary>
/// The one place that knows what the player owns, and what of it they haven't seen yet. Whatever shows or compares amounts
/// asks here. Only the session with the backend changes what is owned.
/// </summary>
/// <remarks>
/// The service pays before a screen has shown the reward. So whoever shows it holds the old amount back, and lets it go when
/// the reward lands. All counters follow, and none of them knows who pays.
/// </remarks>
public static class WALLET
{
    static readonly SHARED<InventoryView?> inventory = new();
    static readonly SHARED<Dictionary<string, long>> held_back = new(() => []);

    public delegate void OVERRIDE_AUTO_UPDATE_DELEGATE(long value_to_display);

    public delegate void ALLOW_AUTO_UPDATE_DELEGATE();

    /// <summary>Something else is owned, or may be seen. New listeners are called at once.</summary>
    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> changed = new() { may_go_unheard = true, catch_up = listener => listener() };

    /// <summary>Nothing until the service has told it. Each change makes a new one.</summary>
    public static InventoryView? owned
    {
        get => inventory.value;
        internal set => inventory.value = value;
    }

    /// <summary>0 for a currency that the player doesn't have.</summary>
    public static long get_amount(string currency_id) => find_amount(currency_id) ?? 0;

    /// <summary>Nothing for a currency that the service hasn't told of.</summary>
    public static long? find_amount(string currency_id) => owned?.Currencies.TryGetValue(currency_id, out var amount) == true ? amount : null;

    /// <summary>What the player is to see of a currency; nothing while that is not known.</summary>
    public static long? get_amount_to_show(string currency_id) =>
        held_back.value.TryGetValue(currency_id, out var held) ? held : find_amount(currency_id);

    public static bool is_held_back(string currency_id) => held_back.value.ContainsKey(currency_id);

    /// <summary>Counters jump to the first amount that is held, and count to any other.</summary>
    public static void hold_back(string currency_id, long value_to_display)
    {
        held_back.value[currency_id] = value_to_display;
        changed.raise?.Invoke();
    }

    /// <summary>Counters count to what the player has.</summary>
    public static void let_go(string currency_id)
    {
        if (held_back.value.Remove(currency_id))
            changed.raise?.Invoke();
    }

    /// <summary>For a screen that closes: whatever was still on its way has arrived.</summary>
    public static void let_go_of_all()
    {
        held_back.value.Clear();
        changed.raise?.Invoke();
    }
}
