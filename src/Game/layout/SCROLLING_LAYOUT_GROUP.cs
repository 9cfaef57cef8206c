using System.Numerics;

namespace Kelvo.Game;

/// <summary>A stack that lets its scroll view scroll only where it is longer than the place for it.</summary>
public abstract class SCROLLING_LAYOUT_GROUP : STACKING_LAYOUT_GROUP
{
    /// <summary>Where its targets hang across the stack: 0 left or below, 1 right or above.</summary>
    public float xPivot = 0.5f;
    public float yPivot = 0.5f;

    /// <summary>The place for the stack.</summary>
    public Placement? scrollThreshold;
    public ScrollRectEx? scrollRectEx;

    public override void apply_layout()
    {
        base.apply_layout();

        if (targets.Count == 0 && fillWithChildren && resize)
            set_main_size_delta(0);

        if (scrollRectEx != null && scrollThreshold != null)
            scrollRectEx.Enabled = is_column ? Placement.Height > scrollThreshold.Height : Placement.SizeDelta.X > scrollThreshold.SizeDelta.X;
    }

    protected override Vector2 get_pivot(Placement target) => is_column ? new Vector2(xPivot, 1) : new Vector2(0, yPivot);
}
