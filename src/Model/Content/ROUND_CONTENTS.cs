namespace Kelvo.Model.Content;

/// <summary>What starting a cash builder costs. The player's one item of it carries how the last one went.</summary>
public class CASH_BUILDER_CONTENT : ItemContent
{
    public const string ID_PREFIX = "items.cash_builder.";
    public const string ITEM_ID = ID_PREFIX + "cash_builder";

    public const string UNLOCK_EPOCH_KEY = "unlock_epoch";
    public const string NUM_TIMES_BOUGHT_BEFORE_UNLOCK_KEY = "num_times_bought_before_unlock";
    public const string COST_MULTIPLIER_KEY = "cost_multiplier";
    public const string LAST_WINNINGS_KEY = "last_winnings";
    public const string STATE_KEY = "state";
    public const string ENERGY_COST_RESET_EPOCH_KEY = "energy_cost_reset_epoch";
    public const string ENERGY_TIMES_BOUGHT_BEFORE_RESET_KEY = "energy_times_bought_before_reset";
    public const string PLAYER_XP_KEY = "player_xp";

    /// <summary>When the last one was started, in milliseconds since 1970.</summary>
    public const string STARTED_KEY = "started";

    public enum STATE_VALUE
    {
        INVALID,
        STARTED,
        REWARDED,
    }

    public int max_cost_multiplier;

    /// <summary>Energy by how often it was started since the last reset.</summary>
    public int[] energy_costs = [];

    public static bool is_cash_builder_content(string content_id) => content_id.StartsWith(ID_PREFIX, StringComparison.Ordinal);
}

/// <summary>What starting a final round costs. The player's one item of it carries what is being played for.</summary>
public class FINAL_PROWLE_CONTENT : ItemContent
{
    public const string ID_PREFIX = "items.final_prowle.";
    public const string ITEM_ID = ID_PREFIX + "final_prowle";

    public const string UNLOCK_EPOCH_KEY = "unlock_epoch";
    public const string NUM_TIMES_BOUGHT_BEFORE_UNLOCK_KEY = "num_times_bought_before_unlock";
    public const string COST_MULTIPLIER_KEY = "cost_multiplier";
    public const string PROWLER_ID_KEY = "prowler_id";
    public const string JACKPOT_KEY = "jackpot";
    public const string PLAYER_XP_KEY = "player_xp";
    public const string GAME_DIFFICULTY_KEY = "game_difficulty";
    public const string ENERGY_COST_RESET_EPOCH_KEY = "energy_cost_reset_epoch";
    public const string ENERGY_TIMES_BOUGHT_BEFORE_RESET_KEY = "energy_times_bought_before_reset";
    public const string HEADSTARTS_KEY = "headstarts";

    /// <summary>How many the player has had in this round.</summary>
    public const string PUSHBACKS_KEY = "pushbacks";

    /// <inheritdoc cref="CASH_BUILDER_CONTENT.STARTED_KEY"/>
    public const string STARTED_KEY = "started";

    public int max_cost_multiplier;

    /// <summary>Energy by how often it was started since the last reset.</summary>
    public int[] energy_costs = [];

    public static bool is_final_prowle_content(string content_id) => content_id.StartsWith(ID_PREFIX, StringComparison.Ordinal);
}

/// <summary>The opponents that were offered for a head-to-head: one item each, until the round is rewarded.</summary>
public class RESULTS_CONTENT : ItemContent
{
    public const string ID_PREFIX = "items.results.";
    public const string TYPE_INDIVIDUAL_RESULTS_VALUE = "individual";
    public const string CASE_COIN_CURRENCY_PREFIX = CURRENCIES.CASE_PREFIX;

    /// <summary>Holds the name of a STATE_VALUE.</summary>
    public const string STATE_KEY = "state";
    public const string PROWLER_ID_KEY = "prowler_id";
    public const string STARTING_OFFER_KEY = "starting_offer";
    public const string LOW_OFFER_KEY = "low_offer";
    public const string HIGH_OFFER_KEY = "high_offer";
    public const string CHOSEN_OFFER_KEY = "chosen_offer";
    public const string HEADSTARTS_KEY = "headstarts";
    public const string PROWLER_XP_KEY = "prowler_xp";
    public const string PLAYER_XP_KEY = "player_xp";
    public const string CASE_COINS_KEY = "case_coins";

    /// <summary>Holds the name of a kind of case, without CASE_COIN_CURRENCY_PREFIX.</summary>
    public const string CASE_COINS_TYPE_KEY = "case_coins_type";
    public const string MULTIPLIER_KEY = "multiplier";

    /// <summary>Holds the name of an OFFER_TYPE.</summary>
    public const string OFFER_TYPE_KEY = "offer_type";
    public const string PLAYER_XP_MULTIPLIER_KEY = "player_xp_multiplier";
    public const string EVENT_TOKENS_KEY = "event_tokens";
    public const string EVENT_TOKENS_TYPE_KEY = "event_tokens_type";
    public const string ENERGY_MULTIPLIER_KEY = "energy_multiplier";

    /// <summary>The cash that the player has put in.</summary>
    public const string STAKE_KEY = "stake";

    public enum STATE_VALUE
    {
        INVALID,
        OFFERED,
        CHOSEN,
        LOST,
        WON,
        REWARDED,
    }

    public enum OFFER_TYPE
    {
        NORMAL,
        MAX_LEVEL,
    }

    /// <summary>The stakes that a player can choose, as multiples of the energy for one round.</summary>
    public int[] energy_multipliers = [];
    public int max_energy_allowed_factor;
    public int min_index_for_max_energy_allowed;
    public string type = "";

    /// <summary>High stakes are a use for saved energy, not a way to burn the day's share.</summary>
    public bool may_stake(int multiplier, long energy) =>
        Array.IndexOf(energy_multipliers, multiplier) < min_index_for_max_energy_allowed || energy >= (long)max_energy_allowed_factor * multiplier;

    public static bool is_results_content(string content_id) => content_id.StartsWith(ID_PREFIX, StringComparison.Ordinal);
}

/// <summary>The player's one item that counts how often the offered opponents were changed before a head-to-head.</summary>
public static class CHANGE_PROWLERS_ITEM
{
    public const string ITEM_ID = "items.change_prowlers.change_prowlers";

    public const string COST_MULTIPLIER_KEY = "cost_multiplier";
    public const string NUM_REWARDED_ADS_LEFT_KEY = "num_rewarded_ads_left";
    public const string NUM_TIMES_BOUGHT_KEY = "num_times_bought";
}
