/*
 * Spreads the children over rows and sets their horizontal places. SetLayoutHorizontal works out
 * how far the group has grown between its least and its preferred width, then hands over to
 * place_in_columns for equal widths or to place_in_rows for individual ones. Both append one row
 * number per child to childRowsIndexes, in the order of Children, and the vertical pass depends on
 * that list.
 */
using Kelvo.Engine.Layout;

namespace Kelvo.Game;

// Which child stands in which row, and how wide it becomes there.
public sealed partial class FlexLayoutGroup
{
    protected override void SetLayoutHorizontal()
    {
        // Both ways of placing only append, so numbers from the last layout must go first.
        childRowsIndexes.Clear();

        if (Children.Count == 0)
            return;

        var asked = SizeOn(Axis.Horizontal);
        // Without a preferred number of rows, the widest child and not the whole group sets the
        // scale for the fill.
        var (min, preferred) = preferredRows < 1 ? (maxMin, maxPreferred) : (asked.Min, asked.Preferred);
        var fill = get_fill(Placement.Width, min, preferred, if_equal: Placement.Width >= preferred ? 1 : 0);
        var available = Placement.Width - PaddingOn(Axis.Horizontal);

        if (forceAllWidthsEqual)
            place_in_columns(available, fill);
        else
            place_in_rows(available, fill);
    }

    void place_in_rows(float available, float fill)
    {
        var spacing = get_spacing(Axis.Horizontal, fill);
        var items = Children.Select(child => get_item(child, available, fill)).ToArray();

        for (int first = 0, row = 0; first < items.Length; row++)
        {
            // The first child is taken without a check, so one that is too wide gets a row to
            // itself and the loop still moves on.
            var end = first + 1;
            var width = items[first].width;

            // With 100 available, spacing 10 and widths 40, 40 and 30, the second fits (40 <= 50)
            // but the third doesn't (30 > 0) and begins the next row.
            while (end < items.Length && items[end].width <= available - width - spacing + TOLERANCE)
                width += spacing + items[end++].width;

            place_row(items[first..end], width, available - width, spacing);
            childRowsIndexes.AddRange(Enumerable.Repeat(row, end - first));
            first = end;
        }
    }

    ITEM get_item(Placement child, float available, float fill)
    {
        var size = GetChildSizes(child, Axis.Horizontal);
        var width = float.Lerp(size.Min, size.Preferred, fill);

        // Between 20 and 80 at fill 0.5 a child would be 50 wide; with 60 available it becomes 60
        // here.
        if (prioritiseChildPrefferedWidth && width < available)
            width = MathF.Min(size.Preferred, available);

        return new(child, width, size.Preferred, size.Flexible);
    }

    // Room that is left over first lets the children grow to what they prefer; the rest they share, or it stays free.
    void place_row(ITEM[] items, float width, float free, float spacing)
    {
        var x = (float)Padding.Left;
        var growth = 0f;
        var flexible_unit = 0f;

        if (free > 0)
        {
            var missing = items.Sum(item => item.missing_width);
            // For free 30 and 20 missing in all, growth is 1 and 10 stays to be shared; for free
            // 10 it is 0.5 and nothing stays.
            growth = missing > 0 ? MathF.Min(free / missing, 1) : 0;
            free -= growth * missing;

            var flexible = items.Sum(item => item.flexible);
            if (free > 0 && flexible > 0)
                flexible_unit = free / flexible;
            else if (free > 0)
                x = StartOffset(Axis.Horizontal, width + growth * missing);
        }

        foreach (var item in items)
        {
            var size = item.width + growth * item.missing_width + flexible_unit * item.flexible;
            var scale = get_scale(item.child, Axis.Horizontal);
            place(item.child, Axis.Horizontal, x, size, scale, ChildAlignment.X);
            // The next child begins after the scaled size, as that is the room this one takes up
            // on screen.
            x += spacing + scale * size;
        }
    }

    void place_in_columns(float available, float fill)
    {
        var asked = SizeOn(Axis.Horizontal);
        var spacing = get_spacing(Axis.Horizontal, fill);
        var width = get_column_width(float.Lerp(asked.Min, asked.Preferred, fill), spacing);
        var num_columns = get_num_columns(available, width, spacing);
        var start = (float)Padding.Left;
        var free = available - get_run(num_columns);

        if (free > 0)
        {
            var preferred_width = get_column_width(asked.Preferred, preferredSpacing.X);
            var preferred_run = (preferred_width + preferredSpacing.X) * num_columns - preferredSpacing.X;
            // Width and spacing grow by the same part. Two columns of 40 with spacing 10 run to
            // 90, and to 120 at the preferred 50 and 20; with 105 available growth is 0.5, giving
            // 45 and 15.
            var growth = MathF.Min(1, free / (preferred_run - get_run(num_columns)));
            (spacing, width) = (spacing + (preferredSpacing.X - spacing) * growth, width + (preferred_width - width) * growth);
            // get_run reads the local width and spacing, so it now gives the grown run.
            start = StartOffset(Axis.Horizontal, get_run(num_columns));
        }

        for (var i = 0; i < Children.Count; i++)
        {
            var (row, column) = (i / num_columns, i % num_columns);
            var num_in_row = Math.Min(num_columns, Children.Count - row * num_columns);
            // A last row that isn't full is aligned by its own, shorter run.
            var row_start = num_in_row < num_columns ? StartOffset(Axis.Horizontal, get_run(num_in_row)) : start;
            place(Children[i], Axis.Horizontal, row_start + column * (width + spacing), width, scale: 1, ChildAlignment.X);
            childRowsIndexes.Add(row);
        }

        float get_run(int count) => (width + spacing) * count - spacing;
    }

    float get_column_width(float group_width, float spacing)
    {
        var num_per_row = get_num_per_row();
        // A group 340 wide with padding 20, spacing 10 and three per row gives (340 - 20 - 20) / 3
        // = 100.
        return (group_width - PaddingOn(Axis.Horizontal) - spacing * (num_per_row - 1)) / num_per_row;
    }

    /// <summary>
    /// One spacing is added to the room because the last column has none after it: 100 available,
    /// width 30 and spacing 5 give 105 / 35 = 3 columns.
    /// </summary>
    int get_num_columns(float available, float width, float spacing) =>
        width + spacing > 0 ? (int)Math.Clamp((available + spacing + TOLERANCE) / (width + spacing), 1, Children.Count) : Children.Count;

    readonly record struct ITEM(Placement child, float width, float preferred_width, float flexible)
    {
        public float missing_width => MathF.Max(0, preferred_width - width);
    }
}
