using System.Diagnostics;
using System.Globalization;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts.Window;

namespace Kelvo.Benchmarks;

/// <summary>How long it takes from the start of a program until its window shows something, each time in a new process.</summary>
static class FirstPicture
{
    public const string Command = "first-picture";
    const int Starts = 7;

    /// <param name="scene">Empty for a window without a game.</param>
    public static double Measure(string scene)
    {
        var times = Enumerable.Range(0, Starts).Select(_ => Start(scene)).Order().ToArray();
        return times[Starts / 2];
    }

    /// <summary>In the new process: opens the window and writes how many milliseconds the process is old.</summary>
    public static void Show(string scene)
    {
        var host = new DesktopHost(Path.Combine(Path.GetTempPath(), "kelvo-benchmark"));
        using var window = new GameWindow(new WindowSettings("Benchmark", (607, 1080)));
        var world = scene == "" ? new World(host, new AssetFolder("none")) : GameWorld.Make(host, AssetFolder.OfProgram());
        window.Show(world);
        for (var load = scene == "" ? null : world.Scenes.Load(scene); load is { IsDone: false };)
            world.Step();
        window.Draw();
        using var process = Process.GetCurrentProcess();
        Console.WriteLine((DateTime.Now - process.StartTime).TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    static double Start(string scene)
    {
        var start = new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet")
        {
            ArgumentList = { typeof(FirstPicture).Assembly.Location, Command, scene },
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen" },
        };
        using var process = Process.Start(start)!;
        return double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
    }
}
