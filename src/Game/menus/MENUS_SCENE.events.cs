namespace Kelvo.Game;

/// <remarks>Who is heard, and what follows. Each screen and popup raises an event of its own.</remarks>
public partial class MENUS_SCENE
{
    void subscribe_to_events()
    {
        LOADING_BAR.loading_bar_ready_delegate.listen(this, loading_bar_ready);
        ONE_SECOND_TIMER.enable_input.listen(this, enable_input);
        BOTTOM_BAR.bottom_bar_button_pressed_delegate.listen(this, bottom_bar_button_pressed);
        TOP_BAR.top_bar_back_button_pressed_delegate.listen(this, bottom_bar_button_pressed);

        MAIN_MENU.show_or_hide_generic_popup.listen(this, show_or_hide_generic_popup);
        PURCHASE_LISTING_BUTTON.show_or_hide_popup.listen(this, show_or_hide_generic_popup);
        PURCHASE_LISTING_MICROSERVICE_BUTTON.show_not_ready_popup.listen(this, show_or_hide_generic_popup);

        ACHIEVEMENT_LIST_ENTRY.collect_reward_delegate.listen(this, award_achievement_reward);

        RESULTS_MENU.show_player_level_up_popup.listen(this, show_player_level_up_popup);
        MAIN_MENU.show_welcome_popup.listen(this, show_welcome_popup);
        MAIN_MENU.content_updated_delegate.listen(this, refresh_content);
    }

    void unsubscribe_from_events()
    {



    }

    void show_or_hide_generic_popup(
        GENERIC_POPUP_PARAMS? options, Action? ok_callback, Action? cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check) =>
        generic_popup.obj.show_or_hide(options, ok_callback, cancel_callback, check);

    // From a new level the player goes home.
    void show_player_level_up_popup(int new_level, int old_level) =>
        player_level_up_popup.obj.show_popup(new_level, old_level, () => bottom_bar_button_pressed(STATE.MAIN_MENU));

    void show_welcome_popup(Action ok_callback) => welcome_popup.obj.show_popup_with_callback(ok_callback);
}
