using System.Numerics;
using Kelvo.Engine.Layout;

namespace Kelvo.Game;

/// <summary>
/// Puts its children into rows, like words on a line: as many in each as have room. In a narrow group they shrink as far as
/// they may, in a wide one they grow to what they prefer and share what is left over.
/// </summary>
public sealed partial class FlexLayoutGroup : LayoutGroup
{
    /// <summary>So much may a child be wider than its room: sums of fractions are never exact.</summary>
    const float TOLERANCE = .001f;

    /// <summary>The row in which each child stands.</summary>
    readonly List<int> childRowsIndexes = [];

    /// <summary>How many rows the width that it prefers is meant for.</summary>
    public int preferredRows { get; set => Set(ref field, value); } = 1;

    /// <summary>A child becomes as wide as it prefers rather than shrink with the group, as long as it fits into a row.</summary>
    public bool prioritiseChildPrefferedWidth { get; set => Set(ref field, value); } = true;

    public bool forceAllWidthsEqual { get; set => Set(ref field, value); }

    /// <summary>Between children, and between rows.</summary>
    public Vector2 preferredSpacing { get; set => Set(ref field, value); }

    /// <summary>The spacing shrinks with the group, down to <see cref="minSpacing"/>.</summary>
    public bool minSpacingEnabled { get; set => Set(ref field, value); }

    public Vector2 minSpacing { get; set => Set(ref field, value); }

    /// <summary>Every child takes a share of the room that is left over.</summary>
    public bool childForceExpandWidth { get; set => Set(ref field, value); } = true;

    public bool childForceExpandHeight { get; set => Set(ref field, value); } = true;

    /// <summary>Off: children only get a place and keep their widths.</summary>
    public bool childControlWidth { get; set => Set(ref field, value); } = true;

    public bool childControlHeight { get; set => Set(ref field, value); } = true;

    /// <summary>A child counts as large as its own scale makes it.</summary>
    public bool childScaleWidth { get; set => Set(ref field, value); }

    public bool childScaleHeight { get; set => Set(ref field, value); }

    /// <summary>Every row takes a share of the height that is left over.</summary>
    public bool rowForceExpandHeight { get; set => Set(ref field, value); } = true;

    int rows => Math.Max(1, preferredRows);

    Vector2 smallest_spacing => minSpacingEnabled ? minSpacing : preferredSpacing;

    LayoutSize GetChildSizes(Placement child, Axis axis)
    {
        var (is_controlled, is_expanded) = axis == Axis.Horizontal
            ? (childControlWidth, childForceExpandWidth)
            : (childControlHeight, childForceExpandHeight);
        var current = child.Size[(int)axis];
        var size = is_controlled ? LayoutSize.Of(child.Node, axis) : new LayoutSize(current, current, 0);
        return is_expanded ? size with { Flexible = MathF.Max(size.Flexible, 1) } : size;
    }

    float get_scale(Placement child, Axis axis) =>
        (axis == Axis.Horizontal ? childScaleWidth : childScaleHeight) ? child.Scale[(int)axis] : 1;

    float get_spacing(Axis axis, float fill) => float.Lerp(smallest_spacing[(int)axis], preferredSpacing[(int)axis], fill);

    /// <summary>How far something has grown from its least to its best size: 0 to 1.</summary>
    static float get_fill(float size, float min, float preferred, float if_equal) =>
        min == preferred ? if_equal : Math.Clamp((size - min) / (preferred - min), 0, 1);

    /// <param name="align">Where a child lies that keeps its own size: 0 at the beginning of its room, 1 at the end.</param>
    void place(Placement child, Axis axis, float position, float size, float scale, float align)
    {
        if (axis == Axis.Horizontal ? childControlWidth : childControlHeight)
            Place(child, axis, position, size, scale);
        else
            Place(child, axis, position + align * (size - child.Size[(int)axis]), size: null, scale);
    }
}
