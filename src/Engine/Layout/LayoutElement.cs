namespace Kelvo.Engine.Layout;

/// <summary>Says how large a <see cref="LayoutGroup"/> should make its object. What isn't set is left to the object itself.</summary>
public sealed class LayoutElement : Component
{
    public float? MinWidth { get; set => Set(ref field, value); }

    public float? MinHeight { get; set => Set(ref field, value); }

    public float? PreferredWidth { get; set => Set(ref field, value); }

    public float? PreferredHeight { get; set => Set(ref field, value); }

    /// <summary>Its share of the width that is left over, beside the shares of its neighbours.</summary>
    public float? FlexibleWidth { get; set => Set(ref field, value); }

    public float? FlexibleHeight { get; set => Set(ref field, value); }

    internal LayoutSize Over(LayoutSize own, Axis axis)
    {
        var (min, preferred, flexible) = axis == Axis.Horizontal
            ? (MinWidth, PreferredWidth, FlexibleWidth)
            : (MinHeight, PreferredHeight, FlexibleHeight);
        return new LayoutSize(min ?? own.Min, preferred ?? own.Preferred, flexible ?? own.Flexible);
    }

    protected internal override void OnEnabled() => LayoutGroup.MarkAbove(Node);

    protected internal override void OnDisabled() => LayoutGroup.MarkAbove(Node);

    void Set(ref float? field, float? value)
    {
        if (field == value)
            return;

        field = value;
        LayoutGroup.MarkAbove(Node);
    }
}
