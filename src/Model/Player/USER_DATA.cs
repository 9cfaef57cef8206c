using System.Text.Json.Serialization;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo.Model.Player;

public interface IUSER_DATA
{
    long get_id();
}

/// <summary>
/// The player's document: all that is known of a player beside the wallet. The game changes it in memory and
/// sends the changes; the service keeps it and owns the members marked with <see cref="ServerOnly"/>.
/// </summary>
public partial class USER_DATA : F2P_USER_DATA, IUSER_DATA
{
    public const string SAVE_DATA_VERSION = "1.0.0";
    public const string MINIMUM_SAVE_DATA_VERSION = "1.0.0";
    public const int MAX_LEAGUE_SIZE = 100;
    public const int NEVER_PLAYED_TIER = -1;
    public const int NOVICE_TIER = 0;

    const int NUM_COUNTERS_PER_CATEGORY = 2;

    public long min_high_offer;
    public GAME_RESULTS_DATA individual_prowle_low_offer_game_results_data = new();
    public GAME_RESULTS_DATA individual_prowle_medium_offer_game_results_data = new();
    public GAME_RESULTS_DATA individual_prowle_high_offer_game_results_data = new();
    public GAME_RESULTS_DATA final_prowle_game_results_data = new();

    public List<ACHIEVEMENT_SAVE_DATA> achievements_save_data = [];
    public long daily_goals_last_reset;
    public long free_cases_last_claimed_timed_reward;
    public long energy_last_claimed_timed_reward;
    public bool achievement_hunter_claimed;

    public List<SPECIAL_OFFER_DATA> special_offer_data = [];
    public bool special_offer_seen;
    public DateTime special_offer_button_check_date;
    public DateTime last_special_offer_shown;
    public bool disable_adverts;
    public int num_interstitial_ads_seen;

    public List<OQS_PLAYER_DATA> oqs_player_data = [];

    /// <summary>The stage that was last chosen on the map.</summary>
    public STAGE_ID last_played_stage = STAGE_ID.A;

    /// <summary>In the last final round the prowler knew every answer.</summary>
    public bool final_prowle_prowler_had_perfect_run_last_game;
    public long cash_builder_max_win;
    public long individual_prowle_max_win;
    public long final_prowle_max_win;

    /// <summary>Two counters for each question category: right answers, and questions asked.</summary>
    public int[] user_category_stats = new int[QUESTIONS_STYLE.NUM_QUESTION_CATEGORIES * NUM_COUNTERS_PER_CATEGORY];
    public PROWLER_GAME_STATS[] prowler_game_stats = [];
    public string[] favourite_prowler_id = [];

    /// <summary>UK, US or AU: where the first case came from.</summary>
    public string starter_case_region = "";

    [ServerOnly] public List<long> current_league = [];
    [ServerOnly] public long current_league_score;
    [ServerOnly] public uint current_league_end_epoch;
    [ServerOnly] public long previous_league_score;
    [ServerOnly] public long previous_league_end_epoch;
    [ServerOnly] public int previous_league_rank;
    [ServerOnly] public int previous_league_tier;
    [ServerOnly] public int tier = NEVER_PLAYED_TIER;
    [ServerOnly] public long all_time_score;
    [ServerOnly] public int total_collection_power;

    /// <summary>Stands in the document for whoever reads it without this code.</summary>
    [JsonInclude]
    public bool has_been_initialised => !string.IsNullOrEmpty(single_player_info.name);

    public bool leagues_locked => tier == NEVER_PLAYED_TIER;

    public long get_id() => _id;

    public bool is_stay(int previous_tier) => tier == previous_tier;
    public bool is_promote(int previous_tier) => tier > previous_tier;
    public bool is_demote(int previous_tier) => tier < previous_tier;

    public void count_answer(int category, bool is_right)
    {
        user_category_stats[category * NUM_COUNTERS_PER_CATEGORY + 1]++;

        if (is_right)
            user_category_stats[category * NUM_COUNTERS_PER_CATEGORY]++;
    }

    public GAME_RESULTS_DATA get_individual_prowle_game_results_data(INDIVIDUAL_PROWLE_OFFER_TYPE offer_type) =>
        offer_type switch
        {
            INDIVIDUAL_PROWLE_OFFER_TYPE.LOW => individual_prowle_low_offer_game_results_data,
            INDIVIDUAL_PROWLE_OFFER_TYPE.MEDIUM => individual_prowle_medium_offer_game_results_data,
            INDIVIDUAL_PROWLE_OFFER_TYPE.HIGH => individual_prowle_high_offer_game_results_data,
            _ => throw new ArgumentException($"Invalid offer type {offer_type}"),
        };

    public GAME_RESULTS_DATA get_final_prowle_game_results_data() => final_prowle_game_results_data;

    /// <summary>The player's record against a prowler. It begins with their first meeting.</summary>
    public PROWLER_GAME_STATS get_prowler_game_stats(string prowler_id, DateTime now)
    {
        if (Array.Find(prowler_game_stats, stats => stats.id == prowler_id) is { } known)
            return known;

        var first = new PROWLER_GAME_STATS { id = prowler_id, date_unlocked = now };
        prowler_game_stats = [.. prowler_game_stats, first];
        return first;
    }

    /// <summary>
    /// The player was welcomed once and has never finished a round, which is what the first experience is for. Whoever has
    /// finished one goes on with what it has brought.
    /// </summary>
    public bool user_needs_reset(InventoryView inventory_view) =>
        get_tutorial_shown(0) && inventory_view.Currencies.GetValueOrDefault(CURRENCIES.PLAYER_XP_ID) == 0;
}
