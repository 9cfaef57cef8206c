/*
 * Fills the popup with at most three listings that bring the missing currency. Store news and each
 * appearance of the popup lead to update_store_tiles, which needs the listings of both stores and
 * a requested currency. It filters each store, lets choose pick and order the listings, and builds
 * the tiles anew; where nothing is chosen, the explanation is shown instead.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <remarks>Which listings are offered: the first that are enough, and a large one that is better value.</remarks>
public partial class KELVO_SHOP_MORE_POPUP
{
    const int NUM_NORMAL_TILES = 2;
    const int NUM_TILES = 3;
    const string NARROW_ANIM = "Narrow";
    const string BEST_ANIM = "Best";

    public STORE_AND_LISTINGS normal_store = null!;
    public STORE_AND_LISTINGS offer_store = null!;

    public Node tiles_visibility_parent = null!;
    public DYNAMIC_LAYOUT_GRID tiles_parent = null!;
    public SHOP_TILE_TAG tag_prefab = null!;

    /// <summary>Seen until both stores have answered.</summary>
    public Node tiles_fetching_visibility = null!;

    /// <summary>The part of a store from which offers are taken.</summary>
    public class STORE_AND_LISTINGS
    {
        public ContentRef<StoreContent> store_ref;
        public ContentRef<SHOP_SECTION_CONTENT>[] allowed_sections = [];

        public IReadOnlyList<SHOP_LISTING>? listings => STORE_MANAGER.get_listings(store_ref.Id);
    }

    /// <param name="best_value">None where there is only one.</param>
    /// <param name="first_enough">The smallest of the normal store that covers what is missing.</param>
    public sealed record CHOICE(IReadOnlyList<SHOP_LISTING> listings, SHOP_LISTING? best_value, SHOP_LISTING? first_enough);

    /// <param name="normal">What the normal store has of the currency, the smallest amount first; the same for the offers.</param>
    public static CHOICE choose(IReadOnlyList<SHOP_LISTING> normal, IReadOnlyList<SHOP_LISTING> offers, long amount_needed)
    {
        // The input is sorted by amount, so these are the smallest that suffice: with 500 missing,
        // 100, 600, 1500 and 4000 leave 600 and 1500.
        var chosen = normal.Where(is_enough).Take(NUM_NORMAL_TILES).ToList();
        var first_enough = chosen.FirstOrDefault();

        // Where none is enough the largest is offered all the same, but first_enough stays null.
        if (chosen.Count == 0)
            chosen.AddRange(normal.TakeLast(1));

        var lowest_price = chosen.FirstOrDefault()?.listing!.price.amount ?? 0;
        var best_value = chosen.MaxBy(get_value);

        // Each offer taken raises the bar for the next. Beside 600 for 5 and 1500 for 10, the
        // value to beat is 150; 3000 for 15 has 200 and becomes the third tile, and then there is
        // no room for more.
        foreach (var offer in offers.Where(offer => is_enough(offer) && offer.listing!.price.amount > lowest_price))
        {
            if (chosen.Count >= NUM_TILES || get_value(offer) <= (best_value == null ? 0 : get_value(best_value)))
                continue;

            chosen.Add(offer);
            best_value = offer;
        }

        chosen = [.. chosen.OrderBy(listing => listing.listing!.price.amount).ThenBy(get_amount)];

        // Of three, the best goes to the middle: prices 5, 10 and 15 with 15 as the best become 5,
        // 15, 10. Two stay in order of price.
        if (best_value != null && chosen.Count >= NUM_TILES)
        {
            chosen.Remove(best_value);
            chosen.Insert(chosen.Count / 2, best_value);
        }

        return new(chosen, chosen.Count > 1 ? best_value : null, first_enough);

        bool is_enough(SHOP_LISTING listing) => get_amount(listing) >= amount_needed;
    }

    void update_store_tiles()
    {
        // An empty list counts as an answer, null doesn't. filter relies on this check and on the
        // one for currency, which is null until the first request.
        var is_known = normal_store.listings != null && offer_store.listings != null;
        tiles_fetching_visibility.SetActive(!is_known);

        if (!is_known || currency == null)
            return;

        var choice = choose(filter(normal_store), filter(offer_store), amount_needed);
        tiles_parent.Node.destroy_children();

        foreach (var listing in choice.listings)
            add_tile(listing, choice);

        tiles_parent.apply_layout();
        tiles_visibility_parent.SetActive(choice.listings.Count > 0);
        info_visibility_parent.SetActive(choice.listings.Count == 0);
        show_info(currency);
    }

    /// <summary>Nobody who changes cash for gold is helped by cash for gold.</summary>
    IReadOnlyList<SHOP_LISTING> filter(STORE_AND_LISTINGS store) =>
    [
        .. store.listings!
            .Where(listing => listing.player_listing_view.Active && store.allowed_sections.Contains(new(listing.section!.Id)))
            .Where(listing => listing.listing!.offer.obtainCurrency.FirstOrDefault()?.symbol.Id == currency!.Id)
            .Where(listing => !wanted.Contains(new(listing.listing!.price.symbol)))
            .OrderBy(get_amount),
    ];

    void add_tile(SHOP_LISTING listing, CHOICE choice)
    {
        var tag = UTILITIES.create_instance(tag_prefab, tiles_parent.Node);
        tag.setup(listing == choice.best_value, listing == choice.first_enough && listing != choice.best_value);

        if (ADDRESSABLE_CACHE.instantiate(listing.listing!.shop_prefab, tag.tile_parent) is not { } node || node.Get<ISHOP_TILE>() is not { } tile)
            return;

        node.Placement.Stretch();
        node.Get<Animator>()?.Play(listing == choice.best_value ? BEST_ANIM : NARROW_ANIM);
        tile.setup(listing, hide_blue_banner: true);

        // This popup asks already.
        node.GetBelow<PURCHASE_LISTING_BUTTON>()?.confirm_purchase = static (_, _, _, buy, _) => buy();
        // Once is_buying is set the close button does nothing, until hide clears it.
        tile.init_callbacks(show_purchase, hide, hide, () => is_buying = true);

        void show_purchase()
        {
            SHOP_MENU.show_purchase(node, listing);
            hide();
        }
    }

    /// <summary>
    /// The index holds because filter drops listings that bring no currency.
    /// </summary>
    static int get_amount(SHOP_LISTING listing) => listing.listing!.offer.obtainCurrency[0].amount;

    /// <summary>
    /// Cast before dividing, or 5 for 2 would be worth 2 instead of 2.5.
    /// </summary>
    static float get_value(SHOP_LISTING listing) => (float)get_amount(listing) / listing.listing!.price.amount;
}
