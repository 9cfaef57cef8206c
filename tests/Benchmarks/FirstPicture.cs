/*
 * Measures the time from the start of a process to its first drawn window. Measure runs in the
 * benchmark process and starts this same program several times with Command and what to show. Each
 * new process is meant to get to Show, which prints its own age as a single number, and Start
 * reads that back.
 */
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
    public const string Empty = "empty";
    public const string Game = "game";
    const int Starts = 7;

    public static double Measure(string what)
    {
        // One start after the other, then sorted: index 7 / 2 = 3 is the median, so a few
        // unusually slow starts don't move the result.
        var times = Enumerable.Range(0, Starts).Select(_ => Start(what)).Order().ToArray();
        return times[Starts / 2];
    }

    /// <summary>In the new process: opens the window and writes how many milliseconds the process is old.</summary>
    public static void Show(string what)
    {
        var host = new DesktopHost(Path.Combine(Path.GetTempPath(), "kelvo-benchmark"));
        // The game's world is begun before the window is made and awaited after it, so the two can
        // overlap. Anything but Game gets a bare world without assets.
        var making = what == Game ? GameWorld.MakeSoon(host, AssetFolder.OfProgram()) : null;
        using var window = new GameWindow(new WindowSettings("Benchmark", (607, 1080)));
        var world = making?.GetAwaiter().GetResult() ?? new World(host, new AssetFolder("none"));
        window.Show(world);
        if (what == Game)
        {
            world.Scenes.Load(GameWorld.FirstScene);
            world.Step();
        }

        window.Draw();
        using var process = Process.GetCurrentProcess();
        Console.WriteLine((DateTime.Now - process.StartTime).TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    static double Start(string what)
    {
        var start = new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet")
        {
            ArgumentList = { typeof(FirstPicture).Assembly.Location, Command, what },
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen" },
        };
        using var process = Process.Start(start)!;
        // Reads until the child closes its output. That must hold the number alone, in the
        // invariant culture on both sides; other text or none at all makes Parse throw.
        return double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
    }
}
