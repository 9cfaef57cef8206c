using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Has an animator look anew for the objects that it moves.</summary>
public class REBIND_ANIMATOR : Component
{
    public Animator animator = null!;

    public void RebindAnimator() => animator.Rebind();
}
