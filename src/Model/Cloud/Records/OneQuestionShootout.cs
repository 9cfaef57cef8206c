/*
 * Carries the two calls of a one-question shootout, the start of a game and the applying of its
 * result, each with an answer that holds a code.
 */
namespace Kelvo.Model.Cloud;

public record OQS_ENDPOINT_PARAMETERS(
    string prowler_id,
    string active_subject,
    string[] used_subjects,
    string reward_currency,
    long reward_amount,
    string next_subject);

public enum OQS_GAME_START_RESPONSE_CODE
{
    SUCCESS,
    PROWLER_NOT_FOUND,
    BACKEND_UPDATE_INVENTORY_ERROR,
    PROWLER_ALREADY_CHALLENGED,
    NO_RESPONSE_SET,
}

public record OQS_GAME_START_RESPONSE
{
    public OQS_GAME_START_RESPONSE_CODE code;
}

public record OQS_RESULTS_PARAMETERS(string prowler_id, bool player_won, int num_correct);

public enum OQS_APPLY_RESULTS_RESPONSE_CODE
{
    SUCCESS,
    PROWLER_NOT_FOUND,
    BACKEND_UPDATE_INVENTORY_ERROR,
    PROWLER_ALREADY_CHALLENGED,
    /// <summary>
    /// The number 4, as in the start codes; a new answer holds 0, SUCCESS, until a code is
    /// assigned.
    /// </summary>
    NO_RESPONSE_SET,
    NO_VALID_CASE_COINS_TYPE_KVP_FOUND,
    NO_OQS_RESULTS_CONTENT_FOUND,
}

public record OQS_APPLY_RESULTS_RESPONSE
{
    public OQS_APPLY_RESULTS_RESPONSE_CODE code;
    public bool player_won;
    public int reward_amount;
    public string reward_currency = "";
}
