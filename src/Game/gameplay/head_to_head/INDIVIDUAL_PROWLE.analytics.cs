/*
 * Builds the parameters that describe the end of a round, for one that was played out and for one
 * that was left. Both start from the shared chase parameters; the first adds the rewards from the
 * service's reply, with ANALYTICS_NA_INT where there is none to report.
 */
namespace Kelvo.Game;

/// <remarks>What is counted, and the report of the round's end.</remarks>
public partial class INDIVIDUAL_PROWLE
{
    const string ANALYTICS_MODE_NAME = "The Prowle";

    public int get_total_correct_answers() => total_correct_answers;

    protected override Dictionary<string, object> get_round_end_parameters()
    {
        var reply = GAMEPLAY_DATA.get().individual_prowle_apply_results_response;
        var has_reply = reply.code == INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.SUCCESS;
        var parameters = get_chase_parameters(ANALYTICS_MODE_NAME, fast_mode_enabled);
        // Capped before the cast, as larger winnings do not fit an int: 3,000,000,000 is reported
        // as 2,147,483,647.
        parameters["cashReward"] = reply.winnings > 0 ? (int)Math.Min(reply.winnings, int.MaxValue) : ANALYTICS_NA_INT;
        parameters["prowlerXPReward"] = has_reply ? reply.prowler_xp : ANALYTICS_NA_INT;
        parameters["countryCaseCoinReward"] = reply.case_coins_type == CURRENCIES.CASE_TYPE_COUNTRY ? reply.case_coins : ANALYTICS_NA_INT;
        parameters["premiumCaseCoinsReward"] = reply.case_coins_type == CURRENCIES.CASE_TYPE_PREMIUM ? reply.case_coins : ANALYTICS_NA_INT;
        parameters["playerXPReward"] = has_reply ? reply.player_xp : ANALYTICS_NA_INT;
        return parameters;
    }

    protected override Dictionary<string, object> get_round_end_quit_parameters() =>
        get_chase_quit_parameters(ANALYTICS_MODE_NAME, fast_mode_enabled);
}
