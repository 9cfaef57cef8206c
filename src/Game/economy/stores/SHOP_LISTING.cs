namespace Kelvo.Game;

/// <summary>Something that a store sells to this player, with all that is needed to show it.</summary>
public class SHOP_LISTING(ContentRef<StoreContent> store_ref, ListingView view)
{
    public ContentRef<StoreContent> store => store_ref;

    public ListingView player_listing_view => view;

    public PROWLE_LISTING_CONTENT? listing { get; set; }

    /// <summary>Nothing as long as the listing can't be shown.</summary>
    public SHOP_SECTION_CONTENT? section { get; set; }

    /// <summary>Another price of the same thing, which may have a child in turn.</summary>
    public SHOP_LISTING? child { get; set; }

    public PROWLE_LISTING_CONTENT? get_listing_content() => listing;

    /// <summary>Whether the player would see the same.</summary>
    public bool is_same_as(SHOP_LISTING? other) =>
        other is { section: not null }
        && listing == other.listing
        && view.PurchasesRemain == other.player_listing_view.PurchasesRemain
        && view.EndTime == other.player_listing_view.EndTime
        && view.ClientData.SequenceEqual(other.player_listing_view.ClientData);
}
