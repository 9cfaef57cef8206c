/*
 * Shares out the length that the scaled sizes of the targets leave free in a group. make_row walks
 * from the left edge and make_column from the top, and both have put pin each target to that edge.
 */
using System.Numerics;

namespace Kelvo.Game;

/// <summary>Lays rectangles out with equal gaps between them and before the first and after the last one.</summary>
static class EVEN_SPACING
{
    static readonly Vector2 LEFT = new(0, .5f);
    static readonly Vector2 TOP = new(.5f, 1);

    public static void make_row(Placement group, List<Placement> targets, float yPivot = .5f)
    {
        // Two targets 20 and 30 wide in a group of 110 leave 60 for three gaps of 20, so they
        // start at 20 and 60. Targets too wide for the group make the gap negative and overlap.
        var gap = (group.Width - targets.Sum(get_width)) / (targets.Count + 1);
        var x = gap;

        foreach (var target in targets)
        {
            put(target, LEFT, new Vector2(0, yPivot), new Vector2(x, 0));
            x += get_width(target) + gap;
        }
    }

    public static void make_column(Placement group, List<Placement> targets, float xPivot = .5f)
    {
        var gap = (group.Height - targets.Sum(get_height)) / (targets.Count + 1);
        var y = gap;

        foreach (var target in targets)
        {
            // Y grows upwards, so the way down from the top is negated.
            put(target, TOP, new Vector2(xPivot, 1), new Vector2(0, -y));
            y += get_height(target) + gap;
        }
    }

    static float get_width(Placement target) => target.Width * target.Scale.X;

    static float get_height(Placement target) => target.Height * target.Scale.Y;

    static void put(Placement target, Vector2 anchor, Vector2 pivot, Vector2 position)
    {
        target.Pivot = pivot;
        target.AnchorMin = target.AnchorMax = anchor;
        target.AnchoredPosition = position;
    }
}
