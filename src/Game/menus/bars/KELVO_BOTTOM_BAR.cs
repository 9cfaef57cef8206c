/*
 * Finds the enabled button below this node that belongs to a menu state, marks buttons as chosen,
 * and offers tutorial popups that point at them. The two check methods first ask whether an
 * earlier tutorial has been seen and whether the needed button can be found. They then go through
 * show_tutorial, which raises a static signal, so the showing itself is left to whoever listens. A
 * call of update_visibility hides the popups again.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

public delegate void BOTTOM_BAR_TUTORIAL_SHOW_POPUP_DELEGATE(
    TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <summary>The bottom bar of the game. Some steps of the tutorial point at its buttons.</summary>
public class KELVO_BOTTOM_BAR : BOTTOM_BAR
{
    /// <summary>
    /// Both names go to Animator.SetTrigger, so the animator of a button needs triggers spelled
    /// exactly like this.
    /// </summary>
    public const string ACTIVE_TOGGLE_STATE = "Active";
    public const string INACTIVE_TOGGLE_STATE = "Inactive";

    public SAFE_REFERENCE<TUTORIAL_POPUP> tut15_achievements;
    public SAFE_REFERENCE<TUTORIAL_POPUP> tut24_levelling_up;
    public SAFE_REFERENCE<TUTORIAL_POPUP> tut45_prowler_rank_up;
    public SAFE_REFERENCE<TUTORIAL_POPUP> tut65_red_star_shop;

    public static readonly SIGNAL<BOTTOM_BAR_TUTORIAL_SHOW_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <summary>None for a screen that can't be reached from here.</summary>
    public KELVO_BOTTOM_BAR_BUTTON? find_button(MENUS_SCENE.STATE state) =>
        Node.GetAllBelow<KELVO_BOTTOM_BAR_BUTTON>().FirstOrDefault(button => button.Enabled && button.state == state);

    /// <summary>With no state, all buttons look unchosen.</summary>
    public void set_selected_button_for_state(MENUS_SCENE.STATE state)
    {
        // INVALID skips this branch and reaches the loop below, which only fires the animator
        // trigger and does not assign IsOn.
        if (state != MENUS_SCENE.STATE.INVALID)
        {
            if (find_button(state) is { } button)
                button.IsOn = true;

            return;
        }

        foreach (var button in Node.GetAllBelow<KELVO_BOTTOM_BAR_BUTTON>())
            set_trigger(button, INACTIVE_TOGGLE_STATE);
    }

    public void set_button_active_for_state(MENUS_SCENE.STATE state)
    {
        if (find_button(state) is { } button)
            set_trigger(button, ACTIVE_TOGGLE_STATE);
    }

    public void results_check_and_show_tutorial()
    {
        // The popup points at the achievements button, so it waits until that button is enabled,
        // and it gives way to a popup that is already open.
        if (TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT13_HEADSTARTS)
            && !TUTORIAL_MANAGER.any_active_popup
            && find_button(MENUS_SCENE.STATE.ACHIEVEMENTS) != null)
        {
            show_tutorial(tut15_achievements.obj);
        }
    }

    public void check_and_show_tut65_red_star_shop()
    {
        if (TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT64_RED_STAR_PROMOTE_CONTINUE) && find_button(MENUS_SCENE.STATE.SHOP) != null)
            show_tutorial(tut65_red_star_shop.obj);
    }

    // The tab that is meant has been pressed, or the player has gone another way.
    public override void update_visibility(MENUS_SCENE.STATE state)
    {
        base.update_visibility(state);

        // All four are hidden whatever the new state is, including the two that this class does
        // not show itself. The references must therefore be set even for those.
        tut15_achievements.obj.hide_popup_immediately();
        tut24_levelling_up.obj.hide_popup_immediately();
        tut45_prowler_rank_up.obj.hide_popup_immediately();
        tut65_red_star_shop.obj.hide_popup_immediately();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        INDIVIDUAL_PROWLE_RESULTS_MENU.check_and_show_tutorial_delegate.listen(this, results_check_and_show_tutorial);
    }

    static void show_tutorial(TUTORIAL_POPUP popup)
    {
        // TUTORIAL_DATA has the last word here, after the callers' own conditions. With no
        // listener on the signal, raise is null and nothing happens.
        if (TUTORIAL_DATA.can_show_tutorial(popup.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(popup, null, null, GLOBAL.INVALID_INT);
    }

    static void set_trigger(KELVO_BOTTOM_BAR_BUTTON button, string trigger) => button.Node.Get<Animator>()?.SetTrigger(trigger);
}
