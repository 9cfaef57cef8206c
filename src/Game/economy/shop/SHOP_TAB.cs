namespace Kelvo.Game;

/// <summary>
/// A page of the shop: what one store sells in some of its sections, as tiles below the titles of the sections. It follows the
/// store also while it is hidden. Whatever is still sold keeps its tile, so that news neither move the page nor break off a press.
/// </summary>
public partial class SHOP_TAB : Component
{
    public const string SPECIAL_OFFER_ID = "shop_sections.special_offer";

    const string RED_STAR_MARK = "red_star";

    public ContentRef<StoreContent> store;
    public ContentRef<SHOP_SECTION_CONTENT>[] sections = [];

    /// <summary>Its children are titles and tiles, in the order in which they are seen.</summary>
    public Node content = null!;

    /// <summary>Told of the tile on which the player has bought something.</summary>
    public Action<Node, SHOP_LISTING>? bought { get; set; }

    /// <summary>By the id of the section or listing.</summary>
    Dictionary<string, Node> rows = [];

    /// <summary>As the page was built. The store sells their cases to everybody.</summary>
    bool has_red_stars;

    IEnumerable<(Node node, ISHOP_TILE tile)> tiles =>
        from node in content.Children
        let tile = node.Get<ISHOP_TILE>()
        where tile != null
        select (node, tile);

    /// <summary>How many cases the player's coins are enough for.</summary>
    public int get_breadcrumb_count() => tiles.Sum(row => row.tile.get_breadcrumb_count());

    /// <summary>Once, before the page is shown.</summary>
    public void Init()
    {
        STORE_MANAGER.listen_always(this, store.Id, rebuild);
        PROWLER_COLLECTION_MANAGER.collection_updated.listen_always(this, on_collection_updated);
    }

    void on_collection_updated()
    {
        if (has_red_stars != PROWLER_COLLECTION_MANAGER.get().red_stars_active_for_player())
            rebuild();
    }

    void rebuild()
    {
        var old_rows = rows;
        rows = [];
        has_red_stars = PROWLER_COLLECTION_MANAGER.get().red_stars_active_for_player();
        SHOP_SECTION_CONTENT? last_section = null;

        foreach (var listing in get_listings())
        {
            if (last_section != listing.section)
            {
                last_section = listing.section!;
                add_row(last_section.Id, last_section.title_prefab)?.Get<SHOP_SECTION_TITLE>()?.setup(last_section);
            }

            if (add_row(listing.listing!.Id, listing.listing.shop_prefab) is not { } node || node.Get<ISHOP_TILE>() is not { } tile)
                continue;

            tile.init_callbacks(() => bought?.Invoke(node, listing), null, null, null);
            tile.setup(listing, hide_blue_banner: false);
        }

        foreach (var gone in old_rows.Values)
            gone.Destroy();

        apply_layout();
        return;

        Node? add_row(string id, string template)
        {
            if (!old_rows.Remove(id, out var row))
                row = ADDRESSABLE_CACHE.instantiate(template, content);

            if (row == null)
                return null;

            row.SiblingIndex = rows.Count;
            return rows[id] = row;
        }
    }

    /// <summary>Special offers come last, those that are there on certain days after the others.</summary>
    IEnumerable<SHOP_LISTING> get_listings()
    {
        var level = STAGE_DATA.get_player_level_from_player_xp(KELVO_SAVE_MANAGER.get().player_xp);
        var stage = STAGE_DATA.get_stage_for_level(level);

        return (STORE_MANAGER.get_listings(store.Id) ?? [])
            .Where(listing => sections.Contains(new(listing.section!.Id)) && (is_special_offer(listing) || is_for_player(listing.listing!)))
            .OrderBy(listing => is_special_offer(listing) ? 1 + Math.Min(1, listing.listing!.schedule.Count) : 0);

        bool is_for_player(PROWLE_LISTING_CONTENT listing) =>
            (listing.stage_id == STAGE_ID.INVALID || listing.stage_id == stage)
            && (has_red_stars || !listing.Id.Contains(RED_STAR_MARK, StringComparison.Ordinal));
    }

    static bool is_special_offer(SHOP_LISTING listing) => listing.section!.Id == SPECIAL_OFFER_ID;
}
