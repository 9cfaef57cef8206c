/*
 * Takes the player's choice of a prowler and an offer, and later settles the round. The round
 * lives on card items, whose state goes from OFFERED to CHOSEN in Choose and to REWARDED in
 * Settle. Settle finds its card by the CHOSEN state; without one it repeats the reply stored in
 * HeadToHeadRound. On a win PayPrize fills in the prize and pays it, with the winnings going to
 * the jackpot that FinalRound puts at stake, and not to cash.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Rules.Events;
using Kelvo.Service.Rules.Leagues;
using Kelvo.Service.Rules.Prowlers;
using static Kelvo.Model.Content.RESULTS_CONTENT;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>The player picks a prowler and one of its offers, and wins the offer for the jackpot or loses the stake.</summary>
sealed class HeadToHead(Progress progress, Boards boards, Scores scores)
{
    const int MostHeadStarts = PROWLER_OFFERS_CONTENT.PARAMETERS.MAX_HEADSTARTS;
    const long MostInJackpotOnTheFirstStage = 100_000;
    const string RaisedPrefix = "MAX_";

    static readonly string[] offerKeys = [LOW_OFFER_KEY, STARTING_OFFER_KEY, HIGH_OFFER_KEY];

    public INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE Choose(Account player, INDIVIDUAL_PROWLE_OFFER_CHOSEN_PARAMETERS parameters)
    {
        // The game asks again after a lost reply, and a choice stands once it is made.
        if (HeadToHeadCards.In(player, STATE_VALUE.CHOSEN).Any())
            return new();

        var raised = parameters.offer_type.StartsWith(RaisedPrefix, StringComparison.Ordinal);
        var offer = raised ? parameters.offer_type[RaisedPrefix.Length..] : parameters.offer_type;
        // The name is stored on the card and PayPrize reads the card's number under it, so a name
        // other than those in offerKeys must not get through.
        if (!offerKeys.Contains(offer)
            || !HeadToHeadCards.AreOpen(player)
            || FindCard(player, parameters.prowler_id, raised) is not { } card)
            return new() { code = INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE_CODE.PROWLER_ID_NOT_FOUND_IN_INVENTORY };

        card.Set(STATE_KEY, nameof(STATE_VALUE.CHOSEN));
        card.Set(CHOSEN_OFFER_KEY, offer);
        return new();
    }

    public INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE Settle(Account player, INDIVIDUAL_PROWLE_APPLY_RESULTS_PARAMS parameters)
    {
        var round = player.Records.Get<HeadToHeadRound>();
        if (HeadToHeadCards.In(player, STATE_VALUE.CHOSEN).FirstOrDefault() is not { } card)
            return round.Reply ?? new() { code = INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.NO_VALID_RESULTS_FOUND };

        // The XP multiplier stands on the card, while CashBuilder and FinalRound ask the running
        // events when they settle.
        var xpMultiplier = (int)card.Number(PLAYER_XP_MULTIPLIER_KEY);
        var stageXp = (int)card.Number(PLAYER_XP_KEY) * round.Multiplier * xpMultiplier;
        // Multiplying first keeps the half: 25 becomes 75 / 2 = 37, where 3 / 2 on its own would
        // be 1.
        var xp = parameters.won ? stageXp * 3 / 2 : stageXp;
        var reply = new INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE
        {
            won = parameters.won,
            player_xp = xp,
            expected_won_xp = xp,
            player_xp_multiplier = xpMultiplier,
        };
        var prowler = player.Items.Find(card.Text(PROWLER_ID_KEY));
        scores.Earn(player, CURRENCIES.EVENT_TOKEN_CORRECT_ANSWERS_ID, RightAnswers.Believe(parameters.num_correct), GAME_MODE.THE_PROWLE, prowler);
        if (parameters.won)
        {
            PayPrize(player, card, round.Multiplier, reply);
            scores.Win(player, GAME_MODE.THE_PROWLE, prowler);
            scores.Earn(player, reply.event_tokens_type, reply.event_tokens, GAME_MODE.THE_PROWLE, prowler);
        }
        // Has to come after PayPrize, which sets the winnings.
        reply.leaderboard_response = boards.Add(player, reply.winnings);
        player.Wallet.Add(CURRENCIES.PLAYER_XP_ID, xp);

        card.Set(STATE_KEY, nameof(STATE_VALUE.REWARDED));
        return round.Reply = reply;
    }

    void PayPrize(Account player, Item card, int multiplier, INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE reply)
    {
        var wallet = player.Wallet;
        var room = MostInJackpotOnTheFirstStage * progress.CashFactorOf(player) - wallet[CURRENCIES.JACKPOT_ID];
        // With a cash factor of 3 the limit is 300,000. At 290,000 there is room for 10,000, so an
        // offer of 8,000 times 2 pays 10,000. A jackpot above the limit makes room negative, and
        // Max turns that into 0, as Clamp throws when its upper bound is below the lower.
        reply.winnings = Math.Clamp(card.Number(card.Text(CHOSEN_OFFER_KEY)) * multiplier, 0, Math.Max(0, room));
        // Head starts are not multiplied, and are cut to what still fits: with a limit of 5, 4 in
        // the wallet and 2 on the card, 1 is given.
        reply.headstarts = (int)Math.Clamp(MostHeadStarts - wallet[CURRENCIES.HEADSTARTS_ID], 0, card.Number(HEADSTARTS_KEY));
        reply.prowler_xp = (int)card.Number(PROWLER_XP_KEY) * multiplier;
        reply.case_coins = (int)card.Number(CASE_COINS_KEY) * multiplier;
        reply.case_coins_type = card.Text(CASE_COINS_TYPE_KEY);
        reply.event_tokens = (int)card.Number(EVENT_TOKENS_KEY) * multiplier;
        reply.event_tokens_type = card.Text(EVENT_TOKENS_TYPE_KEY);

        wallet.Add(CURRENCIES.JACKPOT_ID, reply.winnings);
        wallet.Add(CURRENCIES.HEADSTARTS_ID, reply.headstarts);
        wallet.Add(CURRENCIES.PROWLER_XP_ID, reply.prowler_xp);
        if (reply.case_coins > 0)
            wallet.Add(CASE_COIN_CURRENCY_PREFIX + reply.case_coins_type, reply.case_coins);
        if (reply.event_tokens > 0)
            wallet.Add(reply.event_tokens_type, reply.event_tokens);
        player.Records.Get<Deeds>().AddWonHeadToHead(reply.winnings);
    }

    /// <summary>The card of a raised prowler counts only when the prowler has really been raised to the player's level.</summary>
    Item? FindCard(Account player, string prowlerId, bool raised)
    {
        // A raised request for a prowler below the player's level is not refused; it counts as a
        // normal one.
        var isRaised = raised && player.Items.Find(prowlerId) is { } prowler && Collection.LevelOf(prowler) >= progress.LevelOf(player);
        var type = isRaised ? OFFER_TYPE.MAX_LEVEL : OFFER_TYPE.NORMAL;
        // In descending order true comes before false, so a card of the wanted type is first, and
        // another offered card of the same prowler is taken when there is none.
        return HeadToHeadCards.In(player, STATE_VALUE.OFFERED)
            .Where(card => card.Text(PROWLER_ID_KEY) == prowlerId)
            .OrderByDescending(card => card.Text(OFFER_TYPE_KEY) == type.ToString())
            .FirstOrDefault();
    }
}
