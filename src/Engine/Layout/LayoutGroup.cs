using System.Numerics;

namespace Kelvo.Engine.Layout;

/// <summary>
/// Gives its active children place and size, by what they ask for and the room that there is. It is laid out at the end of
/// each frame in which it or a child has changed: first the widths, from which the heights follow.
/// </summary>
public abstract class LayoutGroup : Component
{
    readonly List<Placement> children = [];
    LayoutSize width;
    LayoutSize height;

    /// <summary>Free space inside its edges.</summary>
    public Margins Padding { get; set => Set(ref field, value); }

    /// <summary>Where the children lie in room that they don't fill: "0 0" upper left, "1 1" lower right.</summary>
    public Vector2 ChildAlignment { get; set => Set(ref field, value); }

    /// <summary>Those that are laid out, in their order.</summary>
    protected IReadOnlyList<Placement> Children => children;

    /// <summary>What the group itself asks for, its padding included.</summary>
    public LayoutSize SizeOn(Axis axis) => axis == Axis.Horizontal ? width : height;

    /// <summary>Has it laid out at the end of the frame.</summary>
    public void MarkForLayout()
    {
        if (IsActiveAndEnabled)
            World.Layouts.Mark(this);
    }

    internal static void MarkAbove(Node? child) => child?.Parent?.Get<LayoutGroup>()?.MarkForLayout();

    internal void MeasureWidth()
    {
        children.Clear();
        children.AddRange(Node.Children.Where(child => child.ActiveSelf).Select(child => child.Placement));
        width = CalculateLayoutInputHorizontal();
    }

    internal void MeasureHeight() => height = CalculateLayoutInputVertical();

    protected abstract LayoutSize CalculateLayoutInputHorizontal();

    /// <summary>Gives the children their widths.</summary>
    protected internal abstract void SetLayoutHorizontal();

    protected abstract LayoutSize CalculateLayoutInputVertical();

    protected internal abstract void SetLayoutVertical();

    protected internal override void OnEnabled()
    {
        MarkForLayout();
        MarkAbove(Node);
    }

    protected internal override void OnDisabled() => MarkAbove(Node);

    protected internal override void OnResized() => MarkForLayout();

    protected float PaddingOn(Axis axis) => axis == Axis.Horizontal ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom;

    /// <summary>Where a run of children begins, from the left or upper edge.</summary>
    protected float StartOffset(Axis axis, float length)
    {
        var free = Placement.Size[(int)axis] - PaddingOn(axis) - length;
        return (axis == Axis.Horizontal ? Padding.Left : Padding.Top) + free * ChildAlignment[(int)axis];
    }

    /// <param name="position">Of its left or upper edge, from that of the group.</param>
    /// <param name="size">None: it keeps its own.</param>
    protected static void Place(Placement child, Axis axis, float position, float? size, float scale)
    {
        var length = size ?? child.Size[(int)axis];

        // The upper edge is anchor 1, and down is negative.
        var (anchor, sign) = axis == Axis.Horizontal ? (0, 1) : (1, -1);
        var pivot = MathF.Abs(anchor - child.Pivot[(int)axis]);

        child.AnchorMin = With(child.AnchorMin, axis, anchor);
        child.AnchorMax = With(child.AnchorMax, axis, anchor);
        child.SizeDelta = With(child.SizeDelta, axis, length);
        child.AnchoredPosition = With(child.AnchoredPosition, axis, sign * (position + length * scale * pivot));
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        MarkForLayout();
    }

    static Vector2 With(Vector2 vector, Axis axis, float value)
    {
        vector[(int)axis] = value;
        return vector;
    }
}
