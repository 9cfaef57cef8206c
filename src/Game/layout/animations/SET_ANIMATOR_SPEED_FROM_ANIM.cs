using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Lets one animation change the speed of another animator.</summary>
public class SET_ANIMATOR_SPEED_FROM_ANIM : Component
{
    public Animator? animator;

    /// <summary>Animations write it.</summary>
    public float speed;

    float old_speed = GLOBAL.INVALID_FLOAT;

    protected override void OnStep()
    {
        if (animator == null || speed == old_speed)
            return;

        old_speed = speed;
        animator.Speed = speed;
    }
}
