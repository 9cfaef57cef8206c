/*
 * Measures the time to an answer and adds the final round's details to the analytics reports. The
 * timer runs from answers_appeared to answer_selected; the start report describes the prowler, and
 * the end report reads the reply that send_results has kept, so it belongs after that reply.
 */
namespace Kelvo.Game;

/// <remarks>How long the player thinks, and the reports of the round's start and end.</remarks>
public partial class FINAL_PROWLE
{
    const string ANALYTICS_MODE_NAME = "The Final Prowle";

    protected override void answers_appeared() => start_question_timer();

    protected override void answer_selected(ANSWER_BUTTON sender)
    {
        base.answer_selected(sender);
        stop_question_time();
    }

    protected override Dictionary<string, object> get_round_start_parameters()
    {
        var parameters = get_start_parameters(ANALYTICS_MODE_NAME);
        parameters["prowlerName"] = prowler.nickname;
        parameters["prowlerLevel"] = PROWLER_COLLECTION_MANAGER.get().get_prowler(prowler.prowler_id)?.level ?? 0;
        return parameters;
    }

    protected override Dictionary<string, object> get_round_end_parameters()
    {
        var reply = GAMEPLAY_DATA.get().final_prowle_apply_results_response;
        var parameters = get_chase_parameters(ANALYTICS_MODE_NAME, is_fast: false);
        // Winnings are capped before the cast, so 3,000,000,000 is reported as 2,147,483,647
        // instead of wrapping; zero or less is reported as ANALYTICS_NA_INT.
        parameters["cashReward"] = reply.winnings > 0 ? (int)Math.Min(reply.winnings, int.MaxValue) : ANALYTICS_NA_INT;
        parameters["playerXPReward"] = reply.code == FINAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.SUCCESS ? reply.player_xp : ANALYTICS_NA_INT;
        return parameters;
    }

    protected override Dictionary<string, object> get_round_end_quit_parameters() =>
        get_chase_quit_parameters(ANALYTICS_MODE_NAME, is_fast: false);
}
