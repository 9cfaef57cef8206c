using Kelvo.Engine.Text;

namespace Kelvo.Engine.Layout;

/// <summary>What something asks for on one axis: at least, at best, and its share of what is left over.</summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    public static LayoutSize operator *(LayoutSize size, float scale) => new(size.Min * scale, size.Preferred * scale, size.Flexible * scale);

    /// <summary>An object without a text, a layout of its own or a <see cref="LayoutElement"/> asks for nothing.</summary>
    public static LayoutSize Of(Node node, Axis axis)
    {
        var own = node.Get<LayoutGroup>() is { IsActiveAndEnabled: true } group ? group.SizeOn(axis)
            : node.Get<Label>() is { } label ? new LayoutSize(0, axis == Axis.Horizontal ? label.PreferredWidth : label.PreferredHeight, 0)
            : default;
        var size = node.Get<LayoutElement>() is { IsActiveAndEnabled: true } element ? element.Over(own, axis) : own;
        return size with { Preferred = MathF.Max(size.Min, size.Preferred) };
    }
}

/// <summary>Can be the index into a vector.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}
