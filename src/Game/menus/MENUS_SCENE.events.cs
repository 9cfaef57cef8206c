namespace Kelvo.Game;

/// <remarks>Whom the menus hear. What they hear because of a screen or popup, its row says.</remarks>
public partial class MENUS_SCENE
{
    void subscribe_to_events()
    {
        LOADING_BAR.loading_bar_ready_delegate.listen(this, loading_bar_ready);
        ONE_SECOND_TIMER.enable_input.listen(this, enable_input);
        MAP.show_map_scene.listen(this, show_map_scene);

        // What was shown here arrives at the latest with the end of it.
        UntilDestroyed(WALLET.let_go_of_all);
    }

    /// <summary>Before all screens are there, nobody could show what is asked for: that comes from menus that have gone.</summary>
    void subscribe_to_screens()
    {
        REWARD_SLOT.reward_claimed.listen(this, flights.show_claimed_reward);

        foreach (var row in rows)
            row.listen?.Invoke(this);
    }

    void show_or_hide_generic_popup(
        GENERIC_POPUP_PARAMS? options, Action? ok_callback, Action? cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check) =>
        generic_popup.obj.show_or_hide(options, ok_callback, cancel_callback, check);

    void show_map_scene() => begin_full_screen(STATE.MAP, current_state == STATE.DAILY_GOALS ? STATE.DAILY_GOALS : STATE.MAIN_MENU);
}
