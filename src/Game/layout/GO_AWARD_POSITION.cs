namespace Kelvo.Game;

/// <summary>Makes a rectangle reach from where a reward lies to where it flies.</summary>
public class GO_AWARD_POSITION : EVERY_FRAME_EDITOR_SCRIPT
{
    public Placement? start_position;
    public Placement? target;

    public override void update_body() => set_award_positions();

    public void set_award_positions()
    {
        if (start_position != null && target != null)
            UTILITIES.set_award_path(start_position, UTILITIES.get_world_position(target), target.SceneScale.X);
    }
}
