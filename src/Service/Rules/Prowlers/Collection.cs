/*
 * Reads a player's prowlers out of the items of the account and works out their power from level,
 * stars and red stars, which are numbers kept on each item.
 */
using Kelvo.Model.Content;
using Kelvo.Model.Rules;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Prowlers;

/// <summary>The prowlers that a player owns.</summary>
sealed class Collection(GameContent content)
{
    readonly OFFER_MODEL offers = new(content.The<PROWLER_OFFERS_CONTENT>(), content.The<PROWLER_LEVELS_AND_STARS_CONTENT>());

    /// <summary>
    /// The list is new on each call, so items added or removed later do not change it.
    /// </summary>
    public List<Item> Of(Account player) => [.. player.Items.Under(PROWLER_CONTENT.ID_PREFIX)];

    /// <summary>
    /// The item's content id must still be in the game content, or the caller gets null.
    /// </summary>
    public PROWLER_CONTENT ContentOf(Item prowler) => content.Find<PROWLER_CONTENT>(prowler.Content)!;

    public int PowerOf(Item prowler) => PowerAt(LevelOf(prowler), StarsOf(prowler), RedStarsOf(prowler));

    public int PowerAt(int level, int stars, int redStars) => offers.get_prowler_power_value(level, stars, redStars);

    public static int LevelOf(Item prowler) => (int)prowler.Number(PROWLER_CONTENT.LEVEL_KEY);
    public static int StarsOf(Item prowler) => (int)prowler.Number(PROWLER_CONTENT.STARS_KEY);
    public static int RedStarsOf(Item prowler) => (int)prowler.Number(PROWLER_CONTENT.RED_STARS_KEY);
}
