/*
 * Once the shop takes input, picks at most one lesson and has the tab look for a matching case
 * that the player can afford. Only if the tab is active and finds one, scrolling to it and aiming
 * the popup, is the signal raised to show the lesson.
 */
namespace Kelvo.Game;

public delegate void SHOP_MENU_TUTORIAL_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <remarks>Newcomers are shown the first case that their coins are enough for, and later the first one with red stars.</remarks>
public partial class SHOP_MENU
{
    public TUTORIAL_POPUP tut43_claim_case = null!;
    public int case_tab_index_for_tut43;
    public TUTORIAL_POPUP tut66_red_star_case = null!;
    public int case_tab_index_for_tut66;

    public static readonly SIGNAL<SHOP_MENU_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (!BACKEND_MANAGER.is_valid || TUTORIAL_MANAGER.any_active_popup)
            return;

        // The second lesson waits as long as the first can still be shown, even if no case for the
        // first is found now.
        if (TUTORIAL_DATA.can_show_tutorial(tut43_claim_case.tutorial_id))
            show_lesson(tabs[case_tab_index_for_tut43], TUTORIAL_DATA.SHOP_ID_KEYWORD_FOR_TUT43, tut43_claim_case);
        else if (TUTORIAL_DATA.can_show_tutorial(tut66_red_star_case.tutorial_id) && TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT65_RED_STAR_SHOP))
            show_lesson(tabs[case_tab_index_for_tut66], TUTORIAL_DATA.SHOP_ID_KEYWORD_FOR_TUT66, tut66_red_star_case);
    }

    void show_lesson(SHOP_TAB tab, string listing, TUTORIAL_POPUP lesson)
    {
        // Who has come for something else is not led away from it.
        if (tab.Node.IsActive && tab.add_tutorial_for_listing(listing, lesson))
            show_tutorial_popup_delegate.raise?.Invoke(lesson, null, null, GLOBAL.INVALID_INT);
    }

    /// <summary>
    /// Called when the menu is disabled, so that no lesson outlasts the page with the button it
    /// points at.
    /// </summary>
    void hide_lessons()
    {
        tut43_claim_case.hide_popup_immediately();
        tut66_red_star_case.hide_popup_immediately();
    }
}
