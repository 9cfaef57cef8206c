using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>How long a player waits after a round, with as many screens in the menus as the finished game will have.</summary>
static class MenusBenchmarks
{
    const int Screens = 53;
    const int Visits = 5;
    const double LongestWait = 800;
    const double FrameMilliseconds = 1000 * Clock.StepSeconds;

    // They stand in for those to come, and are as rich.
    static readonly string[] standIns = ["Menus/ResultsCashBuilder", "Menus/LevelUp", "Popups/Legal", "Popups/Email", "Popups/ItemInfo"];

    public static void Run()
    {
        using var game = new OpenedGame();
        var world = game.World;
        using var painter = new FramePainter(world);
        world.Scenes.Builder = scene =>
        {
            world.Files.Build(scene);
            if (scene.Roots[0].Get<MENUS_SCENE>() is { rows: var rows })
                rows.AddRange(Enumerable.Range(rows.Count, Screens - rows.Count).Select(i => new MENUS_ROW<Component>(standIns[i % standIns.Length])));
        };
        SingleScene.Open(world, "Assets/Scenes/Menus");
        TimeUntilInput();

        var waits = Enumerable.Range(0, Visits).Select(_ =>
        {
            GAMEPLAY_DATA.get().last_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER;
            world.Scenes.Load("Assets/Scenes/Menus");
            return TimeUntilInput();
        }).ToArray();
        Measure.Within($"From the end of a round until its results are seen, with {Screens} screens in the menus", waits.Max(wait => wait.ToPicture), LongestWait, "ms");
        Measure.Within("Until the menus can be used", waits.Max(wait => wait.ToInput), LongestWait, "ms");

        // A frame takes as long as it takes, but never less than its share of a second.
        (double ToPicture, double ToInput) TimeUntilInput()
        {
            var (time, toPicture) = (0d, 0d);
            do
            {
                var start = Stopwatch.GetTimestamp();
                world.Step();
                painter.Draw();
                time += Math.Max(FrameMilliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                if (MENUS_SCENE.current_state == MENUS_SCENE.STATE.INVALID)
                    toPicture = time;
            }
            while (!(MENUS_SCENE.loading_finished.value && world.Scenes.Active.Roots[0].Get<MENUS_SCENE>()!.interaction_is_enabled()));
            return (toPicture, time);
        }
    }
}
