using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Plays animations by their number, each on an animator of its own.</summary>
public class PLAY_SPECIFIC_ANIMS : Component
{
    public Animator[] targetAnimator = [];
    public string[] animName = [];

    /// <summary>Plays some of them whenever the object has another size.</summary>
    public bool playWhenRotated;
    public int[] playWhenRotatedIndex = [];

    public void play_anim(int index, float normalised_time)
    {
        if (index < Math.Min(animName.Length, targetAnimator.Length) && animName[index] != "")
            UTILITIES.play_anim(targetAnimator[index], animName[index], normalised_time);
    }

    public void PlaySpecificAnim(int index)
    {
        if (targetAnimator.Length == animName.Length)
            play_anim(index, normalised_time: 0);
    }

    protected override void OnResized()
    {
        if (!playWhenRotated)
            return;

        foreach (var index in playWhenRotatedIndex)
            play_anim(index, normalised_time: 0);
    }
}
