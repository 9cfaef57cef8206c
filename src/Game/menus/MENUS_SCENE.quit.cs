/*
 * Looks each frame for what leads the player on. Until the menus are at rest, update_body does no
 * more than its base and let_cases_come; after that, home goes to leave_home, and other screens go
 * to go_back on the back key.
 */
namespace Kelvo.Game;

/// <remarks>An address that was opened leads on from the home screen. Back leads there from results and at last from all screens, and then out of the game.</remarks>
public partial class MENUS_SCENE
{
    protected override void update_body()
    {
        base.update_body();

        let_cases_come();

        if (!is_at_rest)
            return;

        if (current_state == STATE.MAIN_MENU)
            leave_home();
        else if (UTILITIES.hardware_back_button_pressed())
            go_back();
    }

    void go_back()
    {
        // Results handle the key themselves. Elsewhere it acts only if the bottom bar has a button
        // for the current state.
        if (get_menu_screen_for_state(current_state) is RESULTS_MENU results)
            results.back_key_pressed();
        else if (bottom_bar.obj.find_button(current_state) != null)
            bottom_bar_button_pressed(place_before);
    }

    void leave_home()
    {
        // One branch runs per frame: an event link goes before a pass link, and both before the
        // back key.
        if (FIRST_START.take_deep_link(FIRST_START.DEEP_LINK_EVENT))
            main_menu.obj.events_button_pressed();
        else if (FIRST_START.take_deep_link(FIRST_START.DEEP_LINK_TRAVEL_PASS))
            main_menu.obj.button_pressed(STATE.DAILY_GOALS);
        else if (UTILITIES.hardware_back_button_pressed())
            offer_to_quit();
    }

    void offer_to_quit() => generic_popup.obj.show_popup_with_callback(
        new()
        {
            title = $"{quit_app.quit_title}",
            body = $"{quit_app.quit_body}",
            ok_text = $"{quit_app.quit_ok}",
            callbacks_on_disappear = true,
            has_x_button = true,
            red_confirm = true,
        },
        new_ok_callback: World.Application.Close);
}
