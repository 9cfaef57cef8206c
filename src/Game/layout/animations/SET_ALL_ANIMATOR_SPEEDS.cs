/*
 * Looks up one speed by its index and writes it to each listed animator.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Gives all its animators one of several speeds.</summary>
public class SET_ALL_ANIMATOR_SPEEDS : Component
{
    public Animator[] animators = [];
    public float[] speeds = [];

    public void SetAnimatorSpeeds(int which_speed)
    {
        // An index past the end leaves the animators' speeds unchanged.
        if (which_speed >= speeds.Length)
            return;

        foreach (var animator in animators)
            animator.Speed = speeds[which_speed];
    }
}
