/*
 * Measures rows and places children vertically. CalculateLayoutInputVertical folds the children's
 * sizes into rowHeights, and SetLayoutVertical turns those entries into real heights and
 * positions. Both read childRowsIndexes, which SetLayoutHorizontal fills, so the horizontal pass
 * must have run for the same children first.
 */
using Kelvo.Engine.Layout;

namespace Kelvo.Game;

// How high the rows are, now that it is known who stands in them.
public sealed partial class FlexLayoutGroup
{
    readonly List<LayoutSize> rowHeights = [];

    protected override LayoutSize CalculateLayoutInputVertical()
    {
        rowHeights.Clear();

        for (var i = 0; i < Children.Count; i++)
        {
            var size = GetChildSizes(Children[i], Axis.Vertical) * get_scale(Children[i], Axis.Vertical);

            // Row numbers rise from 0 without gaps, so a number equal to the count marks the first
            // child of a new row: with rows 0, 0, 1 the third child adds the second entry.
            if (childRowsIndexes[i] == rowHeights.Count)
                rowHeights.Add(size with { Flexible = MathF.Max(size.Flexible, rowForceExpandHeight ? 1 : 0) });
            else
                rowHeights[^1] = get_larger(rowHeights[^1], size);
        }

        var padding = PaddingOn(Axis.Vertical);
        var num_gaps = rowHeights.Count - 1;
        var min = padding + num_gaps * smallest_spacing.Y + rowHeights.Sum(row => row.Min);
        var preferred = padding + num_gaps * preferredSpacing.Y + rowHeights.Sum(row => row.Preferred);
        var flexible = num_gaps * preferredSpacing.Y + rowHeights.Sum(row => row.Flexible);
        return new LayoutSize(min, MathF.Max(min, preferred), flexible);
    }

    protected override void SetLayoutVertical()
    {
        var asked = SizeOn(Axis.Vertical);
        var free = MathF.Max(0, Placement.Height - asked.Preferred);
        var flexible_unit = asked.Flexible > 0 ? free / asked.Flexible : 0;
        var y = free > 0 && asked.Flexible == 0 ? StartOffset(Axis.Vertical, asked.Preferred - PaddingOn(Axis.Vertical)) : Padding.Top;
        // With min 40, preferred 80 and a height of 60 the fill is 0.5, so a row between 10 and 30
        // becomes 20 high.
        var fill = get_fill(Placement.Height, asked.Min, asked.Preferred, if_equal: 0);
        var spacing = get_spacing(Axis.Vertical, fill);
        var child = 0;

        for (var row = 0; row < rowHeights.Count; row++)
        {
            var height = float.Lerp(rowHeights[row].Min, rowHeights[row].Preferred, fill) + flexible_unit * rowHeights[row].Flexible;

            // The counter runs on from row to row, which relies on the row numbers never falling.
            for (; child < Children.Count && childRowsIndexes[child] == row; child++)
                place_in_height(Children[child], y, height);

            y += height + spacing;
        }
    }

    void place_in_height(Placement child, float y, float row_height)
    {
        var size = GetChildSizes(child, Axis.Vertical);
        // In a row that is too low a child keeps its minimum and sticks out; only a flexible one
        // grows beyond what it prefers.
        var height = row_height < size.Min ? size.Min
            : size.Flexible > 0 ? row_height
            : MathF.Min(row_height, size.Preferred);
        var scale = get_scale(child, Axis.Vertical);
        place(child, Axis.Vertical, y + ChildAlignment.Y * (row_height - scale * height), height, scale, ChildAlignment.Y);
    }

    /// <summary>
    /// Takes each measure by itself: (10, 20, 0) and (5, 40, 1) give (10, 40, 1).
    /// </summary>
    static LayoutSize get_larger(LayoutSize a, LayoutSize b) =>
        new(MathF.Max(a.Min, b.Min), MathF.Max(a.Preferred, b.Preferred), MathF.Max(a.Flexible, b.Flexible));
}
