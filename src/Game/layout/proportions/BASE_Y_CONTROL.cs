namespace Kelvo.Game;

/// <summary>Lays something out by the width of a rectangle.</summary>
public abstract class BASE_Y_CONTROL : BASE_EDITOR_SCRIPT
{
    /// <summary>Only measured, never written.</summary>
    public Placement? targetRect;

    public override void update_body() => apply_y_position();

    public abstract void apply_y_position();
}
