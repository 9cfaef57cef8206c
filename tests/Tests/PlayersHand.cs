using Kelvo.Engine;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests;

/// <summary>Moves the pointer to the middle of an object, wherever that is seen, and presses it.</summary>
static class PlayersHand
{
    public static void Click(this World world, Node node)
    {
        world.Touch(node);
        world.Step();
    }

    /// <summary>Ends with the frame of the press; with the next one the pointer is up again.</summary>
    public static void Touch(this World world, Node node)
    {
        var host = (HeadlessHost)world.Host;
        var position = world.Screen.ToWindow(node.Placement.SceneCentre);
        host.Raise(new PointerMoved(position));
        host.Raise(new PointerPressed(position));
        world.Step();
        host.Raise(new PointerReleased(position));
    }
}
