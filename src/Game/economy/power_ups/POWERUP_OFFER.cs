namespace Kelvo.Game;

/// <summary>A power-up with all that the player has to do for it.</summary>
/// <param name="gold_cost">Also of one that costs nothing this time, for it is worth that much.</param>
/// <param name="parameter1">What the service makes the price of.</param>
sealed record POWERUP_OFFER(POWERUP_TYPE type, long gold_cost, string currency_id, long num_owned, bool is_present, int parameter1, int parameter2)
{
    public bool is_paid_with_token => !is_present && num_owned > 0;

    public bool is_paid_with_gold => !is_present && num_owned <= 0;

    /// <summary>A head start that is a present still says what it is worth.</summary>
    public long shown_price =>
        is_paid_with_token ? 1
        : is_present && type != POWERUP_TYPE.FINAL_PROWLE_HEADSTART ? 0
        : gold_cost;

    /// <param name="parameter1">Counts in a head-to-head only: in the final round each power-up costs what the first one does.</param>
    public static POWERUP_OFFER make(BUY_POWERUP_POPUP.POWERUP_INFO info, POWERUP_COST_CONTENT costs, bool is_present, int parameter1, int parameter2)
    {
        POWERUP_TYPE type = info.type;
        var price_parameter = type switch
        {
            POWERUP_TYPE.FINAL_PROWLE_PUSHBACK => 0,
            POWERUP_TYPE.FINAL_PROWLE_HEADSTART => 1,
            _ => parameter1,
        };
        var num_owned = info.currency_ref.Id == "" ? 0 : BACKEND_MANAGER.get().get_currency_amount(info.currency_ref.Id);
        return new(
            type,
            costs.get_powerup_cost(type, price_parameter),
            num_owned > 0 ? info.currency_ref.Id : CURRENCIES.GOLD_ID,
            num_owned,
            is_present,
            price_parameter,
            parameter2);
    }
}
