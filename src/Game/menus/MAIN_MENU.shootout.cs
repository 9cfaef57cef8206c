/*
 * Opens the one-question shootout from the main menu and starts its round. oqs_button_pressed
 * either explains the lock or raises the signal that shows the challenge; start_oqs_game then
 * turns the challenge into gameplay data and leaves through the hidden button, as paid rounds do.
 * show_oqs_button_tutorial is one of the steps that check_popups tries in turn.
 */
namespace Kelvo.Game;

public delegate void MAIN_MENU_SHOW_OQS_DELEGATE(bool show_tut);

/// <remarks>The way to the shootout, and from there into its round.</remarks>
public partial class MAIN_MENU
{
    public OUR_BUTTON hidden_oqs_button = null!;
    public OQS_BUTTON_FUNCTIONS oqs_button_functions = null!;
    public TUTORIAL_POPUP tut55_oqs_button = null!;

    public static readonly SIGNAL<MAIN_MENU_SHOW_OQS_DELEGATE> main_menu_show_oqs_delegate = new();

    public void oqs_button_pressed()
    {
        if (oqs_button_functions.is_button_locked)
        {
            var texts = oqs_button_functions.one_question_shootout_so;
            show_or_hide_generic_popup.raise?.Invoke(new()
            {
                title = $"{texts.oqs_locked_button_popup_header_ls}",
                body = string.Format($"{texts.oqs_locked_button_popup_body_ls}", texts.button_unlock_level),
                ok_text = $"{texts.oqs_locked_button_popup_ok_text_ls}",
            });
            return;
        }

        tut55_oqs_button.hide_popup_immediately();
        // The listener is told whether the lesson inside is still due; it is not marked as seen
        // here.
        main_menu_show_oqs_delegate.raise?.Invoke(show_tut: TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT56_OQS));
    }

    /// <summary>It costs nothing, so there is no button that pays for it.</summary>
    public void start_oqs_game(OQS_DATA_FOR_GAME challenge)
    {
        // Has to come first: the currency lookup below takes the round from GAMEPLAY_DATA.get(),
        // and the screen leaves for it right after.
        GAMEPLAY_DATA.start(new()
        {
            current_game_type = GAMEPLAY_DATA.GAME_TYPE.OQS_PROWLE,
            current_offer_type = INDIVIDUAL_PROWLE_OFFER_TYPE.MEDIUM,
            current_prowler_id = challenge.active_prowler_id,
            prowler_category = challenge.active_subject,
            oqs_offer = challenge.reward_amount,
            oqs_reward_currency = challenge.reward_currency,
            oqs_active_subject = challenge.active_subject,
            oqs_next_subject = challenge.next_subject,
            oqs_used_subjects = challenge.previous_subjects,
            oqs_prowler_stars = challenge.prowler_stars,
            oqs_prowler_level = challenge.prowler_level,
        });
        // Not awaited, so the round doesn't wait for the backend and may begin before the name is
        // there. The round is handed over as an argument, so a late answer is written to the one
        // it was asked for.
        World.MainThread.Forget(find_currency_name(GAMEPLAY_DATA.get()));
        // our_button_pressed recognises this button and chooses the head-to-head scene for it,
        // under an analytics name of its own.
        our_button_pressed(hidden_oqs_button);
    }

    static async Task find_currency_name(GAMEPLAY_DATA round)
    {
        // Content of another kind leaves the name as it was.
        if (await BACKEND.api.Content.Get(round.oqs_reward_currency.Id) is IDESCRIBABLE_CONTENT currency)
            round.oqs_reward_currency_as_string = currency.get_default_name_text_id();
    }

    /// <returns>The shootout has just opened, and the player is led there.</returns>
    bool show_oqs_button_tutorial()
    {
        // False passes the turn to the next step in the list, while true below ends the search, so
        // that no second popup comes on top.
        if (oqs_button_functions.is_button_locked || !TUTORIAL_DATA.can_show_tutorial(tut55_oqs_button.tutorial_id))
            return false;

        // Logged here because this point is reached only while the lesson can still be shown, not
        // on every visit with an open shootout.
        OQS_BUTTON_FUNCTIONS.log_unlock();
        show_tutorial_popup_delegate.raise?.Invoke(tut55_oqs_button, null, null, GLOBAL.INVALID_INT);
        return true;
    }
}
