using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Says for which size the screen around it was laid out.</summary>
public class CANVAS_SCALER_INIT : BASE_EDITOR_SCRIPT
{
    /// <summary>The size.</summary>
    public Vector2 refRes;
    public bool setMatch;

    /// <summary>0 keeps the width on screens of another shape, 1 the height.</summary>
    public float matchValue;
    public bool resetOffsets;

    public override void update_body() => set_scaler();

    public void set_scaler()
    {
        if (Node.Root.Get<CanvasScaler>() is not { } canvasScaler)
            return;

        canvasScaler.ReferenceResolution = refRes;

        if (setMatch)
            canvasScaler.Match = matchValue;

        Placement.Scale = Vector2.One;

        if (resetOffsets)
            Placement.OffsetMin = Placement.OffsetMax = Vector2.Zero;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        set_scaler();
    }
}
