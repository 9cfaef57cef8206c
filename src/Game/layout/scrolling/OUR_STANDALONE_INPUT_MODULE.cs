namespace Kelvo.Game;

/// <summary>Tells which object a touch drags. On a desktop the left button of the mouse is the first touch, and there is no other.</summary>
public class OUR_STANDALONE_INPUT_MODULE
{
    public const int FIRST_TOUCH = 0;

    /// <summary>Whether the touch that was asked for last began in this frame.</summary>
    public bool pressed_this_frame { get; private set; }

    /// <summary>Whether it ended in this frame.</summary>
    public bool released_this_frame { get; private set; }

    public Node? get_dragged_game_object(int touch)
    {
        var pointer = touch == FIRST_TOUCH ? ENGINE.world.Input.Pointer.State : null;
        pressed_this_frame = pointer is { WentDown: true };
        released_this_frame = pointer is { WentUp: true };
        return pointer?.Dragged;
    }
}
