/*
 * Carries the prize of a won shootout from set_should_show_results to show_oqs_results in one
 * static slot, then hands it to listeners as popup parameters. Each new result overwrites the
 * slot, and showing it empties it.
 */
namespace Kelvo.Game;

/// <remarks>What the last shootout has brought is shown as soon as the player is back here.</remarks>
public partial class ONE_QUESTION_SHOOTOUT
{
    const float PAUSE_BEFORE_SHOWING_POPUP = 0.5f;

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> one_question_shootout_show_results_delegate = new();

    static readonly SHARED<OQS_APPLY_RESULTS_RESPONSE?> oqs_game_results = new();

    public class RESULTS_POPUP_PARAMS : GENERIC_POPUP_PARAMS
    {
        public ContentRef<CurrencyContent> reward_currency;
        public long reward_amount;
    }

    /// <param name="results">What the service has paid; nothing after a defeat.</param>
    public static void set_should_show_results(OQS_APPLY_RESULTS_RESPONSE results) =>
        oqs_game_results.value = results is { code: OQS_APPLY_RESULTS_RESPONSE_CODE.SUCCESS, player_won: true } ? results : null;

    void show_oqs_results()
    {
        // While the screen is inactive the result stays in the slot, for a later call.
        if (!IsActiveAndEnabled || oqs_game_results.value is not { } results)
            return;

        // Emptied before the raise, so a handler that leads back here finds nothing to show twice.
        oqs_game_results.value = null;
        one_question_shootout_show_results_delegate.raise?.Invoke(new RESULTS_POPUP_PARAMS
        {
            title = $"{one_question_shootout_so.oqs_rewards_won_text_ls}",
            ok_text = $"{one_question_shootout_so.oqs_rewards_continue_text_ls}",
            reward_currency = new(results.reward_currency),
            reward_amount = results.reward_amount,
        });
    }
}
