using System.Numerics;

namespace Kelvo.Game;

/// <summary>Scales its object.</summary>
public abstract class BASE_SCALE_CONTROL : BASE_EDITOR_SCRIPT
{
    public override void update_body() => apply_scale_to_object();

    public abstract void apply_scale_to_object();

    /// <summary>Takes another scale for the present orientation, which counts from the next layout on.</summary>
    public abstract void update_reference_scale(float new_scale);
}

/// <summary>
/// Scales its object by the width of a rectangle, otherwise on screens that stand than on those that lie. Players who are not
/// there add to it.
/// </summary>
public class ORIENTATION_CONTROLS_SCALE : BASE_SCALE_CONTROL
{
    const float SMALLEST_CHANGE_SQUARED = 9.9999994e-11f;

    /// <summary>Only measured, never written.</summary>
    public Placement? referenceRect;

    public float PortraitProportionalOffset;
    public float PortraitReferenceScale = 1;
    public float PortraitReferenceWidth = PROPORTIONAL_VALUE.PORTRAIT_WIDTH;
    public float LandscapeProportionalOffset;
    public float LandscapeReferenceScale = 1;
    public float LandscapeReferenceWidth = PROPORTIONAL_VALUE.LANDSCAPE_WIDTH;

    /// <summary>Its children stand for the players.</summary>
    public Node? playersGroup;
    public float portraitPerPlayerScaleOffset;
    public float landscapePerPlayerScaleOffset;

    /// <summary>One more than this are counted.</summary>
    public int portraitPerPlayerMaxIterations = 4;
    public int landscapePerPlayerMaxIterations = 4;

    public delegate void ORIENTATION_CONTROLS_SCALE_FINISHED_DELEGATE(ORIENTATION_CONTROLS_SCALE sender);

    /// <summary>Only when the scale has really changed.</summary>
    public static readonly SIGNAL<ORIENTATION_CONTROLS_SCALE_FINISHED_DELEGATE> orientation_controls_scale_finished_delegate = new() { may_go_unheard = true };

    public override void apply_scale_to_object()
    {
        var (value, players) = UTILITIES.is_in_portrait_mode()
            ? (new PROPORTIONAL_VALUE(PortraitReferenceScale, PortraitProportionalOffset, PortraitReferenceWidth),
                HIDDEN_PLAYERS.get_offset(playersGroup, portraitPerPlayerScaleOffset, portraitPerPlayerMaxIterations))
            : (new PROPORTIONAL_VALUE(LandscapeReferenceScale, LandscapeProportionalOffset, LandscapeReferenceWidth),
                HIDDEN_PLAYERS.get_offset(playersGroup, landscapePerPlayerScaleOffset, landscapePerPlayerMaxIterations));

        if (value.at(referenceRect?.Width) + players is not { } scale)
            return;

        var old = Placement.Scale;
        Placement.Scale = new Vector2(scale);

        if (Vector2.DistanceSquared(old, Placement.Scale) >= SMALLEST_CHANGE_SQUARED)
            orientation_controls_scale_finished_delegate.raise?.Invoke(this);
    }

    public override void update_reference_scale(float new_scale)
    {
        if (referenceRect == null)
            return;

        if (UTILITIES.is_in_portrait_mode())
            PortraitReferenceScale = new_scale;
        else
            LandscapeReferenceScale = new_scale;
    }
}
