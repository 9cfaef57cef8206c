namespace Kelvo.Game;

/// <summary>
/// The one place that knows what the player owns, and what of it they haven't seen yet. Whatever shows or compares amounts
/// asks here. Only the session with the backend changes what is owned.
/// </summary>
/// <remarks>
/// The service pays before a screen has shown the reward. So whoever has it paid holds the old amounts back, and whoever shows
/// it lets go when it lands. All counters follow, and none of them knows who pays.
/// </remarks>
public static class WALLET
{
    static readonly SHARED<InventoryView?> inventory = new();

    /// <summary>Of several amounts of a currency the first is shown: what was claimed first is to land first.</summary>
    static readonly SHARED<List<HELD_AMOUNT>> held_back = new(() => []);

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
    public static long? get_amount_to_show(string currency_id) => find_held(currency_id)?.value ?? find_amount(currency_id);

    public static bool is_held_back(string currency_id) => find_held(currency_id) != null;

    /// <summary>For a screen that counts up itself: this is shown until it says something else, or lets go.</summary>
    public static void hold_back(string currency_id, long value_to_display)
    {
        held_back.value.RemoveAll(held => held.is_chosen && held.currency_id == currency_id);
        held_back.value.Insert(0, new(currency_id, value_to_display, is_chosen: true));
        changed.raise?.Invoke();
    }

    /// <summary>Counters count to what the player has.</summary>
    public static void let_go(string currency_id) => let_go(held_back.value.Where(held => held.is_chosen && held.currency_id == currency_id));

    /// <summary>For a screen that closes: whatever was still on its way has arrived.</summary>
    public static void let_go_of_all() => let_go(held_back.value);

    /// <summary>To be called before something is paid, so that nobody sees it before it is shown.</summary>
    /// <param name="screen">Who leaves it has seen enough.</param>
    /// <param name="currency_ids">All, where it isn't known what will come.</param>
    public static HELD_REWARDS hold_back(Component screen, IEnumerable<string>? currency_ids = null)
    {
        var held = hold_back(currency_ids ?? owned?.Currencies.Keys ?? Enumerable.Empty<string>());
        screen.UntilDisabled(held.Dispose);
        return held;
    }

    /// <inheritdoc cref="hold_back(Component, IEnumerable{string})"/>
    public static HELD_REWARDS hold_back(IEnumerable<string> currency_ids)
    {
        HELD_AMOUNT[] amounts = [.. currency_ids.Select(id => new HELD_AMOUNT(id, get_amount(id), is_chosen: false))];
        held_back.value.AddRange(amounts);
        changed.raise?.Invoke();
        return new(amounts);
    }

    /// <summary>For a picture that flies to a counter.</summary>
    /// <returns>What it has to let go of as it lands, if something is held back for it.</returns>
    public static HELD_AMOUNT? carry(string currency_id)
    {
        var held = held_back.value.Find(each => each.currency_id == currency_id && each is { is_chosen: false, is_carried: false });
        held?.is_carried = true;
        return held;
    }

    public static void let_go(IEnumerable<HELD_AMOUNT> amounts)
    {
        var landed = amounts.ToHashSet();

        if (held_back.value.RemoveAll(landed.Contains) > 0)
            changed.raise?.Invoke();
    }

    static HELD_AMOUNT? find_held(string currency_id) => held_back.value.Find(held => held.currency_id == currency_id);
}
