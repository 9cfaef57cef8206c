using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>Paints a laid out text: shadow, outline, letters, pictures, then the lines through struck ones.</summary>
sealed class LabelPainter(
    SKCanvas canvas, TextLayout layout, TextStyle style, Func<int, TextMark, SKColor> colourOf, Func<int, Picture> pictureOf)
{
    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    float OutlineWidth => style.Outline * layout.Size;

    public void Paint()
    {
        var runs = CollectRuns();
        if (style.Shadow != 0)
            PaintShadow(runs);
        if (style.Outline > 0)
            PaintOutline(runs);

        foreach (var run in runs)
        {
            Draw(run, run.Colour);
            foreach (var box in run.Missing)
                DrawMissing(run, box);
        }

        foreach (var run in runs.Where(run => run.Mark.Sprite != null))
            DrawPicture(run);
        foreach (var run in runs.Where(run => run.Mark.IsStruck))
            Strike(run);
    }

    void PaintShadow(List<Run> runs)
    {
        // Outlined letters touch each other; in one layer their shadows don't add up.
        using var layer = new SKPaint { Color = SKColors.White.WithAlpha(style.ShadowColour.Alpha) };
        canvas.SaveLayer(layer);
        canvas.Translate(0, style.Shadow);
        paint.Style = style.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = OutlineWidth;
        foreach (var run in runs)
            Draw(run, style.ShadowColour.WithAlpha(run.Colour.Alpha));
        paint.Style = SKPaintStyle.Fill;
        canvas.Restore();
    }

    void PaintOutline(List<Run> runs)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = OutlineWidth;
        foreach (var run in runs)
            Draw(run, style.OutlineColour.WithAlpha((byte)(style.OutlineColour.Alpha * run.Colour.Alpha / 255)));
        paint.Style = SKPaintStyle.Fill;
    }

    void Draw(Run run, SKColor colour)
    {
        if (colour.Alpha == 0 || run.Letters == null)
            return;

        paint.Color = colour;
        canvas.DrawText(run.Letters, 0, 0, paint);
    }

    /// <summary>The font itself would leave a gap that nobody notices.</summary>
    void DrawMissing(Run run, SKRect box)
    {
        paint.Color = run.Colour;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = run.Size * .06f;
        canvas.DrawRect(SKRect.Inflate(box, -paint.StrokeWidth, -paint.StrokeWidth), paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>In the middle of the capitals, as high or as wide as its place.</summary>
    void DrawPicture(Run run)
    {
        if (run.Colour.Alpha == 0)
            return;

        var picture = pictureOf(run.Mark.Sprite!.Value);
        var side = run.Right - run.Left;
        var scale = side / MathF.Max(picture.Size.Width, picture.Size.Height);
        var (width, height) = (picture.Size.Width * scale, picture.Size.Height * scale);
        paint.Color = SKColors.White.WithAlpha(run.Colour.Alpha);
        canvas.SaveLayer(paint);
        picture.Draw(canvas, SKRect.Create(run.Left + (side - width) / 2, run.Baseline - TextStyle.HalfCapital * run.Size - height / 2, width, height));
        canvas.Restore();
    }

    void Strike(Run run)
    {
        paint.Color = run.Colour;
        var thickness = run.Size * .07f;
        var middle = run.Baseline - run.Size * .27f;
        canvas.DrawRect(SKRect.Create(run.Left, middle - thickness / 2, run.Right - run.Left, thickness), paint);
    }

    /// <summary>Neighbouring clusters that look alike are drawn together.</summary>
    List<Run> CollectRuns()
    {
        var runs = new List<Run>();
        foreach (var line in layout.Lines)
        {
            for (var i = line.First; i < line.End;)
            {
                var first = layout.Clusters[i];
                var colour = colourOf(first.Start, first.Mark);
                var end = i + 1;
                while (end < line.End && IsAlike(layout.Clusters[end], first, colour))
                    end++;
                runs.Add(MakeRun(line, i, end, colour));
                i = end;
            }
        }

        return runs;
    }

    bool IsAlike(TextCluster cluster, TextCluster first, SKColor colour) =>
        cluster.Face == first.Face && ReferenceEquals(cluster.Mark, first.Mark) && colourOf(cluster.Start, cluster.Mark) == colour;

    Run MakeRun(TextLine line, int start, int end, SKColor colour)
    {
        var first = layout.Clusters[start];
        var size = first.SizeAt(layout.Size);
        var baseline = line.Baseline - first.Mark.Rise;
        var missing = new List<SKRect>();
        var ids = new List<ushort>();
        var places = new List<SKPoint>();
        for (var i = start; i < end; i++)
        {
            if (layout.Clusters[i].Word is not { } word)
                continue;

            var cluster = word.Clusters[layout.Clusters[i].Glyphs];
            if (word.Glyphs[cluster.FirstGlyph].IsMissing)
                missing.Add(new SKRect(layout.LeftOf(i), baseline - 2 * TextStyle.HalfCapital * size, layout.LeftOf(i) + layout.WidthOf(i), baseline));

            foreach (var glyph in word.Glyphs.AsSpan(cluster.FirstGlyph, cluster.GlyphCount))
            {
                ids.Add(glyph.Id);
                places.Add(new SKPoint(layout.LeftOf(i) + glyph.X * size, baseline + glyph.Y * size));
            }
        }

        var last = end - 1;
        while (last > start && layout.Clusters[last].Kind == ClusterKind.Space)
            last--;
        var (left, right) = (layout.LeftOf(start), layout.LeftOf(last) + layout.WidthOf(last));
        return new Run(Letters(first.Face, size, ids, places), missing, colour, first.Mark, size, baseline, left, right);
    }

    static SKTextBlob? Letters(FontFace face, float size, List<ushort> ids, List<SKPoint> places)
    {
        if (ids.Count == 0)
            return null;

        using var font = new SKFont(face.Typeface, size) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun([.. ids], font, [.. places]);
        return builder.Build();
    }

    /// <param name="Missing">Places of characters that no font has.</param>
    /// <param name="Right">Without the spaces at its end.</param>
    sealed record Run(SKTextBlob? Letters, List<SKRect> Missing, SKColor Colour, TextMark Mark, float Size, float Baseline, float Left, float Right);
}
