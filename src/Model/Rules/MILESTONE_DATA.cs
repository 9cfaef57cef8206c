using System.Text.Json.Serialization;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Model.Rules;

/// <summary>The language in which events state their rules, and the tests that game and service both make.</summary>
public static class MILESTONE_DATA
{
    public const int DEFAULT_PHASE = 0;
    public const string PROWLE_STAGE_STORE_ID = "stage_store";

    public const string LOCALISATION_FORMAT = "{0}_{1}";
    public const string LOCALISATION_SUFFIX_TITLE = "TITLE";
    public const string LOCALISATION_SUFFIX_SUBTITLE = "SUBTITLE";
    public const string LOCALISATION_SUFFIX_BODY = "BODY";
    public const string LOCALISATION_RANK_REWARDS_MAIL_TITLE = "MILESTONE_RANK_REWARDS_MAIL_TITLE";
    public const string LOCALISATION_RANK_REWARDS_MAIL_BODY = "MILESTONE_RANK_REWARDS_MAIL_BODY";

    // Where the service keeps a player's progress.
    public const string STAT_EVENT_VIEW_JSON_PREFIX = "EVENT_VIEW_JSON.";
    public const string LAST_MILESTONE_EARNED_PROPERTY_KEY = "last_milestone_earned";
    public const string SCORE_LOG_PROPERTY_KEY = "score_log";
    public const string RUNNING_TOTAL_PROPERTY_KEY = "running_total";

    const string NON_EVENT_PREFIX = "events.non_event";

    // Rules name these by their members, so that designers can read them.
    [JsonConverter(typeof(JsonStringEnumConverter<MILESTONE_TYPE>))]
    public enum MILESTONE_TYPE
    {
        INVALID,
        REQUIRE_MIN,
        REQUIRE_MAX,
        ONLY_ONE,
        SPEND,
        EARN,
        WIN,
        PRICE_MODIFIER,
        CURRENCY_MULTIPLIER,
        EXTRA_OFFER,
        MILESTONE_CAP,
        SETTINGS,
    }

    [JsonConverter(typeof(JsonStringEnumConverter<PROWLER_REGION>))]
    public enum PROWLER_REGION
    {
        ALL,
        UK,
        US,
        AU,
    }

    [JsonConverter(typeof(JsonStringEnumConverter<GAME_MODE>))]
    public enum GAME_MODE
    {
        ANY,
        ANY_PROWLES,
        CASHBUILDER,
        THE_PROWLE,
        FINAL_PROWLE,
    }

    /// <summary>One rule of an event, as its content writes it.</summary>
    public class RULE_JSON
    {
        public MILESTONE_TYPE type;

        /// <summary>A short name, see get_currency_from_rule.</summary>
        public string currency = "";
        public bool reset_currency_each_event;
        public int prowler_min_level;

        /// <summary>INVALID_INT means without limit.</summary>
        public int prowler_min_stars = GLOBAL.INVALID_INT;
        public int prowler_max_stars = GLOBAL.INVALID_INT;
        public PROWLER_REGION prowler_region;
        public GAME_MODE game_mode;
        public string id = "";
        public string text_ls = "";
        public string value_ls = "";

        /// <summary>Pairs of an amount of event tokens and how often it comes.</summary>
        public int[][] token_freq = [];
        public int[] stage_cap = [];
    }

    public record RULE_AND_VALUE(RULE_JSON rule, string value);

    /// <summary>The id of a currency that a rule names in short; empty, after one line to the log, when there is none of that name.</summary>
    public static string get_currency_from_rule(string rule_currency, Action<string> log_error)
    {
        var name = rule_currency.ToLowerInvariant();
        switch (name)
        {
            case "energy":
                return CURRENCIES.ENERGY_ID;
            case CURRENCIES.TYPE_CASH or CURRENCIES.TYPE_GOLD or CURRENCIES.TYPE_PLAYER_XP
                or CURRENCIES.TYPE_PROWLE_PUSHBACK or CURRENCIES.TYPE_FINAL_PROWLE_PUSHBACK
                or "event_token.anniversary_day" or "event_token.anniversary_week" or "event_token.correct_answers"
                or "event_token.red_star_rush" or "event_token.pellomir":
                return CURRENCIES.PREFIX + name;
            default:
                log_error($"ERROR Unknown currency in rule= {rule_currency} in get_currency_from_rule");
                return "";
        }
    }

    public static bool is_requirement_rule(MILESTONE_TYPE rule_type) =>
        rule_type is MILESTONE_TYPE.REQUIRE_MIN or MILESTONE_TYPE.REQUIRE_MAX or MILESTONE_TYPE.MILESTONE_CAP;

    public static bool rule_needs_currency(MILESTONE_TYPE rule_type) =>
        rule_type is MILESTONE_TYPE.REQUIRE_MIN or MILESTONE_TYPE.REQUIRE_MAX or MILESTONE_TYPE.SPEND
            or MILESTONE_TYPE.EARN or MILESTONE_TYPE.CURRENCY_MULTIPLIER or MILESTONE_TYPE.EXTRA_OFFER;

    /// <summary>Only a smallest and a largest amount can be met; every other rule is not, and gets one line in the log.</summary>
    public static bool check_currency_requirement_met(
        MILESTONE_TYPE rule_type, long currency_amount, long rule_value, Action<string> log_error)
    {
        switch (rule_type)
        {
            case MILESTONE_TYPE.REQUIRE_MIN:
                return currency_amount >= rule_value;
            case MILESTONE_TYPE.REQUIRE_MAX:
                return currency_amount <= rule_value;
            default:
                log_error($"ERROR Not a requirement rule type in check_requirement_met rule= {rule_type} in translate_rule");
                return false;
        }
    }

    public static bool event_is_milestone(TimedEventView event_view) => event_view.ScoreRewards.Count > 0;

    /// <summary>True for what runs on the calendar of events without being one, such as the pass.</summary>
    public static bool should_ignore_event(string event_id) => event_id.StartsWith(NON_EVENT_PREFIX, StringComparison.Ordinal);

    /// <summary>The ranks that a reward is for, as "1", "4-10" or "101+".</summary>
    public static string get_rank_reward_bracket(EVENT_VIEW event_view, int index)
    {
        var reward = event_view.rankRewards[index];
        var min = rank_label(reward.Min);
        if (reward.Min == reward.Max)
            return min;

        return reward.Min > reward.Max ? $"{min}+" : $"{min}-{rank_label(reward.Max)}";
    }

    static string rank_label(double rank) => BASE_UTILITIES.get_divided_amount_with_commas_and_suffix((long)rank, 0);

    public static PROWLER_REGION get_prowler_region(PROWLER_CONTENT prowler) => prowler switch
    {
        { uk: PROWLER_CONTENT.REGION_MARK } => PROWLER_REGION.UK,
        { usa: PROWLER_CONTENT.REGION_MARK } => PROWLER_REGION.US,
        { australia: PROWLER_CONTENT.REGION_MARK } => PROWLER_REGION.AU,
        _ => PROWLER_REGION.ALL,
    };

    public static bool regions_match(PROWLER_REGION rule_region, PROWLER_REGION prowler_region) =>
        rule_region == PROWLER_REGION.ALL || rule_region == prowler_region;

    public static bool game_modes_match(GAME_MODE rule_mode, GAME_MODE played_mode) => rule_mode switch
    {
        GAME_MODE.ANY => true,
        GAME_MODE.ANY_PROWLES => played_mode is GAME_MODE.THE_PROWLE or GAME_MODE.FINAL_PROWLE,
        _ => rule_mode == played_mode,
    };

    public static string strip_number_suffix_from_event_id(string event_id) => BASE_UTILITIES.remove_suffix(event_id, ".");
}
