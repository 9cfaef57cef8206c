/*
 * Prepares what analytics hears of the case screen: a purchase the player can't afford, and the
 * contents of an opened case. When a sale begins, sell calls note_purchase, which keeps the
 * details in purchase; report_insufficient_funds sends them later as they were then, without
 * reading the balance again. report_opening works from reply instead, so the rewards must have
 * come before it is called.
 */
namespace Kelvo.Game;

public partial class LOOTBOX_OPEN
{
    const string INVALID_CURRENCY = "Invalid";
    const int MAX_PROWLERS_IN_EVENT = 3;

    /// <summary>What is reported if the player has too little for the case.</summary>
    (string currency, string case_name, long balance, long cost) purchase;

    void note_purchase(ListingContent listing)
    {
        var currency = listing.price.symbol;
        var name = currency switch
        {
            CURRENCIES.MEGA_CASE_ID or CURRENCIES.VORRAK_CASE_ID => BASE_UTILITIES.get_suffix(currency, GLOBAL.DOT_STRING) + "_coin",
            CURRENCIES.CASH_ID or CURRENCIES.GOLD_ID or CURRENCIES.PLAYER_XP_ID or CURRENCIES.PROWLER_XP_ID => BASE_UTILITIES.get_suffix(currency, GLOBAL.DOT_STRING),
            _ => INVALID_CURRENCY,
        };
        // A currency without a name above counts as 0 and isn't looked up, while its price is
        // still reported.
        var balance = name == INVALID_CURRENCY ? 0 : BACKEND_MANAGER.get().get_currency_amount(currency);
        purchase = (name, "purchase_" + BASE_UTILITIES.get_suffix(listing.Id, GLOBAL.DOT_STRING), balance, listing.price.amount);
    }

    void report_insufficient_funds() =>
        MENUS_SCENE.send_insufficient_funds_event(purchase.currency, purchase.case_name, purchase.balance, purchase.cost);

    void report_opening(CASE_TO_OPEN opened_case)
    {
        // Rewards of the same currency share a key, and a missing key gives an empty group, so the
        // sums below add up repeats and are 0 for what the case didn't give.
        var amounts = reply.rewards.Where(reward => reward.is_reward_currency).ToLookup(reward => reward.currency_reward.Id, reward => reward.amount);
        var values = new Dictionary<string, object>
        {
            ["caseType"] = BASE_UTILITIES.get_suffix(opened_case.content_id, GLOBAL.DOT_STRING),
            ["cashReward"] = amounts[CURRENCIES.CASH_ID].Sum(),
            ["playerXPReward"] = amounts[CURRENCIES.PLAYER_XP_ID].Sum(),
            ["prowlerXPReward"] = amounts[CURRENCIES.PROWLER_XP_ID].Sum(),
            ["pushbacksReward"] = amounts[CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID].Sum(),
            ["finalProwlePushbacksReward"] = amounts[CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID].Sum(),
        };

        var pieces = amounts.Where(each => each.Key.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal)).ToList();

        // Writes the keys of all three places even if fewer prowlers got pieces: with one,
        // prowler2Pieces and prowler3Pieces are 0. A fourth is left out.
        for (var i = 0; i < MAX_PROWLERS_IN_EVENT; i++)
        {
            var of_prowler = pieces.ElementAtOrDefault(i);
            values[$"prowler{i + 1}Name"] = BASE_UTILITIES.get_suffix(of_prowler?.Key ?? "", GLOBAL.DOT_STRING);
            values[$"prowler{i + 1}Pieces"] = of_prowler?.Sum() ?? 0;
        }

        F2P_ANALYTICS_MANAGER.log_event("caseOpening", values);
    }
}
