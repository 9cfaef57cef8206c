/*
 * Gives a player energy for gold or for an advert, with a limit on each. Buy picks the way by the
 * listing's id; each way checks its count in the player's energy state, raises it and leaves the
 * energy to Give. Reset starts the counts anew, and Buy doesn't call it, so it has to run before
 * for the counts to be those of the day. Give books the day in PaidTime, and Reset looks at that
 * booking before it clears anything.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;

namespace Kelvo.Service.Rules.Trade;

/// <summary>A few times a day energy can be had for gold, which costs more each time, or for an advert.</summary>
sealed class EnergyRefills(GameContent content, ServiceClock clock, PaidTime paidTime, RunningEvents events)
{
    const string ForGold = "listings.energy_gold";
    const string ForAdvert = "listings.energy_ad";
    const string Refills = "energy_refills";

    readonly RECHARGE_CONTENT limits = content.The<RECHARGE_CONTENT>();

    public BUY_ENERGY_RESPONSE Buy(Account player, ContentRef<ListingContent> listing) => new()
    {
        code = listing.Id switch
        {
            ForGold => BuyForGold(player),
            ForAdvert => BuyForAdvert(player),
            _ => BUY_ENERGY_RESPONSE_CODE.LISTING_NOT_FOUND,
        },
    };

    /// <summary>At midnight the counting begins anew, but not for a day that a turned clock has shown before.</summary>
    public void Reset(Account player)
    {
        var state = Energy.StateOf(player);
        // Cuts an end that lies too far ahead: one that is 300 days away becomes 24 hours away,
        // and is stored so.
        var end = clock.AtMostADayAhead(state.Number(RECHARGE_CONTENT.COST_RESET_EPOCH_KEY));
        state.Set(RECHARGE_CONTENT.COST_RESET_EPOCH_KEY, end);
        if (end > clock.Epoch)
            return;

        state.Set(RECHARGE_CONTENT.COST_RESET_EPOCH_KEY, ServiceClock.EpochOf(clock.Now.Date.AddDays(1)));
        // A refill booked for today keeps its counts and its multiplier; only the next end has
        // moved to midnight.
        if (PaidTime.IsBooked(player, Refills, ServiceClock.DayOf(clock.Now)))
            return;

        state.Set(RECHARGE_CONTENT.NUM_TIMES_BOUGHT_KEY, 0);
        state.Set(RECHARGE_CONTENT.NUM_REWARDED_ADS_WATCHED_KEY, 0);
        state.Set(RECHARGE_CONTENT.COST_MULTIPLIER_KEY, 1);
    }

    BUY_ENERGY_RESPONSE_CODE BuyForGold(Account player)
    {
        var state = Energy.StateOf(player);
        var bought = state.Number(RECHARGE_CONTENT.NUM_TIMES_BOUGHT_KEY);
        var multiplier = state.Number(RECHARGE_CONTENT.COST_MULTIPLIER_KEY);
        var listing = content.Find<ListingContent>(ForGold)!;

        if (bought >= limits.max_currency_refills)
            return BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_BUY_REFILLS;
        // Payment comes before the writes below, so a refusal raises neither count nor price. At a
        // price of 50 and a multiplier of 1, refills cost 50, 100, then 150.
        if (!player.Wallet.TryTake(listing.price.symbol, listing.price.amount * multiplier))
            return BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_GOLD;

        state.Set(RECHARGE_CONTENT.NUM_TIMES_BOUGHT_KEY, bought + 1);
        state.Set(RECHARGE_CONTENT.COST_MULTIPLIER_KEY, multiplier + 1);
        return Give(player, listing);
    }

    BUY_ENERGY_RESPONSE_CODE BuyForAdvert(Account player)
    {
        var state = Energy.StateOf(player);
        var watched = state.Number(RECHARGE_CONTENT.NUM_REWARDED_ADS_WATCHED_KEY);
        if (watched >= limits.max_rewarded_ads_refills)
            return BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_AD_REFILLS;

        state.Set(RECHARGE_CONTENT.NUM_REWARDED_ADS_WATCHED_KEY, watched + 1);
        return Give(player, content.Find<ListingContent>(ForAdvert)!);
    }

    BUY_ENERGY_RESPONSE_CODE Give(Account player, ListingContent listing)
    {
        // The result isn't used: a second refill on one day finds the day booked and still goes
        // through.
        paidTime.TryBook(player, Refills, ServiceClock.DayOf(clock.Now));
        // Reads the first currency only, so the listing needs at least one.
        player.Wallet.Add(
            CURRENCIES.ENERGY_ID, listing.offer.obtainCurrency[0].amount * events.MultiplierFor(player, CURRENCIES.ENERGY_ID));
        return BUY_ENERGY_RESPONSE_CODE.SUCCESS;
    }
}
