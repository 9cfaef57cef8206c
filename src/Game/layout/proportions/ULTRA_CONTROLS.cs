using System.Numerics;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Measures the screen, between two limits. On very narrow and very wide ones other values can hold.</summary>
public abstract class ULTRA_CONTROL(float base_value) : ACTIVE_CHILD_CONTROL(base_value, portrait_width: 1536)
{
    public float landscapeProportionalOffest;
    public float minRefWidth;
    public float maxRefWidth = 5000;

    /// <summary>For screens that are no wider than the reference.</summary>
    public bool enablePortraitNarrowValues;
    public float portraitNarrowValue;
    public float portraitNarrowProportionalOffset;
    public float portraitNarrowReference = 1024;

    /// <summary>For screens that are at least as wide as the reference.</summary>
    public bool enableLandscapeNarrowValues;
    public float landscapeNarrowValue;
    public float landscapeNarrowProportionalOffset;
    public float landscapeNarrowReference = 4096;

    protected override float landscape_offset => landscapeProportionalOffest;

    public override void update_body()
    {
        referenceRect = root_rect;
        base.update_body();
    }

    protected override float? get_value(float width, bool is_portrait)
    {
        width = MathF.Min(MathF.Max(width, minRefWidth), maxRefWidth);

        if (!is_narrow(width, is_portrait) || !(is_portrait ? enablePortraitNarrowValues : enableLandscapeNarrowValues))
            return base.get_value(width, is_portrait);

        var value = is_portrait
            ? new PROPORTIONAL_VALUE(portraitNarrowValue, portraitNarrowProportionalOffset, portraitNarrowReference)
            : new PROPORTIONAL_VALUE(landscapeNarrowValue, landscapeNarrowProportionalOffset, landscapeNarrowReference);
        return value.at(width);
    }

    protected bool is_narrow(float width, bool is_portrait) => is_portrait ? width <= portraitNarrowReference : width >= landscapeNarrowReference;
}

public class ULTRA_HEIGHT_ANCHORED() : ULTRA_CONTROL(base_value: 1000)
{
    protected override void set_value(float value) => Placement.size_y = value;
}

public class ULTRA_WIDTH_ANCHORED() : ULTRA_CONTROL(base_value: 1000)
{
    protected override void set_value(float value) => Placement.size_x = value;
}

public class ULTRA_Y_ANCHORED() : ULTRA_CONTROL(base_value: 0)
{
    protected override void set_value(float value) => Placement.anchored_y = value;
}

public class ULTRA_X_ANCHORED() : ULTRA_CONTROL(base_value: 0)
{
    /// <summary>Take the place of the other proportional offsets on very narrow and very wide screens.</summary>
    public List<float>? NarrowPortraitActiveChildProportionalOffsets;
    public List<float>? NarrowLandscapeActiveChildProportionalOffsets;

    protected override void set_value(float value) => Placement.anchored_x = value;

    protected override float? get_child_proportion(float width, bool is_portrait, int num_active)
    {
        var narrow = is_portrait ? NarrowPortraitActiveChildProportionalOffsets : NarrowLandscapeActiveChildProportionalOffsets;
        return (is_narrow(width, is_portrait) ? ACTIVE_CHILDREN.get_entry(narrow, num_active) : null)
            ?? base.get_child_proportion(width, is_portrait, num_active);
    }
}

public class ULTRA_SCALE : ULTRA_CONTROL
{
    public ULTRA_SCALE() : base(base_value: 1) => portraitNarrowValue = landscapeNarrowValue = 1;

    protected override void set_value(float value) => Placement.Scale = new Vector2(value);
}

/// <summary>Sets how large texts are where they have room.</summary>
public class ULTRA_MAX_FONT_SIZE() : ULTRA_CONTROL(base_value: 100)
{
    public List<Label>? targets;

    protected override void set_value(float value) => targets?.ForEach(target => target.Size = value);
}

/// <summary>Takes the height from a table of widths, as long as no object of the group is on.</summary>
public class DYNAMIC_HEIGHT() : ULTRA_CONTROL(base_value: 0)
{
    public List<float>? baseWidths;

    /// <summary>The height at each of these widths.</summary>
    public List<float>? newReferenceValues;

    public float newValue { get; private set; }

    public override void update_body()
    {
        if (BREAKPOINTS.get_value(baseWidths, newReferenceValues, root_rect.Width) is not { } height)
            return;

        newValue = height;
        base.update_body();
    }

    protected override float? get_value_without_children(PROPORTIONAL_VALUE value, float width) => newValue;

    protected override void set_value(float value) => Placement.size_y = newValue = value;
}
