namespace Kelvo.Game;

/// <remarks>From one screen to another.</remarks>
public partial class MENUS_SCENE
{
    protected override void move_to_next_state(STATE new_next_state)
    {
        if (!finished_loading())
            return;

        // Without a screen nobody would ever give input back.
        if (get_menu_screen_for_state(new_next_state) is not { } new_screen)
        {
            GLOBAL.DEBUG_ERROR($"The menus have no screen for {new_next_state}; the old one stays");
            return;
        }

        reset_for_new_transition();
        add_to_screens_to_show(new_screen);

        if (get_menu_screen_for_state(current_state) is { } old_screen && old_screen != new_screen)
            add_to_screens_to_hide(old_screen);

        disable_all_interaction();
        transition_to_next_screen();
        update_current_state(new_next_state);
        show_current_screen();
    }

    protected override void black_fade_finished()
    {
        // From black, the screen gives input back as soon as it is idle.
        if (has_faded_to_black() && current_state == STATE.INVALID)
            open();
    }

    MENU_SCREEN_WITH_MENU_BARS? get_menu_screen_for_state(STATE state) => state switch
    {
        STATE.MAIN_MENU => main_menu.scene_object.referenced_object,
        STATE.SHOP => shop_menu.scene_object.referenced_object,
        STATE.MAIL => mail.scene_object.referenced_object,
        _ => null,
    };

    void open()
    {
        update_current_state(STATE.MAIN_MENU);
        move_to_next_state(STATE.MAIN_MENU);
        fade_from_black();
    }

    void show_current_screen()
    {
        if (get_menu_screen_for_state(current_state) is not { } screen)
            return;

        UTILITIES.show_object(screen);
        screen.play_music_theme();
    }

    void bottom_bar_button_pressed(STATE state)
    {
        if (state == STATE.INVALID || state == current_state)
            return;

        move_to_next_state(state);
        bottom_bar.obj.set_selected_button_for_state(current_state);
    }
}
