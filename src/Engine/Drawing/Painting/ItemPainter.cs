/*
 * Draws an item in one of three ways: its bitmap copied pixel by pixel, its bitmap drawn through
 * the transform, or the visual painted afresh. Tint and opacity travel in one paint that all three
 * share.
 */
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Brings one visual onto a picture.</summary>
static class ItemPainter
{
    public static void Draw(SKCanvas canvas, in DrawItem item)
    {
        // Alpha is left to the paint's own colour, so the filter multiplies only red, green and
        // blue.
        var colour = item.Colour.WithAlpha(255);
        using var tint = colour == SKColors.White ? null : SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(item.Colour.Alpha), ColorFilter = tint };
        if (item.Fill.IsWhole && item.IsAligned)
        {
            Copy(canvas, item, paint);
            return;
        }

        canvas.Save();
        var whole = canvas.TotalMatrix;
        canvas.Concat(item.ToWindow.ToSkia());
        if (!item.Fill.IsWhole)
            item.Fill.Clip(canvas, item.Size, item.Visual.Overhang);
        if (item.Kept == null)
        {
            PaintAnew(canvas, item, paint);
        }
        else if (item.IsAligned)
        {
            // The copy is placed in whole canvas pixels, so the item's transform is taken back;
            // the fill's clip stays in force.
            canvas.SetMatrix(whole);
            Copy(canvas, item, paint);
        }
        else
        {
            // Between pixels, or turned, the edges of the bitmap are seen.
            paint.IsAntialias = true;
            canvas.DrawImage(item.Kept.Image, item.Kept.Area, Samplings.Smooth, paint);
        }

        canvas.Restore();
    }

    static void Copy(SKCanvas canvas, in DrawItem item, SKPaint paint)
    {
        var place = item.AlignedBounds;
        canvas.DrawImage(item.Kept!.Image, place.Left, place.Top, SKSamplingOptions.Default, paint);
    }

    static void PaintAnew(SKCanvas canvas, in DrawItem item, SKPaint paint)
    {
        // The layer tints and fades the finished painting as a whole; opaque white changes nothing
        // and needs none.
        var before = item.Colour == SKColors.White ? canvas.Save() : canvas.SaveLayer(paint);
        try
        {
            item.Visual.Paint(canvas, item.Size);
        }
        catch (Exception error)
        {
            item.Visual.ReportFailure(error);
        }

        // Also undoes any saves left open by a painting that threw.
        canvas.RestoreToCount(before);
    }
}
