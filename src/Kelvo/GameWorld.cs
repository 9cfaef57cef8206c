using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo;

/// <summary>An engine that knows the game.</summary>
public static class GameWorld
{
    /// <summary>With this one the game begins.</summary>
    public const string FirstScene = "Assets/Scenes/Bootstrap";

    /// <summary>The volumes of the game fit each other but are low: this makes a round as loud as other games, -18 LUFS.</summary>
    const float Gain = 2.9f;

    public static World Make(Host host, AssetFolder assets)
    {
        var world = new World(host, assets) { Sounds = { Gain = Gain } };
        world.Files.Classes.Add(typeof(ENGINE).Assembly);
        SCENE_ASSET_REFERENCE.make_known(world);
        world.Files.Readers.Add("Questions/", ".csv", address => new QUESTION_DATA().load_questions_file(Path.GetFileName(address)));
        world.Files.Readers.Add("Stats/", ".json", TUTORIAL_DATA.load_infos);
        world.Files.Readers.Add(FIRST_START.JSON_FILE_PATH, ".json", _ => FIRST_START.load_config());
        return world;
    }

    /// <summary>
    /// Makes the engine beside other work, and has it read the game's first scene. The thread is its own and ends with that:
    /// whatever one of the pool did next would think that it played this game.
    /// </summary>
    public static Task<World> MakeSoon(Host host, AssetFolder assets)
    {
        // Before the drawing library reads the first font it looks through all fonts of a Linux machine, which takes longest.
        _ = Task.Run(() => SKFontManager.Default);

        return Task.Factory.StartNew(
            () =>
            {
                var world = Make(host, assets);
                world.Files.Prepare(FirstScene);
                return world;
            },
            CancellationToken.None, TaskCreationOptions.LongRunning | TaskCreationOptions.RunContinuationsAsynchronously, TaskScheduler.Default);
    }

    /// <summary>Has the theatre show beside the game where the window is wider.</summary>
    public static void ShowSides(World world) => world.Scenes.Keep(world.Files.Create("WindowSides"));
}
