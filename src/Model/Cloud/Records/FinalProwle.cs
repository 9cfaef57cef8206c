/*
 * Carries the two calls of a final round: the start gives the jackpot, headstarts, prowler and
 * difficulty, and applying the results sends whether it was won and gets back winnings and
 * experience.
 */
namespace Kelvo.Model.Cloud;

/// <summary>
/// Numbers follow the order here, so new members belong at the end. TIMEOUT is 12, unlike its
/// namesake for the cash builder.
/// </summary>
public enum FINAL_PROWLE_START_RESPONSE_CODE
{
    SUCCESS,
    FINAL_PROWLE_CONTENT_NOT_FOUND,
    UNLOCK_EPOCH_KVP_NOT_FOUND,
    NOT_ENOUGH_CURRENCY,
    BACKEND_UPDATE_INVENTORY_ERROR,
    NUM_TIMES_BOUGHT_BEFORE_UNLOCK_KVP_NOT_FOUND,
    COST_MULTIPLIER_KVP_NOT_FOUND,
    FINAL_PROWLE_LISTING_NOT_FOUND,
    ZERO_JACKPOT_CURRENCY,
    PROWLER_ID_KVP_NOT_FOUND,
    PROWLER_ID_NOT_OWNED,
    ZERO_HEADSTARTS_CURRENCY,
    TIMEOUT,
    NO_PROWLERS_IN_INVENTORY,
    LEAST_USED_PROWLER_LIST_NULL_OR_EMPTY,
    DESIRED_PROWLER_ID_NOT_FOUND_IN_INVENTORY,
}

public record FINAL_PROWLE_START_RESPONSE
{
    public FINAL_PROWLE_START_RESPONSE_CODE code;
    public long jackpot;
    public long headstarts;
    public string prowler_id = "";
    public int game_difficulty;
}

public record FINAL_PROWLE_APPLY_RESULTS_PARAMS(bool won, int num_correct);

/// <summary>
/// The numbers are written out because they have gaps, at 2 and from 8 to 11. Without its "= 3",
/// PROWLER_FOR_XP_NOT_UNLOCKED would become 2.
/// </summary>
public enum FINAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE
{
    SUCCESS = 0,
    NO_VALID_RESULTS_FOUND = 1,
    PROWLER_FOR_XP_NOT_UNLOCKED = 3,
    NO_CHOSEN_OFFER_KVP_FOUND = 4,
    INVALID_CHOSEN_OFFER_KEY = 5,
    NO_VALID_JACKPOT_KVP_FOUND_FOR_WINNINGS = 6,
    NO_VALID_PLAYER_XP_KVP_FOUND = 7,
    BACKEND_UPDATE_INVENTORY_ERROR = 12,
    LOG_LEADERBOARD_ERROR = 13,
    BACKEND_UPDATE_INVENTORY_WON_ERROR = 14,
    BACKEND_UPDATE_INVENTORY_LOST_ERROR = 15,
    NO_RESPONSE_SET = 16,
    NO_VALID_RESPONSE_SET = 17,
}

public record FINAL_PROWLE_APPLY_RESULTS_RESPONSE
{
    public FINAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE code;
    public long winnings;
    public long player_xp;
    public long expected_won_xp;
    public LEADERBOARD_RESPONSE? leaderboard_response;

    /// <summary>How much of it an event has brought. Replies that were kept from before have none.</summary>
    public int player_xp_multiplier = 1;
}
