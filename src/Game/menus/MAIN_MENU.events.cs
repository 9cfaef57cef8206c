/*
 * Leads from the main menu to the live events and the milestones, and keeps their badges up to
 * date. A press on a locked button only tells the unlock level; otherwise the tutorial popup at
 * that button is hidden and button_pressed gets the state to go to. Being locked and being visible
 * are separate matters: show_ways_to_events decides only whether the buttons are there at all.
 */
namespace Kelvo.Game;

/// <remarks>The ways to the live events and to the milestones.</remarks>
public partial class MAIN_MENU
{
    public LOCKABLE_BUTTON events_button = null!;
    public LOCKABLE_BUTTON milestone_button = null!;

    /// <summary>Says that head-to-heads bring more player XP today.</summary>
    public Node individual_prowle_bonus_breadcrumb = null!;
    public TUTORIAL_POPUP tut58_events_button = null!;
    public TUTORIAL_POPUP tut60_milestones_button = null!;

    static MILESTONE_MANAGER events => MILESTONE_MANAGER.get();

    public void events_button_pressed()
    {
        if (events_button.is_locked())
        {
            tell_unlock_level(main_menu_so.no_events_title_ls, main_menu_so.no_events_body_ls, events.events_active_level);
            return;
        }

        tut58_events_button.hide_popup_immediately();
        button_pressed(MENUS_SCENE.STATE.EVENTS);
    }

    public void show_milestone_button_pressed()
    {
        if (milestone_button.is_locked())
        {
            tell_unlock_level(main_menu_so.no_milestones_title_ls, main_menu_so.no_milestones_body_ls, events.unlock_milestone_level);
            return;
        }

        tut60_milestones_button.hide_popup_immediately();
        button_pressed(MENUS_SCENE.STATE.MILESTONE_GROUPS);
    }

    // The badge of this screen's tab goes on counting wherever the player is.
    void follow_events()
    {
        EVENTS_BUTTON_FUNCTIONS.events_button_functions_new_events_updated.listen_always(this, HOME_BREADCRUMBS.set_events_indicator);
        MILESTONES_BUTTON_FUNCTIONS.milestones_button_functions_unclaimed_total_updated.listen_always(this, HOME_BREADCRUMBS.set_milestones_indicator);
        MILESTONE_MANAGER.milestone_manager_show_bonus_breadcrumb_delegate.listen_always(this, individual_prowle_bonus_breadcrumb.SetActive);
        // Sets the present state directly, since the signal above calls only when it is raised.
        // Without this the breadcrumb could show an old state until then.
        individual_prowle_bonus_breadcrumb.SetActive(events.has_xp_bonus);
    }

    void show_ways_to_events()
    {
        // Both buttons hang on the same switch, so the milestones go away as well when the events
        // config is off.
        UTILITIES.set_object_visible(events_button, events.events_config_on);
        UTILITIES.set_object_visible(milestone_button, events.events_config_on);
    }
}
