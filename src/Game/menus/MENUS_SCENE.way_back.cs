namespace Kelvo.Game;

/// <remarks>Back leads to the screen from which the player has come, then home, and at last out of the game.</remarks>
public partial class MENUS_SCENE
{
    public QUIT_APP_SO quit_app = null!;

    readonly WAY_BACK way_back = new();

    void tab_pressed(STATE state)
    {
        way_back.begin_anew();
        bottom_bar_button_pressed(state);
    }

    void note_way_to(MENUS_STATE place)
    {
        // Results and whatever covers the menus are no places to come back to.
        if (!place.has_bars || (place.back_state == STATE.INVALID && place.tab != place.state))
            return;

        way_back.add(place.state);

        if (place.back_state != STATE.INVALID)
            top_bar.obj.set_return_state(place.state, way_back.has_place_before ? way_back.place_before : place.back_state);
    }

    void go_back()
    {
        if (current_state == STATE.MAIN_MENU)
            offer_to_quit();
        else if (get_menu_screen_for_state(current_state) is RESULTS_MENU results)
            results.back_key_pressed();
        else if (bottom_bar.obj.find_button(current_state) != null)
            bottom_bar_button_pressed(way_back.place_before);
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
        new_ok_callback: World.Application.CloseIfSure);
}
