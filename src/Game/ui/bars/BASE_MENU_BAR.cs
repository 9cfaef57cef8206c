using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>
/// A bar over the menu screens. It leaves together with a screen after which it has no place, and takes input only while
/// the screen in front does.
/// </summary>
public abstract class BASE_MENU_BAR : PERSISTENT_SCREEN
{
    public const string APPEAR_ANIM_NAME = "Appear";
    public const string DISAPPEAR_ANIM_NAME = "Disappear";
    public const string SHOWN_ANIM_NAME = "On";
    public const string HIDDEN_ANIM_NAME = "Off";

    /// <summary>With these states it comes in, if it was gone.</summary>
    public STABLE_ENUM<MENUS_SCENE.STATE>[] can_appear_states = [];

    public void appear() => UTILITIES.play_anim(animator, APPEAR_ANIM_NAME);

    public void disappear() => UTILITIES.play_anim(animator, DISAPPEAR_ANIM_NAME);

    public virtual void appear_anim_finished()
    {
    }

    public virtual void disappear_anim_finished()
    {
    }

    public override void update_visibility(MENUS_SCENE.STATE state)
    {
        base.update_visibility(state);

        if (can_appear() && is_gone)
            appear();
    }

    public void check_next_state(MENUS_SCENE.STATE next_state)
    {
        if (next_state != MENUS_SCENE.STATE.INVALID && !is_active_on(next_state))
            disappear();
    }

    public void update_interaction(bool flag) => Node.Get<CanvasGroup>()!.CatchesPointer = flag;

    protected virtual bool can_appear() => ARRAY.contains(can_appear_states, current_state);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        disable_canvas_and_on_objects();
        MENU_SCREEN_WITH_MENU_BARS.menu_screen_with_menu_bars_button_pressed_delegate.listen(this, check_next_state);
        MENU_SCREEN_WITH_MENU_BARS.menu_screen_with_menu_bars_update_interaction.listen(this, update_interaction);
    }

    // A short way back may lead here before the bar has left for good; then it turns round.
    bool is_gone => UTILITIES.is_anim_playing(animator, HIDDEN_ANIM_NAME) || UTILITIES.is_anim_playing(animator, DISAPPEAR_ANIM_NAME);
}
