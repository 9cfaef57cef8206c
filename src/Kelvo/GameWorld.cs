using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo;

/// <summary>An engine that knows the game.</summary>
public static class GameWorld
{
    public static World Make(Host host, AssetFolder assets)
    {
        var world = new World(host, assets);
        world.Files.Classes.Add(typeof(ENGINE).Assembly);
        ENGINE.world = world;
        return world;
    }
}
