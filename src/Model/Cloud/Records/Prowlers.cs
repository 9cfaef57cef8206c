/*
 * Carries the calls that unlock a prowler or raise its stars, red stars or level. Each answer has
 * a code from its own enum, and all but the level answer also report the red stars before and
 * after. Those counts start at 0, so an answer that never sets them shows 0 for both.
 */
namespace Kelvo.Model.Cloud;

public enum PROWLER_UNLOCK_RESPONSE_CODE
{
    SUCCESS = 0,
    NOT_ENOUGH_CASH = 1,
    NOT_ENOUGH_PIECES = 2,
    BACKEND_UPDATE_INVENTORY_ERROR = 4,
    PROWLER_ALREADY_EXISTS = 5,
}

public record PROWLER_UNLOCK_RESPONSE
{
    public PROWLER_UNLOCK_RESPONSE_CODE code;
    public int old_red_stars;
    public int new_red_stars;
}

/// <param name="prowler_star_rank">The stars before the step.</param>
public record PROWLER_RANKUP_PARAMETERS(string prowler_id, int prowler_star_rank);

public enum PROWLER_RANKUP_RESPONSE_CODE
{
    SUCCESS = 0,
    NOT_ENOUGH_CASH = 1,
    NOT_ENOUGH_PIECES = 2,
    BACKEND_UPDATE_INVENTORY_ERROR = 4,
    /// <summary>
    /// Here 5 means a missing prowler, whereas in the unlock codes it means one that is already
    /// owned; decode each number with its own enum.
    /// </summary>
    PROWLER_NOT_FOUND = 5,
}

public record PROWLER_RANKUP_RESPONSE
{
    public PROWLER_RANKUP_RESPONSE_CODE code;
    public int old_red_stars;
    public int new_red_stars;
}

public record PROWLER_RED_STAR_PROMOTE_PARAMETERS(string prowler_id);

public enum PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE
{
    SUCCESS = 0,
    NOT_ENOUGH_EMPTY_RED_STARS = 1,
    NOT_ENOUGH_YELLOW_STARS = 2,
    STAR_PROPERTY_NOT_FOUND = 4,
    BACKEND_UPDATE_INVENTORY_ERROR = 4,
    PROWLER_NOT_FOUND = 5,
}

public record PROWLER_RED_STAR_PROMOTE_RESPONSE
{
    public PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE code;
    public int old_red_stars;
    public int new_red_stars;
}

public record PROWLER_LEVEL_UP_PARAMETERS(string prowler_id, int new_level);

/// <summary>
/// Numbered by position, unlike the other enums here, so inserting a code shifts those after it.
/// </summary>
public enum PROWLER_LEVELUP_RESPONSE_CODE
{
    SUCCESS,
    NOT_ENOUGH_CASH,
    NOT_ENOUGH_XP,
    PROWLER_NOT_FOUND,
    BACKEND_READ_INVENTORY_ERROR,
    BACKEND_UPDATE_INVENTORY_ERROR,
}

public record PROWLER_LEVELUP_RESPONSE
{
    public PROWLER_LEVELUP_RESPONSE_CODE code;
}
