using Kelvo.Engine.Controls;
using Kelvo.Engine.Hosts;
using static Kelvo.Game.ANSWERS_TV_CONTROLS;

namespace Kelvo.Game;

/// <summary>Scrolls a list as long as the object is selected and the stick is held up or down.</summary>
public class SCROLL_VIEW_TV_CONTROLS : TV_CONTROLS
{
    const float BEYOND_END = 0.01f;

    public ScrollView? scrollRect;
    public float acceleration = 0.02f;
    public float maxSpeed = 0.02f;
    public float deceleration = 0.03f;

    /// <summary>How much of the list goes by in a frame. There is one stick, so all lists share it.</summary>
    static readonly SHARED<float> speed = new();

    protected override bool component_is_active_and_enabled() => World.Input.Focus.Current == Node && scrollRect is { Range.Y: > 0 };

    protected override bool uses(Key key) => key is Key.Up or Key.Down;

    protected override void update_body()
    {
        var range = scrollRect!.Range.Y;
        var position = 1 - scrollRect.Offset.Y / range + speed.value;
        scrollRect.Offset = scrollRect.Offset with { Y = (1 - position) * range };

        var stick = UTILITIES.get_tv_controller_axis(AXIS_NAME.Vertical);
        var has_room = stick < 0 ? position > -BEYOND_END : position < 1 + BEYOND_END;

        if (stick == 0)
            speed.value -= Math.Clamp(speed.value, -deceleration * World.Clock.FrameSeconds, deceleration * World.Clock.FrameSeconds);
        else if (has_room && MathF.Abs(speed.value) < maxSpeed)
            speed.value += stick * acceleration * World.Clock.FrameSeconds;
    }
}
