using System.Numerics;

namespace Kelvo.Game;

/// <summary>Puts its active children into cells of one size, in rows as wide as itself, from the upper left corner on.</summary>
public class GRID_LAYOUT_GROUP : EVERY_FRAME_EDITOR_SCRIPT
{
    public Vector2 cellSize = new(100, 100);
    public Vector2 spacing;

    readonly List<Placement> cells = [];

    /// <summary>Lays out at once if anything is new.</summary>
    public void fit_cells(Vector2 size, Vector2 space_between)
    {
        if (cellSize == size && spacing == space_between)
            return;

        (cellSize, spacing) = (size, space_between);
        force_update();
    }

    public override void update_body()
    {
        CHILD_RECTS.fill(cells, Node);
        var step = cellSize + spacing;
        var num_columns = step.X > 0 ? Math.Max(1, (int)((Placement.Width + spacing.X + .01f) / step.X)) : 1;

        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Pivot = cells[i].AnchorMin = cells[i].AnchorMax = new Vector2(0, 1);
            cells[i].SizeDelta = cellSize;
            cells[i].AnchoredPosition = new Vector2(i % num_columns, -(i / num_columns)) * step;
        }
    }
}

/// <summary>Makes the cells of a grid as large as another rectangle.</summary>
public class ANCHORED_GRID_CELL_WIDTH_HEIGHT : BASE_EDITOR_SCRIPT
{
    public GRID_LAYOUT_GROUP? grid;
    public Placement? guide;

    public override void update_body()
    {
        if (grid != null && guide != null)
            grid.fit_cells(guide.Size, grid.spacing);
    }
}
