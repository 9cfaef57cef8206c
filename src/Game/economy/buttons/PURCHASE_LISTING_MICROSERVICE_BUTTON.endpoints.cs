/*
 * Turns a listing id into one request to the cloud service and applies the outcome on the device.
 * Each purchase has its own routine, which sends its request through RETRY_ENDPOINT and compares
 * the reply's code with SUCCESS. Any other code goes to refuse, which ends the press, and the
 * routine returns without starting a round. On success the routine starts the round or books the
 * cost and calls succeeded_callback. That path doesn't call end_press, so a button that was
 * switched off for the press stays off until something else enables it.
 */
namespace Kelvo.Game;

/// <remarks>One endpoint for each thing that can be bought, and what follows when the service has sold it.</remarks>
public partial class PURCHASE_LISTING_MICROSERVICE_BUTTON
{
    const string CASH_BUILDER_SINK = "CashBuilder";
    const string FINAL_PROWLE_SINK = "FinalProwle";
    const string INDIVIDUAL_PROWLE_SINK = "TheProwle";
    const string ENERGY_COST_TYPE = "Energy";
    const string GOLD_SOURCE = "Gold";
    const float ERROR_POPUP_SECONDS = 5;

    readonly KelvoMicroserviceClient kelvo_microservice_client = new();

    /// <summary>
    /// The ids come back through the ref parameters, so a listener has to assign them before it
    /// returns; an id found later can't reach the request.
    /// </summary>
    public delegate void GET_PROWLER_IDS_DELEGATE(ref string prowler1_id, ref string prowler2_id);

    /// <summary>Asks the selection of opponents which two it offers.</summary>
    public static readonly SIGNAL<GET_PROWLER_IDS_DELEGATE> get_prowler_ids_delegate = new();

    /// <summary>
    /// An individual prowle also needs the listing of its stage, so without
    /// optional_parent_cost_button its arm doesn't match and the id falls through to the exception.
    /// As buy isn't async, that exception is thrown straight at the caller and not through a task.
    /// </summary>
    Task buy() => listing_ref.Id switch
    {
        ENERGY_CASH_BUILDER_LISTING_REF_ID => start_cash_builder(),
        ENERGY_FINAL_PROWLE_LISTING_REF_ID => start_final_prowle(),
        ENERGY_INDIVIDUAL_PROWLE_REF_ID when optional_parent_cost_button is { } stage_button => start_individual_prowle(stage_button),
        CHANGE_PROWLERS_LISTING_REF_ID => change_prowlers(),
        BUY_ENERGY_LISTING_REF_ID => buy_energy(),
        _ => throw new InvalidOperationException($"{listing_ref} can't be bought with this button"),
    };

    async Task start_cash_builder()
    {
        note_energy_cost(CASH_BUILDER_SINK);
        var reply = await RETRY_ENDPOINT.call(
            kelvo_microservice_client.energy_start_cash_builder, listing_ref, nameof(KelvoMicroserviceClient.energy_start_cash_builder));

        if (reply.code != CASH_BUILDER_START_RESPONSE_CODE.SUCCESS)
        {
            // NOT_ENOUGH_CURRENCY brings the error popup and unaffordable_callback, TIMEOUT brings
            // failed_callback without the popup, and other codes bring the popup and
            // failed_callback.
            refuse(
                reply.code,
                reply.code == CASH_BUILDER_START_RESPONSE_CODE.NOT_ENOUGH_CURRENCY ? unaffordable_callback : failed_callback,
                is_error: reply.code != CASH_BUILDER_START_RESPONSE_CODE.TIMEOUT);
            return;
        }

        // The round has to be set up before succeeded_callback runs, so that whatever the callback
        // opens finds its data.
        GAMEPLAY_DATA.start(new()
        {
            current_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER,
            game_cost = cost,
            game_cost_type = ENERGY_COST_TYPE,
        });
        succeeded_callback?.Invoke();
        // Reached only after the service has agreed. The callback has already run by now, and the
        // flag is written out by the save that follows.
        F2P_SAVE_MANAGER.get_app_data().cash_builder_started = true;
        F2P_SAVE_MANAGER.get().save();
    }

    async Task start_final_prowle()
    {
        note_energy_cost(FINAL_PROWLE_SINK);
        var reply = await RETRY_ENDPOINT.call(
            kelvo_microservice_client.energy_start_final_prowle, listing_ref, nameof(KelvoMicroserviceClient.energy_start_final_prowle));

        if (reply.code != FINAL_PROWLE_START_RESPONSE_CODE.SUCCESS)
        {
            refuse(
                reply.code,
                reply.code == FINAL_PROWLE_START_RESPONSE_CODE.NOT_ENOUGH_CURRENCY ? unaffordable_callback : failed_callback,
                is_error: reply.code != FINAL_PROWLE_START_RESPONSE_CODE.TIMEOUT);
            return;
        }

        // Prowler, jackpot, headstarts and difficulty are taken from the reply, not worked out
        // here. CreateSaturating clamps headstarts to the range of int: 3,000,000,000 would become
        // 2,147,483,647 instead of wrapping round to a negative number.
        GAMEPLAY_DATA.start(new()
        {
            current_game_type = GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE,
            game_cost = cost,
            game_cost_type = ENERGY_COST_TYPE,
            current_prowler_id = reply.prowler_id,
            total_cash = reply.jackpot,
            initial_num_steps = int.CreateSaturating(reply.headstarts),
            final_prowle_game_difficulty = reply.game_difficulty,
        });
        succeeded_callback?.Invoke();
        F2P_SAVE_MANAGER.get_app_data().final_prowle_started = true;
        F2P_SAVE_MANAGER.get().save();
    }

    async Task start_individual_prowle(PURCHASE_LISTING_MICROSERVICE_BUTTON stage_button)
    {
        // change_prowlers reads this when it builds its own request. It is stored before the
        // service is asked, so it stays set after a refusal too.
        GAMEPLAY_DATA.get().stage_listing_ref = stage_button.listing_ref;

        // The player is to see that some prowlers are stronger than others.
        var force_different_powered_offers = TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT8_THE_PROWLE)
            && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT22_PROWLER_POWER);

        ANALYTICS_MANAGER.log_energy_spent_event(INDIVIDUAL_PROWLE_SINK, cost);
        var reply = await RETRY_ENDPOINT.call(
            kelvo_microservice_client.energy_individual_prowle_offers,
            new ENERGY_INDIVIDUAL_PROWLE_OFFERS_PARAMETERS(
                stage_button.listing_ref, listing_ref, cost_multiplier, force_different_powered_offers),
            nameof(KelvoMicroserviceClient.energy_individual_prowle_offers));

        if (reply.code == INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.SUCCESS)
        {
            GAMEPLAY_DATA.start(new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE });
            succeeded_callback?.Invoke();
            return;
        }

        // Two prices are at stake, so the code decides who hears of it: NOT_ENOUGH_CASH goes to
        // the stage button's callback, NOT_ENOUGH_ENERGY to this button's own. Either way the
        // press ends on this button, whose allow_press also frees the parent.
        refuse(
            reply.code,
            reply.code switch
            {
                INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.NOT_ENOUGH_CASH => stage_button.unaffordable_callback,
                INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.NOT_ENOUGH_ENERGY => unaffordable_callback,
                _ => failed_callback,
            },
            is_error: reply.code != INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.TIMEOUT);
    }

    async Task change_prowlers()
    {
        var (prowler1_id, prowler2_id) = ("", "");
        // The listener writes straight into the two locals, so this has to come before the request
        // is built. Without a listener they keep their initial values.
        get_prowler_ids_delegate.raise?.Invoke(ref prowler1_id, ref prowler2_id);

        var reply = await RETRY_ENDPOINT.call(
            kelvo_microservice_client.energy_individual_prowle_change_prowlers,
            new CHANGE_PROWLERS_AND_PURCHASE_PARAMETERS(
                store_ref.Id,
                listing_ref.Id,
                currency_ref,
                KELVO_SAVE_MANAGER.get().player_gold,
                new(GAMEPLAY_DATA.get().stage_listing_ref, listing_ref, rewarded_ad: false, prowler1_id, prowler2_id)),
            nameof(KelvoMicroserviceClient.energy_individual_prowle_change_prowlers));

        if (reply.code != INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.SUCCESS)
        {
            refuse(
                reply.code,
                reply.code == INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.NOT_ENOUGH_GOLD ? unaffordable_callback : failed_callback,
                is_error: reply.code != INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.TIMEOUT);
            return;
        }

        // Adds to a running total, so two changes at 20 each raise it by 40. The cast is there
        // because the total takes an int while cost is wider.
        GAMEPLAY_DATA.get().change_prowlers_gold_spent += (int)cost;
        ANALYTICS_MANAGER.log_virtual_transaction(CURRENCIES.GOLD_ID, cost, listing_ref.Id);
        succeeded_callback?.Invoke();
    }

    async Task buy_energy()
    {
        // Set before the request, so that it already names this purchase while the call is under
        // way.
        BACKEND_MANAGER.energy_analytics_source.value = GOLD_SOURCE;
        var reply = await RETRY_ENDPOINT.call(
            kelvo_microservice_client.buy_energy, listing_ref, nameof(KelvoMicroserviceClient.buy_energy));

        if (reply.code != BUY_ENERGY_RESPONSE_CODE.SUCCESS)
        {
            // Having no refills left is an expected answer, as is a timeout: both end in
            // failed_callback without the error popup.
            refuse(
                reply.code,
                reply.code == BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_GOLD ? unaffordable_callback : failed_callback,
                is_error: reply.code is not (BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_BUY_REFILLS
                    or BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_AD_REFILLS
                    or BUY_ENERGY_RESPONSE_CODE.TIMEOUT));
            return;
        }

        ANALYTICS_MANAGER.log_virtual_transaction(CURRENCIES.GOLD_ID, cost, listing_ref.Id);
        succeeded_callback?.Invoke();
    }

    void note_energy_cost(string sink)
    {
        // A free round moves no currency, so a cost of 0 logs no transaction, while the energy
        // event below is still sent with 0.
        if (cost > 0)
            ANALYTICS_MANAGER.log_virtual_transaction(CURRENCIES.ENERGY_ID, cost, listing_ref.Id);

        ANALYTICS_MANAGER.log_energy_spent_event(sink, cost);
    }

    /// <summary>
    /// Generic because each endpoint answers with an enum of its own. The caller picks the callback
    /// and says whether the code counts as an error, so this method needs no knowledge of single
    /// codes.
    /// </summary>
    void refuse<T>(T code, Action? callback, bool is_error) where T : struct, Enum
    {
        if (is_error)
        {
            GLOBAL.DEBUG_ERROR($"{listing_ref} could not be bought: {code}");
            NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.ERROR, ERROR_POPUP_SECONDS);
        }

        // Frees the button before the callback runs, so a callback that switches the button off
        // again has the last word.
        end_press(callback);
    }
}
