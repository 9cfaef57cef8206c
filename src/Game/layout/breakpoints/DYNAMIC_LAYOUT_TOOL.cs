namespace Kelvo.Game;

/// <summary>Chooses its value by the width of the screen.</summary>
public class DYNAMIC_LAYOUT_TOOL : RECT_BREAKPOINT_TOOL
{
    public List<float>? baseWidths;

    public float rootRectWidth => invertForLandscape ? Math.Min(root_rect.Width, root_rect.Height) : root_rect.Width;

    protected override List<float>? breakpoints => baseWidths;

    protected override float measure => rootRectWidth;
}

/// <summary>The same for animations, which move the first values of the table one by one.</summary>
public class DYNAMIC_LAYOUT_TOOL_INTS : DYNAMIC_LAYOUT_TOOL
{
    public float newRef01;
    public float newRef02;
    public float newRef03;
    public float newRef04;
    public float newRef05;

    public override void update_body()
    {
        take_values(newRef01, newRef02, newRef03, newRef04, newRef05);
        base.update_body();
    }
}
