using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Keeps an animator at a speed, whoever else changes it.</summary>
public class ANIM_SPEED_IN_UPDATE : Component
{
    public Animator? animator;
    public float speed;

    protected override void OnStep() => animator?.Speed = speed;
}
