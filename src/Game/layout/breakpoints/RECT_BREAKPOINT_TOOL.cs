using System.Numerics;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Writes its value to the rectangle of its own object, and to the grid, label and image there.</summary>
public abstract class RECT_BREAKPOINT_TOOL : BREAKPOINT_TOOL
{
    public bool scaleTool;
    public bool xTool;
    public bool yTool;
    public bool widthTool;
    public bool heightTool;
    public bool gridCellWidth;
    public bool gridCellHeight;
    public bool richTextFontSize;
    public bool anchorMinX;
    public bool anchorMinY;
    public bool anchorMaxX;
    public bool anchorMaxY;
    public bool pivotX;
    public bool pivotY;
    public bool offsetMinX;
    public bool offsetMinY;
    public bool offsetMaxX;
    public bool offsetMaxY;

    /// <summary>Above a half the image is shown.</summary>
    public bool imageEnabled;

    public override void apply_new_values()
    {
        Placement.write(newValue, scaleTool, xTool, yTool, widthTool, heightTool);

        if (Node.Get<GRID_LAYOUT_GROUP>() is { } grid)
            grid.fit_cells(replace(grid.cellSize, gridCellWidth, gridCellHeight), grid.spacing);

        if (richTextFontSize && Node.Get<Label>() is { } label)
            label.Size = newValue;

        Placement.AnchorMin = replace(Placement.AnchorMin, anchorMinX, anchorMinY);
        Placement.AnchorMax = replace(Placement.AnchorMax, anchorMaxX, anchorMaxY);
        Placement.Pivot = replace(Placement.Pivot, pivotX, pivotY);

        // These are worked out from the size: to write them back as they were could already change it a little.
        if (offsetMinX || offsetMinY)
            Placement.OffsetMin = replace(Placement.OffsetMin, offsetMinX, offsetMinY);
        if (offsetMaxX || offsetMaxY)
            Placement.OffsetMax = replace(Placement.OffsetMax, offsetMaxX, offsetMaxY);

        if (imageEnabled && Node.Get<Image>() is { } image)
            image.Enabled = newValue > .5f;
    }

    Vector2 replace(Vector2 old, bool x, bool y) => new(x ? newValue : old.X, y ? newValue : old.Y);
}
