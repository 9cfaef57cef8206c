using Kelvo.Engine.Hosts;
using static Kelvo.Game.ANSWERS_TV_CONTROLS;

namespace Kelvo.Game;

/// <remarks>The stick of a remote control. It arrives as the arrow keys.</remarks>
public partial class UTILITIES
{
    /// <summary>Whether the stick has just been pushed that way.</summary>
    /// <param name="value">1 for right or up, -1 for left or down.</param>
    public static bool is_tv_controller_axis_active(AXIS_NAME axis, int value) =>
        is_tv_version() && ENGINE.world.Input.Keyboard.WasPressed(get_tv_controller_key(axis, value));

    /// <summary>Where the stick is held now: -1, 0 or 1.</summary>
    public static int get_tv_controller_axis(AXIS_NAME axis)
    {
        int held(int value) => ENGINE.world.Input.Keyboard.IsHeld(get_tv_controller_key(axis, value)) ? value : 0;
        return is_tv_version() ? held(1) + held(-1) : 0;
    }

    public static Key get_tv_controller_key(AXIS_NAME axis, int value) => axis == AXIS_NAME.Horizontal
        ? value > 0 ? Key.Right : Key.Left
        : value > 0 ? Key.Up : Key.Down;
}
