using System.Numerics;

namespace Kelvo.Engine.Hosts;

/// <summary>
/// The part of the window that the game fills, and its size in canvas units. Between 9:16 and 3:4 that is the whole
/// window, 2048 units high; a taller window gets more height, a wider one shows the stage at the sides.
/// </summary>
public sealed class Screen
{
    public const float CanvasHeight = 2048;
    public const float NarrowestCanvas = 1152;

    float widestCanvas = 1536;

    /// <summary>Raised after a change, for the canvases.</summary>
    internal event Action? Measured;

    /// <summary>Grows with every change of the window or of the canvas.</summary>
    public int ChangeCount { get; private set; }

    /// <summary>How wide the game becomes at most, in units. It is laid out for this; a scene that can do more raises it.</summary>
    public float WidestCanvas
    {
        get => widestCanvas;
        set
        {
            widestCanvas = MathF.Max(value, NarrowestCanvas);
            Measure();
        }
    }

    public int WindowWidth { get; private set; } = 576;

    public int WindowHeight { get; private set; } = 1024;

    /// <summary>Width of the game's part in pixels.</summary>
    public int Width => (int)MathF.Round(Canvas.X * PixelsPerUnit);

    public int Height => (int)MathF.Round(Canvas.Y * PixelsPerUnit);

    /// <summary>The size of every canvas, in units.</summary>
    public Vector2 Canvas { get; private set; } = new(NarrowestCanvas, CanvasHeight);

    /// <summary>The whole window, which may be wider than the canvas.</summary>
    public Vector2 WindowInUnits => new Vector2(WindowWidth, WindowHeight) / PixelsPerUnit;

    public float PixelsPerUnit { get; private set; } = .5f;

    public bool IsPortrait => Height >= Width;

    /// <summary>Pixels in an inch, as far as the system knows its display.</summary>
    public float DotsPerInch { get; set; } = 96;

    /// <summary>
    /// The part that nothing covers, neither a notch nor round corners, as fractions from the lower left corner. On desktops
    /// that is everything.
    /// </summary>
    public (Vector2 Min, Vector2 Max) SafeArea { get; set; } = (Vector2.Zero, Vector2.One);

    /// <summary>Kept for devices that can be turned; the windows of desktops have the shape that players give them.</summary>
    public AskedOrientation? AskedOrientation { get; set; }

    /// <summary>From window pixels, y downwards, to the space of the scene, whose origin is the middle, y upwards.</summary>
    public Vector2 ToScene(Vector2 windowPoint) =>
        new((windowPoint.X - WindowWidth / 2f) / PixelsPerUnit, (WindowHeight / 2f - windowPoint.Y) / PixelsPerUnit);

    public Vector2 ToWindow(Vector2 scenePoint) =>
        new(WindowWidth / 2f + scenePoint.X * PixelsPerUnit, WindowHeight / 2f - scenePoint.Y * PixelsPerUnit);

    /// <summary>A minimised window reports no size; then the last one stays.</summary>
    public void Resize(int width, int height)
    {
        if (width < 1 || height < 1 || (width == WindowWidth && height == WindowHeight))
            return;

        WindowWidth = width;
        WindowHeight = height;
        Measure();
    }

    void Measure()
    {
        PixelsPerUnit = MathF.Min(WindowHeight / CanvasHeight, WindowWidth / NarrowestCanvas);
        Canvas = new Vector2(MathF.Min(WindowWidth / PixelsPerUnit, widestCanvas), WindowHeight / PixelsPerUnit);
        ChangeCount++;
        Measured?.Invoke();
    }
}
