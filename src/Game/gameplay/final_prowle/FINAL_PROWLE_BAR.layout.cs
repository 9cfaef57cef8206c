namespace Kelvo.Game;

/// <remarks>
/// All steps are equally wide and fill the bar. A new one grows out of its right end while the others make room; until then
/// the bar shows a number of steps that is not whole.
/// </remarks>
public partial class FINAL_PROWLE_BAR
{
    /// <summary>Between two steps, as a share of a step.</summary>
    const float GAP = 0.11f;

    const float GROWING_SECONDS = 0.17f;

    // They stand over the newest step of each side.
    public SMALL_PORTRAIT blue_marker = null!;
    public SMALL_PORTRAIT red_marker = null!;

    /// <summary>Lies where the step stood that is pushed away.</summary>
    public Node pushed_step = null!;

    float shown_num_steps;

    float width => blue_step.Parent!.Placement.Width;

    float step_width => width / (shown_num_steps + GAP * (shown_num_steps - 1));

    void grow()
    {
        shown_num_steps = Math.Min(steps.num_blue_steps, shown_num_steps + World.Clock.FrameSeconds / GROWING_SECONDS);
        lay_out();
    }

    void lay_out()
    {
        lay_out(blue_steps);
        lay_out(red_steps);
        set_over(blue_marker, blue_steps);
        set_over(red_marker, red_steps);
    }

    void lay_out(List<FINAL_PROWLE_BAR_STEP> steps)
    {
        for (var i = 0; i < steps.Count; i++)
        {
            var placement = steps[i].Placement;
            var start = Math.Min(i * (1 + GAP) * step_width, width);
            placement.OffsetMin = placement.OffsetMin with { X = start };
            placement.OffsetMax = placement.OffsetMax with { X = Math.Min(start + step_width, width) };
        }
    }

    void push_away(FINAL_PROWLE_BAR_STEP step)
    {
        pushed_step.Placement.ScenePosition = step.Placement.SceneCentre;
        step.Node.Destroy();
        lay_out();
    }

    static void set_over(SMALL_PORTRAIT marker, List<FINAL_PROWLE_BAR_STEP> steps)
    {
        UTILITIES.set_object_visible(marker, steps.Count > 0);

        if (steps.Count > 0)
            marker.Placement.ScenePosition = marker.Placement.ScenePosition with { X = steps[^1].Placement.SceneCentre.X };
    }
}
