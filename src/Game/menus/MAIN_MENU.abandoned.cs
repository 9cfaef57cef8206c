using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>
/// Who has paid for a round and closed the game before its end can go on with it. A final round can be played once more from
/// its beginning: who leaves it again has lost.
/// </remarks>
public partial class MAIN_MENU
{
    public LocalisedText game_abandoned_title = null!;

    // Each says what is lost with the round. {0}: the stake of a head-to-head, the jackpot of a final round.
    public LocalisedText game_abandoned_body = null!;
    public LocalisedText cash_builder_abandoned_body = null!;
    public LocalisedText final_abandoned_body = null!;
    public LocalisedText game_abandoned_button_yes = null!;
    public LocalisedText game_abandoned_button_cancel = null!;

    public LocalisedText prowle_lost_title = null!;

    // {0}: the stake or the jackpot that is lost; after a cash builder the cash that the player still has.
    public LocalisedText prowle_lost_body = null!;
    public LocalisedText final_lost_body = null!;
    public LocalisedText cash_builder_lost_body = null!;
    public LocalisedText prowle_lost_button = null!;

    /// <summary>A round was paid for, and the game was closed before it had ended.</summary>
    static bool was_game_abandoned(APP_DATA app_data) =>
        app_data.cash_builder_started
        || (app_data.final_prowle_started && FINAL_PROWLE_SCENE.get_abandoned_round() != null)
        || app_data.individual_prowle_state != APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED;

    void show_game_abandonded_popup(APP_DATA app_data)
    {
        if (app_data.final_prowle_started && FINAL_PROWLE_SCENE.get_abandoned_round() is { } final)
            offer_to_go_on("finalprowle", final, final_prowle_start_game_succeeded, name_amount(final_abandoned_body, final.total_cash));
        else if (app_data.individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING)
            tell_that_round_is_lost(name_amount(prowle_lost_body, OPEN_ROUNDS.get_stake()));
        else if (app_data.individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_FINAL_AGAIN)
            tell_that_jackpot_is_lost();
        else if (app_data.individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_SHOOTOUT)
            tell_that_shootout_is_lost();
        else if (app_data.individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_CASH_BUILDER)
            tell_that_round_is_lost(name_amount(cash_builder_lost_body, KELVO_SAVE_MANAGER.get().player_cash));
        else if (app_data.cash_builder_started)
            offer_to_go_on("cashbuilder", new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER }, cash_builder_start_game_succeeded, cash_builder_abandoned_body.Text);
        else
            offer_to_go_on("individualprowle", new() { current_game_type = GAMEPLAY_DATA.GAME_TYPE.THE_PROWLE }, resume_individual_prowle, name_amount(game_abandoned_body, OPEN_ROUNDS.get_stake()));
    }

    void offer_to_go_on(string game_type, GAMEPLAY_DATA round, Action resume, string body)
    {
        F2P_ANALYTICS_MANAGER.log_event("GameAbandonedPopup", new() { ["gameType"] = game_type });

        show_or_hide_generic_popup.raise?.Invoke(
            new()
            {
                title = $"{game_abandoned_title}",
                body = body,
                ok_text = $"{game_abandoned_button_yes}",
                cancel_text = $"{game_abandoned_button_cancel}",
                must_choose = true,
            },
            () =>
            {
                F2P_ANALYTICS_MANAGER.log_event("GameAbandonedPopupAccept", new() { ["gameType"] = game_type });
                GAMEPLAY_DATA.start(round);
                resume();
            },
            forget_abandoned_game);
    }

    /// <summary>The game was closed in the middle of it, and there is no way back.</summary>
    void tell_that_round_is_lost(string body)
    {
        forget_abandoned_game();
        show_or_hide_generic_popup.raise?.Invoke(new() { title = $"{prowle_lost_title}", body = body, ok_text = $"{prowle_lost_button}" }, null, null);
    }

    void tell_that_jackpot_is_lost()
    {
        if (FINAL_PROWLE_SCENE.get_abandoned_round() is { } final)
            tell_that_round_is_lost(name_amount(final_lost_body, final.total_cash));
        else
            forget_abandoned_game();
    }

    static string name_amount(LocalisedText text, long amount) =>
        string.Format(text.Text, BASE_UTILITIES.get_string_with_thousand_separators(amount));

    // It was paid for when it was started.
    void resume_individual_prowle() => our_button_pressed(hidden_individual_prowle_button);

    static void forget_abandoned_game() => GAMEPLAY_SCENE.remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED);
}
