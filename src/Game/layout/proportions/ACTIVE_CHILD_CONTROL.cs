namespace Kelvo.Game;

/// <summary>
/// Has a value that grows with a width, one for screens that stand and one for those that lie. How many objects of a group are
/// on changes it.
/// </summary>
public abstract class ACTIVE_CHILD_CONTROL : BASE_EDITOR_SCRIPT
{
    /// <summary>Only measured, never written.</summary>
    public Placement? referenceRect;

    public float portraitProportionalOffset;
    public float portraitBaseValue;
    public float portraitReferenceWidth;
    public float landscapeBaseValue;
    public float landscapeReferenceWidth = PROPORTIONAL_VALUE.LANDSCAPE_WIDTH;

    public List<Node>? childGroup;

    /// <summary>Added to the value: the first entry while one is on, the second while two are.</summary>
    public List<float>? portraitActiveChildOffsets;
    public List<float>? landscapeActiveChildOffsets;

    /// <summary>The same, added to the proportional offset.</summary>
    public List<float>? portraitActiveChildProportionalOffsets;
    public List<float>? landscapeActiveChildProportionalOffsets;

    protected ACTIVE_CHILD_CONTROL(float base_value, float portrait_width)
    {
        portraitBaseValue = landscapeBaseValue = base_value;
        portraitReferenceWidth = portrait_width;
    }

    protected abstract float landscape_offset { get; }

    public override void update_body()
    {
        if (referenceRect != null && get_value(referenceRect.Width, UTILITIES.is_in_portrait_mode()) is { } value)
            set_value(value);
    }

    protected abstract void set_value(float value);

    protected virtual float? get_value(float width, bool is_portrait)
    {
        var value = is_portrait
            ? new PROPORTIONAL_VALUE(portraitBaseValue, portraitProportionalOffset, portraitReferenceWidth)
            : new PROPORTIONAL_VALUE(landscapeBaseValue, landscape_offset, landscapeReferenceWidth);
        var num_active = ACTIVE_CHILDREN.count(childGroup);
        var result = get_child_proportion(width, is_portrait, num_active) is { } more
            ? (value with { offset = value.offset + more }).at(width)
            : get_value_without_children(value, width);
        return result + (ACTIVE_CHILDREN.get_entry(is_portrait ? portraitActiveChildOffsets : landscapeActiveChildOffsets, num_active) ?? 0);
    }

    protected virtual float? get_value_without_children(PROPORTIONAL_VALUE value, float width) => value.at(width);

    protected virtual float? get_child_proportion(float width, bool is_portrait, int num_active) =>
        ACTIVE_CHILDREN.get_entry(is_portrait ? portraitActiveChildProportionalOffsets : landscapeActiveChildProportionalOffsets, num_active);
}
