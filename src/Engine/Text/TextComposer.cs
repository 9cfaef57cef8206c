/*
 * Chooses a font size for a text and turns its clusters into placed lines. Compose fills the
 * shared breaker at one candidate size after another and stops at the first that Fits, so the
 * breaker holds the lines of the size tried last. Balancing then works at that size, and Cut may
 * shorten the line list and swap the clusters. Place and the extent come after Cut because they
 * read the widths and sizes of the lines that remain.
 */
using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>Finds the size at which a text fits its box, breaks it into lines and places these.</summary>
sealed class TextComposer(TextCluster[] clusters, TextStyle style, SKRect box)
{
    const string Ellipsis = "…";

    readonly LineBreaker breaker = new(clusters, style.LetterSpacing);
    /// <summary>
    /// Infinity means no limit for breaking only; Fits and Cut test box.Width themselves, so an
    /// unwrapped text can still shrink or be cut.
    /// </summary>
    readonly float width = style.Wrap && box.Width > 0 ? box.Width : float.PositiveInfinity;

    /// <summary>The size that the text asks for, whatever height there is.</summary>
    public static SKSize Measure(TextCluster[] clusters, TextStyle style, float width)
    {
        if (clusters.Length == 0)
            return SKSize.Empty;

        // With a breaker of its own, only style.Size is tried; shrinking, balancing and MaxLines
        // play no part.
        var breaker = new LineBreaker(clusters, style.LetterSpacing);
        breaker.Fill(style.Size, width);
        return new SKSize(breaker.Widest, HeightOf(breaker.Lines, style));
    }

    public TextLayout Compose()
    {
        var size = style.Size;
        // If no candidate fits, the last one and its lines stay in use.
        foreach (var (candidate, maxLines) in Candidates())
        {
            size = candidate;
            breaker.Fill(size, width);
            if (Fits(size, maxLines))
                break;
        }

        if (style.Balanced && float.IsFinite(width))
            breaker.Balance(size, width);
        var shown = clusters;
        var lines = breaker.Lines;
        if (style.MaxLines > 0)
            shown = Cut(lines, size);
        return new TextLayout(shown, Place(lines), size, style.LetterSpacing, new SKSize(Widest(lines), clusters.Length == 0 ? 0 : HeightOf(lines, style)));
    }

    /// <summary>
    /// Max throws on an empty list, so there must be at least one line, even for a text without
    /// clusters.
    /// </summary>
    static float Widest(List<TextLine> lines) => lines.Max(line => line.Width);

    static float HeightOf(List<TextLine> lines, TextStyle style) => lines.Sum(line => line.Size) * style.LineHeight;

    /// <summary>Sizes to try, each with the number of lines that it may take (0: any).</summary>
    IEnumerable<(float Size, int MaxLines)> Candidates()
    {
        if (style.WrappedSize <= 0)
            return Sizes(style.Size).Select(size => (size, style.MaxLines));

        // With Size 44, WrappedSize 42, SmallestSize 40 and SizeStep 2 this gives 44, 42, 40 on
        // one line, then 42, 40 on up to MaxLines.
        return Sizes(style.Size).Select(size => (size, 1)).Concat(Sizes(style.WrappedSize).Select(size => (size, style.MaxLines)));
    }

    IEnumerable<float> Sizes(float largest)
    {
        yield return largest;
        if (style.SmallestSize <= 0)
            yield break;

        // From 44 down to 39 by 2 come 44, 42, 40 and then 39 itself. The minimum of .5 lets the
        // loop end when the step is 0.
        for (var size = largest - style.SizeStep; size > style.SmallestSize; size -= MathF.Max(style.SizeStep, .5f))
            yield return size;
        if (largest > style.SmallestSize)
            yield return style.SmallestSize;
    }

    /// <summary>
    /// Reads the lines of the latest Fill, so that must come first. A box side of 0 sets no limit,
    /// and .01 allows for rounding.
    /// </summary>
    bool Fits(float size, int maxLines)
    {
        // The room between lines is not needed above the first one and below the last.
        var height = HeightOf(breaker.Lines, style) - (style.LineHeight - 1) * size;
        return !breaker.HasPartedWord
            && (maxLines == 0 || breaker.Lines.Count <= maxLines)
            && (box.Width <= 0 || breaker.Widest <= box.Width + .01f)
            && (box.Height <= 0 || height <= box.Height + .01f);
    }

    /// <summary>Ends the text in "…" where it has too many lines or is too wide for its box.</summary>
    TextCluster[] Cut(List<TextLine> lines, float size)
    {
        // Needs MaxLines above 0, or the index would be -1.
        var last = Math.Min(lines.Count, style.MaxLines) - 1;
        var isTooWide = box.Width > 0 && lines[last].Width > box.Width + .01f;
        if (lines.Count <= style.MaxLines && !isTooWide)
            return clusters;

        var line = lines[last];
        var ellipsis = MakeEllipsis(line);
        // The ellipsis gets its room first. In a box of 100 with an ellipsis of 10, clusters of 30
        // and spacing 2, two clusters stay (64 of 90) and the line becomes 74 wide.
        var room = (box.Width > 0 ? box.Width : float.PositiveInfinity) - ellipsis.WidthAt(size);
        var (end, used) = (line.First, 0f);
        for (; end < line.End && clusters[end].Kind != ClusterKind.NewLine; end++)
        {
            var next = clusters[end].WidthAt(size) + style.LetterSpacing;
            if (used + next > room)
                break;

            used += next;
        }

        // Takes spaces off the end, with the spacing counted for them, so that the ellipsis
        // follows a letter directly.
        while (end > line.First && clusters[end - 1].Kind == ClusterKind.Space)
            used -= clusters[--end].WidthAt(size) + style.LetterSpacing;

        lines.RemoveRange(last, lines.Count - last);
        // The ellipsis takes index end in the new array, hence End = end + 1; earlier lines keep
        // their indices.
        lines.Add(line with { End = end + 1, Width = used + ellipsis.WidthAt(size) });
        return [.. clusters.AsSpan(0, end), ellipsis];
    }

    TextCluster MakeEllipsis(TextLine line)
    {
        var before = clusters[Math.Max(line.First, line.End - 1)];
        var word = before.Face.Shape(Ellipsis);
        // Length 0 keeps TextLayout.BoxOf from matching a character to the ellipsis. Without its
        // sprite the mark counts as that of a letter.
        return new TextCluster(ClusterKind.Letter, before.Start, 0, word.Clusters[0].Width, before.Mark with { Sprite = null }, LineEnd.Never, before.Face, word, 0);
    }

    TextLine[] Place(List<TextLine> lines)
    {
        var top = style.VerticalAlign switch
        {
            TextVerticalAlign.Top => box.Top,
            TextVerticalAlign.Bottom => box.Bottom - HeightOf(lines, style),
            _ => box.MidY - HeightOf(lines, style) / 2,
        };
        var placed = new TextLine[lines.Count];
        for (var i = 0; i < placed.Length; i++)
        {
            var line = lines[i];
            var height = line.Size * style.LineHeight;
            // Centres the capitals in the line's height: at size 40 and LineHeight 1.25 the
            // baseline lies 25 + 14.28 below top.
            placed[i] = line with { Baseline = top + height / 2 + TextStyle.HalfCapital * line.Size, Left = LeftOf(line) };
            top += height;
        }

        return placed;
    }

    float LeftOf(TextLine line) => style.Align switch
    {
        TextAlign.Left => box.Left,
        TextAlign.Right => box.Right - line.Width,
        _ => box.MidX - line.Width / 2,
    };
}
