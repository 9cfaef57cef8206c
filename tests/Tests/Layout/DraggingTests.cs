using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class DraggingTests : GameTest
{
    [Fact]
    public void The_first_touch_tells_what_it_drags_until_it_ends()
    {
        var slider = new Node(World, "slider") { Placement = { Size = new Vector2(400, 100) } };
        slider.Add<Canvas>();
        slider.MoveTo(World.Scenes.Active);
        var handle = new Node(World, "handle", slider) { Placement = { Size = new Vector2(400, 100) } };
        handle.Add(new Box { IsHitTestable = true });
        slider.Add<Slider>();
        var module = new OUR_STANDALONE_INPUT_MODULE();

        Assert.Equal((null, false, false), Ask(touch: 0));
        Host.Raise(new PointerPressed(World.Screen.ToWindow(Vector2.Zero)));
        Assert.Equal((slider, true, false), Ask(touch: 0));
        Assert.Equal((slider, false, false), Ask(touch: 0));
        Assert.Equal((null, false, false), Ask(touch: 1));
        Host.Raise(new PointerReleased(World.Screen.ToWindow(Vector2.Zero)));
        Assert.Equal((null, false, true), Ask(touch: 0));

        (Node? Dragged, bool Pressed, bool Released) Ask(int touch)
        {
            World.Step();
            return (module.get_dragged_game_object(touch), module.pressed_this_frame, module.released_this_frame);
        }
    }
}
