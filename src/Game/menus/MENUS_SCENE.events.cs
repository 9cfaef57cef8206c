namespace Kelvo.Game;

/// <remarks>What follows when a screen asks for something. Whom the menus hear because of a screen or popup, its row says.</remarks>
public partial class MENUS_SCENE
{
    void subscribe_to_events()
    {
        LOADING_BAR.loading_bar_ready_delegate.listen(this, loading_bar_ready);
        ONE_SECOND_TIMER.enable_input.listen(this, enable_input);
        MAP.show_map_scene.listen(this, show_map_scene);
    }

    /// <summary>Before all screens are there, nobody could show what is asked for: that comes from menus that have gone.</summary>
    void subscribe_to_screens()
    {
        REWARD_SLOT.reward_claimed.listen(this, show_claimed_reward);

        foreach (var row in rows)
            row.listen?.Invoke(this);
    }

    void show_or_hide_generic_popup(
        GENERIC_POPUP_PARAMS? options, Action? ok_callback, Action? cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check) =>
        generic_popup.obj.show_or_hide(options, ok_callback, cancel_callback, check);

    void show_player_level_up_popup(int new_level, int old_level) =>
        player_level_up_popup.obj.show_popup(new_level, old_level, () => MAP.show_map(show_level_up_sequence: true));

    void show_map_scene() => begin_full_screen(STATE.MAP, current_state == STATE.DAILY_GOALS ? STATE.DAILY_GOALS : STATE.MAIN_MENU);

    void show_one_question_shootout(bool show_tutorial)
    {
        one_question_shootout.obj.set_show_challenge_tutorial(show_tutorial);
        move_to_next_state(STATE.ONE_QUESTION_SHOOTOUT);
    }

    void show_welcome_popup(Action ok_callback) => welcome_popup.obj.show_popup_with_callback(ok_callback);

    void on_show_event_item(MILESTONE_DATA_TABLE_SO.EVENT_ACTION event_action)
    {
        if (event_action == MILESTONE_DATA_TABLE_SO.EVENT_ACTION.SHOW_BUY_ENERGY)
            buy_energy_popup.obj.show_popup();
    }

    void show_milestone_detail(EVENT_VIEW event_view)
    {
        move_to_next_state(STATE.MILESTONE_DETAIL);
        milestone_detail.obj.init(event_view);
    }

    void third_party_sign_in_show_recover_popup(PLAYER_INFO player_info, Action ok_callback, Action cancel_callback) =>
        recover_popup.obj.show_popup_with_callback(player_info, ok_callback, cancel_callback);
}
