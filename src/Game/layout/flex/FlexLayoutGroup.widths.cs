using Kelvo.Engine.Layout;

namespace Kelvo.Game;

// How wide the group would like to be.
public sealed partial class FlexLayoutGroup
{
    float maxMin;
    float maxPreferred;

    protected override LayoutSize CalculateLayoutInputHorizontal()
    {
        var sizes = Children.Select(child => GetChildSizes(child, Axis.Horizontal) * get_scale(child, Axis.Horizontal)).ToArray();
        maxMin = sizes.Select(size => size.Min).DefaultIfEmpty().Max();
        maxPreferred = sizes.Select(size => size.Preferred).DefaultIfEmpty().Max();

        var num_gaps = Math.Max(0, sizes.Length - 1);
        var min = sizes.Sum(size => size.Min) + num_gaps * smallest_spacing.X;
        var preferred = MathF.Max(min, sizes.Sum(size => size.Preferred) + num_gaps * preferredSpacing.X);

        if (rows > 1 || forceAllWidthsEqual)
        {
            min = CalcWidthForPrefferedRows([.. sizes.Select(size => size.Min)], smallest_spacing.X, maxMin, min);
            preferred = CalcWidthForPrefferedRows([.. sizes.Select(size => size.Preferred)], preferredSpacing.X, maxPreferred, preferred);
        }

        var padding = PaddingOn(Axis.Horizontal);
        return new LayoutSize(min + padding, preferred + padding, sizes.Sum(size => size.Flexible));
    }

    /// <param name="total">All widths with their spaces, in one row.</param>
    float CalcWidthForPrefferedRows(float[] widths, float spacing, float largest, float total) =>
        widths.Length == 0 ? 0
        : forceAllWidthsEqual ? MathF.Max(largest, (spacing + total) / widths.Length * get_num_per_row() - spacing)
        : get_width_of_balanced_rows(widths, spacing, largest, total);

    int get_num_per_row() => (rows + Children.Count - 1) / rows;

    // Fills the rows one after the other. Where one ends, the rows to come may have too much left to hold: then the child at
    // the break still goes into this row, or all rows become wider.
    float get_width_of_balanced_rows(float[] widths, float spacing, float largest, float total)
    {
        var target = MathF.Max(total / rows, largest);
        var remaining = total;
        var rows_left = rows - 1;

        for (var i = 0; i < widths.Length; rows_left--)
        {
            var row = 0f;

            do
                row += take(i++);
            while (i < widths.Length && row + widths[i] + spacing <= target);

            if (i == widths.Length)
                break;

            var excess = remaining - rows_left * target;
            var overflow = widths[i] + spacing - (target - row);

            if (excess > overflow)
                target = row + take(i++);
            else if (excess > 0)
                target += excess;
        }

        return target - spacing;

        float take(int child)
        {
            remaining -= widths[child] + spacing;
            return widths[child] + spacing;
        }
    }
}
