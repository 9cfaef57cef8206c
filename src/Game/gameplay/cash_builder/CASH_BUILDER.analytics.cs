/*
 * Builds the parameters that this round reports when it starts, ends or is quit. Both kinds of
 * ending go through one private overload: a finished round passes the value of the pot, a quit one
 * passes 0.
 */
namespace Kelvo.Game;

public partial class CASH_BUILDER
{
    const string ANALYTICS_MODE_NAME = "Cash Builder";

    /// <summary>The whole round is a race, so all of its time counts.</summary>
    public override int get_avg_time_per_question() => total_questions_asked > 0 ? Math.Max(0, get_total_game_time() / total_questions_asked) : 0;

    protected override Dictionary<string, object> get_round_start_parameters() => get_start_parameters(ANALYTICS_MODE_NAME);

    protected override Dictionary<string, object> get_round_end_parameters() =>
        get_round_end_parameters("Won", cash_won_counting_number.get_value());

    protected override Dictionary<string, object> get_round_end_quit_parameters() => get_round_end_parameters("Quit", cash_reward: 0);

    /// <summary>
    /// The four extra entries are 0 for either ending, so both reports carry the same set of keys.
    /// </summary>
    Dictionary<string, object> get_round_end_parameters(string reason, long cash_reward) =>
        get_end_parameters(ANALYTICS_MODE_NAME, reason, cash_reward, is_fast: false, new()
        {
            ["pushBackUsed"] = 0,
            ["pushBackOpportunities"] = 0,
            ["pushbacksReward"] = 0,
            ["premiumCaseCoins"] = 0,
        });
}
