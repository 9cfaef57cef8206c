/*
 * Turns the reply to a pass claim into one analytics event. A single claim reports just its first
 * reward, while a claim of everything is summed by reward id and spread over a fixed set of
 * parameters, so that kinds of reward that weren't paid still appear, with amount 0.
 */
namespace Kelvo.Game;

/// <summary>Reports what players take from the pass.</summary>
public static class BATTLE_PASS_ANALYTICS
{
    const int CASE_COINS_REPORTED = 4;

    public static void send_claim_reward_event(BATTLE_PASS_CLAIM_REWARDS_RESPONSE reply) =>
        F2P_ANALYTICS_MANAGER.log_event("claimBattlePassReward", new()
        {
            ["epochKey"] = reply.epoch_key,
            ["receivedType"] = reply.rewards.FirstOrDefault()?.id ?? "",
            ["receivedAmount"] = reply.rewards.FirstOrDefault()?.amount ?? 0,
        });

    public static void send_claim_all_rewards_event(BATTLE_PASS_CLAIM_REWARDS_RESPONSE reply)
    {
        // The same currency may come from several levels: 50 and 30 of one id become a single
        // entry of 80.
        var sums = reply.rewards.GroupBy(reward => reward.id, reward => reward.amount).Select(group => (Id: group.Key, Amount: group.Sum())).ToList();
        var case_coins = sums.FindAll(sum => sum.Id.StartsWith(CURRENCIES.CASE_PREFIX, StringComparison.Ordinal));
        // Without a match, Find gives the default tuple, with a null id and amount 0; name_of
        // accepts that null.
        var pieces = sums.Find(sum => sum.Id?.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal) == true);
        var parameters = new Dictionary<string, object>
        {
            ["epochKey"] = reply.epoch_key,
            ["rewardCount"] = reply.rewards.Count,
            ["cashReward"] = sum_of(CURRENCIES.CASH_ID),
            ["goldReward"] = sum_of(CURRENCIES.GOLD_ID),
            ["prowlerXPReward"] = sum_of(CURRENCIES.PROWLER_XP_ID),
            ["playerXPReward"] = sum_of(CURRENCIES.PLAYER_XP_ID),
        };

        // The four pairs are written however many kinds there are. With two kinds, caseCoin_03 and
        // caseCoin_04 get the name of an empty id and the value 0; a fifth kind is left out.
        for (var i = 0; i < CASE_COINS_REPORTED; i++)
        {
            var (id, amount) = case_coins.ElementAtOrDefault(i);
            parameters[$"caseCoin_0{i + 1}"] = name_of(id);
            parameters[$"caseCoinValue_0{i + 1}"] = amount;
        }

        parameters["prowlerNameReward"] = name_of(pieces.Id);
        parameters["prowlerPiecesReward"] = pieces.Amount;
        parameters["pushbacksReward"] = sum_of(CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID);
        parameters["finalProwlePushbacksReward"] = sum_of(CURRENCIES.FINAL_PROWLE_PUSHBACK_TOKEN_ID);
        parameters["energyReward"] = sum_of(CURRENCIES.ENERGY_ID);
        F2P_ANALYTICS_MANAGER.log_event("claimAllBattlePassRewards", parameters);

        // An id that wasn't paid finds the default tuple and so gives 0.
        long sum_of(string id) => sums.Find(sum => sum.Id == id).Amount;

        static string name_of(string? id) => BASE_UTILITIES.get_suffix(id ?? "", ".");
    }
}
