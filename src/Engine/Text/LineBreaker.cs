namespace Kelvo.Engine.Text;

/// <summary>Fills lines of a given width, as many as are needed.</summary>
sealed class LineBreaker(TextCluster[] clusters, float letterSpacing)
{
    // A box that was made exactly as wide as its text must hold it.
    const float Tolerance = .01f;

    public List<TextLine> Lines { get; private set; } = [];

    /// <summary>A single word was too long for a line and had to be parted.</summary>
    public bool HasPartedWord { get; private set; }

    public float Widest => Lines.Count == 0 ? 0 : Lines.Max(line => line.Width);

    public void Fill(float size, float width)
    {
        HasPartedWord = false;
        Lines = [];
        var (first, lastBreak, used) = (0, 0, 0f);
        for (var i = 0; i < clusters.Length; i++)
        {
            var own = clusters[i].WidthAt(size);
            while (clusters[i].Kind != ClusterKind.Space && used + own > width + Tolerance && i > first)
            {
                var next = lastBreak > first ? lastBreak : i;
                HasPartedWord |= next > lastBreak;
                Lines.Add(Measure(first, next, size));
                first = next;
                used = first == i ? 0 : Measure(first, i, size).Width + letterSpacing;
            }

            used += own + letterSpacing;
            if (clusters[i].LineEnd != LineEnd.Never)
                lastBreak = i + 1;
            if (clusters[i].Kind != ClusterKind.NewLine)
                continue;

            Lines.Add(Measure(first, i + 1, size));
            (first, used) = (i + 1, 0);
        }

        Lines.Add(Measure(first, clusters.Length, size));
    }

    /// <summary>Makes the lines as alike in length as their number allows.</summary>
    public void Balance(float size, float width)
    {
        if (Lines.Count > 1)
            Lines = new LineBalancer(clusters, (first, end) => Measure(first, end, size), size, width + Tolerance).Balance(Lines);
    }

    TextLine Measure(int first, int end, float labelSize)
    {
        var (used, visible, largest) = (0f, 0f, 0f);
        for (var i = first; i < end; i++)
        {
            used += clusters[i].WidthAt(labelSize) + letterSpacing;
            if (clusters[i].Kind is ClusterKind.Letter or ClusterKind.Picture)
                visible = used - letterSpacing;
            largest = MathF.Max(largest, clusters[i].SizeAt(labelSize));
        }

        // An empty line is as high as what stands before it.
        if (first == end)
            largest = end > 0 ? clusters[end - 1].SizeAt(labelSize) : labelSize;
        return new TextLine(first, end, visible, largest);
    }
}
