/*
 * Starts and settles the cash builder round, whose state lives on one item of the player. Start
 * takes the price and sets the state to STARTED; Settle pays cash and player XP, enters the
 * winnings on the boards and in Deeds, reports the right answers to the event scores, and sets the
 * state to REWARDED. The last reply is kept in the player's records, so a Settle that finds no
 * started round repeats it instead of paying.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;
using Kelvo.Service.Rules.Leagues;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>The cash builder: every right answer within a minute is cash at once. It takes energy and never cash.</summary>
sealed class CashBuilder(
    GameContent content, Progress progress, RoundPrices prices, Boards boards, RunningEvents events, Scores scores)
{
    const string StartListing = "listings.EnergyCashBuilder";

    readonly CASH_BUILDER_CONTENT rules = content.The<CASH_BUILDER_CONTENT>();

    public CASH_BUILDER_START_RESPONSE Start(Account player, ContentRef<ListingContent> listing)
    {
        if (listing.Id != StartListing)
            return new() { code = CASH_BUILDER_START_RESPONSE_CODE.CASH_BUILDER_LISTING_NOT_FOUND };

        var round = RoundOf(player);
        // The state changes after the payment, so a refused payment does not start a round.
        if (!prices.TryPay(player, round, GAME_MODE.CASHBUILDER, content.Get(listing), rules.energy_costs))
            return new() { code = CASH_BUILDER_START_RESPONSE_CODE.NOT_ENOUGH_CURRENCY };

        round.Set(CASH_BUILDER_CONTENT.STATE_KEY, (int)CASH_BUILDER_CONTENT.STATE_VALUE.STARTED);
        return new();
    }

    public CASH_BUILDER_APPLY_RESULTS_RESPONSE Settle(Account player, CASH_BUILDER_APPLY_RESULTS_PARAMS parameters)
    {
        var round = RoundOf(player);
        var settled = player.Records.Get<SettledCashBuilder>();
        if (round.Number(CASH_BUILDER_CONTENT.STATE_KEY) != (int)CASH_BUILDER_CONTENT.STATE_VALUE.STARTED)
            return settled.Reply ?? new() { code = CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE.CASH_BUILDER_NOT_STARTED };

        // Read before the XP is added, so a level gained by this round does not change its own
        // pay.
        var stage = progress.HighestStageOf(player);
        var rightAnswers = RightAnswers.Believe(parameters.num_correct);
        // 8 right answers at 500 each make 4000 cash. XP does not depend on the answers: 20 for
        // the stage at a multiplier of 2 make 40.
        var winnings = rightAnswers * stage.cash_builder_per_q;
        var xpMultiplier = events.MultiplierFor(player, CURRENCIES.PLAYER_XP_ID);
        var xp = stage.xp_awarded * xpMultiplier;
        var reply = new CASH_BUILDER_APPLY_RESULTS_RESPONSE
        {
            winnings = winnings,
            player_xp = xp,
            expected_won_xp = xp,
            player_xp_multiplier = xpMultiplier,
            leaderboard_response = boards.Add(player, winnings),
        };
        player.Wallet.Add(CURRENCIES.CASH_ID, reply.winnings);
        player.Wallet.Add(CURRENCIES.PLAYER_XP_ID, reply.player_xp);

        round.Set(CASH_BUILDER_CONTENT.STATE_KEY, (int)CASH_BUILDER_CONTENT.STATE_VALUE.REWARDED);
        round.Set(CASH_BUILDER_CONTENT.LAST_WINNINGS_KEY, reply.winnings);
        round.Set(CASH_BUILDER_CONTENT.PLAYER_XP_KEY, reply.player_xp);
        player.Records.Get<Deeds>().AddCashBuilder(reply.winnings);
        scores.Earn(player, CURRENCIES.EVENT_TOKEN_CORRECT_ANSWERS_ID, rightAnswers, GAME_MODE.CASHBUILDER);
        return settled.Reply = reply;
    }

    /// <summary>
    /// The item must already be among the player's items; it is not created here.
    /// </summary>
    static Item RoundOf(Account player) => player.Items.Find(CASH_BUILDER_CONTENT.ITEM_ID)!;

    /// <summary>The game asks until it gets an answer, also after a restart: it is answered again, not paid again.</summary>
    sealed class SettledCashBuilder
    {
        /// <summary>
        /// Null until the first settlement. Start does not clear it, but the STARTED state keeps
        /// the old reply from being given for the new round.
        /// </summary>
        public CASH_BUILDER_APPLY_RESULTS_RESPONSE? Reply { get; set; }
    }
}
