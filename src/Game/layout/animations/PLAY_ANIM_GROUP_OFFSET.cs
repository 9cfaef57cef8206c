using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Animators play the same animation, spread evenly over its length, like a wave.</summary>
public class PLAY_ANIM_GROUP_OFFSET : Component
{
    public Animator[] targetAnimators = [];
    public string animName = "";
    public int layer;
    public float scaleFactor = 1;

    public void PlayAnims()
    {
        if (animName == "")
            return;

        for (var i = 0; i < targetAnimators.Length; i++)
            UTILITIES.play_anim(targetAnimators[i], animName, scaleFactor * (i + 1) / targetAnimators.Length, layer);
    }

    protected override void OnEnabled() => PlayAnims();
}
