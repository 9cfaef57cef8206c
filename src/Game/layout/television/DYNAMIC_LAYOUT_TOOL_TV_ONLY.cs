namespace Kelvo.Game;

/// <summary>Gives the rectangle another scale, place or size on a television.</summary>
public class DYNAMIC_LAYOUT_TOOL_TV_ONLY : BASE_EDITOR_SCRIPT
{
    // What the value is written to.
    public bool scaleTool;
    public bool xTool;
    public bool yTool;
    public bool widthTool;
    public bool heightTool;

    public float originalValue;
    public float tvValue;

    public override void update_body() =>
        Placement.write(UTILITIES.is_tv_version() ? tvValue : originalValue, scaleTool, xTool, yTool, widthTool, heightTool);
}
