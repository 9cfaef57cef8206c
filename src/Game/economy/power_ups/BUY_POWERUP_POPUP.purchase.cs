/*
 * Turns an answer into a purchase, a refusal or a detour for more gold. ok_button_pressed_no_hide
 * starts buy, which lets a present through and otherwise awaits has_been_paid; only after success
 * does it count the purchase, tell the round and hide. allow_answers is the lock throughout: off
 * before anything is awaited, and on again only if the offer stays open.
 */
namespace Kelvo.Game;

/// <remarks>What an answer leads to. A purchase that fails leaves the offer as it was.</remarks>
public partial class BUY_POWERUP_POPUP
{
    const int WAIT_FOR_GOLD_TO_FINISH_UPDATING_TIMEOUT_MILLISECONDS = 2_000;
    const int DELAY_AFTER_GOLD_FINISHES_UPDATING_MILLISECONDS = 100;

    /// <summary>The power-up is paid, so the round can have it.</summary>
    public override void ok_button_pressed_no_hide()
    {
        if (!can_answer)
            return;

        base.ok_button_pressed_no_hide();

        if (is_too_dear)
        {
            get_more_gold();
            return;
        }

        // Has to come before buy, which nobody awaits here: with ok_button off, can_answer is
        // false, so a second press can't start another payment.
        allow_answers(false);
        World.MainThread.Forget(buy());
    }

    public override void cancel_button_pressed()
    {
        base.cancel_button_pressed();
        allow_answers(false);
        first_prowle = false;
        powerup_refused_callback();
    }

    // Nobody loses time by it: afterwards the offer begins anew.
    void get_more_gold()
    {
        var (wish, player_gold) = ($"Purchase{get_analytics_name("")}", KELVO_SAVE_MANAGER.get().player_gold);
        MENUS_SCENE.send_insufficient_funds_event(CURRENCIES.TYPE_GOLD, wish, player_gold, offer.gold_cost);

        // A round that is looked at by itself has no way to more.
        if (!KELVO_SHOP_MORE_POPUP.already_loaded)
        {
            cancel_button_pressed();
            return;
        }

        allow_answers(false);
        // Asks for the shortage alone: with 30 gold and a cost of 50, that is 20. The callback
        // chooses the button colours anew, since the gold may suffice now, but buys nothing: the
        // player has to press again.
        KELVO_SHOP_MORE_POPUP.show_popup(new(CURRENCIES.GOLD_ID), wish, offer.gold_cost - player_gold, () =>
        {
            popup_time_left = ladder_so.seconds_delay_before_reject_pushback;
            show_way_on();
            allow_answers(true);
        });
    }

    async Task buy()
    {
        var is_bought = offer.is_present || await has_been_paid();

        // The popup can be destroyed while the payment is awaited; then its fields and callbacks
        // are left alone.
        if (!IsAlive)
            return;

        if (!is_bought)
        {
            allow_answers(true);
            return;
        }

        count();
        first_prowle = false;
        powerup_bought_callback();
        hide();
    }

    /// <summary>
    /// A reply other than SUCCESS and an exception both come back as false, so buy has a single
    /// failure to handle.
    /// </summary>
    async Task<bool> has_been_paid()
    {
        try
        {
            var reply = await RETRY_ENDPOINT.call(
                new KelvoMicroserviceClient().buy_powerup,
                new BUY_POWERUP_PARAMS((int)offer.type, offer.parameter1, offer.parameter2, offer.currency_id),
                nameof(KelvoMicroserviceClient.buy_powerup));

            if (reply.code != BUY_POWERUP_RESPONSE_CODE.SUCCESS)
            {
                GLOBAL.ERROR_PRINT($"Error buying powerup: {offer.type} {reply.code}");
                return false;
            }
        }
        catch (Exception error)
        {
            GLOBAL.ERROR_PRINT($"Error buying powerup: {offer.type} {error.Message}");
            return false;
        }

        if (offer.is_paid_with_gold)
            await wait_for_gold_to_finish_updating();

        return true;
    }

    // The player sees where the gold goes before something else happens.
    async Task wait_for_gold_to_finish_updating()
    {
        var updated = new TaskCompletionSource();
        CURRENCY_DISPLAY.GOLD_FINISHED_UPDATING finish = () => updated.TrySetResult();
        CURRENCY_DISPLAY.gold_finished_updating_delegate.add(finish);
        // The display may not report at all, so this wait is bounded; with the delay below it
        // takes about 2.1 seconds at most.
        await Task.WhenAny(updated.Task, World.Clock.Delay(WAIT_FOR_GOLD_TO_FINISH_UPDATING_TIMEOUT_MILLISECONDS));
        CURRENCY_DISPLAY.gold_finished_updating_delegate.remove(finish);
        await World.Clock.Delay(DELAY_AFTER_GOLD_FINISHES_UPDATING_MILLISECONDS);
    }

    void count()
    {
        var round = GAMEPLAY_DATA.get();

        // A present leaves the limit alone; a paid push-back takes one off, so 3 becomes 2.
        if (offer.type == POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK && !offer.is_present)
            round.individual_prowle_current_max_pushbacks--;

        if (offer.is_paid_with_gold)
        {
            ANALYTICS_MANAGER.log_virtual_transaction(CURRENCIES.GOLD_ID, offer.gold_cost, get_analytics_name(" "));
            GAMEPLAY_DATA.total_gold_spent.value += offer.gold_cost;
        }

        if (offer.type != POWERUP_TYPE.FINAL_PROWLE_HEADSTART)
            round.count_pushback(offer.is_paid_with_gold);
        else if (offer.is_paid_with_gold)
            GAMEPLAY_DATA.headstarts_purchased.value++;
    }

    /// <summary>
    /// Head start is the fallback. An empty space gives "FinalProwlePushback", a blank one "Final
    /// Prowle Pushback".
    /// </summary>
    string get_analytics_name(string space) => string.Join(space, offer.type switch
    {
        POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK => ["Individual", "Prowle", "Pushback"],
        POWERUP_TYPE.FINAL_PROWLE_PUSHBACK => ["Final", "Prowle", "Pushback"],
        _ => (string[])["Final", "Prowle", "Headstart"],
    });
}
