namespace Kelvo.Game;

/// <summary>
/// The round that is being started, played or shown with its results. The menus and the rounds hand it to each other;
/// it lives in memory only, until the game restarts from the menus.
/// </summary>
public partial class GAMEPLAY_DATA
{
    public const int DEFAULT_FINAL_PROWLE_GAME_DIFFICULTY = 2;

    const int MAX_NUM_USED_SUBJECTS = 2;

    static readonly SHARED<GAMEPLAY_DATA?> instance = new();

    /// <summary>What is being started or played.</summary>
    public GAME_TYPE current_game_type;

    /// <summary>What has just ended and has not been shown in the menus yet.</summary>
    public GAME_TYPE last_game_type;

    public string current_player_name = "";
    public string current_prowler_id = "";

    /// <summary>Winnings of the cash builder, the offer taken in a head-to-head, or the prize of a shootout.</summary>
    public long active_cash;
    public INDIVIDUAL_PROWLE_OFFER_TYPE current_offer_type;

    /// <summary>The jackpot of the final round.</summary>
    public long total_cash;

    /// <summary>The head starts of the final round.</summary>
    public int initial_num_steps;
    public int final_prowle_game_difficulty = DEFAULT_FINAL_PROWLE_GAME_DIFFICULTY;

    public ContentRef<ListingContent> stage_listing_ref
    {
        get
        {
            GLOBAL.ASSERT_MESSAGE(!field.IsEmpty, "Error: stage_listing_ref is null");
            return field;
        }
        set;
    }

    public long game_cost;
    public string game_cost_type = "";

    /// <summary>The round has come to its end. A round that the player left has <see cref="game_quit"/> instead.</summary>
    public bool game_finished;
    public bool game_quit;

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
    public string[] oqs_used_subjects = [.. Enumerable.Repeat("", MAX_NUM_USED_SUBJECTS)];

    /// <summary>The player's own setting while a shootout, which has no fast mode, is played.</summary>
    public bool original_fast_mode;

    // The last claim of the daily rewards.
    public DAILY_REWARDS_RESPONSE? daily_rewards_response;
    public DateTime last_daily_rewards_claim_date
    {
        get;
        set => field = value.Date;
    }

    public enum GAME_TYPE
    {
        NONE,
        CASH_BUILDER,
        THE_PROWLE,
        FINAL_PROWLE,
        OQS_PROWLE,
    }

    public static GAMEPLAY_DATA get() => instance.value ??= new GAMEPLAY_DATA();

    public static void reset() => instance.value = null;

    /// <summary>Prepares for a new round. What the round doesn't decide itself stays.</summary>
    public void reset_data()
    {
        current_player_name = F2P_SAVE_MANAGER.get().user_data.single_player_info.local_name;
        current_prowler_id = "";
        active_cash = 0;
        initial_num_steps = 0;
        current_offer_type = INDIVIDUAL_PROWLE_OFFER_TYPE.LOW;
        individual_prowle_current_max_pushbacks = individual_prowle_max_pushbacks;
    }

    public void set_game_costs(long actual_cost, string cost_type) => (game_cost, game_cost_type) = (actual_cost, cost_type);

    // The game has one player. Rounds that show contestants ask here who they are.

    public string[] get_player_names() => [current_player_name];

    public int[] get_players_in_current_section() => [0];
}
