/*
 * Reports purchases made with the game's own currencies as analytics events. Each listing gives a
 * "transaction" event with its price and all that was received. If it was paid in gold, a
 * "virtualTransaction" event follows, which adds the active milestone events; the second overload
 * sends this one and can also be called directly.
 */
namespace Kelvo.Game;

/// <remarks>What is bought, for how much, and whether an event was running that may have made it attractive.</remarks>
public partial class ANALYTICS_MANAGER
{
    const int NUM_EVENT_NAMES = 6;

    /// <summary>A listing was bought with one of the game's own currencies.</summary>
    public static void log_virtual_transaction(ListingContent listing)
    {
        var currencies = listing.offer.obtainCurrency.Select(currency => $"{currency.symbol.Id} {currency.amount}");
        var items = listing.offer.obtainItems.Select(item => item.contentId.Id);
        log_event("transaction", new()
        {
            ["productID"] = listing.Id,
            ["spentCurrency"] = listing.price.symbol,
            ["spentAmount"] = listing.price.amount,
            ["received"] = string.Join(", ", currencies.Concat(items)),
        });

        // The product is named by the first item in the offer, or by the listing's own id if the
        // offer has only currencies.
        if (listing.price.symbol == CURRENCIES.GOLD_ID)
            log_virtual_transaction(listing.price.symbol, listing.price.amount, items.FirstOrDefault(listing.Id));
    }

    public static void log_virtual_transaction(string currency_id, long amount, string product_id)
    {
        var event_names = MILESTONE_MANAGER.get().get_active_event_names_list();
        var parameters = new Dictionary<string, object>
        {
            ["virtualCurrencyName"] = currency_id,
            ["virtualCurrencyAmount"] = amount,
            ["productID"] = product_id,
            ["activeEvents"] = event_names.Count,
        };

        // All six parameters, eventName01 to eventName06, are sent each time, with empty text
        // where there is no event. With eight active events the first six are named, while
        // activeEvents still says 8.
        for (var i = 0; i < NUM_EVENT_NAMES; i++)
            parameters[$"eventName{i + 1:00}"] = event_names.ElementAtOrDefault(i) ?? "";

        log_event("virtualTransaction", parameters);
    }
}
