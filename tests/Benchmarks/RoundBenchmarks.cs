/*
 * Answers a row of questions correctly in a cash builder and judges two things. The waits between
 * press, answer and next question are counted in steps of the game, so a slow machine does not
 * lengthen them. The frames are timed with the real clock, each covering a step and its drawing.
 */
using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>How quick a cash builder feels between an answer and the next question, and whether its frames keep up.</summary>
static class RoundBenchmarks
{
    const int Answers = 15;

    public static void Run()
    {
        using var round = new OpenedRound();
        round.World.Screen.Resize(607, 1080);
        using var painter = new FramePainter(round.World);
        var (isShown, isReadable) = (false, false);
        QUESTION_ANSWERS_GROUP.question_answers_group_question_revealed.add((_, _) => isShown = true);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_text_appeared.add(() => isReadable = true);
        // Drawn without DrawFrame, so the frames of the opening are not among those measured.
        round.StepUntil(() => round.CanAnswer, () => painter.Draw());

        var frames = new List<double>();
        var frameStart = Stopwatch.GetTimestamp();
        // ToArray plays the answers now and once. Otherwise each Max below would play them again,
        // after the frames had been sorted.
        var answers = Enumerable.Range(0, Answers).Select(_ => Answer()).ToArray();
        frames.Sort();
        Measure.Within("Cash builder: from a press until the answer is shown", answers.Max(each => each.ToShow), 200, "ms");
        Measure.Within("Cash builder: from there until the next question can be read", answers.Max(each => each.ToRead), 700, "ms");
        Measure.Within("Cash builder: 99 of 100 frames take less than", frames[frames.Count * 99 / 100], 1000 * Clock.StepSeconds, "ms");

        (double ToShow, double ToRead) Answer()
        {
            // Cleared before the press, as the events of the previous question have set both.
            isShown = isReadable = false;
            round.Questions.get_correct_answer_button().choose();
            frameStart = Stopwatch.GetTimestamp();
            // The second wait begins where the first ended, so the two do not overlap.
            var times = (1000 * round.StepUntil(() => isShown, DrawFrame), 1000 * round.StepUntil(() => isReadable, DrawFrame));
            round.StepUntil(() => round.CanAnswer, DrawFrame);
            return times;
        }

        void DrawFrame()
        {
            painter.Draw();
            frames.Add(Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);
            frameStart = Stopwatch.GetTimestamp();
        }
    }
}
