/*
 * Groups the clusters of a layout into pieces that can each be drawn with one font and one colour.
 * Collect goes through every line and extends a run while face, mark and colour stay the same,
 * then the private constructor builds its glyph blob and measures its edges. A run owns its blob,
 * so whoever receives the list must dispose the runs.
 */
using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>Neighbouring clusters of one line that look alike and are drawn together.</summary>
sealed class TextRun : IDisposable
{
    readonly List<SKRect> missing = [];

    TextRun(TextLayout layout, TextLine line, int start, int end, SKColor colour)
    {
        var first = layout.Clusters[start];
        Mark = first.Mark;
        Colour = colour;
        Size = first.SizeAt(layout.Size);
        Baseline = line.Baseline - Mark.Rise;
        // MakeLetters reads Size and Baseline, so both must be set before it.
        Letters = MakeLetters(layout, start, end);

        var last = end - 1;
        // Stops at the first cluster, so a run of nothing but spaces still has the width of one.
        while (last > start && layout.Clusters[last].Kind == ClusterKind.Space)
            last--;
        Left = layout.LeftOf(start);
        Right = layout.LeftOf(last) + layout.WidthOf(last);
    }

    public SKTextBlob? Letters { get; }

    /// <summary>Places of characters that no font has.</summary>
    public IReadOnlyList<SKRect> Missing => missing;

    public TextMark Mark { get; }

    public SKColor Colour { get; }

    public float Size { get; }

    public float Baseline { get; }

    public float Left { get; }

    /// <summary>Without the spaces at its end.</summary>
    public float Right { get; }

    public static List<TextRun> Collect(TextLayout layout, Func<int, TextMark, SKColor> colourOf)
    {
        var runs = new List<TextRun>();
        foreach (var line in layout.Lines)
        {
            for (var i = line.First; i < line.End;)
            {
                var first = layout.Clusters[i];
                var colour = colourOf(first.Start, first.Mark);
                var end = i + 1;
                // Passing first.Mark is enough, since IsAlike has just shown that both clusters
                // share that mark.
                while (end < line.End && IsAlike(layout.Clusters[end], first) && colourOf(layout.Clusters[end].Start, first.Mark) == colour)
                    end++;
                runs.Add(new TextRun(layout, line, i, end, colour));
                i = end;
            }
        }

        return runs;
    }

    public void Dispose() => Letters?.Dispose();

    /// <summary>
    /// Marks are compared by reference, so two that are equal in content still make separate runs.
    /// </summary>
    static bool IsAlike(TextCluster one, TextCluster other) => one.Face == other.Face && ReferenceEquals(one.Mark, other.Mark);

    SKTextBlob? MakeLetters(TextLayout layout, int start, int end)
    {
        var ids = new List<ushort>();
        var places = new List<SKPoint>();
        for (var i = start; i < end; i++)
        {
            // Spaces, new lines and pictures have no shaped word; a run of only these gets no
            // blob.
            if (layout.Clusters[i].Word is not { } word)
                continue;

            var left = layout.LeftOf(i);
            var cluster = word.Clusters[layout.Clusters[i].Glyphs];
            // The box reaches from the baseline up to the height of a capital, 71.4 at size 100.
            // The missing glyph still goes into the blob.
            if (word.Glyphs[cluster.FirstGlyph].IsMissing)
                missing.Add(new SKRect(left, Baseline - 2 * TextStyle.HalfCapital * Size, left + layout.WidthOf(i), Baseline));

            foreach (var glyph in word.Glyphs.AsSpan(cluster.FirstGlyph, cluster.GlyphCount))
            {
                ids.Add(glyph.Id);
                places.Add(new SKPoint(left + glyph.X * Size, Baseline + glyph.Y * Size));
            }
        }

        if (ids.Count == 0)
            return null;

        // One font serves the whole run because its clusters share a face. Linear metrics without
        // hinting suit glyph places that are plain shares of the size.
        using var font = new SKFont(layout.Clusters[start].Face.Typeface, Size)
        {
            Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias,
        };
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun([.. ids], font, [.. places]);
        return builder.Build();
    }
}
