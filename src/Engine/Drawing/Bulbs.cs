using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// Marquee bulbs along the edge of the rectangle, clockwise from the middle of its top: the frame of a sign, or the rim
/// of a clock when the corners are round enough.
/// </summary>
public sealed class Bulbs : Visual
{
    int count;
    float spacing = 38.6f;
    float radius;
    float size = 13;
    float lit = 1;
    int runner = -1;
    SKColor halo = new(0xFF, 0xB4, 0x5E);
    SKColor unlit = new(0x4A, 0x35, 0xB8);

    /// <summary>How many there are; 0 for as many as fit by their <see cref="Spacing"/>.</summary>
    public int Count { get => count; set => RepaintIfNew(ref count, value); }

    public float Spacing { get => spacing; set => RepaintIfNew(ref spacing, value); }

    public float Radius { get => radius; set => RepaintIfNew(ref radius, value); }

    public float Size { get => size; set => RepaintIfNew(ref size, value); }

    /// <summary>The share that is lit, 0 to 1. They go out one after the other.</summary>
    public float Lit { get => lit; set => RepaintIfNew(ref lit, value); }

    /// <summary>Every third bulb, from this one on, is brighter than the rest; -1 for none.</summary>
    public int Runner { get => runner; set => RepaintIfNew(ref runner, value); }

    public SKColor Halo { get => halo; set => RepaintIfNew(ref halo, value); }

    public SKColor Unlit { get => unlit; set => RepaintIfNew(ref unlit, value); }

    protected internal override float Overhang => size * 1.5f;

    protected internal override object SharedLook => (count, spacing, radius, size, LitFrom(BulbCount(100)), runner, (halo, unlit));

    protected internal override void Paint(SKCanvas canvas, SKSize area)
    {
        using var edge = EdgeOf(area);
        using var measure = new SKPathMeasure(edge);
        var bulbs = BulbCount(measure.Length / spacing);
        var firstLit = LitFrom(bulbs);
        for (var i = 0; i < bulbs; i++)
        {
            var at = measure.GetPosition(measure.Length * i / bulbs);
            if (i < firstLit)
                PaintDisc(canvas, at, size * .9f, unlit);
            else
                PaintLit(canvas, at, isBright: runner >= 0 && i % 3 == runner % 3);
        }
    }

    int BulbCount(float fitting) => count > 0 ? count : Math.Max(1, (int)MathF.Round(fitting));

    int LitFrom(int bulbs) => bulbs - (int)MathF.Round(bulbs * Math.Clamp(lit, 0, 1));

    SKPath EdgeOf(SKSize area)
    {
        var corner = MathF.Min(radius, MathF.Min(area.Width, area.Height) / 2);
        var (right, bottom, turn) = (area.Width, area.Height, corner * 2);
        using var edge = new SKPathBuilder();
        edge.MoveTo(right / 2, 0);
        edge.ArcTo(SKRect.Create(right - turn, 0, turn, turn), -90, 90, false);
        edge.ArcTo(SKRect.Create(right - turn, bottom - turn, turn, turn), 0, 90, false);
        edge.ArcTo(SKRect.Create(0, bottom - turn, turn, turn), 90, 90, false);
        edge.ArcTo(SKRect.Create(0, 0, turn, turn), 180, 90, false);
        edge.Close();
        return edge.Detach();
    }

    void PaintLit(SKCanvas canvas, SKPoint at, bool isBright)
    {
        PaintDisc(canvas, at, size * (isBright ? 2.4f : 2.1f), halo.WithAlpha((byte)(isBright ? 140 : 80)));
        PaintDisc(canvas, at, size * (isBright ? 1.08f : .95f), SKColors.White);
    }

    static void PaintDisc(SKCanvas canvas, SKPoint at, float diameter, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawCircle(at, diameter / 2, paint);
    }
}
