namespace Kelvo.Game;

/// <summary>Makes a rectangle reach from where a reward lies to the icon of the top bar to which it flies.</summary>
public class TOP_BAR_AWARD_POSITION : Component
{
    public Placement? start_position;

    /// <summary>"gold", "cash" or "xp".</summary>
    public string target = "";

    public void set_award_positions()
    {
        if (start_position == null || TOP_BAR.get() is not { } top_bar)
            return;

        UTILITIES.set_award_path(start_position, top_bar.get_icon_world_position(target), top_bar.get_icon_world_scale(target).X);
    }

    public void set_start_and_end_positions(Placement new_start_position)
    {
        start_position?.ScenePosition = new_start_position.ScenePosition;

        set_award_positions();
    }

    protected override void OnEnabled() => set_award_positions();
}
