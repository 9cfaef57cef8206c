using System.Numerics;

namespace Kelvo.Game;

/// <summary>Measures whatever rectangle it is given.</summary>
public abstract class SUPER_CONTROL() : ACTIVE_CHILD_CONTROL(base_value: 1, PROPORTIONAL_VALUE.PORTRAIT_WIDTH)
{
    public float landscapeProportionalOffset;

    protected override float landscape_offset => landscapeProportionalOffset;
}

public class SUPER_SCALE : SUPER_CONTROL
{
    protected override void set_value(float value) => Placement.Scale = new Vector2(value);
}

public class SUPER_Y_ANCHORED : SUPER_CONTROL
{
    public SUPER_Y_ANCHORED() => portraitProportionalOffset = landscapeProportionalOffset = 1;

    protected override void set_value(float value) => Placement.anchored_y = value;
}

/// <summary>Knows also which object is on, if it is the only one.</summary>
public class SUPER_Y_ANCHORED_EXTRA : SUPER_Y_ANCHORED
{
    /// <summary>An entry for each place among the children of its parent.</summary>
    public List<float>? portraitSpecificChildOffsets;
    public List<float>? landscapeSpecificChildOffsets;

    public void apply_y_position() => update_body();

    protected override float? get_value(float width, bool is_portrait)
    {
        var offsets = is_portrait ? portraitSpecificChildOffsets : landscapeSpecificChildOffsets;
        var place = ACTIVE_CHILDREN.count(childGroup) == 1 ? childGroup!.Find(child => child.ActiveSelf)!.SiblingIndex : -1;
        return base.get_value(width, is_portrait) + (ACTIVE_CHILDREN.get_entry(offsets, place + 1) ?? 0);
    }
}
