namespace Kelvo.Game;

/// <remarks>The ladder stands still until the service knows where the player starts, and at the end who has won.</remarks>
public partial class LADDER
{
    const string ENERGY_SOURCE_LEVEL_UP = "LevelUp";

    partial void send_and_wait_for_offer_chosen(string prowler_id, string offer_key) => World.MainThread.Forget(start_round(
        new KelvoMicroserviceClient().energy_individual_prowle_offer_chosen,
        new INDIVIDUAL_PROWLE_OFFER_CHOSEN_PARAMETERS(prowler_id, offer_key),
        reply => reply.code == INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE_CODE.SUCCESS,
        offer_chosen));

    partial void send_and_wait_oqs_start(string prowler_id)
    {
        var round = GAMEPLAY_DATA.get();
        World.MainThread.Forget(start_round(
            new KelvoMicroserviceClient().oqs_game_start_1_1_4,
            new OQS_ENDPOINT_PARAMETERS(
                prowler_id, round.oqs_active_subject, round.oqs_used_subjects, round.oqs_reward_currency.Id, round.oqs_offer, round.oqs_next_subject),
            reply => reply.code == OQS_GAME_START_RESPONSE_CODE.SUCCESS,
            oqs_started));
    }

    partial void send_and_wait_for_results(bool player_won, float minimum_seconds) =>
        World.MainThread.Forget(send_result<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE>(
            nameof(KelvoMicroserviceClient.energy_individual_prowle_apply_results_with_params),
            new INDIVIDUAL_PROWLE_APPLY_RESULTS_PARAMS(player_won, get_total_correct_answers()),
            minimum_seconds,
            reply =>
            {
                GAMEPLAY_DATA.get().individual_prowle_apply_results_response = reply;
                return reply.code == INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.SUCCESS;
            }));

    partial void send_and_wait_for_oqs_results(bool player_won, float minimum_seconds) =>
        World.MainThread.Forget(send_result<OQS_APPLY_RESULTS_RESPONSE>(
            nameof(KelvoMicroserviceClient.oqs_apply_results_1_1_4),
            new OQS_RESULTS_PARAMETERS(GAMEPLAY_DATA.get().current_prowler_id, player_won, get_total_correct_answers()),
            minimum_seconds,
            reply =>
            {
                GAMEPLAY_DATA.get().oqs_apply_results_response = reply;
                return reply.code == OQS_APPLY_RESULTS_RESPONSE_CODE.SUCCESS;
            }));

    int get_total_correct_answers() => individual_prowle?.get_total_correct_answers() ?? 0;

    // What the service refuses now it will always refuse, so there is no round.
    async Task start_round<P, T>(Func<P, string, Task<T>> endpoint, P parameters, Predicate<T> has_succeeded, Action started)
    {
        var reply = await RETRY_ENDPOINT.call(endpoint, parameters, endpoint.Method.Name, CALL_FAILURE.WAY_ON.TRY_AGAIN);

        if (!IsAlive)
            return;

        if (has_succeeded(reply))
            started();
        else
            show_message("ROUND_NOT_COUNTED", leave_round);
    }

    /// <param name="keep">Takes the reply for the results, and says whether it is a success.</param>
    async Task send_result<T>(string endpoint_name, object result, float minimum_seconds, Predicate<T> keep) where T : class
    {
        BACKEND_MANAGER.energy_analytics_source.value = ENERGY_SOURCE_LEVEL_UP;
        var has_been_seen = World.Clock.Delay((int)TimeSpan.FromSeconds(minimum_seconds).TotalMilliseconds);
        var reply = await ROUND_RESULT.send<T>(endpoint_name, result);
        await has_been_seen;

        if (reply != null && !keep(reply))
        {
            show_message("ROUND_NOT_COUNTED", () => clockwork.set_state(STATE.FINISHED));
            return;
        }

        if (reply != null)
            GAMEPLAY_DATA.get().last_game_type = GAMEPLAY_DATA.get().current_game_type;

        clockwork.set_state(STATE.FINISHED);
    }

    static void leave_round() => PAUSE_MENU.pause_menu_quit_pressed_delegate.raise?.Invoke();
}
