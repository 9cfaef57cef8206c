/*
 * Builds the shop sections, then the listings, then the stores, in one lazy pass. Every listing
 * goes through List, which also notes it under its store in the stores field, so the stores are
 * complete only after the last listing has been drawn. That field outlives the pass: enumerate
 * Make once per instance, or each listing would stand twice in its store. The sources differ in
 * how they work out price, stage and texts around the call to List.
 */
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>Everything that is sold, and the stores and sections that it stands in.</summary>
class ListingContents(ShopTable shop, Dictionary<string, StageRow> stages, Dictionary<string, CaseRow> cases)
{
    /// <summary>
    /// Maps the full id of a store to its listings, in the order in which List made them.
    /// </summary>
    readonly Dictionary<string, List<ContentRef<ListingContent>>> stores = [];

    public IEnumerable<ContentObject> Make()
    {
        foreach (var (name, sort) in shop.Sections)
            yield return new SHOP_SECTION_CONTENT { Id = Ids.Section(name), sort = sort, title_prefab = sort > 0 ? "ShopSection" : "" };

        var listings = Rounds().Concat(Ordinary()).Concat(CasesForSale()).Concat(ByStage()).Concat(Offers());
        foreach (var listing in listings)
            yield return listing;

        foreach (var (store, held) in stores)
            yield return new StoreContent { Id = store, listings = held };
    }

    IEnumerable<PROWLE_LISTING_CONTENT> Rounds() => OpenStages().Select(stage =>
    {
        var price = new Dictionary<string, long> { ["cash"] = stage.Row.Cost };
        // StageContents builds a stage's listing reference from the same stage_ and letter, so the
        // two must change together. The sort is the number of the stage's enum value.
        var listing = List($"stage_{stage.Letter}", new ListingRow(price, "stage_store", "rounds", (int)stage.Id));
        return Named(listing, Ids.Listing("stage"));
    });

    IEnumerable<PROWLE_LISTING_CONTENT> Ordinary() => shop.Listings.Select(each => List(each.Key, each.Value));

    /// <summary>
    /// Makes each row once for every open stage. The with expression copies, so the row in the
    /// table stays unmeasured for the next stage. Gives must be set, as Measure cannot read null.
    /// </summary>
    IEnumerable<PROWLE_LISTING_CONTENT> ByStage() =>
        from stage in OpenStages()
        from sold in shop.ByStage
        let row = sold.Value with { Price = Measure(sold.Value.Price, stage.Row), Gives = Measure(sold.Value.Gives!, stage.Row) }
        select Named(List($"{sold.Key}_{stage.Letter}", row, stage.Id), Ids.Listing(sold.Key));

    IEnumerable<PROWLE_LISTING_CONTENT> Offers()
    {
        var offers = shop.Offers;
        foreach (var (name, row) in offers.Listings)
        {
            var listing = List(name, row);
            // Replaces the limit that List took from the row, as the next line does with the tile.
            listing.purchase_limit = 1;
            listing.shop_prefab = "OfferTile";
            listing.active_duration_seconds = (int)DurationOf(name).TotalSeconds;
            yield return listing;
        }

        // An offer that is neither the starter nor the anniversary one lasts as long as those in
        // turn: 3 days give 259200 seconds.
        TimeSpan DurationOf(string name) =>
            name == offers.StarterOffer.Listing ? TimeSpan.FromHours(offers.StarterOffer.HoursFromFirstFinal)
            : name == offers.Anniversary.Listing ? TimeSpan.FromDays(offers.Anniversary.Days)
            : TimeSpan.FromDays(offers.InTurn.DaysEach);
    }

    /// <summary>
    /// The first price that applies wins: cash for each stage, then gold, then coins alone. With
    /// PriceInStageCosts 2 and a round at 500, case X on stage A costs 1000 cash under the name
    /// X_cash_A.
    /// </summary>
    IEnumerable<PROWLE_LISTING_CONTENT> CasesForSale() => shop.Cases.SelectMany(row => row.PriceInStageCosts > 0
        ? OpenStages().SelectMany(stage => ForTwoPrices(row, "cash", row.PriceInStageCosts * stage.Row.Cost, "_" + stage.Letter, stage.Id))
        : CaseOf(row).Gold > 0 ? ForTwoPrices(row, "gold", CaseOf(row).Gold)
        : [ForCoins(row)]);

    /// <summary>The case for gold or cash and, grouped under that, the same case for its own coins.</summary>
    IEnumerable<PROWLE_LISTING_CONTENT> ForTwoPrices(
        CaseListingRow row, string currency, long amount, string ending = "", STAGE_ID stage = STAGE_ID.INVALID)
    {
        var parent = SellCase(row, $"{row.Case}_{currency}{ending}", currency, amount, stage);
        yield return parent;

        // Made after the parent has been listed, so it follows the parent in the store.
        var child = ForCoins(row, ending, stage);
        child.group_under = new(parent.Id);
        child.shop_prefab = "";
        yield return child;
    }

    PROWLE_LISTING_CONTENT ForCoins(CaseListingRow row, string ending = "", STAGE_ID stage = STAGE_ID.INVALID) =>
        SellCase(row, $"{row.Case}_coin{ending}", "case_coin." + row.Case, CaseOf(row).Coins, stage);

    /// <summary>
    /// An unknown case, or one with no price in coins, ends the whole build here, so ForCoins gets
    /// an amount above 0.
    /// </summary>
    CaseRow CaseOf(CaseListingRow row) =>
        cases.TryGetValue(row.Case, out var sold) && sold.Coins > 0
            ? sold
            : throw new ContentException($"shop.json sells {row.Case}, which is no case with coins in cases.json");

    PROWLE_LISTING_CONTENT SellCase(CaseListingRow row, string name, string currency, long amount, STAGE_ID stage)
    {
        var price = new Dictionary<string, long> { [currency] = amount };
        var listing = List(name, new ListingRow(price, Section: row.Section, Sort: row.Sort, Cases: [row.Case], Tile: "CaseTile"), stage);
        listing.name_text_id = Ids.Case(row.Case);
        listing.desc_text_id = Ids.Case(row.Case) + "_DESCRIPTION";
        return listing;
    }

    PROWLE_LISTING_CONTENT List(string name, ListingRow row, STAGE_ID stage = STAGE_ID.INVALID)
    {
        // Throws unless the row has exactly one price.
        var (currency, amount) = row.Price.Single();
        var listing = new PROWLE_LISTING_CONTENT
        {
            Id = Ids.Listing(name),
            section = new(Ids.Section(row.Section)),
            sort = row.Sort,
            stage_id = stage,
            purchase_limit = row.PurchasesADay,
            shop_prefab = row.Tile,
            price = new() { symbol = Ids.Currency(currency), amount = checked((int)amount) },
        };
        // Rows hold long and the content int, so an amount above 2147483647 throws instead of
        // wrapping round.
        foreach (var (given, much) in row.Gives ?? [])
            listing.offer.obtainCurrency.Add(new(new(Ids.Currency(given)), checked((int)much)));
        foreach (var item in (row.Items ?? []).Concat((row.Cases ?? []).Select(Ids.Case)))
            listing.offer.obtainItems.Add(new(new(item)));

        var store = Ids.Store(row.Store);
        if (!stores.TryGetValue(store, out var held))
            stores.Add(store, held = []);
        held.Add(new(listing.Id));
        return listing;
    }

    static PROWLE_LISTING_CONTENT Named(PROWLE_LISTING_CONTENT listing, string family)
    {
        listing.name_text_id = family;
        listing.desc_text_id = family + "_DESC";
        return listing;
    }

    /// <summary>
    /// The switch binds tighter than the product: cash 3 at a cost of 500 becomes 1500, while gold
    /// 3 stays 3.
    /// </summary>
    static Dictionary<string, long> Measure(Dictionary<string, long> amounts, StageRow stage) =>
        amounts.ToDictionary(each => each.Key, each => each.Value * each.Key switch
        {
            "cash" => stage.Cost,
            "prowler_xp" => stage.ProwlerXpForSale,
            _ => 1,
        });

    /// <summary>
    /// Disabled stages drop out before the parsing, so only the letters of open ones must be names
    /// in STAGE_ID.
    /// </summary>
    IEnumerable<(string Letter, STAGE_ID Id, StageRow Row)> OpenStages() =>
        stages.Where(stage => !stage.Value.Disabled).Select(stage => (stage.Key, Enum.Parse<STAGE_ID>(stage.Key), stage.Value));
}
