using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Has its canvas keep the width or the height on screens that are wider than it was designed for, and otherwise on all others.</summary>
public class CANVAS_SCALER_FIXED_ORIENTATION : BASE_EDITOR_SCRIPT
{
    /// <summary>0 if the width counts, 1 if the height does, or something between them.</summary>
    public float wideValue;
    public float narrowValue;

    public override void update_body()
    {
        if (Node.Root.Get<CanvasScaler>() is not { } scaler)
            return;

        var designed = scaler.ReferenceResolution.X / scaler.ReferenceResolution.Y;
        scaler.Match = SCREEN_ASPECT.get(World.Screen) > designed ? wideValue : narrowValue;
    }
}
