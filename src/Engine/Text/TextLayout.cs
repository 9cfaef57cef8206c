using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>A text in its lines. Places count from the upper left corner of the label's rectangle, y downwards.</summary>
sealed class TextLayout
{
    /// <summary>How far letters such as "j" may reach out of their own width, as a share of the size.</summary>
    const float Flourish = .1f;

    readonly float[] lefts;

    public TextLayout(TextCluster[] clusters, TextLine[] lines, float size, float letterSpacing, SKSize extent)
    {
        Clusters = clusters;
        Lines = lines;
        Size = size;
        Extent = extent;
        lefts = new float[clusters.Length];
        foreach (var line in lines)
        {
            var left = line.Left;
            for (var i = line.First; i < line.End; i++)
            {
                lefts[i] = left;
                left += clusters[i].WidthAt(size) + (clusters[i].Kind == ClusterKind.NewLine ? 0 : letterSpacing);
            }

            if (line.Width > 0)
                Bounds = Joined(Bounds, BoxIn(line, line.Left - Flourish * line.Size, line.Width + 2 * Flourish * line.Size));
        }
    }

    public TextCluster[] Clusters { get; }

    public TextLine[] Lines { get; }

    /// <summary>The font size that was chosen.</summary>
    public float Size { get; }

    /// <summary>Width of the longest line and height of all.</summary>
    public SKSize Extent { get; }

    /// <summary>What the lines cover, letters that hang below included.</summary>
    public SKRect Bounds { get; }

    public float LeftOf(int cluster) => lefts[cluster];

    public float WidthOf(int cluster) => Clusters[cluster].WidthAt(Size);

    /// <summary>The place of a character; that behind the last one has no width.</summary>
    public SKRect BoxOf(int character)
    {
        foreach (var line in Lines)
        {
            for (var i = line.First; i < line.End; i++)
            {
                var cluster = Clusters[i];
                if (character >= cluster.Start && character < cluster.Start + cluster.Length)
                    return BoxIn(line, LeftOf(i), WidthOf(i));
            }
        }

        var last = Lines[^1];
        var right = last.End > last.First ? LeftOf(last.End - 1) + WidthOf(last.End - 1) : last.Left;
        return BoxIn(last, right, 0);
    }

    /// <summary>The character before which a caret would stand that is put at this point.</summary>
    public int CaretAt(SKPoint point, int characterCount)
    {
        var line = LineAt(point.Y);
        for (var i = line.First; i < line.End; i++)
        {
            if (point.X < LeftOf(i) + WidthOf(i) / 2 || Clusters[i].Kind == ClusterKind.NewLine)
                return Clusters[i].Start;
        }

        if (line.End == 0 || line == Lines[^1])
            return characterCount;

        // Behind the space at which the line was broken the caret would already be on the next one.
        var end = Clusters[line.End - 1];
        return end.Kind == ClusterKind.Space ? end.Start : end.Start + end.Length;
    }

    /// <summary>The cluster that covers this point; none beside the lines.</summary>
    public TextCluster? At(SKPoint point)
    {
        foreach (var line in Lines)
        {
            for (var i = line.First; i < line.End; i++)
            {
                if (BoxIn(line, LeftOf(i), WidthOf(i)).Contains(point))
                    return Clusters[i];
            }
        }

        return null;
    }

    TextLine LineAt(float y)
    {
        foreach (var line in Lines)
        {
            if (y < BoxIn(line, 0, 0).Bottom)
                return line;
        }

        return Lines[^1];
    }

    static SKRect BoxIn(TextLine line, float left, float width) =>
        new(left, line.Baseline - 1.02f * line.Size, left + width, line.Baseline + .3f * line.Size);

    static SKRect Joined(SKRect one, SKRect other) => one.IsEmpty ? other : SKRect.Union(one, other);
}
