/*
 * Builds a world on a headless host, opens the scene, steps the world a set number of times and
 * saves one frame as a PNG. The outer Take owns the data folder and the inner one all that uses
 * it, so world and backend are disposed before a temporary folder is deleted. A folder named in
 * the options stays.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using SkiaSharp;

namespace Kelvo;

/// <summary>Runs one scene for a while, without a window, and draws it into a file.</summary>
static class SceneShot
{
    public static int Take(Options options, AssetFolder assets)
    {
        var folder = options.Data ?? Directory.CreateTempSubdirectory("kelvo-shot-").FullName;
        try
        {
            return Take(options, assets, folder);
        }
        finally
        {
            if (options.Data == null)
                Directory.Delete(folder, recursive: true);
        }
    }

    static int Take(Options options, AssetFolder assets, string folder)
    {
        var host = new HeadlessHost(folder, cacheFolder: Path.Combine(Path.GetTempPath(), "kelvo-shot-cache"));
        using var world = GameWorld.Make(host, assets);
        var failed = false;
        world.Log.Written += (level, line) =>
        {
            // One logged error is enough for exit code 1, but the picture is still written.
            failed |= level == LogLevel.Error;
            Console.Error.WriteLine(line);
        };
        var (width, height) = options.Size ?? (1152, 2048);
        world.Screen.Resize(width, height);
        GameWorld.ShowSides(world);
        using var backend = new LocalBackend(world);
        SingleScene.Open(world, options.Scene ?? "Assets/Scenes/Menus");
        // Because of <=, one step runs even when After is 0; the scene is only posted by Open and
        // needs steps to load.
        for (var step = 0; step <= options.After * Clock.StepsPerSecond; step++)
            world.Step();

        using var painter = new FramePainter(world);
        using var picture = painter.TakePicture();
        using var file = File.Create(options.Shot!);
        picture.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
        return failed ? 1 : 0;
    }
}
