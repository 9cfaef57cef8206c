using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Plays an animation of the object above.</summary>
public class PLAY_ANIM_PARENT : Component
{
    public string animName = "";

    public void PlayAnimParent()
    {
        if (animName != "" && Node.Parent?.Get<Animator>() is { } targetAnimator)
            UTILITIES.play_anim(targetAnimator, animName);
    }
}
