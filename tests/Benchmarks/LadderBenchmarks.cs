/*
 * Plays the ladder scene up to a forced win and times each of the frames that follow, stepping and
 * drawing together. Unlike an average, the check looks at the slow end: 99 of 100 frames must fit
 * into the length of one step.
 */
using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>Whether frames keep up while the ladder shows more than anywhere else: the player gets home, and confetti falls.</summary>
static class LadderBenchmarks
{
    const int Seconds = 5;

    public static void Run()
    {
        using var game = new OpenedGame();
        var world = game.World;
        using var painter = new FramePainter(world);
        SingleScene.Open(world, SCENE_STYLE.INDIVIDUAL_PROWLE_PARENT_SCENE);
        game.StepUntil(() => FindLadder() != null, () => painter.Draw());
        TUTORIAL_DATA.set_all_tutorials_shown_except();
        var offer = FindLadder()!.ladder_steps[LADDER.LOW_OFFER_LADDER_STEP_INDEX];
        game.StepUntil(() => offer.interactable, () => painter.Draw());

        // Has to be set before the offer is pressed, as the round that the press starts is the one
        // to be won.
        LADDER.cheat_force_contestant_won.value = true;
        offer.offer_pressed();
        var frames = new double[Seconds * Clock.StepsPerSecond];
        for (var i = 0; i < frames.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            world.Step();
            painter.Draw();
            frames[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(frames);
        // Sorted from fast to slow, so 300 frames would give index 297, and the two slowest would
        // not count.
        Measure.Within("Ladder with confetti: 99 of 100 frames take less than", frames[frames.Length * 99 / 100], 1000 * Clock.StepSeconds, "ms");

        // Gives null while no root of the active scene has a ladder, which the first wait relies
        // on.
        LADDER? FindLadder() => world.Scenes.Active.Roots.Select(root => root.GetBelow<LADDER>()).FirstOrDefault(ladder => ladder != null);
    }
}
