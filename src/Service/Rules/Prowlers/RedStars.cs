using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Prowlers;

/// <summary>A prowler gains red stars in slots, and the slots come from cases.</summary>
sealed class RedStars(GameContent content, Collection collection)
{
    const int MostSlots = PROWLER_CONTENT.PROWLER_MAX_STARS;
    const int CoinsForASlotThatWasThere = 60;

    public readonly record struct Slots(string Prowler, int Before, int After, int Coins);

    /// <summary>Gives a first slot to the player's strongest prowler, so that there is something to see.</summary>
    public void Introduce(Account player)
    {
        var strongest = collection.Of(player).MaxBy(collection.PowerOf);
        if (strongest?.Number(PROWLER_CONTENT.EMPTY_RED_STARS_KEY) == 0)
            strongest.Set(PROWLER_CONTENT.EMPTY_RED_STARS_KEY, 1);
    }

    /// <summary>Makes room for this many red stars. What was there before is paid for in coins.</summary>
    public Slots Add(Account player, RED_STAR_CONTENT redStar, int value)
    {
        var holder = player.Items.Find(redStar.prowler.Id) ?? player.Items.Find(redStar.Id) ?? player.Items.Add(redStar.Id);
        var before = (int)holder.Number(RED_STAR_CONTENT.EMPTY_RED_STARS_PROPERTY_KEY);
        var after = Math.Min(Math.Max(before, value), MostSlots);
        var coins = Math.Min(before, value) * CoinsForASlotThatWasThere;

        holder.Set(RED_STAR_CONTENT.EMPTY_RED_STARS_PROPERTY_KEY, after);
        player.Wallet.Add(CURRENCIES.RED_STAR_CASE_ID, coins);
        return new Slots(redStar.prowler.Id, before, after, coins);
    }

    /// <summary>Slots that came before their prowler wait on an item of their own.</summary>
    public int TakeWaitingSlots(Account player, string prowler)
    {
        var redStar = content.Every<RED_STAR_CONTENT>().Single(each => each.prowler.Id == prowler);
        if (player.Items.Find(redStar.Id) is not { } waiting)
            return 0;

        player.Items.Remove(waiting);
        return (int)waiting.Number(RED_STAR_CONTENT.EMPTY_RED_STARS_PROPERTY_KEY);
    }

    public PROWLER_RED_STAR_PROMOTE_RESPONSE Promote(Account player, PROWLER_RED_STAR_PROMOTE_PARAMETERS parameters)
    {
        if (player.Items.Find(parameters.prowler_id) is not { } prowler || !PROWLER_CONTENT.is_prowler_content(prowler.Content))
            return new() { code = PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE.PROWLER_NOT_FOUND };

        var redStars = Collection.RedStarsOf(prowler);
        var reply = new PROWLER_RED_STAR_PROMOTE_RESPONSE { old_red_stars = redStars, new_red_stars = redStars };
        if (redStars >= prowler.Number(PROWLER_CONTENT.EMPTY_RED_STARS_KEY))
            return reply with { code = PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE.NOT_ENOUGH_EMPTY_RED_STARS };
        if (redStars >= Collection.StarsOf(prowler))
            return reply with { code = PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE.NOT_ENOUGH_YELLOW_STARS };

        prowler.Set(PROWLER_CONTENT.RED_STARS_KEY, redStars + 1);
        return reply with { new_red_stars = redStars + 1 };
    }
}
