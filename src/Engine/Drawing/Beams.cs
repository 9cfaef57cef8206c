using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// Beams of light that go out from the middle of the rectangle to all sides. They may turn all the time: as plain shapes,
/// painted straight into each picture, they cost far less than a large bitmap that is turned.
/// </summary>
public sealed class Beams : Visual
{
    int count = 10;
    SKColor colour = SKColors.White.WithAlpha(56);

    public int Count { get => count; set => RepaintIfNew(ref count, Math.Max(1, value)); }

    /// <summary>A tint would have each picture take the way over a layer of its own.</summary>
    public SKColor Colour { get => colour; set => RepaintIfNew(ref colour, value); }

    protected internal override bool IsPaintedAnew => true;

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        using var beams = MakeBeams(new SKPoint(size.Width / 2, size.Height / 2));
        canvas.DrawPath(beams, paint);
    }

    SKPath MakeBeams(SKPoint middle)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < count; i++)
        {
            path.MoveTo(middle);
            path.LineTo(End(i * 2));
            path.LineTo(End(i * 2 + 1));
            path.Close();
        }

        return path.Detach();

        SKPoint End(int edge)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * edge / count);
            return new SKPoint(middle.X * (1 + cos), middle.Y * (1 + sin));
        }
    }
}
