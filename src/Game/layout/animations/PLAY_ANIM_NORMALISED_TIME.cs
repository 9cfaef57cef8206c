using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Plays an animation from a point on: 0 is its start, 1 its end.</summary>
public class PLAY_ANIM_NORMALISED_TIME : Component
{
    public Animator? animator;
    public string animName = "";
    public int animLayer;
    public float normalisedTime;
    public bool playOnEnable;

    public void PlayAnimNormalisedTime()
    {
        if (animator != null)
            UTILITIES.play_anim(animator, animName, normalisedTime, animLayer);
    }

    protected override void OnEnabled()
    {
        if (playOnEnable)
            PlayAnimNormalisedTime();
    }
}
