namespace Kelvo.Game;

/// <summary>
/// Takes a value from a table by a measure of the screen, and writes it where its switches say. How many objects of a group
/// are on can add something.
/// </summary>
public abstract class BREAKPOINT_TOOL : EVERY_FRAME_EDITOR_SCRIPT
{
    /// <summary>The value at each breakpoint.</summary>
    public List<float>? newReferenceValues;

    /// <summary>For animations: other values, and how far they replace the first ones, from 0 to 1.</summary>
    public List<float>? animatedValues;
    public float animatedBias;

    /// <summary>Measure a screen that lies as if it stood.</summary>
    public bool invertForLandscape;

    public List<Node>? childGroup;
    public int activeCount;

    /// <summary>Added at each breakpoint while exactly one, two, three or four are on.</summary>
    public List<float>? offsetValues1;
    public List<float>? offsetValues2;
    public List<float>? offsetValues3;
    public List<float>? offsetValues4;

    /// <summary>Added on every screen: the first entry while one is on, the second while two are.</summary>
    public List<float>? portraitActiveChildOffsets;
    public List<float>? landscapeActiveChildOffsets;

    /// <summary>What was written last.</summary>
    public float newValue { get; private set; }

    protected abstract List<float>? breakpoints { get; }

    protected abstract float measure { get; }

    public override void update_body()
    {
        if (get_value(newReferenceValues) is not { } value)
            return;

        if (get_value(animatedValues) is { } animated)
            value = float.Lerp(value, animated, animatedBias);

        newValue = value + get_offset();
        apply_new_values();
    }

    /// <summary>Writes the value.</summary>
    public abstract void apply_new_values();

    /// <summary>For tables whose values are moved one by one by an animation.</summary>
    protected void take_values(params ReadOnlySpan<float> values)
    {
        for (var i = 0; i < Math.Min(values.Length, newReferenceValues?.Count ?? 0); i++)
            newReferenceValues![i] = values[i];
    }

    float get_offset()
    {
        if (childGroup != null)
            activeCount = ACTIVE_CHILDREN.count(childGroup);

        var offsets = activeCount switch
        {
            1 => offsetValues1,
            2 => offsetValues2,
            3 => offsetValues3,
            4 => offsetValues4,
            _ => null,
        };
        var last = UTILITIES.is_in_portrait_mode() ? portraitActiveChildOffsets : landscapeActiveChildOffsets;
        return (get_value(offsets) ?? 0) + (ACTIVE_CHILDREN.get_entry(last, ACTIVE_CHILDREN.count(childGroup)) ?? 0);
    }

    float? get_value(List<float>? values) => BREAKPOINTS.get_value(breakpoints, values, measure);
}
