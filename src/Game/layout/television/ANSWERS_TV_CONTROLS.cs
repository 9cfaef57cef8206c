/*
 * Presses the button on the same object when the remote's stick is pushed in the one direction set
 * here. TV_CONTROLS asks for the conditions and calls update_body in each frame in which they
 * hold.
 */
using Kelvo.Engine.Controls;
using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <summary>Each answer has a direction of its own, which takes it at once.</summary>
public class ANSWERS_TV_CONTROLS : TV_CONTROLS
{
    public AXIS_NAME axis_name;
    public AXIS_SIGN axis_sign;

    public enum AXIS_NAME
    {
        Horizontal,
        Vertical,
    }

    public enum AXIS_SIGN
    {
        Positive,
        Negative,
    }

    int axis_value => axis_sign == AXIS_SIGN.Positive ? 1 : -1;

    protected override bool component_is_active_and_enabled() =>
        Node.Get<Button>() is { CanTakeFocus: true } button && World.Input.IsInReach(button);

    /// <summary>
    /// The same key that update_body waits for is claimed here, so that it doesn't also move the
    /// focus.
    /// </summary>
    protected override bool uses(Key key) => key == UTILITIES.get_tv_controller_key(axis_name, axis_value);

    protected override void update_body()
    {
        if (UTILITIES.is_tv_controller_axis_active(axis_name, axis_value))
            trigger(trigger_down_event: true);
    }
}
