using System.Globalization;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests;

/// <summary>
/// For tests of single pieces of the game: each gets a fresh engine behind <see cref="ENGINE.world"/>. The game has only one such
/// place, so each class of tests has a copy of the game to itself: see <see cref="FreshGames"/>.
/// </summary>
public abstract class GameTest
{
    /// <param name="withAssets">Scenes, texts and pictures are those that are shipped; otherwise there are none.</param>
    protected GameTest(bool withAssets = false)
    {
        var dataFolder = Path.Combine(AppContext.BaseDirectory, "data", GetType().FullName!);
        ClearAway(dataFolder);
        Host = new HeadlessHost(dataFolder);
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-GB");
        World = GameWorld.Make(Host, withAssets ? AssetFolder.OfProgram() : new AssetFolder("none"));
    }

    protected HeadlessHost Host { get; }

    protected World World { get; }

    /// <summary>Each test finds a machine on which the game has never run, and nobody from the last one who still listens.</summary>
    static void ClearAway(string dataFolder)
    {
        ENGINE.world?.End();
        SOUND_MANAGER.set_sound_manager(null);
        PROWLER_CONTENT_MANAGER.init([]);
        if (Directory.Exists(dataFolder))
            Directory.Delete(dataFolder, recursive: true);
        Directory.CreateDirectory(dataFolder);
    }
}
