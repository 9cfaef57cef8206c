/*
 * Starts the game in a real window and prints how long each stage took until the home screen is
 * idle. Time measures a single piece of work, while RunUntil steps and draws frames until a
 * condition holds. Both add to the shared list of parts, which Run prints at the end. The stages
 * follow one another, as each waits for a state that comes after the one before.
 */
using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts.Window;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>Where the time goes from the start of the process until the home screen takes input, with frames as long as in the game.</summary>
static class MenusStart
{
    public const string Command = "menus";
    const string Menus = "Assets/Scenes/Menus";

    /// <summary>
    /// In the order in which they ended, so a scene built during a stage is listed before that
    /// stage.
    /// </summary>
    static readonly List<(string What, double Milliseconds)> parts = [];

    public static void Run()
    {
        using var process = Process.GetCurrentProcess();
        // What had already passed when Run was called.
        parts.Add(("the process", (DateTime.Now - process.StartTime).TotalMilliseconds));

        var folder = Path.Combine(Path.GetTempPath(), "kelvo-menus-start");
        using var window = new GameWindow(new WindowSettings("Benchmark", (607, 1080)));
        var world = Time("the engine", () => GameWorld.Make(new DesktopHost(folder), AssetFolder.OfProgram()));
        Time("the window", () => window.Show(world));
        using var backend = Time("the service", () => new LocalBackend(world));

        // The leading spaces mark a part that can lie within another one, and the sum below leaves
        // such parts out. A scene that takes 300 ms during a stage of 900 ms adds nothing to those
        // 900.
        world.Scenes.Builder = scene => Time($"  {scene.Address}", () => world.Files.Build(scene));
        SingleScene.Open(world, Menus);

        RunUntil("signing in", () => world.Scenes.Active.Name == "Menus");
        var menus = world.Scenes.Active.Roots[0].Get<MENUS_SCENE>()!;
        RunUntil("data and screens", menus.finished_loading);
        RunUntil("the last data and the fade to black", () => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU);
        RunUntil("home appears", () => menus.main_menu.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

        foreach (var (what, milliseconds) in parts)
            Console.WriteLine($"{what}: {milliseconds:F0} ms");
        Console.WriteLine($"in all: {parts.Where(part => !part.What.StartsWith(' ')).Sum(part => part.Milliseconds):F0} ms, {Environment.WorkingSet >> 20} MB");

        void RunUntil(string what, Func<bool> condition)
        {
            var (begin, frames) = (Stopwatch.GetTimestamp(), 0);
            for (; !condition(); frames++)
            {
                var start = Stopwatch.GetTimestamp();
                world.Step();
                window.Draw();
                // A quick frame sleeps for what is left of its step. A slow one is followed at
                // once by the next, and its delay is not caught up.
                var rest = TimeSpan.FromSeconds(Clock.StepSeconds) - Stopwatch.GetElapsedTime(start);
                if (rest > TimeSpan.Zero)
                    Thread.Sleep(rest);
            }

            parts.Add(($"{what} ({frames} frames)", Stopwatch.GetElapsedTime(begin).TotalMilliseconds));
        }
    }

    static double Time(string what, Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        parts.Add((what, milliseconds));
        return milliseconds;
    }

    static T Time<T>(string what, Func<T> work)
    {
        T made = default!;
        // The braces make this an Action. Without them the lambda would return a value, pick this
        // same overload again and never end.
        Time(what, () => { made = work(); });
        return made;
    }
}
