using System.Globalization;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests;

/// <summary>For tests of single pieces of the game: each has an engine of its own, on a machine on which the game has never run.</summary>
public abstract class GameTest : IDisposable
{
    /// <param name="withAssets">Scenes, texts and pictures are those that are shipped; otherwise there are none.</param>
    protected GameTest(bool withAssets = false)
    {
        var dataFolder = Path.Combine(AppContext.BaseDirectory, "data", GetType().FullName!);
        if (Directory.Exists(dataFolder))
            Directory.Delete(dataFolder, recursive: true);
        Directory.CreateDirectory(dataFolder);
        Host = new HeadlessHost(dataFolder, cacheFolder: DrawingCache.Folder);
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-GB");
        World = GameWorld.Make(Host, withAssets ? AssetFolder.OfProgram() : new AssetFolder("none"));
    }

    protected HeadlessHost Host { get; }

    protected World World { get; }

    public virtual void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>An object of its own, in the scene that is there.</summary>
    protected Node AddRoot(string name = "")
    {
        var node = new Node(World, name);
        node.MoveTo(World.Scenes.Active);
        return node;
    }
}
