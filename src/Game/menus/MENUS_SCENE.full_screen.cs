namespace Kelvo.Game;

/// <remarks>Sequences that cover the menus, such as the opening of a case. Both ways lead through a moment of darkness.</remarks>
public partial class MENUS_SCENE
{
    /// <summary>Goes dark; then the row of the new state says what happens.</summary>
    /// <param name="new_return_to_state">Where the player gets back to, if not to where they are.</param>
    public void begin_full_screen(STATE new_state, STATE new_return_to_state = STATE.INVALID)
    {
        if (new_state == current_state)
            return;

        return_to_state.value = new_return_to_state == STATE.INVALID ? current_state : new_return_to_state;
        current_state = new_state;

        // One sequence may follow another in the same darkness.
        if (has_faded_to_black())
            black_fade_finished();
        else
            fade_to_black();
    }

    public void end_full_screen(STATE exit_state)
    {
        update_current_state(exit_state);
        fade_to_black();
    }

    /// <summary>In the dark, the screen of the new state takes the place of whatever was there.</summary>
    public void show_full_screen()
    {
        var new_screen = get_menu_screen_for_state(current_state);

        foreach (var row in rows.Where(row => row.screen != new_screen))
            UTILITIES.hide_object_if_not_null(row.screen);

        update_current_state(current_state);
        show_current_screen();
        on_move_to_next_state(current_state);
        fade_from_black();
    }

    /// <summary>In the dark, the menus come back.</summary>
    public void return_from_full_screen()
    {
        move_to_next_state(prepare_to_return_to_state(return_to_state.value));
        fade_from_black();
    }

    /// <returns>Where the player really gets to: home, if the screen is not there.</returns>
    STATE prepare_to_return_to_state(STATE state)
    {
        clear_return_to_state();

        if (prowler_unlock_id.value != "")
        {
            prowler_detail.obj.init(prowler_unlock_id.value);
            prowler_unlock_id.value = "";
            return STATE.PROWLER_DETAIL;
        }

        return get_menu_screen_for_state(state) == null ? STATE.MAIN_MENU : find_state(state)!.return_state;
    }
}
