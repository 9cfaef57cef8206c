namespace Kelvo.Game;

/// <summary>Chooses its value by the shape of the screen, which is its width divided by its height.</summary>
public class DYNAMIC_LAYOUT_TOOL_ASPECTS : RECT_BREAKPOINT_TOOL
{
    public List<float>? baseValues;

    public float rootAspect => SCREEN_ASPECT.get(World.Screen, invertForLandscape);

    protected override List<float>? breakpoints => baseValues;

    protected override float measure => rootAspect;
}

/// <summary>The same for animations, which move the values of the table one by one.</summary>
public class DYNAMIC_LAYOUT_TOOL_ASPECTS_ANIMATED : DYNAMIC_LAYOUT_TOOL_ASPECTS
{
    public float newRef00;
    public float newRef01;
    public float newRef02;
    public float newRef03;
    public float newRef04;
    public float newRef05;
    public float newRef06;
    public float newRef07;
    public float newRef08;
    public float newRef09;

    public override void update_body()
    {
        take_values(newRef00, newRef01, newRef02, newRef03, newRef04, newRef05, newRef06, newRef07, newRef08, newRef09);
        base.update_body();
    }
}
