namespace Kelvo.Game;

/// <remarks>From one screen to another, and out of the menus.</remarks>
public partial class MENUS_SCENE
{
    protected override void move_to_next_state(STATE new_next_state)
    {
        if (!finished_loading())
            return;

        if (new_next_state == STATE.FINISHED)
        {
            update_current_state(new_next_state);
            fade_to_black();
            return;
        }

        // Without a screen nobody would ever give input back.
        if (get_menu_screen_for_state(new_next_state) is not { } new_screen)
        {
            GLOBAL.DEBUG_ERROR($"The menus have no screen for {get_name_of(new_next_state)}; the old one stays");
            return;
        }

        reset_for_new_transition();
        add_to_screens_to_show(new_screen);

        if (get_menu_screen_for_state(current_state) is { } old_screen && old_screen != new_screen)
            add_to_screens_to_hide(old_screen);

        // The new screen may appear in its own way after the old one, so it is shown before the state changes.
        disable_all_interaction();
        transition_to_next_screen();
        update_current_state(new_next_state);
        show_current_screen();
        on_move_to_next_state(new_next_state);
    }

    protected override void black_fade_finished()
    {
        // From black, the screen gives input back as soon as it is idle.
        if (has_faded_to_black())
            find_state(current_state)?.when_black?.Invoke(this);
    }

    void on_move_to_next_state(STATE state)
    {
        if (find_state(state) is not { } entry)
            return;

        note_way_to(entry);
        entry.entered?.Invoke(this);
        bottom_bar.obj.set_selected_button_for_state(entry.tab);

        // The results have put the light of a tab out that is still the chosen one.
        bottom_bar.obj.set_button_active_for_state(entry.tab);
    }

    void show_current_screen()
    {
        if (get_menu_screen_for_state(current_state) is not { } screen)
            return;

        UTILITIES.show_object(screen);
        screen.play_music_theme();
    }

    public void bottom_bar_button_pressed(STATE state)
    {
        if (state == STATE.INVALID || state == current_state)
            return;

        if (state == STATE.SHOP)
            SHOP_MENU.set_scroll_to_first_item_with_breadcrumb_when_shown();

        move_to_next_state(state);
    }

    // The back key is heard also while the screen goes dark for what has just been begun.
    void top_bar_back_button_pressed(STATE state)
    {
        if (interaction_is_enabled())
            bottom_bar_button_pressed(state);
    }

    void load_gameplay_scene()
    {
        main_menu.obj.stop_music();
        World.MainThread.Forget(load_scene(main_menu.obj.first_gameplay_scene));
    }
}
