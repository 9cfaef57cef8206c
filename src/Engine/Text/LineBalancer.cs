namespace Kelvo.Engine.Text;

/// <summary>
/// Moves the breaks of a text until its lines are as alike in length as their number allows, and words that belong together
/// stand together where they can.
/// </summary>
sealed class LineBalancer(TextCluster[] clusters, Func<int, int, TextLine> measure, float size, float width)
{
    /// <summary>Of lines that were filled one after the other, as many come back.</summary>
    public List<TextLine> Balance(List<TextLine> filled)
    {
        var balanced = new List<TextLine>();
        for (int first = 0, next; first < filled.Count; first = next)
        {
            next = first + 1;
            while (next < filled.Count && clusters[filled[next - 1].End - 1].Kind != ClusterKind.NewLine)
                next++;
            var paragraph = filled[first..next];
            balanced.AddRange(paragraph.Count > 1 ? Rearrange(paragraph) : paragraph);
        }

        return balanced;
    }

    // For each place where a line can end, the best way to come there in one line, in two, and so on.
    List<TextLine> Rearrange(List<TextLine> paragraph)
    {
        var (start, end) = (paragraph[0].First, paragraph[^1].End);
        int[] places = [start, .. Enumerable.Range(start + 1, end - start - 1).Where(i => clusters[i - 1].LineEnd != LineEnd.Never), end];
        var before = new (float Cost, Way? Way)[places.Length];
        Array.Fill(before, (float.PositiveInfinity, null));
        before[0] = (0, null);
        foreach (var _ in paragraph)
        {
            var now = new (float Cost, Way? Way)[places.Length];
            Array.Fill(now, (float.PositiveInfinity, null));
            for (var to = 1; to < places.Length; to++)
            {
                for (var from = to - 1; from >= 0; from--)
                {
                    var line = measure(places[from], places[to]);
                    if (line.Width > width)
                        break;

                    var cost = before[from].Cost + line.Width * line.Width + (places[to] == end ? 0 : CostOf(clusters[places[to] - 1].LineEnd));
                    if (cost < now[to].Cost)
                        now[to] = (cost, new Way(line, before[from].Way));
                }
            }

            before = now;
        }

        var lines = new List<TextLine>();
        for (var way = before[^1].Way; way != null; way = way.Before)
            lines.Insert(0, way.Line);

        // A word that is wider than a line leaves no choice.
        return lines.Count == paragraph.Count ? lines : paragraph;
    }

    float CostOf(LineEnd end)
    {
        var letters = end switch { LineEnd.InWord or LineEnd.BeforeNumeral => 12, LineEnd.InName => 3, _ => 0 };
        return letters * size * letters * size;
    }

    sealed record Way(TextLine Line, Way? Before);
}
