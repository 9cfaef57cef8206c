using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>Whether frames keep up while a round shows more than at any other time: the player has won, and confetti falls.</summary>
static class CelebrationBenchmarks
{
    const int Seconds = 3;
    const int Rounds = 3;

    public static void Run()
    {
        MeasureFrames("Ladder", SCENE_STYLE.INDIVIDUAL_PROWLE_PARENT_SCENE, ChooseOffer);
        MeasureFrames("Final round", SCENE_STYLE.FINAL_PROWLE_PARENT_SCENE, RefuseHeadStart);
    }

    // Each round is the same to the last frame, so what one of them was held up by does not count.
    static void MeasureFrames(string what, string scene, Action<OpenedGame> start)
    {
        var rounds = Enumerable.Range(0, Rounds).Select(_ => WinAndMeasure(scene, start)).ToArray();
        var frames = Enumerable.Range(0, Seconds * Clock.StepsPerSecond).Select(frame => rounds.Min(round => round[frame])).Order().ToArray();
        Measure.Within($"{what} with confetti: 99 of 100 frames take less than", frames[frames.Length * 99 / 100], 1000 * Clock.StepSeconds, "ms");
    }

    static double[] WinAndMeasure(string scene, Action<OpenedGame> start)
    {
        using var game = new OpenedGame();
        using var painter = new FramePainter(game.World);
        SingleScene.Open(game.World, scene);
        WaitFor<GAMEPLAY_SCENE>(game);
        TUTORIAL_DATA.set_all_tutorials_shown_except();
        start(game);
        game.StepUntil(
            () =>
            {
                AnswerRight(game);
                return GAMEPLAY_DATA.player_won.value;
            },
            () => DrawNowAndThen(game.World, painter));

        var frames = new double[Seconds * Clock.StepsPerSecond];
        for (var i = 0; i < frames.Length; i++)
        {
            var before = Stopwatch.GetTimestamp();
            game.World.Step();
            painter.Draw();
            frames[i] = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
        }

        return frames;
    }

    // So that what the player has seen all the time is not painted for the first time when the measuring begins.
    static void DrawNowAndThen(World world, FramePainter painter)
    {
        if (world.Clock.FrameNumber % 10 == 0)
            painter.Draw();
    }

    static void ChooseOffer(OpenedGame game)
    {
        var offer = WaitFor<LADDER>(game).ladder_steps[LADDER.LOW_OFFER_LADDER_STEP_INDEX];
        game.StepUntil(() => offer.interactable);
        game.World.MainThread.Post(offer.offer_pressed);
    }

    static void RefuseHeadStart(OpenedGame game) => game.World.MainThread.Post(WaitFor<BUY_POWERUP_POPUP>(game).cancel_button_pressed);

    static void AnswerRight(OpenedGame game)
    {
        if (Find<GAMEPLAY_QUESTION_ANSWERS_GROUP>(game) is { } questions && questions.answer_buttons[0].Enabled)
            game.World.MainThread.Post(questions.get_correct_answer_button().choose);
    }

    static T WaitFor<T>(OpenedGame game) where T : Component
    {
        game.StepUntil(() => Find<T>(game) != null);
        return Find<T>(game)!;
    }

    static T? Find<T>(OpenedGame game) where T : Component =>
        game.World.Scenes.Active.Roots.Select(root => root.GetBelow<T>()).FirstOrDefault(found => found != null);
}
