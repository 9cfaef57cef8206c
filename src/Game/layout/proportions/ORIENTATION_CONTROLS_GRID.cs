using System.Numerics;
using Kelvo.Engine.Layout;

namespace Kelvo.Game;

/// <summary>Gives a grid cells and columns that suit the number of its items, and makes it as large as they are.</summary>
public class ORIENTATION_CONTROLS_GRID : BASE_EDITOR_SCRIPT
{
    public List<Node> gridItems = [];

    /// <summary>The first entry counts while one item is on, the second while two are.</summary>
    public List<int> portraitColumns = [];
    public List<float> portraitWidths = [];
    public List<int> landscapeColumns = [];
    public List<float> landscapeWidths = [];

    /// <summary>The space between two cells, as a share of their width.</summary>
    public float spacingWidthFraction = .1f;

    public override void update_body() => apply_changes();

    public void apply_changes()
    {
        var (columns, widths) = UTILITIES.is_in_portrait_mode() ? (portraitColumns, portraitWidths) : (landscapeColumns, landscapeWidths);
        var last = ACTIVE_CHILDREN.count(gridItems) - 1;

        if (last < 0 || last >= columns.Count || last >= widths.Count || columns[last] < 1 || Node.GetBelow<AspectRatio>() is not { Ratio: > 0 } shape)
            return;

        var cell = new Vector2(widths[last], widths[last] / shape.Ratio);
        var spacing = cell.X * spacingWidthFraction;
        var num_rows = (last + 1) / columns[last];
        Placement.SizeDelta = new Vector2(spacing * (columns[last] - 1) + cell.X * columns[last], cell.Y * num_rows + spacing * last);
        Node.Get<GRID_LAYOUT_GROUP>()?.fit_cells(cell, new Vector2(spacing));
    }
}
