namespace Kelvo.Game;

/// <summary>What all stores sell to the player, ready to be shown. A store is known from the first time that somebody asks for it.</summary>
public static partial class STORE_MANAGER
{
    const string PIECES_MARK = CURRENCIES.TYPE_PROWLER_PIECES;

    static readonly SHARED<Dictionary<string, STORE_CACHE>> store = new(() => []);
    static readonly SHARED<bool> adverts_were_disabled = new(() => are_adverts_disabled());

    /// <summary>Calls back at once when the store's listings are known, and after each change.</summary>
    public static void subscribe(string store_id, Action on_store_updated)
    {
        if (!store.value.TryGetValue(store_id, out var cache))
            store.value[store_id] = cache = new STORE_CACHE(new(store_id));

        cache.store_updated += on_store_updated;

        if (cache.listings != null)
            on_store_updated();
    }

    public static void unsubscribe(string store_id, Action on_store_updated)
    {
        if (store.value.TryGetValue(store_id, out var cache))
            cache.store_updated -= on_store_updated;
    }

    /// <summary>Subscribes for as long as the component is enabled. To be called each time that it is enabled.</summary>
    public static void listen(Component component, string store_id, Action on_store_updated)
    {
        component.UntilDisabled(() => unsubscribe(store_id, on_store_updated));
        subscribe(store_id, on_store_updated);
    }

    /// <summary>Subscribes for as long as the component is there, also while it is hidden. To be called once.</summary>
    public static void listen_always(Component component, string store_id, Action on_store_updated)
    {
        component.UntilDestroyed(() => unsubscribe(store_id, on_store_updated));
        subscribe(store_id, on_store_updated);
    }

    /// <summary>In the order in which they are shown; nothing until the store has answered.</summary>
    public static IReadOnlyList<SHOP_LISTING>? get_listings(string store_id) => store.value.GetValueOrDefault(store_id)?.listings;

    public static SHOP_LISTING? get_listing(ContentRef<ListingContent> listing_ref) =>
        store.value.Values.SelectMany(cache => cache.listings ?? []).FirstOrDefault(listing => listing.listing?.Id == listing_ref.Id);

    /// <summary>The store that takes this one's place where the player lives. All regions have the same.</summary>
    public static ContentRef<StoreContent> get_region_store(ContentRef<StoreContent> store_ref) => store_ref;

    /// <summary>Takes a purchase into account before the backend tells the new state.</summary>
    /// <param name="previous_purchases_remain">As it was before the purchase, so that it is counted once.</param>
    public static void update_after_purchase(SHOP_LISTING listing, int previous_purchases_remain)
    {
        if (store.value.TryGetValue(listing.store.Id, out var cache))
            cache.count_purchase(listing, previous_purchases_remain);

        if (are_adverts_disabled() != adverts_were_disabled.value)
            force_refresh_all_stores();

        prowler_ready_popup_check_for_new_currencies(listing);
    }

    /// <summary>Has everything shown again; nothing is asked of the backend.</summary>
    public static void force_refresh_all_stores()
    {
        adverts_were_disabled.value = are_adverts_disabled();

        foreach (var cache in store.value.Values.ToArray())
            cache.send_store_updated();
    }

    /// <summary>Asks the backend for the newest state of all stores.</summary>
    public static void reload_content() => BACKEND_MANAGER.get().get_api(api =>
    {
        foreach (var store_id in store.value.Keys)
            api.Stores.Refresh(store_id);
    });

    /// <summary>Pieces that were bought may unlock their prowler.</summary>
    public static void prowler_ready_popup_check_for_new_currencies(SHOP_LISTING listing) =>
        prowler_ready_popup_check_for_pieces((listing.listing?.offer.obtainCurrency ?? [])
            .Select(obtained => obtained.symbol.Id)
            .Where(id => id.Contains(PIECES_MARK, StringComparison.Ordinal)));

    /// <param name="pieces">The currencies of which the player has got some.</param>
    public static void prowler_ready_popup_check_for_pieces(IEnumerable<string> pieces) =>
        ENGINE.world.MainThread.Forget(show_prowler_ready_popup_for_pieces([.. pieces]));

    /// <inheritdoc cref="prowler_ready_popup_check_for_pieces"/>
    /// <returns>Whether there was somebody to announce.</returns>
    public static async Task<bool> show_prowler_ready_popup_for_pieces(IReadOnlyCollection<string> pieces)
    {
        if (pieces.Count == 0)
            return false;

        var contents = await BACKEND.api.Content.Get(pieces);
        var prowler_ids = contents.OfType<PROWLER_PIECE_CONTENT>().Select(content => content.prowler.Id).ToList();
        return prowler_ids.Count > 0 && PROWLER_READY_POPUP.prowler_ready_popup_check(prowler_ids, check_red_star_promote: false);
    }

    static bool are_adverts_disabled() => F2P_SAVE_MANAGER.is_valid && F2P_SAVE_MANAGER.get().user_data.disable_adverts;
}
