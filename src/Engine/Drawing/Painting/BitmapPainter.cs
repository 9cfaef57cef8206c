using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Paints a visual into a bitmap.</summary>
static class BitmapPainter
{
    public static KeptBitmap Paint(Visual visual, SKSize size, Vector2 scale)
    {
        var area = AreaOf(visual, size, scale);
        if (area.IsEmpty)
            return new KeptBitmap(null, default, scale);

        using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(-area.Left, -area.Top);
            canvas.Scale(scale.X, scale.Y);
            visual.Paint(canvas, size);
        }

        using var pixels = bitmap.PeekPixels()!;
        var painted = FindPainted(pixels);
        if (painted.IsEmpty)
            return new KeptBitmap(null, default, scale);

        using var part = pixels.ExtractSubset(painted)!;
        using var known = part.ComputeIsOpaque() ? part.WithAlphaType(SKAlphaType.Opaque) : part.WithAlphaType(SKAlphaType.Premul);
        return new KeptBitmap(SKImage.FromPixelCopy(known), new SKPointI(area.Left + painted.Left, area.Top + painted.Top), scale);
    }

    /// <summary>The pixels that a visual may paint on, from the upper left corner of its rectangle.</summary>
    public static SKRectI AreaOf(Visual visual, SKSize size, Vector2 scale)
    {
        var area = SKRect.Inflate(SKRect.Create(size), visual.Overhang, visual.Overhang);
        return new SKRect(area.Left * scale.X, area.Top * scale.Y, area.Right * scale.X, area.Bottom * scale.Y).Outward();
    }

    static SKRectI FindPainted(SKPixmap pixels)
    {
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

        return right == 0 ? SKRectI.Empty : new SKRectI(left, top, right, bottom);
    }
}
