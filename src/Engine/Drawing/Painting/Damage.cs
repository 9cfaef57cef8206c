/*
 * Gathers changed rectangles and keeps them few and disjoint, so that no pixel is drawn twice. Add
 * merges whatever overlaps, and past the limit JoinNearest gives up a little precision by merging
 * the cheapest pair.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>The parts of a picture that must be drawn anew: a few rectangles that do not overlap.</summary>
sealed class Damage
{
    const int Most = 8;

    readonly List<SKRectI> parts = [];

    public ReadOnlySpan<SKRectI> Parts => CollectionsMarshal.AsSpan(parts);

    public bool IsEmpty => parts.Count == 0;

    public void Clear() => parts.Clear();

    public void Add(SKRectI part)
    {
        if (part.IsEmpty)
            return;

        // What overlaps becomes one, which may overlap others in turn.
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            if (!parts[i].IntersectsWith(part))
                continue;

            part.Union(parts[i]);
            parts.RemoveAt(i);
            // Starts over, since the grown part may now overlap rectangles already passed; each
            // restart removes one, so it ends.
            i = parts.Count;
        }

        parts.Add(part);
        if (parts.Count > Most)
            JoinNearest();
    }

    void JoinNearest()
    {
        var (bestA, bestB, least) = (0, 1, long.MaxValue);
        for (var a = 0; a < parts.Count; a++)
        {
            for (var b = a + 1; b < parts.Count; b++)
            {
                // Area gained for nothing: two 10 x 10 squares 10 apart give 300 - 200 = 100.
                var extra = SKRectI.Union(parts[a], parts[b]).Area() - parts[a].Area() - parts[b].Area();
                if (extra < least)
                    (bestA, bestB, least) = (a, b, extra);
            }
        }

        var joined = SKRectI.Union(parts[bestA], parts[bestB]);
        // The higher index goes first, or bestB would shift.
        parts.RemoveAt(bestB);
        parts.RemoveAt(bestA);
        Add(joined);
    }
}
