/*
 * Carries one purchase from the start callback to end_press. process_payment awaits
 * purchase_virtual_listing, which sends the request and, on success, shows the thanks and does the
 * logging; the code it returns picks the callback. listing_content must be set beforehand, as it
 * is used without a check.
 */
using static Kelvo.Model.Cloud.PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE;

namespace Kelvo.Game;

public partial class PURCHASE_LISTING_BUTTON
{
    /// <summary>Reports a purchase.</summary>
    protected virtual void log_purchase(string store_id, string listing_id) =>
        F2P_ANALYTICS_MANAGER.log_transaction_end_event(store_id, listing_id);

    async Task process_payment()
    {
        purchase_started_callback?.Invoke();
        // Held until this method ends, so through the thank-you popup and end_press as well, and
        // let go on an exception too.
        using var held = WALLET.hold_back(listing_content!.offer.obtainCurrency.Select(obtained => obtained.symbol.Id));

        // The store may send news before the answer comes, and they count this purchase already.
        var (bought, purchases_remaining) = (shop_listing, original_purchases_remaining);
        var code = await purchase_virtual_listing(listing_content!);

        if (code == SUCCESS)
            next_purchase_time = last_press_time + DOUBLE_PRESS_SECONDS;

        // A listing given through set_listing alone has no shop_listing, so there is no store
        // entry to update.
        if (code == SUCCESS && bought != null)
            STORE_MANAGER.update_after_purchase(bought, purchases_remaining);

        end_press(code switch
        {
            SUCCESS => succeeded_callback,
            ERROR_UNAFFORDABLE => unaffordable_callback,
            _ => failed_callback,
        });
    }

    async Task<PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE> purchase_virtual_listing(ListingContent listing)
    {
        F2P_ANALYTICS_MANAGER.log_transaction_start_event(store_ref.Id, listing.Id);
        var reply = await RETRY_ENDPOINT.call(new KelvoMicroserviceClient().purchase_virtual_listing_tracked, get_purchase_parameters(listing));

        // A refusal ends here: the start event has been logged, but there are no thanks, no end
        // event and no achievement progress.
        if (reply.code != SUCCESS)
        {
            GLOBAL.DEBUG_ERROR($"{listing.Id} could not be bought: {reply.code}");
            return reply.code;
        }

        // Waits until the popup is closed, so the logging below, the store update and the success
        // callback all come after it.
        if (show_thank_you_popup_for_all_listings)
            await show_thank_you_popup();

        ANALYTICS_MANAGER.log_virtual_transaction(listing);
        log_purchase(store_ref.Id, listing.Id);

        if (listing.price.symbol == CURRENCIES.CASH_ID)
            ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH7_SPEND_CASH).add_progress(listing.price.amount);

        return reply.code;
    }

    PURCHASE_VIRTUAL_LISTING_TRACKED_PARAMETERS get_purchase_parameters(ListingContent listing)
    {
        var player = KELVO_SAVE_MANAGER.get();
        // With 500 gold, a listing for 120 gold sends -120 and 380. In another currency the change
        // is 0 and both balances are equal.
        var gold_change = listing.price.symbol == CURRENCIES.GOLD_ID ? -listing.price.amount : 0;

        return new(
            player.user_data._id,
            listing.price.symbol,
            gold_change,
            player.player_gold,
            player.player_gold + gold_change,
            new(store_ref, listing.Id));
    }
}
