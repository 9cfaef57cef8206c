/*
 * Carries the requests and answers of a head-to-head through its steps: asking for offers,
 * changing the prowlers, choosing an offer and applying the result. A request is a positional
 * record; its answer has public fields and a code from an enum of its own. WireJson writes both as
 * JSON, with each code as its number. SUCCESS comes first in each response enum and so is 0, the
 * value a new answer already has, which means that a failure must be set explicitly.
 */
using Kelvo.Model.Content;

namespace Kelvo.Model.Cloud;

/// <summary>The three offers of a head-to-head. PROWLER_OFFERS_CONTENT lists them the other way round.</summary>
public enum INDIVIDUAL_PROWLE_OFFER_TYPE
{
    LOW,
    MEDIUM,
    HIGH,
}

public record ENERGY_INDIVIDUAL_PROWLE_OFFERS_PARAMETERS(
    ContentRef<ListingContent> stage_listing_ref,
    ContentRef<ListingContent> energy_listing_ref,
    int cost_and_reward_multiplier,
    bool force_different_powered_offers);

/// <summary>
/// The position of a code is its number on the wire, so a new one belongs at the end: put before
/// TIMEOUT, which is 10, it would shift that and the codes after it.
/// </summary>
public enum INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE
{
    SUCCESS,
    PLAYER_LEVEL_TOO_LOW,
    STAGE_LISTING_NOT_FOUND,
    NOT_ENOUGH_CASH,
    NOT_ENOUGH_PROWLERS,
    BACKEND_UPDATE_INVENTORY_ERROR,
    MATCHING_STAGE_CONTENT_NOT_FOUND,
    NO_STAGE_CONTENT_FOUND,
    CASH_BUILDER_CONTENT_NOT_FOUND,
    CASH_BUILDER_LAST_WINNINGS_KVP_NOT_FOUND,
    TIMEOUT,
    ENERGY_LISTING_NOT_FOUND,
    NOT_ENOUGH_ENERGY,
}

public record INDIVIDUAL_PROWLE_OFFERS_RESPONSE
{
    public INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE code;
}

public record CHANGE_PROWLERS_PARAMETERS(
    ContentRef<ListingContent> stage_listing_ref,
    ContentRef<ListingContent> gold_listing_ref,
    bool rewarded_ad,
    string prowler1_id,
    string prowler2_id);

public record CHANGE_PROWLERS_AND_PURCHASE_PARAMETERS(
    string store,
    string listing,
    string purchase_currency,
    long gold_before_transaction,
    CHANGE_PROWLERS_PARAMETERS change_prowler_params);

/// <summary>
/// Agrees with the offers codes only in part: 3 is NOT_ENOUGH_GOLD here but NOT_ENOUGH_CASH there,
/// so a number means nothing without its call.
/// </summary>
public enum INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE
{
    SUCCESS,
    PLAYER_LEVEL_TOO_LOW,
    STAGE_LISTING_NOT_FOUND,
    NOT_ENOUGH_GOLD,
    NOT_ENOUGH_PROWLERS,
    BACKEND_UPDATE_INVENTORY_ERROR,
    MATCHING_STAGE_CONTENT_NOT_FOUND,
    NO_STAGE_CONTENT_FOUND,
    CASH_BUILDER_CONTENT_NOT_FOUND,
    CASH_BUILDER_LAST_WINNINGS_KVP_NOT_FOUND,
    TIMEOUT,
}

public record INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE
{
    public INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE code;
}

public record INDIVIDUAL_PROWLE_OFFER_CHOSEN_PARAMETERS(string prowler_id, string offer_type);

public enum INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE_CODE
{
    SUCCESS,
    NO_PLAYER_XP_KEY_FOUND_IN_PROWLER_OFFER,
    BACKEND_UPDATE_INVENTORY_ERROR,
    PROWLER_ID_NOT_FOUND_IN_INVENTORY,
    NO_UNIQUE_FINAL_PROWLE_ITEM_FOUND,
}

public record INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE
{
    public INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE_CODE code;
}

public record INDIVIDUAL_PROWLE_APPLY_RESULTS_PARAMS(bool won, int num_correct);

public enum INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE
{
    SUCCESS,
    NO_VALID_RESULTS_FOUND,
    NO_PROWLER_ID_KVP_FOUND,
    PROWLER_FOR_XP_NOT_UNLOCKED,
    NO_CHOSEN_OFFER_KVP_FOUND,
    INVALID_CHOSEN_OFFER_KEY,
    NO_VALID_OFFER_KVP_FOUND_FOR_WINNINGS,
    NO_VALID_HEADSTARTS_KVP_FOUND,
    NO_VALID_CASE_COINS_KVP_FOUND,
    NO_VALID_CASE_COINS_TYPE_KVP_FOUND,
    NO_PROWLER_XP_KVP_FOUND,
    NO_PLAYER_XP_KVP_FOUND,
    BACKEND_UPDATE_INVENTORY_ERROR,
    LOG_LEADERBOARD_ERROR,
    BACKEND_UPDATE_INVENTORY_WON_ERROR,
    BACKEND_UPDATE_INVENTORY_LOST_ERROR,
    /// <summary>
    /// Has to be assigned like the other failures: it is 16, while an answer whose code was left
    /// alone reads as SUCCESS.
    /// </summary>
    NO_RESPONSE_SET,
    NO_VALID_RESPONSE_SET,
}

public record INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE
{
    public INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE code;
    public bool won;
    public long winnings;
    public int headstarts;
    public int prowler_xp;
    public int case_coins;
    public int player_xp;
    public long expected_won_xp;
    public string case_coins_type = "";
    public int player_xp_multiplier;
    public int event_tokens;
    public string event_tokens_type = "";
    /// <summary>
    /// Null until assigned. It brings its own error text, so the code above does not tell whether
    /// the boards arrived.
    /// </summary>
    public LEADERBOARD_RESPONSE? leaderboard_response;
}
