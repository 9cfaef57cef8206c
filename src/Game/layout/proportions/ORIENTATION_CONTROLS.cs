/*
 * Turns a measured width into a Y position, a width or a text size, and writes it to the object
 * that carries the component. The update_body of the base class leads to apply_y_position, which
 * gets the numbers for the present orientation from the subclass through get_value, adds a share
 * for the inactive children of playersGroup and hands the sum to set_value. The subclasses differ
 * in their numbers and in what they write. No result is kept, so each run starts again from the
 * fields and repeated runs do not add up.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Has a value that grows with the width of a rectangle, one for screens that stand and one for those that lie. Players who are
/// not there add to it.
/// </summary>
public abstract class ORIENTATION_CONTROLS : BASE_Y_CONTROL
{
    /// <summary>Its children stand for the players.</summary>
    public Node? playersGroup;

    /// <summary>One more than this are counted.</summary>
    public int portraitPerPlayerMaxIterations = 4;
    public int landscapePerPlayerMaxIterations = 4;

    public override void apply_y_position()
    {
        var is_portrait = UTILITIES.is_in_portrait_mode();
        var (value, per_player) = get_value(is_portrait);
        // With a limit of 4, three inactive children at 10 each add 30, but seven add only 50.
        var players = HIDDEN_PLAYERS.get_offset(playersGroup, per_player, is_portrait ? portraitPerPlayerMaxIterations : landscapePerPlayerMaxIterations);

        // Without a targetRect, or with an offset but a reference width of 0, at gives null. The
        // sum is then null too, and the object keeps what it had.
        if (value.at(targetRect?.Width) + players is { } result)
            set_value(result);
    }

    protected abstract (PROPORTIONAL_VALUE value, float per_player) get_value(bool is_portrait);

    protected abstract void set_value(float value);
}

public class ORIENTATION_CONTROLS_Y : ORIENTATION_CONTROLS
{
    public float portraitProportionalYOffset = 1;
    public float portraitReferenceY = 1;
    public float portraitReferenceWidth = PROPORTIONAL_VALUE.PORTRAIT_WIDTH;
    public float portraitPerPlayerYOffset;

    public float landscapeProportionalYOffset = 1;
    public float landscapeReferenceY = 1;
    public float landscapeReferenceWidth = PROPORTIONAL_VALUE.LANDSCAPE_WIDTH;
    public float landscapePerPlayerYOffset;

    /// <summary>
    /// With the portrait defaults a width of 1152 gives 1, and 2304 gives 1 + 1 * (2304 / 1152 - 1)
    /// = 2.
    /// </summary>
    protected override (PROPORTIONAL_VALUE, float) get_value(bool is_portrait) => is_portrait
        ? (new(portraitReferenceY, portraitProportionalYOffset, portraitReferenceWidth), portraitPerPlayerYOffset)
        : (new(landscapeReferenceY, landscapeProportionalYOffset, landscapeReferenceWidth), landscapePerPlayerYOffset);

    protected override void set_value(float value) => Placement.LocalPosition = Placement.LocalPosition with { Y = value };
}

public class ORIENTATION_CONTROLS_WIDTH_ANCHORED : ORIENTATION_CONTROLS
{
    public float portraitProportionalOffset = 1;
    public float portraitBaseWidth = 1;
    public float portraitReferenceWidth = PROPORTIONAL_VALUE.PORTRAIT_WIDTH;
    public float portraitPerPlayerOffset;

    public float landscapeProportionalOffset = 1;
    public float landscapeBaseWidth = 1;
    public float landscapeReferenceWidth = PROPORTIONAL_VALUE.LANDSCAPE_WIDTH;
    public float landscapePerPlayerOffset;

    /// <summary>
    /// An offset equal to the base makes the result grow in step with targetRect, while an offset
    /// of 0 holds it at the base.
    /// </summary>
    protected override (PROPORTIONAL_VALUE, float) get_value(bool is_portrait) => is_portrait
        ? (new(portraitBaseWidth, portraitProportionalOffset, portraitReferenceWidth), portraitPerPlayerOffset)
        : (new(landscapeBaseWidth, landscapeProportionalOffset, landscapeReferenceWidth), landscapePerPlayerOffset);

    protected override void set_value(float value) => Placement.size_x = value;
}

public class ORIENTATION_CONTROLS_FONT_SIZE : ORIENTATION_CONTROLS
{
    public float portraitProportionalOffset = 1;
    public float portraitBaseFontSize = 1;

    /// <summary>The width at which that size holds.</summary>
    public float portraitReferenceFontSize = PROPORTIONAL_VALUE.PORTRAIT_WIDTH;
    public float portraitPerPlayerOffset;

    public float landscapeProportionalOffset = 1;
    public float landscapeBaseFontSize = 1;
    public float landscapeReferenceFontSize = PROPORTIONAL_VALUE.LANDSCAPE_WIDTH;
    public float landscapePerPlayerOffset;

    protected override (PROPORTIONAL_VALUE, float) get_value(bool is_portrait) => is_portrait
        ? (new(portraitBaseFontSize, portraitProportionalOffset, portraitReferenceFontSize), portraitPerPlayerOffset)
        : (new(landscapeBaseFontSize, landscapeProportionalOffset, landscapeReferenceFontSize), landscapePerPlayerOffset);

    protected override void set_value(float value)
    {
        // Without a Label on the node the result is dropped.
        if (Node.Get<Label>() is { } label)
            label.Size = value;
    }
}
