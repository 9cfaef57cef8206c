namespace Kelvo.Game;

/// <remarks>
/// The map follows whatever the player looks at: the face that walks on, the place that the keyboard has reached, the page of
/// a stage. The globe turns with it.
/// </remarks>
public partial class MAP
{
    const float SCROLL_SECONDS = 0.3f;

    Node? focused_place;

    protected override void OnStep()
    {
        base.OnStep();

        if (avatar.animating)
            centre_point_in_viewport(avatar.Node.Placement.AnchoredPosition.X);

        follow_keyboard();
    }

    void follow_keyboard()
    {
        var focus = World.Input.Focus;

        if (focus.Current == focused_place)
            return;

        focused_place = focus.Current;

        if (focus.IsLedByKeys && focused_place?.GetAbove<LEVEL_STEP>() is { } step)
            scroll_to(step);
    }

    void scroll_to(LEVEL_STEP step)
    {
        var x = scroll_rect.Viewport.Width / 2 - scroll_rect.Content.AnchoredPosition.X;
        StartRoutine(UTILITIES.ease_float_smoother_step(x, step.anchored_position.X, SCROLL_SECONDS, null, centre_point_in_viewport));
    }

    /// <summary>So the player comes back to the stage that was looked at last.</summary>
    void on_stage_selection_page_position_changed(float page_position)
    {
        // The pages also tell where they lie before anybody looks at them.
        if (Node.IsActive)
            return;

        var last_stage = map_stages.stageLevels.Length - 1;
        var position = Math.Clamp(page_position, 0, last_stage);
        var (x, next_x) = (get_x((int)position), get_x(Math.Min((int)position + 1, last_stage)));
        centre_point_in_viewport(float.Lerp(x, next_x, position - (int)position));

        float get_x(int stage) => map_stages.stageLevels[stage].anchored_position.X;
    }

    void centre_point_in_viewport(float x)
    {
        UTILITIES.centre_item_in_viewport_horizontally(x, scroll_rect.Viewport, scroll_rect.Content);
        map_stages.rotate_earth();
    }
}
