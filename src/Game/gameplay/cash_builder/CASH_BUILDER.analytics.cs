namespace Kelvo.Game;

public partial class CASH_BUILDER
{
    const string ANALYTICS_MODE_NAME = "Cash Builder";

    protected override Dictionary<string, object> get_round_start_parameters() => get_start_parameters(ANALYTICS_MODE_NAME);

    protected override Dictionary<string, object> get_round_end_parameters() =>
        get_round_end_parameters("Won", cash_won_counting_number.get_value());

    protected override Dictionary<string, object> get_round_end_quit_parameters() => get_round_end_parameters("Quit", cash_reward: 0);

    Dictionary<string, object> get_round_end_parameters(string reason, long cash_reward) =>
        new(get_end_parameters(ANALYTICS_MODE_NAME, reason, cash_reward, is_fast: false))
        {
            ["pushBackUsed"] = 0,
            ["pushBackOpportunities"] = 0,
            ["premiumCaseCoins"] = 0,
        };
}
