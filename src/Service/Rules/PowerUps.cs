/*
 * Sells push-backs and head starts during a round. Buy picks the method for the kind that is asked
 * for; each checks that its round is on and its limit not reached, then has Pay take the price.
 * The counts stand in the player's records of the round and go up only after a payment, so a
 * refused purchase uses up nothing.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules;

/// <summary>Second chances that are bought in the middle of a round, for gold or for a token.</summary>
sealed class PowerUps(GameContent content)
{
    readonly POWERUP_COST_CONTENT prices = content.The<POWERUP_COST_CONTENT>();

    public BUY_POWERUP_RESPONSE Buy(Account player, BUY_POWERUP_PARAMS parameters)
    {
        // The cast accepts numbers that the enum does not have; they end in the last case below
        // and fail.
        var type = (POWERUP_TYPE)parameters.powerup_type_as_int;
        return new BUY_POWERUP_RESPONSE
        {
            code = type switch
            {
                POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK => BuyPushBack(player, parameters.currency),
                POWERUP_TYPE.FINAL_PROWLE_PUSHBACK => BuyFinalPushBack(player, parameters.currency),
                POWERUP_TYPE.FINAL_PROWLE_HEADSTART => BuyHeadStart(player, parameters.currency),
                _ => BUY_POWERUP_RESPONSE_CODE.FAILED,
            },
        };
    }

    BUY_POWERUP_RESPONSE_CODE BuyPushBack(Account player, string currency)
    {
        var round = player.Records.Get<HeadToHeadRound>();
        // Needs a head-to-head that the player has chosen. This comes before Pay, because nothing
        // here gives a price back.
        if (!HeadToHeadCards.In(player, RESULTS_CONTENT.STATE_VALUE.CHOSEN).Any() || round.PushBacks >= prices.individual_prowle_max_pushbacks)
            return BUY_POWERUP_RESPONSE_CODE.FAILED;

        // The price depends on how many were bought before, so the count may go up only after
        // paying.
        var code = Pay(player, currency, CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID, prices.get_individual_prowle_pushback_cost(round.PushBacks));
        round.PushBacks += code == BUY_POWERUP_RESPONSE_CODE.SUCCESS ? 1 : 0;
        return code;
    }

    BUY_POWERUP_RESPONSE_CODE BuyFinalPushBack(Account player, string currency)
    {
        var final = player.Records.Get<Finals>();
        if (!final.Running || final.PushBacks >= prices.final_prowle_max_pushbacks)
            return BUY_POWERUP_RESPONSE_CODE.FAILED;

        // The game shows the price of the first one every time.
        var code = Pay(player, currency, CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID, prices.get_final_prowle_pushback_cost(0));
        final.PushBacks += code == BUY_POWERUP_RESPONSE_CODE.SUCCESS ? 1 : 0;
        return code;
    }

    BUY_POWERUP_RESPONSE_CODE BuyHeadStart(Account player, string currency)
    {
        var final = player.Records.Get<Finals>();
        if (!final.Running || final.HeadStarts >= POWERUP_COST_CONTENT.MAX_HEADSTARTS_TO_BUY)
            return BUY_POWERUP_RESPONSE_CODE.FAILED;

        // Asks for the price of one head start, however many were bought before.
        var code = Pay(player, currency, token: null, prices.get_final_prowle_headstart_cost(1));
        final.HeadStarts += code == BUY_POWERUP_RESPONSE_CODE.SUCCESS ? 1 : 0;
        return code;
    }

    static BUY_POWERUP_RESPONSE_CODE Pay(Account player, string currency, string? token, long gold)
    {
        // One token, or the gold price; another currency has no price and fails before the wallet
        // is touched. With a price of 50 gold, a player who cannot pay gets INSUFFICIENT_RESOURCES
        // instead, which tells a lack of means from a purchase that is not allowed.
        var price = currency == token ? 1 : currency == CURRENCIES.GOLD_ID ? gold : (long?)null;
        return price is not { } amount ? BUY_POWERUP_RESPONSE_CODE.FAILED
            : player.Wallet.TryTake(currency, amount) ? BUY_POWERUP_RESPONSE_CODE.SUCCESS
            : BUY_POWERUP_RESPONSE_CODE.INSUFFICIENT_RESOURCES;
    }
}
