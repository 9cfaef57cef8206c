using static Kelvo.Model.Cloud.CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE;

namespace Kelvo.Game;

/// <remarks>The end: the cloud service must have the result before the round is left.</remarks>
public partial class CASH_BUILDER
{
    bool has_finished;

    void finish()
    {
        can_update = false;

        // A pause menu that closes late lets the screen go on once more.
        if (has_finished)
            return;

        has_finished = true;
        var round = GAMEPLAY_DATA.get();
        round.game_finished = true;
        round.active_cash = cash_won_counting_number.get_value();
        round.num_correct_answers = total_correct_answers;
        World.MainThread.Forget(send_result<CASH_BUILDER_APPLY_RESULTS_RESPONSE>(
            nameof(KelvoMicroserviceClient.energy_cash_builder_apply_results_with_params),
            new CASH_BUILDER_APPLY_RESULTS_PARAMS(round.active_cash, total_correct_answers),
            reply => (round.cash_builder_apply_results_response = reply).code == SUCCESS));
        add_to_goals();

        // The result is written down by now: it counts, whatever happens.
        GAMEPLAY_SCENE.remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED);
    }

    // The cash counts when the player sees it, with the results.
    static void add_to_goals()
    {
        var achievements = ACHIEVEMENT_MANAGER.get();
        achievements.get_achievement(ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY).increment_progress();
        achievements.get_achievement(ACHIEVEMENT_ID.ACH1_COMPLETE_CASH_BUILDERS).increment_progress();
        F2P_UTILITIES.update_days_played_achievements();
    }
}
