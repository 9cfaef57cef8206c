using SkiaSharp;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>The last pictures that were drawn into moving things, as bitmaps at the size at which they were shown.</summary>
sealed class KeptPictures
{
    const int Most = 32;

    readonly OrderedDictionary<(Picture Picture, int Width, int Height), SKImage> kept = [];

    public void Draw(SKCanvas canvas, Picture picture, SKRect target, SKPaint paint)
    {
        var matrix = canvas.TotalMatrix;
        var width = (int)MathF.Ceiling(target.Width * new SKPoint(matrix.ScaleX, matrix.SkewY).Length);
        var height = (int)MathF.Ceiling(target.Height * new SKPoint(matrix.SkewX, matrix.ScaleY).Length);
        if (width < 1 || height < 1 || !picture.IsAlive)
            return;

        canvas.DrawImage(Find(picture, width, height), target, Samplings.Smooth, paint);
    }

    SKImage Find(Picture picture, int width, int height)
    {
        var key = (picture, width, height);
        if (!kept.Remove(key, out var image))
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
            picture.Draw(surface.Canvas, SKRect.Create(width, height));
            image = surface.Snapshot();
        }

        // The end of the order is what was used last.
        kept.Add(key, image);
        if (kept.Count > Most)
        {
            kept.GetAt(0).Value.Dispose();
            kept.RemoveAt(0);
        }

        return image;
    }
}
