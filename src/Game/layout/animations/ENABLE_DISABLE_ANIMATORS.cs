using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Stops several animators where they are, and lets them go on.</summary>
public class ENABLE_DISABLE_ANIMATORS : Component
{
    public Animator[] animators = [];

    public void enable_animators() => set_enabled(true);

    public void disable_animators() => set_enabled(false);

    void set_enabled(bool enabled)
    {
        foreach (var animator in animators)
            animator.Enabled = enabled;
    }
}
