using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Plays one animation on several animators at once.</summary>
public class PLAY_ANIMS_BY_NAME : Component
{
    public Animator[] Animators = [];
    public string AnimName = "";

    public void PlayAnims()
    {
        foreach (var animator in Animators)
            UTILITIES.play_anim(animator, AnimName);
    }
}
