/*
 * Carries the two calls of a round: the start answers with a code alone, and applying the results
 * sends winnings and correct answers and gets back amounts with a leaderboard reply.
 */
namespace Kelvo.Model.Cloud;

/// <summary>
/// Numbered from 0 in order, so a member put in the middle shifts those after it; TIMEOUT is 8
/// here.
/// </summary>
public enum CASH_BUILDER_START_RESPONSE_CODE
{
    SUCCESS,
    CASH_BUILDER_CONTENT_NOT_FOUND,
    UNLOCK_EPOCH_KEY_NOT_FOUND,
    NOT_ENOUGH_CURRENCY,
    BACKEND_UPDATE_INVENTORY_ERROR,
    NUM_TIMES_BOUGHT_BEFORE_UNLOCK_KEY_NOT_FOUND,
    COST_MULTIPLIER_KEY_NOT_FOUND,
    CASH_BUILDER_LISTING_NOT_FOUND,
    TIMEOUT,
}

public record CASH_BUILDER_START_RESPONSE
{
    public CASH_BUILDER_START_RESPONSE_CODE code;
}

public record CASH_BUILDER_APPLY_RESULTS_PARAMS(long winnings, int num_correct);

public enum CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE
{
    SUCCESS,
    BACKEND_UPDATE_INVENTORY_ERROR,
    CASH_BUILDER_CONTENT_NOT_FOUND,
    LOG_LEADERBOARD_ERROR,
    NO_VALID_RESPONSE_SET,
    NO_RESPONSE_SET,
    CASH_BUILDER_NOT_STARTED,
}

public record CASH_BUILDER_APPLY_RESULTS_RESPONSE
{
    public CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE code;
    public long winnings;
    /// <summary>
    /// Null unless it is set.
    /// </summary>
    public LEADERBOARD_RESPONSE? leaderboard_response;
    public long player_xp;
    public long expected_won_xp;

    /// <summary>How much of it an event has brought. Replies that were kept from before have none.</summary>
    public int player_xp_multiplier = 1;
}
