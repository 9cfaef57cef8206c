namespace Kelvo.Game;

/// <remarks>The map follows the face that walks on, and the pages of the stages. The globe turns with it.</remarks>
public partial class MAP
{
    protected override void OnStep()
    {
        base.OnStep();

        if (avatar.animating)
            centre_point_in_viewport(avatar.Node.Placement.AnchoredPosition.X);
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
