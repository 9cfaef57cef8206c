namespace Kelvo.Model.Content;

/// <summary>The coins that buy one kind of case.</summary>
public class CASE_COIN_CONTENT : DESCRIBABLE_CURRENCY_CONTENT
{
    public CASE_COIN_TYPE type;
}

/// <summary>The pieces that unlock one prowler and raise its stars.</summary>
public class PROWLER_PIECE_CONTENT : DESCRIBABLE_CURRENCY_CONTENT
{
    public ContentRef<PROWLER_CONTENT> prowler;
}

/// <summary>What players collect while an event runs.</summary>
public class EVENT_TOKEN_CONTENT : DESCRIBABLE_CURRENCY_CONTENT;

/// <summary>Energy: it comes back by itself, one point in each period, up to a cap.</summary>
public class RECHARGE_CONTENT : DESCRIBABLE_CURRENCY_CONTENT
{
    /// <summary>The properties that the player's energy carries.</summary>
    public const string LAST_UPDATED_EPOCH_KEY = "last_updated_epoch";
    public const string COST_RESET_EPOCH_KEY = "cost_reset_epoch";
    public const string NUM_TIMES_BOUGHT_KEY = "num_times_bought";
    public const string NUM_REWARDED_ADS_WATCHED_KEY = "num_rewarded_ads_watched";
    public const string COST_MULTIPLIER_KEY = "cost_multiplier";

    /// <summary>Seconds for one point.</summary>
    public int recharge_rate;
    public int recharge_cap;
    public int player_xp_earned_per_energy_spent;
    public int max_currency_refills;
    public int max_rewarded_ads_refills;
}
