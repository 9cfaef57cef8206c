/*
 * Turns a visual into a bitmap trimmed to its painted pixels. The constructor is the only place
 * that touches the visual: it records the drawing orders at the wanted scale. Paint later replays
 * them into memory and leaves the result in Painted, which Dispose doesn't release; it frees only
 * the recorded orders, so Paint has to come before it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// Paints one visual into a bitmap, in two parts: the visual says what to draw, which takes little time; drawing that
/// takes most of it and may happen on any thread.
/// </summary>
sealed class BitmapPainter : IDisposable
{
    readonly Vector2 scale;
    /// <summary>
    /// In scaled pixels from the visual's own origin, so it may begin below 0: a reach from -3 to
    /// 50 at scale 1.5 becomes -5 to 75.
    /// </summary>
    readonly SKRectI area;
    readonly SKPicture orders;

    public BitmapPainter(Visual visual, SKSize size, Vector2 scale)
    {
        this.scale = scale;
        var reach = visual.PaintedArea(size);
        area = new SKRect(reach.Left * scale.X, reach.Top * scale.Y, reach.Right * scale.X, reach.Bottom * scale.Y).Outward();
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(area.Left, area.Top, area.Width, area.Height));
        canvas.Scale(scale.X, scale.Y);
        visual.Paint(canvas, size);
        orders = recorder.EndRecording();
    }

    public long Area => area.Area();

    /// <summary>What <see cref="Paint"/> has made.</summary>
    public KeptBitmap? Painted { get; private set; }

    public void Paint() => Painted = MakeBitmap();

    public void Dispose() => orders.Dispose();

    KeptBitmap MakeBitmap()
    {
        if (area.IsEmpty)
            return KeptBitmap.Empty(scale);

        using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            // Moves the area's upper left corner, say -5, to pixel 0 of the bitmap.
            canvas.Translate(-area.Left, -area.Top);
            canvas.DrawPicture(orders);
        }

        using var pixels = bitmap.PeekPixels()!;
        var painted = FindPainted(pixels);
        if (painted.IsEmpty)
            return KeptBitmap.Empty(scale);

        using var part = pixels.ExtractSubset(painted)!;
        using var known = part.ComputeIsOpaque() ? part.WithAlphaType(SKAlphaType.Opaque) : part.WithAlphaType(SKAlphaType.Premul);
        // The pixels are copied because the bitmap is gone after the return. Trimming moves the
        // corner: -5 with 2 empty columns becomes -3.
        return new KeptBitmap(SKImage.FromPixelCopy(known), new SKPointI(area.Left + painted.Left, area.Top + painted.Top), scale);
    }

    static SKRectI FindPainted(SKPixmap pixels)
    {
        // Each pixel is read as one number of four bytes, and 0 is a fully transparent one.
        var all = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        var (width, height, stride) = (pixels.Width, pixels.Height, pixels.RowBytes / 4);
        var (left, top, right, bottom) = (width, height, 0, 0);
        for (var y = 0; y < height; y++)
        {
            var row = all.Slice(y * stride, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;

            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }

        // Right and bottom lie one past the last painted pixel, so right is 0 only if no row had
        // any.
        return right == 0 ? SKRectI.Empty : new SKRectI(left, top, right, bottom);
    }
}
