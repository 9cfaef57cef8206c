namespace Kelvo.Game;

/// <remarks>Tells the cloud service which claims have changed the player's gold.</remarks>
public partial class BACKEND_MANAGER
{
    /// <summary>Call it before the claim: the new total is known with the next inventory update.</summary>
    public static void log_next_gold_change(string store, string listing, string purchase_currency, long gold_change)
    {
        if (gold_change == 0)
            return;

        var old_total = KELVO_SAVE_MANAGER.get().player_gold;
        KELVO_SAVE_MANAGER.on_next_inventory_update.add(() =>
            log_gold_change(store, listing, purchase_currency, old_total, gold_change, KELVO_SAVE_MANAGER.get().player_gold));
    }

    public static void log_gold_change(string store, string listing, string purchase_currency, long old_total, long gold_change, long new_total)
    {
        if (gold_change == 0)
            return;

        var parameters = new PURCHASE_LOGS_ENDPOINT_PARAMETERS(
            KELVO_SAVE_MANAGER.get().user_data._id,
            store,
            listing,
            purchase_currency,
            int.CreateSaturating(gold_change),
            old_total,
            new_total);

        // Nothing that the player has to know when it fails.
        ENGINE.world.MainThread.Forget(RETRY_ENDPOINT.call(get().ms_client.purchase_logs, parameters, way_on: null));
    }
}
