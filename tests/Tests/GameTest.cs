using System.Globalization;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests;

/// <summary>
/// For tests of single pieces of the game: each gets a fresh engine behind <see cref="ENGINE.world"/>. The game has only
/// one such place, so these tests run one after another.
/// </summary>
[Collection("Pieces of the game")]
public abstract class GameTest
{
    protected GameTest(string dataFolder = "unused")
    {
        Host = new HeadlessHost(dataFolder);
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-GB");
        ENGINE.world = World = new World(Host, new AssetFolder("none"));
    }

    protected HeadlessHost Host { get; }

    protected World World { get; }
}
