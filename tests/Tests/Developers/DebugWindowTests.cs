/*
 * Checks the size and the dragging of the debug window at two window sizes, with raw pointer
 * events from the host and a frame after each stage.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Developers;

public sealed class DebugWindowTests() : GameTest(withAssets: true)
{
    [Theory]
    [InlineData(576, 1024)]
    [InlineData(900, 1200)]
    public void It_takes_its_share_of_any_window_and_follows_the_pointer_without_a_jump(int width, int height)
    {
        World.Screen.Resize(width, height);
        var window = AddRoot("Diagnostics").Add<DEBUG_WINDOW>();
        window.set_size(1024, 200);
        window.set_text("Played 3");
        World.Step();
        var panel = window.Node.Find("Panel")!.Placement;
        // Turned into window pixels, the panel must be half as wide as the window.
        Assert.Equal(width / 2f, panel.Width * panel.SceneScale.X * World.Screen.PixelsPerUnit, precision: 1);

        // Grabs the panel ten pixels right of its middle. That distance must last through the
        // drag: at width 576 the pointer goes from 298 to 378 and the middle to 368.
        var start = new Vector2(width / 2f + 10, height / 2f);
        var way = new Vector2(80, -60);
        Host.Raise(new PointerMoved(start));
        Host.Raise(new PointerPressed(start));
        World.Step();
        Host.Raise(new PointerMoved(start + way));
        World.Step();

        var middle = World.Screen.ToWindow(panel.SceneCentre);
        Assert.Equal(start.X + way.X - 10, middle.X, precision: 1);
        Assert.Equal(start.Y + way.Y, middle.Y, precision: 1);
    }
}
