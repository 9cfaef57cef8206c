/*
 * Keeps the listings of one store in step with the views that the backend sends. Each view goes
 * through update, which fetches the content of the active listings, arranges them, and swaps
 * listings and listings_by_id together before it raises store_updated. listings is null until a
 * first view has been taken over and holds only the top listings, in order; listings_by_id also
 * holds children and entries that could not be fetched. count_purchase changes the current state
 * between two views.
 */
namespace Kelvo.Game;

public static partial class STORE_MANAGER
{
    /// <summary>One store. What it sells changes all at once, when everything that the new listings are shown with is there.</summary>
    sealed class STORE_CACHE
    {
        readonly ContentRef<StoreContent> store_ref;
        Dictionary<string, SHOP_LISTING> listings_by_id = [];
        int current_update;

        public STORE_CACHE(ContentRef<StoreContent> store_ref)
        {
            this.store_ref = store_ref;
            BACKEND_MANAGER.get().get_api(
                api => api.Stores.Subscribe(store_ref.Id, view => ENGINE.world.MainThread.Forget(update(view))));
        }

        public event Action? store_updated;

        public List<SHOP_LISTING>? listings { get; private set; }

        public void send_store_updated() => store_updated?.Invoke();

        public void count_purchase(SHOP_LISTING listing, int previous_purchases_remain)
        {
            var view = listing.player_listing_view;

            // Counts only while the view still has the number from before the purchase. With 1
            // before and 1 in the view, it becomes 0 and the listing leaves the list; with 0
            // already in the view, nothing is taken off again.
            if (previous_purchases_remain > 0 && view.PurchasesRemain == previous_purchases_remain)
            {
                view.PurchasesRemain--;
                if (view.PurchasesRemain == 0)
                    listings?.Remove(listing);
            }

            send_store_updated();
        }

        async Task update(StoreView view)
        {
            // Taken before the first await. If run 1 is still fetching when a second view arrives,
            // the counter is 2 and run 1 stops without touching the listings.
            var this_update = ++current_update;
            var entries = view.Listings
                .Where(listing_view => listing_view.Active)
                .ToDictionary(listing_view => listing_view.ListingId, listing_view => new SHOP_LISTING(store_ref, listing_view));

            await Task.WhenAll(entries.Values.Select(fetch));

            // A newer view has come meanwhile.
            if (this_update != current_update)
                return;

            var arranged = arrange(entries);
            // On the first run listings is null, so the counts differ and even an empty store is
            // published.
            if (arranged.Count == listings?.Count && !entries.Values.Any(is_news))
                return;

            var replaced = listings_by_id;
            (listings, listings_by_id) = (arranged, entries);
            claim_templates(entries);
            send_store_updated();
            // Comes last, so that the old templates stay claimed until the new ones are claimed
            // and the subscribers have been told.
            release_templates(replaced);
        }

        /// <summary>A listing that can't be read is left out; the rest of the store is shown.</summary>
        async Task fetch(SHOP_LISTING entry)
        {
            var id = entry.player_listing_view.ListingId;

            try
            {
                var content = BACKEND.api.Content;
                entry.listing = await content.Get(new ContentRef<PROWLE_LISTING_CONTENT>(id));

                var previous = listings_by_id.GetValueOrDefault(id);
                // Set last, so a section marks an entry as ready to show. After a failure it stays
                // null, and arrange and the template methods pass the entry over.
                entry.section = previous?.listing == entry.listing && previous.section != null
                    ? previous.section
                    : await content.Get(entry.listing.section);
            }
            catch (BackendException error)
            {
                GLOBAL.DEBUG_ERROR($"Shop listing {id} has been ignored: {error.Message}");
            }
        }

        bool is_news(SHOP_LISTING entry) =>
            entry.section != null && !entry.is_same_as(listings_by_id.GetValueOrDefault(entry.player_listing_view.ListingId));

        static List<SHOP_LISTING> arrange(Dictionary<string, SHOP_LISTING> entries)
        {
            var fetched = entries.Values.Where(entry => entry.section != null).ToLookup(entry => entry.listing!.group_under.Id);

            foreach (var entry in fetched.Where(group => group.Key != "").SelectMany(group => group))
            {
                // Puts the entry at the head of its parent's chain: with B and then C under A, A
                // leads to C and C to B.
                if (entries.GetValueOrDefault(entry.listing!.group_under.Id) is { } parent)
                    (entry.child, parent.child) = (parent.child, entry);
            }

            // The section's Id comes before the listing's sort, so that sections with an equal
            // sort don't mix.
            return
            [
                .. fetched[""]
                    .OrderBy(entry => entry.section!.sort)
                    .ThenBy(entry => entry.section!.Id)
                    .ThenBy(entry => entry.listing!.sort)
                    .ThenBy(entry => entry.listing!.Id),
            ];
        }

        static void claim_templates(Dictionary<string, SHOP_LISTING> entries)
        {
            foreach (var entry in entries.Values.Where(entry => entry.section != null))
            {
                ADDRESSABLE_CACHE.cache(entry.section!.title_prefab, entry.section.Id + "_title_prefab");
                ADDRESSABLE_CACHE.cache(entry.listing!.shop_prefab, entry.listing.Id + "_shop_prefab");
            }
        }

        static void release_templates(Dictionary<string, SHOP_LISTING> entries)
        {
            // The same condition as in claim_templates, so that each claim gets one release.
            foreach (var entry in entries.Values.Where(entry => entry.section != null))
            {
                ADDRESSABLE_CACHE.un_cache(entry.section!.title_prefab);
                ADDRESSABLE_CACHE.un_cache(entry.listing!.shop_prefab);
            }
        }
    }
}
