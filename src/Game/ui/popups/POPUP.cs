/*
 * Shows and hides a popup together with its active flag, and plays its animations. On the way in,
 * the node is shown before the animation plays. On the way out, play_disappear_anim leaves it in
 * view, and disappear_anim_finished hides it at the end.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>A popup that only comes and goes, such as the pause menu of a round.</summary>
public class POPUP : Component
{
    public const string POPUP_APPEAR_ANIM = "Appear";
    public const string POPUP_DISAPPEAR_ANIM = "Disappear";

    bool active;

    /// <summary>
    /// The flag alone isn't enough: it stays set when other code hides the node.
    /// </summary>
    public bool is_active => active && !UTILITIES.object_is_hidden(Node);

    public void show()
    {
        UTILITIES.show_object(this);
        mark_active();
    }

    public void hide()
    {
        UTILITIES.hide_object(this);
        mark_inactive();
    }

    public void mark_active() => active = true;

    public void mark_inactive() => active = false;

    public void show_and_appear()
    {
        show();
        play_appear_anim();
    }

    public virtual void play_appear_anim() => play_anim(POPUP_APPEAR_ANIM);

    public virtual void play_disappear_anim() => play_anim(POPUP_DISAPPEAR_ANIM);

    public virtual void appear_anim_finished()
    {
    }

    public virtual void disappear_anim_about_to_finish()
    {
    }

    [CalledByAnimation(POPUP_DISAPPEAR_ANIM)]
    public virtual void disappear_anim_finished() => hide();

    /// <summary>
    /// Without an Animator on the node, nothing plays.
    /// </summary>
    protected void play_anim(string anim)
    {
        if (Node.Get<Animator>() is { } animator)
            UTILITIES.play_anim(animator, anim);
    }
}
