namespace Kelvo.Game;

/// <summary>Scales an object on one axis in proportion to the other one.</summary>
public class ASPECT_RATIO_FITTER_SCALE : BASE_EDITOR_SCRIPT
{
    public float aspectRatio;

    /// <summary>The scale of x is given and that of y follows, not the other way round.</summary>
    public bool useX;

    /// <summary>Mirror the axis that follows.</summary>
    public bool flipOther;

    public override void update_body()
    {
        var newAspectRatio = flipOther ? -aspectRatio : aspectRatio;
        var scale = Placement.Scale;
        Placement.Scale = useX ? scale with { Y = scale.X * newAspectRatio } : scale with { X = scale.Y * newAspectRatio };
    }
}
