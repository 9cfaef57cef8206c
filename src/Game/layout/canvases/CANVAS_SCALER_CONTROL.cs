using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Gives a canvas the units that suit the shape of the screen.</summary>
public abstract class CANVAS_SCALER_CONTROL : BASE_EDITOR_SCRIPT
{
    /// <summary>How many units wide and high the canvas is designed.</summary>
    public float referenceResolution = 2048;

    public float newX { get; private set; }
    public float newY { get; private set; }

    protected bool is_portrait => World.Screen.Canvas.X < World.Screen.Canvas.Y;

    public override void update_body()
    {
        if (find_scaler() is not { } scaler)
            return;

        var (match, width, height) = get_units(SCREEN_ASPECT.get(World.Screen));
        (newX, newY) = (width * referenceResolution, height * referenceResolution);
        (scaler.Match, scaler.ReferenceResolution) = (match, new Vector2(newX, newY));
    }

    protected virtual CanvasScaler? find_scaler() => Node.Root.Get<CanvasScaler>();

    /// <returns>0 if the width counts and 1 if the height does; and the reference size, as shares of the designed one.</returns>
    protected abstract (float match, float width, float height) get_units(float aspect);
}

/// <summary>Keeps what was designed for 9:16 or 16:9 in sight on every wider screen.</summary>
public class CANVAS_SCALER_ADVANCED : CANVAS_SCALER_CONTROL
{
    // Smaller screens than this are no tablets.
    const int NARROWEST_TABLET = 1024;

    protected override (float, float, float) get_units(float aspect)
    {
        if (is_portrait)
            return (1, 1, World.Screen.Width < NARROWEST_TABLET ? 1 : MathF.Max(1, aspect / SCREEN_ASPECT.PORTRAIT_9_16));

        var width = aspect / SCREEN_ASPECT.LANDSCAPE_16_9;
        return (0, MathF.Max(width, 1 / width), 1);
    }
}

/// <summary>Keeps what was designed for 9:16 or 16:9 in sight on every longer screen.</summary>
public class CANVAS_SCALER_MATCH_MODE : CANVAS_SCALER_CONTROL
{
    /// <summary>0 if the width counts, 1 if the height does, or something between them.</summary>
    public float portraitValue;
    public float landscapeValue;

    protected virtual float portrait_aspect => SCREEN_ASPECT.PORTRAIT_9_16;

    protected virtual float landscape_aspect => SCREEN_ASPECT.LANDSCAPE_16_9;

    protected override (float, float, float) get_units(float aspect) => is_portrait
        ? (portraitValue, 1, MathF.Max(1, portrait_aspect / aspect))
        : (landscapeValue, MathF.Max(1, aspect / landscape_aspect), 1);
}

/// <summary>The same for any canvas.</summary>
public class CANVAS_SCALER_MATCH_MODE_DEFINED : CANVAS_SCALER_MATCH_MODE
{
    public CanvasScaler? canvasScaler;

    protected override CanvasScaler? find_scaler()
    {
        GLOBAL.ASSERT_PTR_IS_VALID(canvasScaler, $"{Node.Path}: no canvas scaler to set");
        return canvasScaler;
    }
}

/// <summary>The same for canvases that were designed for other shapes.</summary>
public class CANVAS_SCALER_MATCH_MODE_DEFINED_VARIABLE : CANVAS_SCALER_MATCH_MODE
{
    public CanvasScaler? canvasScaler;
    public float referenceAspectPortrait = .5625f;
    public float referenceAspectLandscape = 1.7778f;

    protected override float portrait_aspect => referenceAspectPortrait;

    protected override float landscape_aspect => referenceAspectLandscape;

    protected override CanvasScaler? find_scaler() => canvasScaler;
}
