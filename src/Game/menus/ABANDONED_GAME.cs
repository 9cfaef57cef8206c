using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Who has paid for a round and closed the game before its end can go on with it. A final round can be played once more from
/// its beginning: who leaves it again has lost.
/// </summary>
public class ABANDONED_GAME : Component
{
    // Each says what is lost with the round. {0}: the jackpot.
    public LocalisedText cash_builder_body = null!;
    public LocalisedText final_body = null!;

    public LocalisedText lost_title = null!;

    // {0}: the stake or the jackpot that is lost; after a cash builder the cash that the player still has.
    public LocalisedText prowle_lost_body = null!;
    public LocalisedText final_lost_body = null!;
    public LocalisedText cash_builder_lost_body = null!;
    public LocalisedText lost_button = null!;

    /// <summary>A round was paid for, and the game was closed before it had ended.</summary>
    public static bool is_there(APP_DATA app_data) =>
        app_data.cash_builder_started
        || (app_data.final_prowle_started && FINAL_PROWLE_SCENE.get_abandoned_round() != null)
        || app_data.individual_prowle_state != APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED;

    public void show_popup(MAIN_MENU menu, APP_DATA app_data)
    {
        if (app_data.final_prowle_started && FINAL_PROWLE_SCENE.get_abandoned_round() is { } final)
            offer_to_go_on(menu, "finalprowle", final, menu.final_prowle_start_game_succeeded, name_amount(final_body, final.total_cash));
        else if (app_data.individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING)
            tell_that_round_is_lost(name_amount(prowle_lost_body, OPEN_ROUNDS.get_stake()));
        else if (app_data.individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_FINAL_AGAIN)
            tell_that_jackpot_is_lost();
        else if (app_data.individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_SHOOTOUT)
            tell_that_shootout_is_lost(menu.oqs_button_functions.one_question_shootout_so);
        else if (app_data.individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_CASH_BUILDER)
            tell_that_round_is_lost(name_amount(cash_builder_lost_body, KELVO_SAVE_MANAGER.get().player_cash));
        else if (app_data.cash_builder_started)
            offer_to_go_on(menu, "cashbuilder", new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER }, menu.cash_builder_start_game_succeeded, cash_builder_body.Text);
        else
            offer_to_go_on(menu, "individualprowle", new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE }, menu.resume_individual_prowle, name_amount(menu.game_abandoned_body, OPEN_ROUNDS.get_stake()));
    }

    static void offer_to_go_on(MAIN_MENU menu, string game_type, GAMEPLAY_DATA round, Action resume, string body)
    {
        F2P_ANALYTICS_MANAGER.log_event("GameAbandonedPopup", new() { ["gameType"] = game_type });

        MAIN_MENU.show_or_hide_generic_popup.raise?.Invoke(
            new()
            {
                title = $"{menu.game_abandoned_title}",
                body = body,
                ok_text = $"{menu.game_abandoned_button_yes}",
                cancel_text = $"{menu.game_abandoned_button_cancel}",
                must_choose = true,
            },
            () =>
            {
                F2P_ANALYTICS_MANAGER.log_event("GameAbandonedPopupAccept", new() { ["gameType"] = game_type });
                GAMEPLAY_DATA.start(round);
                resume();
            },
            forget);
    }

    /// <summary>The game was closed in the middle of it, and there is no way back.</summary>
    void tell_that_round_is_lost(string body) => tell_that_round_is_lost(lost_title, body, lost_button);

    void tell_that_jackpot_is_lost()
    {
        if (FINAL_PROWLE_SCENE.get_abandoned_round() is { } final)
            tell_that_round_is_lost(name_amount(final_lost_body, final.total_cash));
        else
            forget();
    }

    static void tell_that_shootout_is_lost(ONE_QUESTION_SHOOTOUT_SO texts) =>
        tell_that_round_is_lost(texts.oqs_lost_popup_header_ls, $"{texts.oqs_lost_popup_body_ls}", texts.oqs_rewards_continue_text_ls);

    static void tell_that_round_is_lost(LocalisedText title, string body, LocalisedText button)
    {
        forget();
        MAIN_MENU.show_or_hide_generic_popup.raise?.Invoke(new() { title = $"{title}", body = body, ok_text = $"{button}" });
    }

    static string name_amount(LocalisedText text, long amount) =>
        string.Format(text.Text, BASE_UTILITIES.get_string_with_thousand_separators(amount));

    static void forget() => GAMEPLAY_SCENE.remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED);
}
