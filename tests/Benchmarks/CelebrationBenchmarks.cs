using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>Whether frames keep up while a round shows more than at any other time: the player has won, and confetti falls.</summary>
static class CelebrationBenchmarks
{
    const int Seconds = 5;

    public static void Run()
    {
        MeasureFrames("Ladder", SCENE_STYLE.INDIVIDUAL_PROWLE_PARENT_SCENE, WinHeadToHead);
        MeasureFrames("Final round", SCENE_STYLE.FINAL_PROWLE_PARENT_SCENE, WinFinal);
    }

    static void MeasureFrames(string what, string scene, Action<OpenedGame> win)
    {
        using var game = new OpenedGame();
        using var painter = new FramePainter(game.World);
        SingleScene.Open(game.World, scene);
        win(game);

        var frames = new double[Seconds * Clock.StepsPerSecond];
        for (var i = 0; i < frames.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            game.World.Step();
            painter.Draw();
            frames[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(frames);
        Measure.Within($"{what} with confetti: 99 of 100 frames take less than", frames[frames.Length * 99 / 100], 1000 * Clock.StepSeconds, "ms");
    }

    static void WinHeadToHead(OpenedGame game)
    {
        var ladder = WaitFor<LADDER>(game);
        var offer = ladder.ladder_steps[LADDER.LOW_OFFER_LADDER_STEP_INDEX];
        game.StepUntil(() => offer.interactable);
        LADDER.cheat_force_contestant_won.value = true;
        offer.offer_pressed();
    }

    static void WinFinal(OpenedGame game)
    {
        var questions = WaitFor<FINAL_PROWLE>(game).gameplay_question_answers_group;
        var offer = WaitFor<BUY_POWERUP_POPUP>(game);
        offer.cancel_button_pressed();
        game.StepUntil(() =>
        {
            if (questions.answer_buttons[0].Enabled)
                questions.get_correct_answer_button().choose();
            return GAMEPLAY_DATA.get().game_finished;
        });
    }

    static T WaitFor<T>(OpenedGame game) where T : Component
    {
        T? Find() => game.World.Scenes.Active.Roots.Select(root => root.GetBelow<T>()).FirstOrDefault(found => found != null);
        game.StepUntil(() => Find() != null);
        TUTORIAL_DATA.set_all_tutorials_shown_except();
        return Find()!;
    }
}
