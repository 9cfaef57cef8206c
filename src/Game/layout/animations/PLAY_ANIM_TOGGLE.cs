/*
 * Flips a flag on each call and plays the animation it selects; the flag starts false, so
 * animName1 comes first.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Plays one animation and the other by turns.</summary>
public class PLAY_ANIM_TOGGLE : Component
{
    public Animator targetAnimator = null!;
    public string animName1 = "";
    public string animName2 = "";

    bool toggle;

    public void PlayAnimToggle()
    {
        toggle = !toggle;
        UTILITIES.play_anim(targetAnimator, toggle ? animName1 : animName2);
    }
}
