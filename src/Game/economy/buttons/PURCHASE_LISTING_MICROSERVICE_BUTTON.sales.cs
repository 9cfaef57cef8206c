/*
 * Holds a table from listing id to SALE, which start_or_buy in this class uses to carry out a
 * purchase. It passes the row's ask to RETRY_ENDPOINT together with the button, and gets back an
 * ANSWER made of the service's code and a sold action. If the code is named SUCCESS, sold runs and
 * starts the round or books the cost; otherwise refuse compares the code with the row's
 * too_little, too_little_for_parent and no_faults to choose popup and callback. The table is
 * static and shared by all these buttons, so a row keeps no state of a single button and works on
 * the one it is given.
 */
namespace Kelvo.Game;

/// <remarks>What can be bought: a row says how the cloud service is asked, and what follows when it has agreed.</remarks>
public partial class PURCHASE_LISTING_MICROSERVICE_BUTTON
{
    const string ENERGY_COST_TYPE = "Energy";
    const string CASH_COST_TYPE = "Cash";

    /// <summary>
    /// An id without a row makes the lookup in start_or_buy throw, which purchase turns into
    /// failed_callback before it rethrows. Rows are set through the indexer, so a second row with
    /// the same id would silently replace the first.
    /// </summary>
    static readonly Dictionary<string, SALE> sales = new()
    {
        [ENERGY_CASH_BUILDER_LISTING_REF_ID] = new(nameof(KelvoMicroserviceClient.energy_start_cash_builder))
        {
            ask = async (button, transaction_guid) =>
            {
                var reply = await button.ms_client.energy_start_cash_builder(button.listing_ref, transaction_guid);
                // Nothing in this action happens yet: it is only handed back, and start_or_buy
                // runs it once the code reads SUCCESS. That test goes by the code's name, because
                // each endpoint has its own enum.
                return new(reply.code, () => button.start_round(
                    "CashBuilder",
                    new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER, game_cost = button.cost, game_cost_type = ENERGY_COST_TYPE },
                    app_data => app_data.cash_builder_started = true));
            },
            too_little = CASH_BUILDER_START_RESPONSE_CODE.NOT_ENOUGH_CURRENCY,
            no_faults = [CASH_BUILDER_START_RESPONSE_CODE.TIMEOUT],
        },
        [ENERGY_FINAL_PROWLE_LISTING_REF_ID] = new(nameof(KelvoMicroserviceClient.energy_start_final_prowle))
        {
            ask = async (button, transaction_guid) =>
            {
                // With the cheat on, the service isn't asked at all and the round is made up
                // locally. It uses the first collected prowler, so at least one must have been
                // collected.
                var reply = KELVO_CHEAT_MANAGER.active is { test_final_prowle: true } cheats
                    ? cheats.start_test_round(PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers()[0].id)
                    : await button.ms_client.energy_start_final_prowle(button.listing_ref, transaction_guid);
                // The action captures the reply, so the prowler, jackpot, headstarts and
                // difficulty that the service chose are still at hand when the round is started.
                return new(reply.code, () => button.start_round(
                    "FinalProwle",
                    new()
                    {
                        current_game_type = GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE,
                        game_cost = button.cost,
                        game_cost_type = ENERGY_COST_TYPE,
                        current_prowler_id = reply.prowler_id,
                        total_cash = reply.jackpot,
                        initial_num_steps = int.CreateSaturating(reply.headstarts),
                        final_prowle_game_difficulty = reply.game_difficulty,
                    },
                    app_data => app_data.final_prowle_started = true));
            },
            too_little = FINAL_PROWLE_START_RESPONSE_CODE.NOT_ENOUGH_CURRENCY,
            no_faults = [FINAL_PROWLE_START_RESPONSE_CODE.TIMEOUT],
        },
        [ENERGY_INDIVIDUAL_PROWLE_REF_ID] = new(nameof(KelvoMicroserviceClient.energy_individual_prowle_offers))
        {
            ask = async (button, transaction_guid) =>
            {
                // The parameters are built inside ask, so they are put together anew each time it
                // is called, while the transaction id comes from outside.
                var reply = await button.ms_client.energy_individual_prowle_offers(button.get_offers_parameters(), transaction_guid);
                return new(reply.code, () =>
                {
                    ANALYTICS_MANAGER.log_energy_spent_event("TheProwle", button.cost);
                    // The game cost is the stage's cash price, taken from the parent button, and
                    // not the energy price of this one; hence CASH_COST_TYPE here.
                    GAMEPLAY_DATA.start(new()
                    {
                        current_game_type = GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE,
                        game_cost = button.optional_parent_cost_button!.cost,
                        game_cost_type = CASH_COST_TYPE,
                    });
                    button.succeeded_callback?.Invoke();
                });
            },
            too_little = INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.NOT_ENOUGH_ENERGY,
            too_little_for_parent = INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.NOT_ENOUGH_CASH,
            no_faults = [INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.TIMEOUT],
        },
        [CHANGE_PROWLERS_LISTING_REF_ID] = new(nameof(KelvoMicroserviceClient.energy_individual_prowle_change_prowlers))
        {
            ask = async (button, transaction_guid) =>
            {
                var reply = await button.ms_client.energy_individual_prowle_change_prowlers(button.get_change_parameters(), transaction_guid);
                return new(reply.code, () =>
                {
                    // Raises the total kept with the current round's data, and comes before the
                    // callback so that the callback sees the new sum.
                    GAMEPLAY_DATA.get().change_prowlers_gold_spent += (int)button.cost;
                    button.log_transaction();
                    button.succeeded_callback?.Invoke();
                });
            },
            too_little = INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.NOT_ENOUGH_GOLD,
            no_faults = [INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.TIMEOUT],
        },
        [BUY_ENERGY_LISTING_REF_ID] = get_energy_sale("Gold"),
        [WATCH_FOR_ENERGY_LISTING_REF_ID] = get_energy_sale("RewardedAds"),
    };

    /// <summary>It costs gold, or an advert has been watched for it.</summary>
    protected virtual bool is_paid_by_advert => false;

    /// <summary>
    /// Both ways to energy use the same endpoint and the same refusals and differ only in the
    /// source named to analytics, so one builder makes both rows.
    /// </summary>
    static SALE get_energy_sale(string analytics_source) => new(nameof(KelvoMicroserviceClient.buy_energy))
    {
        ask = async (button, transaction_guid) =>
        {
            // The value is shared by the gold and the advert row, so each sets it again right
            // before its call; otherwise the source of the last purchase would remain.
            BACKEND_MANAGER.energy_analytics_source.value = analytics_source;
            var reply = await button.ms_client.buy_energy(button.listing_ref, transaction_guid);
            return new(reply.code, () =>
            {
                button.log_transaction();
                button.succeeded_callback?.Invoke();
            });
        },
        too_little = BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_GOLD,
        no_faults =
        [
            BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_BUY_REFILLS,
            BUY_ENERGY_RESPONSE_CODE.NOT_ENOUGH_AD_REFILLS,
            BUY_ENERGY_RESPONSE_CODE.TIMEOUT,
        ],
    };

    /// <summary>
    /// Serves the rounds that leave a mark in the save. The order matters: the round is set up
    /// before succeeded_callback can open it, and the mark is made before the save that has to
    /// contain it.
    /// </summary>
    void start_round(string energy_sink, GAMEPLAY_DATA round, Action<APP_DATA> mark_as_started)
    {
        log_transaction();
        ANALYTICS_MANAGER.log_energy_spent_event(energy_sink, cost);
        GAMEPLAY_DATA.start(round);
        succeeded_callback?.Invoke();
        mark_as_started(F2P_SAVE_MANAGER.get_app_data());
        F2P_SAVE_MANAGER.get().save();
    }

    void log_transaction()
    {
        // A price of 0 isn't a transaction. Otherwise the button's own currency is logged, so the
        // same method serves energy and gold.
        if (cost > 0)
            ANALYTICS_MANAGER.log_virtual_transaction(currency_ref, cost, listing_ref.Id);
    }

    ENERGY_INDIVIDUAL_PROWLE_OFFERS_PARAMETERS get_offers_parameters()
    {
        // Only a button with a parent can get past this line, as the stage listing comes from
        // there.
        var stage_listing_ref = optional_parent_cost_button!.listing_ref;
        // More than a getter: the stage is remembered here for get_change_parameters, which needs
        // it when the player later swaps the opponents.
        GAMEPLAY_DATA.get().stage_listing_ref = stage_listing_ref;

        // The player is to see that some prowlers are stronger than others.
        var force_different_powered_offers = TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT8_THE_PROWLE)
            && TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT22_PROWLER_POWER);

        // The request carries both listings and the multiplier, but no computed price.
        return new(stage_listing_ref, listing_ref, cost_multiplier, force_different_powered_offers);
    }

    CHANGE_PROWLERS_AND_PURCHASE_PARAMETERS get_change_parameters()
    {
        var (prowler1_id, prowler2_id) = ("", "");
        // Filled through ref by the listener, and so before the parameters below are put together.
        get_prowler_ids_delegate.raise?.Invoke(ref prowler1_id, ref prowler2_id);

        // A subclass that overrides is_paid_by_advert changes what is sent here, without a row of
        // its own for the listing.
        return new(
            store_ref.Id,
            listing_ref.Id,
            currency_ref,
            KELVO_SAVE_MANAGER.get().player_gold,
            new(GAMEPLAY_DATA.get().stage_listing_ref, listing_ref, is_paid_by_advert, prowler1_id, prowler2_id));
    }

    /// <param name="endpoint">Its name.</param>
    sealed record SALE(string endpoint)
    {
        /// <summary>Calls the endpoint; with the same transaction once more when the answer was lost.</summary>
        public required Func<PURCHASE_LISTING_MICROSERVICE_BUTTON, string, Task<ANSWER>> ask;

        /// <summary>The player can't pay this button's price, or that of its parent.</summary>
        public required Enum too_little;
        /// <summary>
        /// Stays null where no parent shares the price. The comparison in refuse is then false, and
        /// a code that isn't too_little either ends in failed_callback.
        /// </summary>
        public Enum? too_little_for_parent;

        /// <summary>Refusals that nobody has to be told of as an error.</summary>
        public Enum[] no_faults = [];
    }

    /// <param name="sold">What follows, if the code says that the service has agreed.</param>
    sealed record ANSWER(Enum code, Action sold);
}
