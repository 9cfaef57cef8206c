/*
 * Tests what a touch drags and how far it must move before it counts as a drag. The first test
 * asks the same input module once a frame, because it tells a press or release only in the frame
 * in which it happens. The second checks that a drag threshold set by a component goes away with
 * its node.
 */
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
        // The touch hits the handle, but the answer is the slider above it.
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

    /// <summary>
    /// 20 is the least: 96 dots an inch and an unknown 0 both keep it, while 400 raise it to 30.
    /// </summary>
    [Theory]
    [InlineData(530, 40)]
    [InlineData(400, 30)]
    [InlineData(96, 20)]
    [InlineData(0, 20)]
    public void On_a_fine_screen_it_takes_more_to_drag_for_as_long_as_the_scene_is_there(float dotsPerInch, float threshold)
    {
        World.Screen.DotsPerInch = dotsPerInch;
        var node = new Node(World, "threshold");
        node.Add<DRAG_THRESHOLD_PPI>();
        node.MoveTo(World.Scenes.Active);
        World.Step();
        Assert.Equal(threshold, World.Input.Pointer.DragThreshold);

        node.Destroy();
        World.Step();
        Assert.Equal(20, World.Input.Pointer.DragThreshold);
    }
}
