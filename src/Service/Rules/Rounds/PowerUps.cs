using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>Second chances that are bought in the middle of a round, for gold or for a token.</summary>
sealed class PowerUps(GameContent content)
{
    readonly POWERUP_COST_CONTENT prices = content.The<POWERUP_COST_CONTENT>();

    public BUY_POWERUP_RESPONSE Buy(Account player, BUY_POWERUP_PARAMS parameters)
    {
        var type = (POWERUP_TYPE)parameters.powerup_type_as_int;
        var helps = player.Records.Get<BoughtHelps>().CountByType;
        var bought = helps.GetValueOrDefault(type);
        if (!IsPlaying(player, type)
            || bought >= prices.get_max_pushbacks(type)
            || PriceIn(parameters.currency, type, bought) is not { } price)
            return new() { code = BUY_POWERUP_RESPONSE_CODE.FAILED };
        if (!player.Wallet.TryTake(parameters.currency, price))
            return new() { code = BUY_POWERUP_RESPONSE_CODE.INSUFFICIENT_RESOURCES };

        helps[type] = bought + 1;
        if (type == POWERUP_TYPE.FINAL_PROWLE_HEADSTART)
            AddToRound(player, FINAL_PROWLE_CONTENT.HEADSTARTS_KEY);
        if (type == POWERUP_TYPE.FINAL_PROWLE_PUSHBACK)
            AddToRound(player, FINAL_PROWLE_CONTENT.PUSHBACKS_KEY);
        return new();
    }

    /// <summary>A final that is cut short begins anew with all that was paid for, and with no more push-backs than any other.</summary>
    static void AddToRound(Account player, string key)
    {
        var table = player.Items.Find(FINAL_PROWLE_CONTENT.ITEM_ID)!;
        table.Set(key, table.Number(key) + 1);
    }

    static bool IsPlaying(Account player, POWERUP_TYPE type) => type switch
    {
        POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK => HeadToHeadCards.In(player, RESULTS_CONTENT.STATE_VALUE.CHOSEN).Any(),
        POWERUP_TYPE.FINAL_PROWLE_PUSHBACK or POWERUP_TYPE.FINAL_PROWLE_HEADSTART => player.Records.Get<Finals>().Running,
        _ => false,
    };

    /// <summary>One token pays for one push-back, whatever it costs in gold.</summary>
    long? PriceIn(string currency, POWERUP_TYPE type, int bought) => (currency, type) switch
    {
        (CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID, POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK) => 1,
        (CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID, POWERUP_TYPE.FINAL_PROWLE_PUSHBACK) => 1,
        (CURRENCIES.GOLD_ID, POWERUP_TYPE.INDIVIDUAL_PROWLE_PUSHBACK) => prices.get_individual_prowle_pushback_cost(bought),
        // The game shows the price of the first one every time.
        (CURRENCIES.GOLD_ID, POWERUP_TYPE.FINAL_PROWLE_PUSHBACK) => prices.get_final_prowle_pushback_cost(0),
        (CURRENCIES.GOLD_ID, POWERUP_TYPE.FINAL_PROWLE_HEADSTART) => prices.get_final_prowle_headstart_cost(1),
        _ => null,
    };
}

/// <summary>What was bought in the round that is being played.</summary>
sealed class BoughtHelps
{
    public Dictionary<POWERUP_TYPE, int> CountByType { get; set; } = [];
}
