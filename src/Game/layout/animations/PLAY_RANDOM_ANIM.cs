/*
 * Draws a random index into animName and plays that entry, on request or at the start if
 * playAtStart is set.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Plays any of its animations but the last.</summary>
public class PLAY_RANDOM_ANIM : Component
{
    public Animator? targetAnimator;
    public string[] animName = [];
    public bool playAtStart;

    public void PlayRandomAnim()
    {
        // With a single name the count to draw from would be 0, so nothing plays.
        if (targetAnimator != null && animName.Length > 1)
            UTILITIES.play_anim(targetAnimator, animName[BASE_UTILITIES.get_random_index(animName.Length - 1)]);
    }

    protected override void OnStarted()
    {
        if (playAtStart)
            PlayRandomAnim();
    }
}
