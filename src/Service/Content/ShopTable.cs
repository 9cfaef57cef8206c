namespace Kelvo.Service.Content;

/// <summary>shop.json.</summary>
/// <param name="Sections">Where each section stands; 0: not in the shop.</param>
/// <param name="ByStage">
/// Sold on each stage by the stage's measure: amounts of cash are in what a round costs there, amounts of prowler XP
/// in levels of a prowler.
/// </param>
record ShopTable(
    Dictionary<string, int> Sections,
    Dictionary<string, ListingRow> Listings,
    List<CaseListingRow> Cases,
    Dictionary<string, ListingRow> ByStage,
    OfferTable Offers);

/// <param name="Price">One currency and its amount.</param>
/// <param name="Gives">Currencies and amounts. The first is what the listing is looked for.</param>
/// <param name="PurchasesADay">0: without limit.</param>
/// <param name="Tile">The template that shows it in the shop.</param>
record ListingRow(
    Dictionary<string, long> Price,
    string Store = "shop",
    string Section = "special_offer",
    int Sort = 0,
    Dictionary<string, long>? Gives = null,
    string[]? Cases = null,
    string[]? Items = null,
    int PurchasesADay = 0,
    string Tile = "");

/// <param name="OnlyWithCoins">It stands in the shop only while the player has coins of its own.</param>
/// <param name="PriceInStageCosts">Above 0: it is sold for cash too, at a price for each stage.</param>
record CaseListingRow(string Case, string Section, int Sort, bool OnlyWithCoins = false, int PriceInStageCosts = 0);

/// <summary>Offers that come and go. Each can be bought once while it is there.</summary>
record OfferTable(StarterOffer StarterOffer, OffersInTurn InTurn, AnniversaryOffer Anniversary, Dictionary<string, ListingRow> Listings);

record StarterOffer(string Listing, int HoursFromFirstFinal);

record OffersInTurn(int FromLevel, int DaysEach, string[] Listings);

record AnniversaryOffer(string Listing, int Month, int Days);
