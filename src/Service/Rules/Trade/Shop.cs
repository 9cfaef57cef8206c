/*
 * Shows the stores and sells their listings for what the player's wallet holds. Both paths go
 * through the private Show, which asks ShopHours for the open window and the purchases counted in
 * it, so a listing can be bought just when it would be shown as active. Buy then takes the price,
 * hands out currencies and items, and has ShopHours count the purchase.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Trade;

/// <summary>Sells what stands in the stores, at the service's own prices.</summary>
sealed class Shop(GameContent content, ShopHours hours)
{
    /// <summary>Rounds, energy and other prowlers have endpoints of their own, with rules of their own.</summary>
    static readonly string[] soldElsewhere = ["stores.stage_store", "stores.GameStore"];

    public StoreView Show(Account player, string storeId)
    {
        // An unknown store gives a view without listings, not an error.
        var listings = content.Find<StoreContent>(storeId)?.listings ?? [];
        return new StoreView(storeId, [.. listings.Select(each => Show(player, (PROWLE_LISTING_CONTENT)content.Get(each)))]);
    }

    public PURCHASE_VIRTUAL_LISTING_RESPONSE Buy(Account player, PURCHASE_VIRTUAL_LISTING_TRACKED_PARAMETERS parameters)
    {
        var (store, listingId) = parameters.parameters;
        // The caller's ids only choose: the listing must stand in the named store, and its price
        // is read from the content.
        if (soldElsewhere.Contains(store.Id) || content.Find<StoreContent>(store.Id) is not { } shelf
            || !shelf.listings.Contains(new(listingId)) || content.Find<PROWLE_LISTING_CONTENT>(listingId) is not { } listing)
            return new() { code = PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.ERROR_LISTING_NOT_FOUND_IN_STORE };

        // A closed listing and one that is sold out get the same answer, before anything is paid.
        if (!Show(player, listing).Active)
            return new() { code = PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.ERROR_BACKEND_PURCHASE_REQUEST };
        if (!player.Wallet.TryTake(listing.price.symbol, listing.price.amount))
            return new() { code = PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.ERROR_UNAFFORDABLE };

        // Unlike the cash of rewards, what is bought is given just as the listing says.
        foreach (var currency in listing.offer.obtainCurrency)
            player.Wallet.Add(currency.symbol.Id, currency.amount);
        foreach (var item in listing.offer.obtainItems)
            player.Items.Add(item.contentId.Id);

        hours.Count(player, listing);
        return new() { store_needs_updating = listing.purchase_limit > 0 };
    }

    ListingView Show(Account player, PROWLE_LISTING_CONTENT listing)
    {
        var open = hours.Of(player, listing);
        // A limit of 3 with 1 bought leaves 2. Without a limit this is 0, which is why Active
        // tests for that case by itself. With no open window nothing is counted, and Active is
        // false anyway.
        var left = listing.purchase_limit - hours.CountSince(player, listing, open?.Start);
        return new ListingView
        {
            ListingId = listing.Id,
            Active = open != null && (listing.purchase_limit == 0 || left > 0),
            PurchasesRemain = Math.Max(0, left),
            EndTime = open?.End ?? DateTime.MaxValue,
        };
    }
}
