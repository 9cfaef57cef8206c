/*
 * Sends store views to their listeners: at once when a feed asks, later only when the store's
 * summary differs from the one last sent. A store is compared in ShowChanges only after its feed
 * has asked once.
 */
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

sealed class StoresClient(ServiceClient client, IRules rules) : IStores
{
    readonly Dictionary<string, Feed<StoreView>> feeds = [];

    // On the service's thread: what each watched store looked like when it was last sent.
    readonly Dictionary<string, string> shown = [];

    public IDisposable Subscribe(string storeId, Action<StoreView> changed) => FeedOf(storeId).Subscribe(changed);

    public void Refresh(string storeId) => FeedOf(storeId).Refresh();

    /// <summary>On the service's thread.</summary>
    public void ShowChanges(Account player)
    {
        foreach (var storeId in shown.Keys)
        {
            var view = rules.ShowStore(player, storeId);
            var summary = Summarise(view);
            if (shown[storeId] == summary)
                continue;

            // Overwriting an existing key leaves the enumeration of Keys valid; adding one here
            // would break it.
            shown[storeId] = summary;
            client.Deliver(() => FeedOf(storeId).Hear(view));
        }
    }

    Feed<StoreView> FeedOf(string storeId)
    {
        if (!feeds.TryGetValue(storeId, out var feed))
        {
            feed = new Feed<StoreView>(listener =>
                client.Ask("show store", player =>
                {
                    var view = rules.ShowStore(player, storeId);
                    // Recorded within the call, so that the ShowChanges at its end doesn't send
                    // the same view again.
                    shown[storeId] = Summarise(view);
                    client.Deliver(() => listener(view));
                }));
            feeds.Add(storeId, feed);
        }
        return feed;
    }

    /// <summary>
    /// When a listing "gems" goes from 3 purchases left to 2, "|gems 3 ..." becomes "|gems 2 ..."
    /// and the view is sent. Changes to inactive listings alone send nothing.
    /// </summary>
    static string Summarise(StoreView view) =>
        string.Concat(view.Listings.Where(listing => listing.Active).Select(
            listing => $"|{listing.ListingId} {listing.PurchasesRemain} {listing.EndTime.Ticks}"));
}
