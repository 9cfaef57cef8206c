/*
 * Reports the start and the result of a round to the service and lets the game go on once it has
 * answered. Callers put the clockwork into WAITING_FOR_SERVICE first and do not await the call, so
 * the reply has to move things on. For a start, start_round runs the given callback on success and
 * otherwise shows a message that leads to leave_round. Results go through send_result, with a
 * predicate that judges the reply.
 */
namespace Kelvo.Game;

/// <remarks>The ladder stands still until the service knows where the player starts, and at the end who has won.</remarks>
public partial class LADDER
{
    void send_and_wait_for_offer_chosen(string prowler_id, string offer_key) => World.MainThread.Forget(start_round(
        new KelvoMicroserviceClient().energy_individual_prowle_offer_chosen,
        new INDIVIDUAL_PROWLE_OFFER_CHOSEN_PARAMETERS(prowler_id, offer_key),
        reply => reply.code == INDIVIDUAL_PROWLE_OFFER_CHOSEN_RESPONSE_CODE.SUCCESS,
        () =>
        {
            // Remembered only after a success, so a refused start is not kept as PLAYING.
            INDIVIDUAL_PROWLE_SCENE.remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING);
            offer_chosen();
        }));

    void send_and_wait_oqs_start(string prowler_id)
    {
        var round = GAMEPLAY_DATA.get();
        World.MainThread.Forget(start_round(
            new KelvoMicroserviceClient().oqs_game_start_1_1_4,
            new OQS_ENDPOINT_PARAMETERS(
                prowler_id, round.oqs_active_subject, round.oqs_used_subjects, round.oqs_reward_currency.Id, round.oqs_offer, round.oqs_next_subject),
            reply => reply.code == OQS_GAME_START_RESPONSE_CODE.SUCCESS,
            oqs_started));
    }

    /// <summary>
    /// The predicate stores the reply before it compares the code, so a refusal is kept in
    /// GAMEPLAY_DATA too. end_round passes 3 as minimum_seconds.
    /// </summary>
    void send_and_wait_for_results(bool player_won, float minimum_seconds) =>
        World.MainThread.Forget(send_result<INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE>(
            nameof(KelvoMicroserviceClient.energy_individual_prowle_apply_results_with_params),
            new INDIVIDUAL_PROWLE_APPLY_RESULTS_PARAMS(player_won, get_total_correct_answers()),
            reply => (GAMEPLAY_DATA.get().individual_prowle_apply_results_response = reply).code == INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.SUCCESS,
            minimum_seconds));

    void send_and_wait_for_oqs_results(bool player_won, float minimum_seconds) =>
        World.MainThread.Forget(send_result<OQS_APPLY_RESULTS_RESPONSE>(
            nameof(KelvoMicroserviceClient.oqs_apply_results_1_1_4),
            new OQS_RESULTS_PARAMETERS(GAMEPLAY_DATA.get().current_prowler_id, player_won, get_total_correct_answers()),
            reply => (GAMEPLAY_DATA.get().oqs_apply_results_response = reply).code == OQS_APPLY_RESULTS_RESPONSE_CODE.SUCCESS,
            minimum_seconds));

    /// <summary>
    /// Without an individual_prowle the count is 0.
    /// </summary>
    int get_total_correct_answers() => individual_prowle?.get_total_correct_answers() ?? 0;

    // What the service refuses now it will always refuse, so there is no round.
    async Task start_round<P, T>(Func<P, string, Task<T>> endpoint, P parameters, Predicate<T> has_succeeded, Action started)
    {
        // The endpoint's method name goes along with the call, so pass the client's method itself;
        // a lambda would carry a different name.
        var reply = await RETRY_ENDPOINT.call(endpoint, parameters, endpoint.Method.Name, CALL_FAILURE.WAY_ON.TRY_AGAIN);

        // The ladder can be gone by the time the reply arrives, and then neither the callback nor
        // the message may run.
        if (!IsAlive)
            return;

        if (has_succeeded(reply))
            started();
        else
            show_message("ROUND_NOT_COUNTED", leave_round);
    }

    /// <summary>
    /// Takes the same way out as quitting from the pause menu; with no listener nothing happens.
    /// </summary>
    static void leave_round() => PAUSE_MENU.pause_menu_quit_pressed_delegate.raise?.Invoke();
}
