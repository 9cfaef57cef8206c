using System.Numerics;

namespace Kelvo.Game;

/// <summary>A column, or on a wide screen a row, that can switch scrolling on where it is longer than its place.</summary>
public class DYNAMIC_LAYOUT_GROUP : SCROLLING_LAYOUT_GROUP
{
    /// <summary>Put all targets of a column on its middle line.</summary>
    public bool forceX0;

    protected override float get_column_x(Placement target) => forceX0 ? 0 : base.get_column_x(target);
}

/// <summary>The same, where only what is really seen takes space.</summary>
public class DYNAMIC_LAYOUT_GROUP_V2 : SCROLLING_LAYOUT_GROUP
{
    protected override bool is_counted(Placement target) => target.Node.IsActive;
}

/// <summary>A column or row whose targets hang on their lower edge.</summary>
public class DYNAMIC_LAYOUT_GROUP_FLIP_PIVOT : STACKING_LAYOUT_GROUP
{
    protected override Vector2 get_pivot(Placement target) =>
        is_column ? target.Pivot with { Y = 0 } : target.Pivot with { X = 0 };
}
