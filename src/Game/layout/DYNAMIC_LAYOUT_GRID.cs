using System.Numerics;

namespace Kelvo.Game;

/// <summary>Lets its targets flow from left to right into rows as wide as itself.</summary>
public class DYNAMIC_LAYOUT_GRID : BASE_EDITOR_SCRIPT
{
    // Kept free in each cell, so that rounding never pushes the last one of a row into the next.
    const float CELL_MARGIN = 0.1f;
    const float SCALE_STEP = 0.05f;
    const float SMALLEST_SCALE = 0.3f;

    /// <summary>The targets are all active children.</summary>
    public bool fillWithChildren;
    public List<Placement> targets = [];
    public float gaps;

    /// <summary>About how wide the targets should be: it decides how many stand in a row.</summary>
    public float targetWidth;

    /// <summary>Make them exactly so wide that they fill their row.</summary>
    public bool setTargetWidths;
    public bool resizeHeight;

    /// <summary>Make the grid as wide as its targets while there are fewer than <see cref="ifLessThan"/>.</summary>
    public bool resizeWidthIfLessThan;
    public int ifLessThan;
    public float normalWidth;

    /// <summary>Lays out at once: when the call returns, every target has its place and the grid its size.</summary>
    public void apply_layout()
    {
        if (fillWithChildren)
            fill_with_children();

        if (targets.Count == 0)
            return;

        if (setTargetWidths)
            set_target_widths();

        var (total_width, height) = place_targets();

        if (resizeHeight)
            Placement.size_y = height;

        if (resizeWidthIfLessThan)
        {
            var width = targets.Count < ifLessThan ? total_width + gaps * (targets.Count - 1) : normalWidth;
            Placement.size_x = width;
        }
    }

    public override void update_body() => apply_layout();

    /// <summary>
    /// The same in the middle of the place around it: more than a few targets become smaller, until there is room for so many
    /// in a row that all can be seen.
    /// </summary>
    public void apply_layout_to_fit()
    {
        var place = Node.Parent!.Placement;

        for (var scale = 1f; scale > SMALLEST_SCALE; scale -= SCALE_STEP)
        {
            apply_layout(place.Width / scale);
            Placement.Scale = new(scale);

            if (Placement.Width * scale <= place.Width && Placement.Height * scale <= place.Height)
                break;
        }

        // The rows stand in the middle, however many there are room for.
        apply_layout(targets.Select(target => target.AnchoredPosition.X + target.Width).DefaultIfEmpty().Max());
    }

    public void fill_with_children() => CHILD_RECTS.fill(targets, Node);

    void apply_layout(float width)
    {
        normalWidth = width;
        Placement.size_x = width;
        apply_layout();
    }

    void set_target_widths()
    {
        var num_columns = Math.Max(1, MathF.Round((Placement.Width - gaps) / targetWidth));
        var cell_width = (Placement.Width - gaps * (num_columns - 1)) / num_columns - CELL_MARGIN;

        foreach (var target in targets.Where(target => target.Node.ActiveSelf))
            target.size_x = cell_width;
    }

    (float total_width, float height) place_targets()
    {
        var (total_width, row_height) = (0f, 0f);
        var place = Vector2.Zero;

        foreach (var target in targets.Where(target => target.Node.ActiveSelf))
        {
            var size = target.Size * target.Scale;
            total_width += size.X;
            row_height = Math.Max(row_height, size.Y);

            if (place.X + size.X > Placement.Width)
            {
                place = new Vector2(0, place.Y + row_height + gaps);
                row_height = size.Y;
            }

            target.Pivot = target.AnchorMin = target.AnchorMax = new Vector2(0, 1);
            target.AnchoredPosition = place with { Y = -place.Y };
            place.X += size.X + gaps;
        }

        return (total_width, place.Y + row_height);
    }
}
