using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Plays several animations on one animator, each on the layer that has it.</summary>
public class PLAY_ANIMS_BY_ANIMATOR : Component
{
    public Animator? targetAnimator;
    public string[] animName = [];
    public bool playAtStart;

    public void PlayAnims()
    {
        if (targetAnimator == null)
            return;

        foreach (var name in animName.Reverse())
            UTILITIES.play_anim(targetAnimator, name);
    }

    protected override void OnStarted()
    {
        if (playAtStart)
            PlayAnims();
    }
}
