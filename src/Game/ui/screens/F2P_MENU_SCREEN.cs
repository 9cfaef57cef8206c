/*
 * Turns two animation events, on the first and the last frame, into overridable hooks for the
 * begin and the end of coming and going. The handlers look at which animation plays at that
 * moment: the two sideways ones mean leaving, and the rest count as appearing, except that the
 * delayed one hides the screen at its last frame.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>A menu screen that hears from its animations when it begins and ends to come or to go.</summary>
public abstract class F2P_MENU_SCREEN : MENU_SCREEN_WITH_OUR_BUTTONS
{
    public const string DISAPPEAR_TO_RIGHT_ANIM_NAME = "DisappearToRight";
    public const string DISAPPEAR_TO_LEFT_ANIM_NAME = "DisappearToLeft";

    /// <summary>Stays in view for a moment and is then gone.</summary>
    public const string DISAPPEAR_OFF_DELAYED_ANIM_NAME = "OffDelayed";

    public virtual void appear_anim_started()
    {
    }

    public virtual void appear_anim_finished()
    {
    }

    public virtual void disappear_anim_started()
    {
    }

    public virtual void disappear_anim_finished()
    {
    }

    /// <summary>
    /// Both event handlers branch on this, so a subclass that leaves by another animation must
    /// override it, or its events count as appearing.
    /// </summary>
    public virtual bool is_playing_disappear_anim() => is_playing(DISAPPEAR_TO_RIGHT_ANIM_NAME) || is_playing(DISAPPEAR_TO_LEFT_ANIM_NAME);

    public bool is_playing_delayed_disappear_anim() => is_playing(DISAPPEAR_OFF_DELAYED_ANIM_NAME);

    [CalledByAnimation]
    public void on_first_frame_event()
    {
        if (is_playing_disappear_anim())
            disappear_anim_started();
        else
            appear_anim_started();
    }

    [CalledByAnimation]
    public void on_last_frame_event()
    {
        // The delayed animation hides the screen directly, without a call to
        // disappear_anim_finished.
        if (is_playing_disappear_anim())
            disappear_anim_finished();
        else if (is_playing_delayed_disappear_anim())
            UTILITIES.hide_object(this);
        else
            appear_anim_finished();
    }

    bool is_playing(string anim) => UTILITIES.is_anim_playing(Node.Get<Animator>()!, anim);
}
