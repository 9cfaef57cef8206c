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
        var line = new Line();
        for (var i = 0; i < clusters.Length; i++)
        {
            if (clusters[i].Kind == ClusterKind.NewLine)
            {
                End(ref line, i + 1, size);
                continue;
            }

            Add(ref line, i, size);
            while (line.Visible > width + Tolerance && i > line.First)
            {
                var next = line.LastBreak > line.First ? line.LastBreak : i;
                HasPartedWord |= next == i && !clusters[i - 1].MayEndLine;
                End(ref line, next, size);
                for (var again = next; again <= i; again++)
                    Add(ref line, again, size);
            }
        }

        End(ref line, clusters.Length, size);
    }

    /// <summary>Makes the lines as alike in length as their number allows.</summary>
    public void Balance(float size, float width)
    {
        var count = Lines.Count;
        if (count < 2)
            return;

        var (tooNarrow, enough) = (0f, MathF.Min(width, Widest));
        while (enough - tooNarrow > size / 8)
        {
            var middle = (tooNarrow + enough) / 2;
            Fill(size, middle);
            if (Lines.Count > count || HasPartedWord)
                tooNarrow = middle;
            else
                enough = middle;
        }

        Fill(size, enough);
    }

    void Add(ref Line line, int index, float labelSize)
    {
        var cluster = clusters[index];
        var size = cluster.SizeAt(labelSize);
        line.Width += cluster.Width * size + letterSpacing;
        if (cluster.Kind != ClusterKind.Space)
            line.Visible = line.Width - letterSpacing;
        line.Size = MathF.Max(line.Size, size);
        if (cluster.MayEndLine)
            line.LastBreak = index + 1;
    }

    void End(ref Line line, int end, float labelSize)
    {
        if (line.Size == 0)
            line.Size = end > 0 ? clusters[end - 1].SizeAt(labelSize) : labelSize;
        Lines.Add(new TextLine(line.First, end, line.Visible, line.Size));
        line = new Line { First = end, LastBreak = end };
    }

    struct Line
    {
        public int First;
        public int LastBreak;
        public float Width;
        public float Visible;
        public float Size;
    }
}
