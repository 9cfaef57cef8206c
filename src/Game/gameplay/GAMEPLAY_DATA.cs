namespace Kelvo.Game;

/// <summary>
/// One round: what the service agreed to when it started, how it goes, and what it has brought. The menus begin each with
/// a record of its own, which the round and its results screen then share; it lives in memory only.
/// </summary>
public partial class GAMEPLAY_DATA
{
    public const int DEFAULT_FINAL_PROWLE_GAME_DIFFICULTY = 2;

    static readonly SHARED<GAMEPLAY_DATA?> current_round = new();

    /// <summary>What is being started or played.</summary>
    public GAME_TYPE current_game_type { get; init; }

    public bool is_shootout => current_game_type == GAME_TYPE.OQS_PROWLE;

    /// <summary>What has just ended and has not been shown in the menus yet.</summary>
    public GAME_TYPE last_game_type;

    public long game_cost { get; init; }
    public string game_cost_type { get; init; } = "";

    /// <summary>The round has come to its end. A round that the player left has <see cref="game_quit"/> instead.</summary>
    public bool game_finished;
    public bool game_quit;

    public string current_prowler_id = "";

    /// <summary>Winnings of the cash builder, the offer taken in a head-to-head, or the prize of a shootout.</summary>
    public long active_cash;
    public INDIVIDUAL_PROWLE_OFFER_TYPE current_offer_type;

    /// <summary>So many answers of the player were right. Known at the end of the round.</summary>
    public int num_correct_answers;

    /// <summary>How many push-backs are left in this head-to-head.</summary>
    public int individual_prowle_current_max_pushbacks = head_to_head_limit.value;

    /// <summary>The jackpot of the final round.</summary>
    public long total_cash;

    /// <summary>The final round was cut short once before, and will not be offered again.</summary>
    public bool begins_anew { get; init; }

    /// <summary>Before it was cut short.</summary>
    public int num_pushbacks_bought { get; init; }

    /// <summary>The head starts of the final round.</summary>
    public int initial_num_steps;
    public int final_prowle_game_difficulty = DEFAULT_FINAL_PROWLE_GAME_DIFFICULTY;

    // The shootout: one opponent, one subject, one prize.
    public long oqs_offer;
    public ContentRef<CurrencyContent> oqs_reward_currency;

    /// <summary>The text id of the currency's name.</summary>
    public string oqs_reward_currency_as_string = "";
    public int oqs_prowler_stars;
    public int oqs_prowler_level;

    /// <summary>The subject that the opponent's questions come from.</summary>
    public string prowler_category = "";
    public string oqs_active_subject = "";
    public string oqs_next_subject = "";
    public string[] oqs_used_subjects = ["", ""];

    public enum GAME_TYPE
    {
        NONE,
        CASH_BUILDER,
        THE_PROWLE,
        FINAL_PROWLE,
        OQS_PROWLE,
    }

    public enum DIFFICULTY_TYPE
    {
        EASY,
        MEDIUM,
        HARD,
        INVALID,
    }

    public string current_player_name => F2P_SAVE_MANAGER.get().user_data.single_player_info.local_name;

    /// <summary>The stage of the head-to-head. The device remembers it, so that a round can go on after a restart.</summary>
    public ContentRef<ListingContent> stage_listing_ref
    {
        get
        {
            var listing_id = F2P_SAVE_MANAGER.get_app_data().stage_listing_ref_id;
            GLOBAL.ASSERT_MESSAGE(listing_id != "", "Error: stage_listing_ref is null");
            return new(listing_id);
        }
        set
        {
            F2P_SAVE_MANAGER.get_app_data().stage_listing_ref_id = value.Id;
            F2P_SAVE_MANAGER.get().save();
        }
    }

    /// <summary>The round that is being played, or else the last one.</summary>
    public static GAMEPLAY_DATA get() => current_round.value ??= new GAMEPLAY_DATA();

    /// <summary>From now on it is about this round, and nothing of the last one is left.</summary>
    public static void start(GAMEPLAY_DATA new_round)
    {
        new_round.active_event_names = MILESTONE_MANAGER.get().get_active_event_names_list();
        current_round.value = new_round;
    }

    public static void reset() => current_round.value = null;

    /// <summary>The player's record against the opponent of this round.</summary>
    public PROWLER_GAME_STATS get_prowler_stats() => F2P_SAVE_MANAGER.get().user_data.get_prowler_game_stats(
        current_prowler_id, BASE_UTILITIES.get_local_date_time(ENGINE.world.Clock.UtcNow.UtcDateTime));

    /// <summary>Of the whole game. Nobody can choose another one.</summary>
    public static DIFFICULTY_TYPE get_current_difficulty_type() => DIFFICULTY_TYPE.MEDIUM;

    // The game has one player. Rounds that show contestants ask here who they are.

    public string[] get_player_names() => [current_player_name];

    public int[] get_players_in_current_section() => [0];
}
