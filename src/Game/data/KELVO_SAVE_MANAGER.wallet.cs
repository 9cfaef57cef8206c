namespace Kelvo.Game;

public delegate void SUBSCRIBED_VALUES_UPDATED();

/// <remarks>What most screens ask the wallet for, as plain members.</remarks>
public partial class KELVO_SAVE_MANAGER
{
    /// <summary>Raised after each change of the inventory.</summary>
    public static readonly SIGNAL<SUBSCRIBED_VALUES_UPDATED> subscribed_values_updated = new() { may_go_unheard = true };

    /// <summary>Raised after the next change of the inventory, and not again.</summary>
    public static readonly SIGNAL<SUBSCRIBED_VALUES_UPDATED> on_next_inventory_update = new();

    public long player_xp => WALLET.get_amount(CURRENCIES.PLAYER_XP_ID);
    public long prowler_xp => WALLET.get_amount(CURRENCIES.PROWLER_XP_ID);
    public long player_cash => WALLET.get_amount(CURRENCIES.CASH_ID);
    public long player_gold => WALLET.get_amount(CURRENCIES.GOLD_ID);
    public long player_vorrak_case_coins => WALLET.get_amount(CURRENCIES.VORRAK_CASE_ID);
    public long player_mega_case_coins => WALLET.get_amount(CURRENCIES.MEGA_CASE_ID);
    public int player_headstarts => int.CreateSaturating(WALLET.get_amount(CURRENCIES.HEADSTARTS_ID));
    public long player_jackpot => WALLET.get_amount(CURRENCIES.JACKPOT_ID);
    public int player_prowle_pushback_tokens => int.CreateSaturating(WALLET.get_amount(CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID));
    public int player_final_prowle_pushback_tokens => int.CreateSaturating(WALLET.get_amount(CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID));

    /// <summary>0 until the levels are known.</summary>
    public int player_level => STAGE_DATA.inited() ? STAGE_DATA.get_player_level_from_player_xp(player_xp) : 0;

    /// <summary>How many times more than on the first stage cash rewards are worth for this player.</summary>
    public float stage_cash_scale_factor => STAGE_DATA.inited() ? STAGE_DATA.get_stage_cash_scale_factor(player_xp) : 1;

    /// <summary>The player's pieces by the id of their currency, one for each prowler, as they were at the last change.</summary>
    public Dictionary<string, long> prowler_pieces { get; private set; } = [];

    /// <summary>The pieces that the last change has brought.</summary>
    public List<string> prowler_pieces_increased_last_update { get; private set; } = [];

    /// <summary>The inventory has been seen at least once.</summary>
    public bool have_subscribed_values
    {
        get => field && WALLET.owned != null;
        private set;
    }

    /// <summary>To be called when the wallet is up to date.</summary>
    public void on_backend_inventory_change(InventoryView view)
    {
        if (view.Currencies.Count == 0)
            return;

        update_prowler_pieces(view);
        subscribed_values_updated.raise?.Invoke();
        have_subscribed_values = true;
        on_next_inventory_update.release()?.Invoke();
    }

    void update_prowler_pieces(InventoryView view)
    {
        var before = prowler_pieces;
        prowler_pieces = new(view.Currencies.Where(each => each.Key.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal)));
        prowler_pieces_increased_last_update =
            [.. prowler_pieces.Where(pieces => !before.TryGetValue(pieces.Key, out var amount) || pieces.Value > amount).Select(pieces => pieces.Key)];
    }

    /// <summary>For the currencies that events ask for.</summary>
    public long get_subscribed_currency_from_string(string currency_id)
    {
        if (currency_id is CURRENCIES.CASH_ID or CURRENCIES.GOLD_ID or CURRENCIES.PLAYER_XP_ID
            or CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID or CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID)
            return WALLET.get_amount(currency_id);

        GLOBAL.DEBUG_ERROR($"ERROR Unknown currency_id= {currency_id} in get_subscribed_currency_from_string");
        return 0;
    }
}
