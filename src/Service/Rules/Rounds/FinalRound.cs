/*
 * Starts and settles the final round, with the stake kept on a table item and the course of play
 * in the player's Finals record. Start moves jackpot and head starts from the wallet to the table,
 * picks the prowler and sets Running. Settle needs Running, pays XP and, on a win, the jackpot as
 * cash, then clears the stake and stores the reply for repeated requests. Finals.Adjust sets the
 * difficulty that the next Start hands out.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;
using Kelvo.Service.Rules.Leagues;
using Kelvo.Service.Rules.Prowlers;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>The final round: the jackpot and the head starts go on the table, and only a win pays.</summary>
sealed class FinalRound(
    GameContent content, ServiceClock clock, Progress progress, Collection collection, RoundPrices prices, Boards boards,
    RunningEvents events, Scores scores, Random random)
{
    const string StartListing = "listings.EnergyFinalProwle";

    readonly FINAL_PROWLE_CONTENT rules = content.The<FINAL_PROWLE_CONTENT>();

    public FINAL_PROWLE_START_RESPONSE Start(Account player, ContentRef<ListingContent> listing)
    {
        var prowlers = collection.Of(player);
        var table = TableOf(player);
        if (listing.Id != StartListing)
            return new() { code = FINAL_PROWLE_START_RESPONSE_CODE.FINAL_PROWLE_LISTING_NOT_FOUND };
        if (!player.Wallet.Has(CURRENCIES.JACKPOT_ID, 1))
            return new() { code = FINAL_PROWLE_START_RESPONSE_CODE.ZERO_JACKPOT_CURRENCY };
        if (!player.Wallet.Has(CURRENCIES.HEADSTARTS_ID, 1))
            return new() { code = FINAL_PROWLE_START_RESPONSE_CODE.ZERO_HEADSTARTS_CURRENCY };
        if (prowlers.Count == 0)
            return new() { code = FINAL_PROWLE_START_RESPONSE_CODE.NO_PROWLERS_IN_INVENTORY };
        // Payment is the last check, so a start refused for another reason costs nothing.
        if (!prices.TryPay(player, table, GAME_MODE.FINAL_PROWLE, content.Get(listing), rules.energy_costs))
            return new() { code = FINAL_PROWLE_START_RESPONSE_CODE.NOT_ENOUGH_CURRENCY };

        // The table still names the prowler of the round before, until it is overwritten below.
        // That one is left out of the draw, unless the player has no other.
        var others = prowlers.Where(prowler => prowler.Content != table.Text(FINAL_PROWLE_CONTENT.PROWLER_ID_KEY)).ToList();
        var state = player.Records.Get<Finals>();
        state.Running = true;
        state.FirstStarted ??= clock.Now;
        player.Records.Get<BoughtHelps>().CountByType.Clear();
        player.Records.Get<Deeds>().FinalsStarted++;

        // TakeAll empties the wallet's balance and returns what was in it, so from here the table
        // holds the stake, and a loss needs no further deduction.
        var reply = new FINAL_PROWLE_START_RESPONSE
        {
            jackpot = player.Wallet.TakeAll(CURRENCIES.JACKPOT_ID),
            headstarts = player.Wallet.TakeAll(CURRENCIES.HEADSTARTS_ID),
            prowler_id = random.Pick(others.Count > 0 ? others : prowlers).Content,
            game_difficulty = state.Difficulty,
        };
        table.Set(FINAL_PROWLE_CONTENT.JACKPOT_KEY, reply.jackpot);
        table.Set(FINAL_PROWLE_CONTENT.HEADSTARTS_KEY, reply.headstarts);
        table.Set(FINAL_PROWLE_CONTENT.PUSHBACKS_KEY, 0);
        table.Set(FINAL_PROWLE_CONTENT.PROWLER_ID_KEY, reply.prowler_id);
        table.Set(FINAL_PROWLE_CONTENT.GAME_DIFFICULTY_KEY, reply.game_difficulty);
        return reply;
    }

    public FINAL_PROWLE_APPLY_RESULTS_RESPONSE Settle(Account player, FINAL_PROWLE_APPLY_RESULTS_PARAMS parameters)
    {
        var state = player.Records.Get<Finals>();
        if (!state.Running)
            return state.Reply ?? new() { code = FINAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.NO_VALID_RESULTS_FOUND };

        var table = TableOf(player);
        var xpMultiplier = events.MultiplierFor(player, CURRENCIES.PLAYER_XP_ID);
        var stageXp = progress.HighestStageOf(player).xp_awarded * xpMultiplier;
        // A loss pays XP too: with 100 for the stage and a multiplier of 2, a win gives 600 and a
        // loss 400.
        var xp = parameters.won ? stageXp * 3 : stageXp * 2;
        var winnings = parameters.won ? table.Number(FINAL_PROWLE_CONTENT.JACKPOT_KEY) : 0;
        var reply = new FINAL_PROWLE_APPLY_RESULTS_RESPONSE
        {
            winnings = winnings,
            player_xp = xp,
            expected_won_xp = xp,
            player_xp_multiplier = xpMultiplier,
            leaderboard_response = boards.Add(player, winnings),
        };
        player.Wallet.Add(CURRENCIES.CASH_ID, reply.winnings);
        player.Wallet.Add(CURRENCIES.PLAYER_XP_ID, reply.player_xp);
        var prowler = player.Items.Find(table.Text(FINAL_PROWLE_CONTENT.PROWLER_ID_KEY));
        scores.Earn(player, CURRENCIES.EVENT_TOKEN_CORRECT_ANSWERS_ID, RightAnswers.Believe(parameters.num_correct), GAME_MODE.FINAL_PROWLE, prowler);
        if (parameters.won)
        {
            player.Records.Get<Deeds>().AddWonFinal(reply.winnings);
            scores.Win(player, GAME_MODE.FINAL_PROWLE, prowler);
        }

        // PROWLER_ID_KEY stays, because the next Start needs it to avoid a repeat.
        table.Set(FINAL_PROWLE_CONTENT.JACKPOT_KEY, 0);
        table.Set(FINAL_PROWLE_CONTENT.HEADSTARTS_KEY, 0);
        table.Set(FINAL_PROWLE_CONTENT.PLAYER_XP_KEY, reply.player_xp);
        state.Running = false;
        // The first round ever sets EASY whatever its result and is left out of the streak. Wins
        // in the second and third round then make a streak of 2, which moves the difficulty up by
        // one; a loss moves it down by one, not below 0.
        state.Adjust(parameters.won);
        return state.Reply = reply;
    }

    static Item TableOf(Account player) => player.Items.Find(FINAL_PROWLE_CONTENT.ITEM_ID)!;
}
