/*
 * Fades a box through its animator and reads the alpha of its canvas group to decide whether a
 * fade may start. There is no state of its own: while the alpha lies between the two ends, appear
 * and disappear are both dropped, not queued. The immediate versions skip that check and jump to
 * the end of the animation.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>A box that fades in only when nothing of it is seen, and out only when all of it is.</summary>
public class CANVAS_GROUP_BOX : Component
{
    const string APPEAR_ANIM = "Appear";
    const string DISAPPEAR_ANIM = "Disappear";

    CanvasGroup canvas_group = null!;

    /// <summary>Who wants the box at once.</summary>
    public enum CALLING_REASON
    {
        PROWLER,
        PLAYER,
        TIMES_UP,
        TEAMS_TIME_UP,
        INVALID,
    }

    /// <summary>
    /// Compared exactly, so the animations must end precisely on these alphas or the box will
    /// refuse the next fade.
    /// </summary>
    public bool can_appear() => canvas_group.Alpha == GLOBAL.NO_ALPHA;

    public bool can_disappear() => canvas_group.Alpha == GLOBAL.FULL_ALPHA;

    public void appear()
    {
        if (can_appear())
            play_anim(APPEAR_ANIM);
    }

    public void disappear()
    {
        if (can_disappear())
            play_anim(DISAPPEAR_ANIM);
    }

    public void appear_immediately(CALLING_REASON called_from = CALLING_REASON.INVALID) => play_anim(APPEAR_ANIM, normalised_time: 1);

    public void disappear_immediately() => play_anim(DISAPPEAR_ANIM, normalised_time: 1);

    protected override void OnCreated()
    {
        canvas_group = Node.Get<CanvasGroup>()!;
        GLOBAL.ASSERT_PTR_IS_VALID(canvas_group, "Invalid ptr?");
    }

    void play_anim(string anim, float normalised_time = 0) =>
        UTILITIES.play_anim(Node.Get<Animator>()!, anim, normalised_time, GLOBAL.ANIMATION_DEFAULT_LAYER);
}
