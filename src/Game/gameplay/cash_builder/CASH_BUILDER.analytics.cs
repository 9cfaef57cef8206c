namespace Kelvo.Game;

/// <remarks>The reports of all rounds have the same entries, also those that this round has nothing to say about.</remarks>
public partial class CASH_BUILDER
{
    const string ANALYTICS_MODE_NAME = "Cash Builder";

    protected override Dictionary<string, object> get_round_start_parameters() => get_start_parameters(ANALYTICS_MODE_NAME);

    protected override Dictionary<string, object> get_round_end_parameters() =>
        get_round_end_parameters("Won", cash_won_counting_number.get_value());

    protected override Dictionary<string, object> get_round_end_quit_parameters() => get_round_end_parameters("Quit", cash_reward: 0);

    Dictionary<string, object> get_round_end_parameters(string reason, long cash_reward) => new()
    {
        ["mode"] = ANALYTICS_MODE_NAME,
        ["playTimeTotal"] = get_total_game_time(),
        ["totalTimeSpent"] = get_total_game_time(),
        ["roundFinishedReason"] = reason,
        ["cashReward"] = (int)Math.Min(cash_reward, int.MaxValue),
        ["lostPoints"] = total_incorrect_answers,
        ["succeededQuestions"] = total_correct_answers,
        ["avgTimePerQuestion"] = get_avg_time_per_question(),
        ["skippedQuestions"] = 0,
        ["pushBackUsed"] = 0,
        ["pushBackOpportunities"] = 0,
        ["pushbacksReward"] = 0,
        ["premiumCaseCoins"] = 0,
        ["prowlerXPReward"] = 0,
        ["goldReward"] = 0,
        ["countryCaseCoinReward"] = 0,
        ["premiumCaseCoinsReward"] = 0,
        ["playerXPReward"] = 0,
        ["headStartPurchased"] = (int)GAMEPLAY_DATA.headstarts_purchased.value,
        ["goldCost"] = (int)GAMEPLAY_DATA.total_gold_spent.value,
        ["fastMode"] = false,
    };
}
