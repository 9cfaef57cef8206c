/*
 * Carries purchases from a store, their gold log, and the calls for energy and powerups. The
 * tracked request wraps the plain one and adds the user and the gold before and after, while the
 * log request names store and listing as plain text. Answers hold little more than a code, whose
 * number depends on its position in the enum.
 */
using Kelvo.Model.Content;

namespace Kelvo.Model.Cloud;

public record PURCHASE_VIRTUAL_LISTING_PARAMETERS(ContentRef<StoreContent> store_ref, string listing_id);

public record PURCHASE_VIRTUAL_LISTING_TRACKED_PARAMETERS(
    long user_id,
    string purchase_currency,
    int gold_change,
    long gold_before,
    long gold_after,
    PURCHASE_VIRTUAL_LISTING_PARAMETERS parameters);

public enum PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE
{
    SUCCESS,
    ERROR_LISTING_NOT_FOUND_IN_STORE,
    ERROR_UNAFFORDABLE,
    ERROR_BACKEND_PURCHASE_REQUEST,
}

public record PURCHASE_VIRTUAL_LISTING_RESPONSE
{
    public PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE code;
    public bool store_needs_updating;
}

/// <param name="total_gold">Gold after the change.</param>
public record PURCHASE_LOGS_ENDPOINT_PARAMETERS(
    long user_id,
    string store,
    string listing,
    string purchase_currency,
    int gold_change,
    long gold_before_transaction,
    long total_gold);

public enum BUY_ENERGY_RESPONSE_CODE
{
    SUCCESS,
    LISTING_NOT_FOUND,
    NOT_ENOUGH_GOLD,
    NOT_ENOUGH_BUY_REFILLS,
    NOT_ENOUGH_AD_REFILLS,
    BACKEND_UPDATE_INVENTORY_ERROR,
    TIMEOUT,
}

public record BUY_ENERGY_RESPONSE
{
    public BUY_ENERGY_RESPONSE_CODE code;
}

public enum UPDATE_ENERGY_RESPONSE_CODE
{
    SUCCESS,
    BACKEND_UPDATE_INVENTORY_ERROR,
    /// <summary>
    /// This is 2 here but 6 in BUY_ENERGY_RESPONSE_CODE, so the two energy answers need separate
    /// decoding.
    /// </summary>
    TIMEOUT,
}

public record UPDATE_ENERGY_RESPONSE
{
    public UPDATE_ENERGY_RESPONSE_CODE code;
}

/// <param name="powerup_type_as_int">A POWERUP_TYPE.</param>
public record BUY_POWERUP_PARAMS(int powerup_type_as_int, int parameter1, int parameter2, string currency);

public enum BUY_POWERUP_RESPONSE_CODE
{
    SUCCESS,
    INSUFFICIENT_RESOURCES,
    FAILED,
}

public record BUY_POWERUP_RESPONSE
{
    public BUY_POWERUP_RESPONSE_CODE code;
}
