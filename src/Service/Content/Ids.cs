/*
 * Puts the prefix of each kind of content before a short name, so that an object and the
 * references to it arrive at the same id. LastPart goes the other way, and returns a text without
 * a dot whole.
 */
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>The ids that the data files write short.</summary>
static class Ids
{
    public static string Currency(string name) => CURRENCIES.PREFIX + name;
    public static string Pieces(string prowler) => CURRENCIES.PROWLER_PIECES_PREFIX + prowler;
    public static string Coins(string caseName) => CURRENCIES.CASE_PREFIX + caseName;
    public static string Prowler(string name) => PROWLER_CONTENT.ID_PREFIX + name;
    /// <summary>
    /// Lower-cases the name, unlike the other methods here, and in the same way under every
    /// culture: Ada ends in .ada.
    /// </summary>
    public static string RedStar(string prowler) => $"{RED_STAR_CONTENT.ID_PREFIX}.{prowler.ToLowerInvariant()}";
    public static string Case(string name) => $"{LOOTBOX_CONTENT.ID_PREFIX}.{name}";
    public static string RewardGroup(string name) => "items.describable_items.reward_groups." + name;
    public static string Store(string name) => "stores." + name;
    public static string Section(string name) => "shop_sections." + name;
    public static string Listing(string name) => "listings." + name;
    public static string Stage(string letter) => "stages." + letter;

    /// <summary>What stands after the last dot: the type is the part before it.</summary>
    public static string LastPart(string id) => id[(id.LastIndexOf('.') + 1)..];
}
