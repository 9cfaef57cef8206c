/*
 * Logs a claimed goal and what it paid as a single taskCompleted event. GOAL_REWARDS.claim calls
 * it only once the claim has succeeded, so a refused reward is not logged.
 */
namespace Kelvo.Game;

public partial class GOAL_REWARDS
{
    static void send_task_completed_event(ACHIEVEMENT achievement, ACHIEVEMENT_REWARD_CONTENT reward)
    {
        // Find stops at the first match: of several kinds of pieces in a reward only one is
        // logged. Without any, this is null and the quantity goes out as 0.
        var pieces = reward.currencies.Find(currency => currency.content_id.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal));

        // taskType is sent as a bool, true only for the type ACHIEVEMENT.
        F2P_ANALYTICS_MANAGER.log_event("taskCompleted", new()
        {
            ["taskType"] = achievement.type == ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE.ACHIEVEMENT,
            ["nameOfTask"] = achievement.id.ToString(),
            ["cashReward"] = reward.get_currency_amount(CURRENCIES.CASH_ID),
            ["pushbacksReward"] = reward.get_currency_amount(CURRENCIES.PROWLE_PUSHBACK_TOKEN_ID),
            ["prowlerXPReward"] = reward.get_currency_amount(CURRENCIES.PROWLER_XP_ID),
            ["goldReward"] = reward.get_currency_amount(CURRENCIES.GOLD_ID),
            ["playerXPReward"] = reward.get_currency_amount(CURRENCIES.PLAYER_XP_ID),
            ["prowlerNameReward"] = BASE_UTILITIES.get_suffix(pieces?.content_id ?? "", GLOBAL.DOT_STRING),
            ["prowlerPiecesReward"] = pieces?.quantity ?? 0,
            ["countryCaseCoinReward"] = reward.get_currency_amount(CURRENCIES.COUNTRY_CASE_ID),
        });
    }
}
