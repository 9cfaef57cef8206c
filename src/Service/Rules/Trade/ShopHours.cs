using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Pass;
using Kelvo.Service.Rules.Rounds;

namespace Kelvo.Service.Rules.Trade;

/// <summary>When a player can buy a listing: always, on one stage, while there are coins for it, or for some days.</summary>
sealed class ShopHours(GameContent content, ServiceClock clock, Progress progress, Seasons seasons, PassBook pass)
{
    public readonly record struct Window(DateTime Start, DateTime End)
    {
        public static readonly Window Always = new(DateTime.MinValue, DateTime.MaxValue);

        public bool Contains(DateTime moment) => moment >= Start && moment < End;
    }

    readonly ShopTable shop = content.Shop;
    readonly string passListing = content.The<BATTLE_PASS_CONTENT>().premium_pass_listing_ref.Id;
    readonly HashSet<string> onlyWithCoins = [.. content.Shop.Cases.Where(row => row.OnlyWithCoins).Select(row => Ids.Coins(row.Case))];

    /// <summary>The time in which it can be bought now, and within which purchases are counted; none when it can't be.</summary>
    public Window? Of(Account player, PROWLE_LISTING_CONTENT listing)
    {
        var name = Ids.LastPart(listing.Id);
        if (shop.Offers.Listings.ContainsKey(name))
            return WindowOfOffer(player, name) is { } window && window.Contains(clock.Now) ? window : null;

        if (listing.Id == passListing)
            return WindowOfPass(player);

        // The popup that offers more cash doesn't look at the stage, so only the player's own may be active.
        if (listing.stage_id != STAGE_ID.INVALID && listing.stage_id.ToString() != progress.HighestStageOf(player).stage_id)
            return null;
        if (onlyWithCoins.Contains(listing.price.symbol) && !player.Wallet.Has(listing.price.symbol, 1))
            return null;

        return listing.purchase_limit > 0 ? new Window(clock.Now.Date, clock.Now.Date.AddDays(1)) : Window.Always;
    }

    public int CountSince(Account player, PROWLE_LISTING_CONTENT listing, DateTime? start) =>
        player.Records.See<Purchases>().OfLimited.TryGetValue(listing.Id, out var bought) && bought.Start == start ? bought.Count : 0;

    public void Count(Account player, PROWLE_LISTING_CONTENT listing)
    {
        if (listing.purchase_limit > 0 && Of(player, listing) is { } open)
            player.Records.Get<Purchases>().OfLimited[listing.Id] = new Bought(open.Start, CountSince(player, listing, open.Start) + 1);
    }

    /// <summary>It is bought once for each season.</summary>
    Window? WindowOfPass(Account player)
    {
        var season = seasons.At(clock.Now);
        return pass.IsOpenTo(player) && !PassBook.HasPremium(player, season) ? new Window(season.Free.Start, season.Free.End) : null;
    }

    Window? WindowOfOffer(Account player, string name)
    {
        var offers = shop.Offers;
        var today = clock.Now.Date;
        var starter = player.Records.See<Finals>().FirstStarted is { } first
            ? new Window(first, first.AddHours(offers.StarterOffer.HoursFromFirstFinal))
            : (Window?)null;
        if (name == offers.StarterOffer.Listing)
            return starter;
        if (name == offers.Anniversary.Listing)
        {
            var start = new DateTime(today.Year, offers.Anniversary.Month, 1, 0, 0, 0, DateTimeKind.Utc);
            return new Window(start, start.AddDays(offers.Anniversary.Days));
        }

        // Each new offer comes to the player by itself, and one in the first days is enough.
        if (starter?.Contains(clock.Now) == true)
            return null;

        var days = (today - DateTime.UnixEpoch).Days;
        var turn = days / offers.InTurn.DaysEach;
        var begin = DateTime.UnixEpoch.AddDays(turn * offers.InTurn.DaysEach);
        return progress.LevelOf(player) >= offers.InTurn.FromLevel && offers.InTurn.Listings[turn % offers.InTurn.Listings.Length] == name
            ? new Window(begin, begin.AddDays(offers.InTurn.DaysEach))
            : null;
    }

    /// <summary>How often a player has bought what can't be bought without limit.</summary>
    sealed class Purchases
    {
        public Dictionary<string, Bought> OfLimited { get; set; } = [];
    }

    /// <param name="Start">Of the time within which they count.</param>
    sealed record Bought(DateTime Start, int Count);
}
