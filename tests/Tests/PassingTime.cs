using Kelvo.Engine;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests;

/// <summary>Lets time pass in a world as fast as it can, and the player's hand do something in it.</summary>
static class PassingTime
{
    public static void Run(this World world, double seconds) => world.Step((int)Math.Round(seconds * Clock.StepsPerSecond));

    public static void Step(this World world, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
            world.Step();
    }

    /// <summary>Presses the pointer on the middle of a node for one frame.</summary>
    public static void Click(this World world, Node node)
    {
        var host = (HeadlessHost)world.Host;
        var position = world.Screen.ToWindow(node.Placement.SceneCentre);
        host.Raise(new PointerMoved(position));
        host.Raise(new PointerPressed(position));
        world.Step();
        host.Raise(new PointerReleased(position));
        world.Step();
    }
}
