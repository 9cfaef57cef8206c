namespace Kelvo.Model.Content;

/// <summary>The ids of all currencies, how they look inside a text, and how energy grows.</summary>
public static class CURRENCIES
{
    public const string PREFIX = "currency.describable_currency.";

    public const string TYPE_GOLD = "gold";
    public const string GOLD_ID = PREFIX + TYPE_GOLD;
    public const string TYPE_CASH = "cash";
    public const string CASH_ID = PREFIX + TYPE_CASH;
    public const string TYPE_PLAYER_XP = "player_xp";
    public const string PLAYER_XP_ID = PREFIX + TYPE_PLAYER_XP;
    public const string TYPE_HEADSTARTS = "head_starts";
    public const string HEADSTARTS_ID = PREFIX + TYPE_HEADSTARTS;
    public const string TYPE_JACKPOT = "jackpot";
    public const string JACKPOT_ID = PREFIX + TYPE_JACKPOT;
    public const string TYPE_PROWLER_XP = "prowler_xp";
    public const string PROWLER_XP_ID = PREFIX + TYPE_PROWLER_XP;
    public const string TYPE_PROWLE_PUSHBACK = "prowle_pushback_token";
    public const string PROWLE_PUSHBACK_TOKEN_ID = PREFIX + TYPE_PROWLE_PUSHBACK;
    public const string TYPE_FINAL_PROWLE_PUSHBACK = "final_prowle_pushback_token";
    public const string FINAL_PROWLE_PUSHBACK_TOKEN_ID = PREFIX + TYPE_FINAL_PROWLE_PUSHBACK;

    public const string RECHARGE_PREFIX = PREFIX + "recharge.";
    public const string ENERGY_ID = RECHARGE_PREFIX + "energy";

    public const string TYPE_PROWLER_PIECES = "prowler_pieces";
    public const string PROWLER_PIECES_ID = PREFIX + TYPE_PROWLER_PIECES;
    /// <summary>Each prowler has a currency of its own: this and the prowler's name.</summary>
    public const string PROWLER_PIECES_PREFIX = PROWLER_PIECES_ID + ".";

    public const string BATTLE_PASS_TOKENS_PREFIX = PREFIX + "battle_pass_tokens.";
    public const string BATTLE_PASS_TOKEN_ID = BATTLE_PASS_TOKENS_PREFIX + "battle_pass_token";

    public const string EVENT_TOKEN_PREFIX = PREFIX + "event_token.";
    public const string EVENT_TOKEN_PELLOMIR_ID = EVENT_TOKEN_PREFIX + "pellomir";
    public const string EVENT_TOKEN_ANNIVERSARY_DAY_ID = EVENT_TOKEN_PREFIX + "anniversary_day";
    public const string EVENT_TOKEN_ANNIVERSARY_WEEK_ID = EVENT_TOKEN_PREFIX + "anniversary_week";
    public const string EVENT_TOKEN_CORRECT_ANSWERS_ID = EVENT_TOKEN_PREFIX + "correct_answers";
    public const string EVENT_TOKEN_RED_STAR_RUSH_ID = EVENT_TOKEN_PREFIX + "red_star_rush";

    /// <summary>Each kind of case is bought with coins of its own: this and the name of the kind.</summary>
    public const string CASE_PREFIX = PREFIX + "case_coin.";
    public const string CASE_TYPE_PREMIUM = "premium_case";
    public const string PREMIUM_CASE_ID = CASE_PREFIX + CASE_TYPE_PREMIUM;
    public const string CASE_TYPE_VORRAK = "vorrak_case";
    public const string VORRAK_CASE_ID = CASE_PREFIX + CASE_TYPE_VORRAK;
    public const string CASE_TYPE_MEGA = "mega_case";
    public const string MEGA_CASE_ID = CASE_PREFIX + CASE_TYPE_MEGA;
    public const string CASE_TYPE_BASIC = "basic_case";
    public const string BASIC_CASE_ID = CASE_PREFIX + CASE_TYPE_BASIC;
    public const string CASE_TYPE_COUNTRY = "country_case";
    public const string COUNTRY_CASE_ID = CASE_PREFIX + CASE_TYPE_COUNTRY;
    public const string LEVELLING_UP_CASE_ID = COUNTRY_CASE_ID;
    public const string CASE_TYPE_CASH = "cash_case";
    public const string CASH_CASE_ID = CASE_PREFIX + CASE_TYPE_CASH;
    public const string CASE_TYPE_PUSHBACK = "pushback_case";
    public const string PUSHBACK_CASE_ID = CASE_PREFIX + CASE_TYPE_PUSHBACK;
    public const string CASE_TYPE_PROWLER_XP = "prowler_xp_case";
    public const string PROWLER_XP_CASE_ID = CASE_PREFIX + CASE_TYPE_PROWLER_XP;
    public const string CASE_TYPE_QUORREL = "quorrel_case";
    public const string QUORREL_CASE_ID = CASE_PREFIX + CASE_TYPE_QUORREL;
    public const string CASE_TYPE_HIGH_ROLLER = "high_roller_case";
    public const string HIGH_ROLLER_CASE_ID = CASE_PREFIX + CASE_TYPE_HIGH_ROLLER;
    public const string CASE_TYPE_CITY = "city_case";
    public const string CITY_CASE_ID = CASE_PREFIX + CASE_TYPE_CITY;
    public const string CASE_TYPE_PELLOMIR = "pellomir_case";
    public const string PELLOMIR_CASE_ID = CASE_PREFIX + CASE_TYPE_PELLOMIR;
    public const string CASE_TYPE_PELLOMIR_OFFER = "pellomir_offer_case";
    public const string PELLOMIR_OFFER_CASE_ID = CASE_PREFIX + CASE_TYPE_PELLOMIR_OFFER;
    public const string CASE_TYPE_RED_STAR = "red_star_case";
    public const string RED_STAR_CASE_ID = CASE_PREFIX + CASE_TYPE_RED_STAR;
    public const string CASE_TYPE_SUPER_RED_STAR = "super_red_star_case";
    public const string SUPER_RED_STAR_CASE_ID = CASE_PREFIX + CASE_TYPE_SUPER_RED_STAR;
    public const string CASE_TYPE_ANNIVERSARY = "anniversary_case";
    public const string ANNIVERSARY_CASE_ID = CASE_PREFIX + CASE_TYPE_ANNIVERSARY;

    /// <summary>The picture of a currency inside a text. Empty for a currency that has none.</summary>
    public static string get_currency_sprite(string currency_id) => currency_id switch
    {
        GOLD_ID => "<sprite=0>",
        VORRAK_CASE_ID => "<sprite=1>",
        CASH_ID => "<sprite=2>",
        MEGA_CASE_ID => "<sprite=3>",
        PELLOMIR_CASE_ID => "<sprite=18>",
        RED_STAR_CASE_ID => "<sprite=19>",
        SUPER_RED_STAR_CASE_ID => "<sprite=20>",
        HIGH_ROLLER_CASE_ID => "<sprite=21>",
        ANNIVERSARY_CASE_ID => "<sprite=25>",
        _ => "",
    };

    /// <summary>The same for prices and prizes, where each currency has a picture: by number, or by the currency's own name.</summary>
    public static string get_currency_picture(string currency_id) =>
        get_currency_sprite(currency_id) is { Length: > 0 } numbered ? numbered
        : currency_id.StartsWith(PREFIX, StringComparison.Ordinal) ? $"<sprite={currency_id[PREFIX.Length..]}>"
        : "";

    /// <summary>The coins that buy a kind of case. Each kind is named like its coins.</summary>
    public static ContentRef<CurrencyContent> get_currency_ref(CASE_COIN_TYPE type) =>
        type == CASE_COIN_TYPE.NONE ? default : new(CASE_PREFIX + type.ToString().ToLowerInvariant());

    /// <summary>What a reward is worth to a player. Cash is written for the first stage and grows with theirs; the rest stays as it is.</summary>
    public static long get_reward_amount(string currency_id, long amount, float cash_scale_factor) =>
        currency_id == CASH_ID ? (long)Math.Round(amount * (double)cash_scale_factor) : amount;

    /// <summary>The whole points that came back since the last update, never above the cap. A rate below 1 gives none.</summary>
    public static long get_energy_gained_by_time(
        int recharge_rate, int recharge_cap, long energy_currency_amount, uint seconds_since_last_updated) =>
        recharge_rate < 1
            ? 0
            : Math.Max(0, Math.Min(recharge_cap - energy_currency_amount, seconds_since_last_updated / recharge_rate));

    /// <summary>What the next round takes: the first one what its listing says, and from the last price on they all cost the same.</summary>
    public static long get_energy_cost(long first_cost, int[] costs, long times_started) =>
        times_started == 0 || costs.Length == 0 ? first_cost : costs[Math.Min(times_started, costs.Length - 1)];
}

public enum CASE_COIN_TYPE
{
    NONE,
    CASH_CASE,
    PUSHBACK_CASE,
    PROWLER_XP_CASE,
    BASIC_CASE,
    PREMIUM_CASE,
    MEGA_CASE,
    COUNTRY_CASE,
    QUORREL_CASE,
    VORRAK_CASE,
    CITY_CASE,
    PELLOMIR_CASE,
    PELLOMIR_OFFER_CASE,
    RED_STAR_CASE,
    SUPER_RED_STAR_CASE,
    HIGH_ROLLER_CASE,
    ANNIVERSARY_CASE,
}
