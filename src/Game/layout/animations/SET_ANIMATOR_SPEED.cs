using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Gives each of its animators a speed of its own, when asked for that animator.</summary>
public class SET_ANIMATOR_SPEED : Component
{
    public Animator[] animators = [];
    public float[] speeds = [];

    public void SetAnimatorSpeeds(int animator_index)
    {
        if (animators.Length == speeds.Length && animator_index < speeds.Length)
            animators[animator_index].Speed = speeds[animator_index];
    }
}
