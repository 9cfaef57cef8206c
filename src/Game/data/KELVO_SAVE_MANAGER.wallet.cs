namespace Kelvo.Game;

public delegate void SUBSCRIBED_VALUES_UPDATED();

/// <remarks>
/// The currencies that most screens ask for, as plain members. They follow the backend's inventory; what a view lacks stays
/// as it was.
/// </remarks>
public partial class KELVO_SAVE_MANAGER
{
    readonly Dictionary<string, long> amounts = [];
    IDisposable? inventory_change_subscription;

    /// <summary>Raised after each change of the inventory.</summary>
    public static readonly SIGNAL<SUBSCRIBED_VALUES_UPDATED> subscribed_values_updated = new() { may_go_unheard = true };

    /// <summary>Raised after the next change of the inventory, and not again.</summary>
    public static readonly SIGNAL<SUBSCRIBED_VALUES_UPDATED> on_next_inventory_update = new();

    public long player_xp => get_amount(CURRENCIES.PLAYER_XP_ID);
    public long prowler_xp => get_amount(CURRENCIES.PROWLER_XP_ID);
    public long player_cash => get_amount(CURRENCIES.CASH_ID);
    public long player_gold => get_amount(CURRENCIES.GOLD_ID);
    public long player_vorrak_case_coins => get_amount(CURRENCIES.VORRAK_CASE_ID);
    public long player_mega_case_coins => get_amount(CURRENCIES.MEGA_CASE_ID);
    public int player_headstarts => int.CreateSaturating(get_amount(CURRENCIES.HEADSTARTS_ID));
    public long player_jackpot => get_amount(CURRENCIES.JACKPOT_ID);
    public int player_prowle_pushback_tokens => int.CreateSaturating(get_amount(CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID));
    public int player_final_prowle_pushback_tokens => int.CreateSaturating(get_amount(CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID));

    /// <summary>0 until the levels are known.</summary>
    public int player_level => STAGE_DATA.inited() ? STAGE_DATA.get_player_level_from_player_xp(player_xp) : 0;

    /// <summary>How many times more than on the first stage cash rewards are worth for this player.</summary>
    public float stage_cash_scale_factor => STAGE_DATA.inited() ? STAGE_DATA.get_stage_cash_scale_factor(player_xp) : 1;

    /// <summary>The player's pieces by the id of their currency: one for each prowler.</summary>
    public Dictionary<string, long> prowler_pieces { get; } = [];

    /// <summary>The pieces that the last change has brought.</summary>
    public List<string> prowler_pieces_increased_last_update { get; } = [];

    /// <summary>The inventory has been seen at least once.</summary>
    public bool have_subscribed_values { get; private set; }

    /// <summary>Starts the mirror as soon as the session is ready.</summary>
    public void subscribe_to_backend_inventory() =>
        BACKEND_MANAGER.get().get_api(api => inventory_change_subscription ??= api.Inventory.Subscribe(on_backend_inventory_change));

    void on_backend_inventory_change(InventoryView view)
    {
        if (view.Currencies.Count == 0)
            return;

        update_subscribed_items(view);
        on_next_inventory_update.release()?.Invoke();
    }

    void update_subscribed_items(InventoryView view)
    {
        prowler_pieces_increased_last_update.Clear();

        foreach (var (currency_id, amount) in view.Currencies)
        {
            if (currency_id.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal))
                update_prowler_pieces(currency_id, amount);
            else
                amounts[currency_id] = amount;
        }

        subscribed_values_updated.raise?.Invoke();
        have_subscribed_values = true;
    }

    void update_prowler_pieces(string currency_id, long amount)
    {
        if (!prowler_pieces.TryGetValue(currency_id, out var before) || amount > before)
            prowler_pieces_increased_last_update.Add(currency_id);

        prowler_pieces[currency_id] = amount;
    }

    /// <summary>For the currencies that events ask for.</summary>
    public long get_subscribed_currency_from_string(string currency_id)
    {
        if (currency_id is CURRENCIES.CASH_ID or CURRENCIES.GOLD_ID or CURRENCIES.PLAYER_XP_ID
            or CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID or CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID)
            return get_amount(currency_id);

        GLOBAL.DEBUG_ERROR($"ERROR Unknown currency_id= {currency_id} in get_subscribed_currency_from_string");
        return 0;
    }

    long get_amount(string currency_id) => amounts.GetValueOrDefault(currency_id);
}
