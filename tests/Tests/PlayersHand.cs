using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests;

/// <summary>Moves the pointer to the middle of an object, wherever that is seen, and presses it.</summary>
static class PlayersHand
{
    /// <param name="share">How far from its left edge to its right one.</param>
    public static void Click(this World world, Node node, float share = 0.5f)
    {
        world.Touch(node, share);
        world.Step();
    }

    /// <summary>Ends with the frame of the press; with the next one the pointer is up again.</summary>
    public static void Touch(this World world, Node node, float share = 0.5f)
    {
        var host = (HeadlessHost)world.Host;
        var place = node.Placement;
        var aside = Vector2.TransformNormal(new Vector2(place.Width * (share - 0.5f), 0), place.ToScene);
        var position = world.Screen.ToWindow(place.SceneCentre + aside);
        host.Raise(new PointerMoved(position));
        host.Raise(new PointerPressed(position));
        world.Step();
        host.Raise(new PointerReleased(position));
    }
}
