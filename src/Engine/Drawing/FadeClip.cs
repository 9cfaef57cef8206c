using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>What a fading group leaves visible: a little of everything.</summary>
sealed record FadeClip(Clip? Outer, CanvasGroup Group, float Opacity) : Clip
{
    static readonly SKRect everywhere = new(-1e8f, -1e8f, 1e8f, 1e8f);

    public override SKRectI FullySeen => SKRectI.Empty;

    public override bool IsRectangle => false;

    public override SKRect Bounds => Outer?.Bounds ?? everywhere;

    public override bool Contains(Vector2 windowPoint) => Outer?.Contains(windowPoint) ?? true;

    /// <summary>All that is drawn from now on fades as one picture.</summary>
    /// <param name="area">Where that is, in window pixels.</param>
    public static void EnterLayer(SKCanvas canvas, SKRectI area, float opacity)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * opacity)) };
        canvas.SaveLayer(area, paint);
    }

    public override void Leave(SKCanvas canvas) => canvas.Restore();
}
