using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>Paints a text that has been laid out: shadow, outline, letters and pictures, then the lines through struck ones.</summary>
sealed class LabelPainter(SKCanvas canvas, List<TextRun> runs, TextStyle style, float size) : IDisposable
{
    /// <summary>How far a glow reaches, as a share of the size.</summary>
    internal const float GlowReach = .3f;

    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    public void Paint(Func<string, Picture> pictureOf)
    {
        if (style.Shadow != 0)
            PaintShadow();
        if (style.GlowColour.Alpha > 0)
            PaintGlow();
        if (style.Outline > 0)
            PaintStroke(style.OutlineColour, style.Outline);

        foreach (var run in runs)
        {
            Draw(run, run.Colour);
            foreach (var place in run.Missing)
                PaintMissing(run, place);
            if (run.Mark.Sprite is { } sprite)
                PaintPicture(run, pictureOf(sprite));
        }

        foreach (var run in runs.Where(run => run.Mark.IsStruck))
            Strike(run);
    }

    public void Dispose()
    {
        paint.Dispose();
        foreach (var run in runs)
            run.Dispose();
    }

    void PaintShadow()
    {
        // Outlined letters touch each other; in one layer their shadows don't add up.
        using var layer = new SKPaint { Color = SKColors.White.WithAlpha(style.ShadowColour.Alpha) };
        canvas.SaveLayer(layer);
        canvas.Translate(0, style.Shadow);
        paint.Style = style.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = style.Outline * size;
        foreach (var run in runs)
            Draw(run, style.ShadowColour.WithAlpha(run.Colour.Alpha));
        paint.Style = SKPaintStyle.Fill;
        canvas.Restore();
    }

    void PaintGlow()
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, GlowReach / 3 * size);
        paint.MaskFilter = blur;
        PaintStroke(style.GlowColour, MathF.Max(style.Outline, GlowReach));
        paint.MaskFilter = null;
    }

    /// <param name="width">As a share of the size.</param>
    void PaintStroke(SKColor colour, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width * size;
        foreach (var run in runs)
            Draw(run, colour.WithAlpha((byte)(colour.Alpha * run.Colour.Alpha / 255)));
        paint.Style = SKPaintStyle.Fill;
    }

    void Draw(TextRun run, SKColor colour)
    {
        if (colour.Alpha == 0 || run.Letters == null)
            return;

        paint.Color = colour;
        canvas.DrawText(run.Letters, 0, 0, paint);
    }

    /// <summary>A box, since the font itself leaves a gap that nobody notices.</summary>
    void PaintMissing(TextRun run, SKRect place)
    {
        paint.Color = run.Colour;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = run.Size * .06f;
        canvas.DrawRect(SKRect.Inflate(place, -paint.StrokeWidth, -paint.StrokeWidth), paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>In the middle of the capitals, as high or as wide as its place.</summary>
    void PaintPicture(TextRun run, Picture picture)
    {
        var side = run.Right - run.Left;
        var scale = side / MathF.Max(picture.Size.Width, picture.Size.Height);
        var (width, height) = (picture.Size.Width * scale, picture.Size.Height * scale);
        var middle = run.Baseline - TextStyle.HalfCapital * run.Size;
        paint.Color = SKColors.White.WithAlpha(run.Colour.Alpha);
        canvas.SaveLayer(paint);
        picture.Draw(canvas, SKRect.Create(run.Left + (side - width) / 2, middle - height / 2, width, height));
        canvas.Restore();
    }

    void Strike(TextRun run)
    {
        var thickness = run.Size * .07f;
        var middle = run.Baseline - run.Size * .27f;
        paint.Color = run.Colour;
        canvas.DrawRect(SKRect.Create(run.Left, middle - thickness / 2, run.Right - run.Left, thickness), paint);
    }
}
