using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Shows how far a row of pages has been moved, by the picture that an animation has at that point.</summary>
public class PAGE_DOTS : Component
{
    // The very end would be the beginning again.
    const float END = .99999f;

    public Placement referencePage = null!;
    public Animator animator = null!;
    public string animName = "";
    public int animLayer;

    /// <summary>Where the reference lies at the first page, and at the last.</summary>
    public float pageStart;
    public float pageEnd;

    float storedX;

    protected override void OnEnabled() => dot_movement();

    protected override void OnStep()
    {
        if (referencePage.AnchoredPosition.X != storedX)
            dot_movement();
    }

    void dot_movement()
    {
        storedX = referencePage.AnchoredPosition.X;
        var progress = pageStart == pageEnd ? 0 : (storedX - pageStart) / (pageEnd - pageStart);
        UTILITIES.play_anim(animator, animName, Math.Clamp(progress, 0, END), animLayer);
    }
}
