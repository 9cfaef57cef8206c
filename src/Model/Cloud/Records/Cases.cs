using Kelvo.Model.Content;

namespace Kelvo.Model.Cloud;

/// <param name="item_id">The owned case that is opened.</param>
public record CASE_TO_OPEN(string content_id, long item_id);

/// <summary>What a case gave. No reward at all means that it could not be opened.</summary>
public record LOOTBOX_RESPONSE
{
    public REWARD[] rewards = [];
    public string red_star_prowler_id = "";
    public int old_red_stars;
    public int new_red_stars;

    /// <summary>Paid for red stars that the prowler has no room for.</summary>
    public int red_star_conversion_coins;
}

public enum ADD_FIRST_PROWLER_CASE_RESPONSE_CODE
{
    SUCCESS,
    LOOTBOX_CONTENT_NOT_FOUND,
    ALREADY_HAVE_FIRST_PROWLER,
    BACKEND_UPDATE_INVENTORY_ERROR,
}

public record ADD_FIRST_PROWLER_CASE_RESPONSE
{
    public ADD_FIRST_PROWLER_CASE_RESPONSE_CODE code;
}
