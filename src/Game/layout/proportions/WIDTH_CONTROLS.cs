using System.Numerics;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Places its object higher or lower by the width of a rectangle.</summary>
public class WIDTH_CONTROLS_Y : BASE_Y_CONTROL
{
    public float proportionalYOffset = 1;
    public float referenceY;
    public float referenceWidth;

    public override void apply_y_position()
    {
        if (new PROPORTIONAL_VALUE(referenceY, proportionalYOffset, referenceWidth).at(targetRect?.Width) is { } y)
            Placement.LocalPosition = Placement.LocalPosition with { Y = y };
    }
}

/// <summary>Scales an object by the width of a rectangle.</summary>
public class WIDTH_CONTROLS_SCALE : BASE_EDITOR_SCRIPT
{
    public Node? scaleObject;
    public Placement? referenceRect;
    public float proportionalScaleOffset = 1;
    public float referenceScale;
    public float referenceWidth;

    public override void update_body()
    {
        if (new PROPORTIONAL_VALUE(referenceScale, proportionalScaleOffset, referenceWidth).at(referenceRect?.Width) is { } scale)
            scaleObject?.Placement.Scale = new Vector2(scale);
    }
}

/// <summary>Makes an object higher or lower by the width of a rectangle.</summary>
public class WIDTH_CONTROLS_HEIGHT : BASE_EDITOR_SCRIPT
{
    public Placement? targetRect;
    public Placement? referenceRect;
    public float proportionalHeightOffset = 1;
    public float referenceHeight;
    public float referenceWidth;

    /// <summary>Only whole multiples of this; 0 for any height.</summary>
    public float round_to_number;

    public override void update_body()
    {
        if (new PROPORTIONAL_VALUE(referenceHeight, proportionalHeightOffset, referenceWidth).at(referenceRect?.Width) is { } height)
            targetRect?.size_y = round_to_number == 0 ? height : MathF.Floor(height / round_to_number) * round_to_number;
    }
}

/// <summary>Has texts grow with the width of a rectangle, also while that moves.</summary>
public class WIDTH_CONTROLS_FONT_SIZE : Component
{
    public List<Label>? targetText;
    public Placement? referenceRect;
    public float proportionalFontSizeOffset = 1;
    public float referenceFontSize;
    public float referenceWidth;

    protected override void OnStep()
    {
        if (new PROPORTIONAL_VALUE(referenceFontSize, proportionalFontSizeOffset, referenceWidth).at(referenceRect?.Width) is { } size)
            targetText?.ForEach(text => text.Size = size);
    }
}
