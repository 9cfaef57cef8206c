namespace Kelvo.Game;

/// <remarks>
/// A case can be opened in the middle of the round, which stands still meanwhile and then goes on where it was. The case screen
/// is loaded only when the first case asks for it.
/// </remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    public SCENE_OBJECT<LOOTBOX_OPEN> lootbox_open = new();
    public SCENE_OBJECT<LOOTBOX_INFO_POPUP> lootbox_info_popup = new();
    public SCENE_OBJECT<GENERIC_POPUP> generic_popup = new();

    /// <summary>From the request until the case screen is closed.</summary>
    bool next_screen_is_lootbox_open;

    /// <summary>What the case covers, from the moment it grows dark until it is seen again.</summary>
    SCREEN return_to_screen = SCREEN.INVALID;

    bool is_levelling_popup_covered;
    SOUND_STYLE.MUSIC_ID covered_music;

    bool is_case_over_round => return_to_screen != SCREEN.INVALID;

    GAMEPLAY_SCREEN covered_screen => (GAMEPLAY_SCREEN)get_screen(return_to_screen)!;

    bool returning_from_lootbox_open => current_next_screen == return_to_screen;

    /// <summary>The player can be interrupted: nothing moves from one screen to another, and nothing else waits for an answer.</summary>
    bool has_room_for_case =>
        interaction_is_enabled()
        && get_current_screen() is GAMEPLAY_SCREEN
        && !ladder.obj.contestant_has_won()
        && !ladder.obj.prowler_has_won()
        && !pause_menu.obj.is_active
        && !GENERIC_POPUP.any_active_popup
        && !GENERIC_POPUP_SLIDE.any_active_popup
        && !TUTORIAL_MANAGER.any_active_popup
        && (!F2P_POPUP.any_active_popup || prowler_levelling_popup.obj.is_waiting_for_answer);

    /// <summary>Called for each case, also while another one is shown.</summary>
    void show_lootbox_opening_scene()
    {
        if (next_screen_is_lootbox_open)
            return;

        next_screen_is_lootbox_open = true;

        if (lootbox_open.is_valid)
            return;

        foreach (var slot in new I_SCENE_OBJECT[] { lootbox_open, lootbox_info_popup, generic_popup })
            load_additive_scene_body(slot);
    }

    void open_case_if_possible()
    {
        if (!next_screen_is_lootbox_open || is_case_over_round || !lootbox_open.is_valid || !has_room_for_case)
            return;

        return_to_screen = screen;
        covered_screen.stand_still();
        covered_music = SOUND_MANAGER.get().current_intro_music_playing;
        is_levelling_popup_covered = prowler_levelling_popup.obj.is_popup_active;
        show_in_the_dark(SCREEN.LOOTBOX_OPEN);
    }

    void lootbox_open_finished()
    {
        next_screen_is_lootbox_open = false;
        show_in_the_dark(return_to_screen);
    }

    void case_fade_finished()
    {
        if (has_faded_to_black())
        {
            lootbox_open.obj.on_faded_to_black(show_case);
        }
        else if (returning_from_lootbox_open)
        {
            enable_all_interaction();
            covered_screen.go_on();
            return_to_screen = current_next_screen = SCREEN.INVALID;
        }
    }

    /// <summary>In the dark, as soon as the case is there.</summary>
    void show_case()
    {
        current_next_screen = SCREEN.LOOTBOX_OPEN;
        UTILITIES.hide_object(prowler_levelling_popup.obj);
        show_covered_screen(false);
        UTILITIES.show_object(lootbox_open.obj);
        lootbox_open.obj.play_music_theme();

        // What is bought there arrives like any other case.
        LOOTBOX_SUBSCRIPTION.get().enable_open_lootbox_when_in_inventory();
        fade_from_black();
    }

    void return_to_round()
    {
        LOOTBOX_SUBSCRIPTION.get().disable_open_lootbox_when_in_inventory();
        UTILITIES.hide_object(lootbox_open.obj);
        show_covered_screen(true);
        SOUND_MANAGER.get().play_music(covered_music);

        // The theme of the round ends, and its bed goes on for ever.
        if (!ladder.obj.new_ladder)
            SOUND_MANAGER.get().queue_next_music(SOUND_STYLE.MUSIC_ID.INDIVIDUAL_PROWLE_BED);

        if (is_levelling_popup_covered)
            prowler_levelling_popup.obj.show_again();

        fade_from_black();
    }

    /// <summary>Hidden as a whole, it would forget where it was.</summary>
    void show_covered_screen(bool visible) => get_root_canvas_with_component(covered_screen.Node)!.Enabled = visible;

    void show_or_hide_generic_popup(
        GENERIC_POPUP_PARAMS? options, Action? ok_callback, Action? cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check) =>
        generic_popup.obj.show_or_hide(options, ok_callback, cancel_callback, check);
}
