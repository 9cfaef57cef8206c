using System.Diagnostics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>How quick a cash builder feels between an answer and the next question, and whether its frames keep up.</summary>
static class RoundBenchmarks
{
    const int Answers = 15;
    const int MostFrames = 1000;

    static readonly HeadlessHost host = new(Directory.CreateTempSubdirectory("kelvo-benchmark-").FullName);
    static readonly List<double> frames = [];

    public static void Run()
    {
        var world = GameWorld.Make(host, AssetFolder.OfProgram());
        world.Screen.Resize(607, 1080);
        using var service = new LocalBackend(world);
        using var painter = new FramePainter(world);
        var questions = CashBuilderScene.Open(world, condition => StepUntil(condition));
        var isReadable = false;
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_text_appeared.add(() => isReadable = true);
        StepUntil(() => questions.answer_buttons[0].Enabled);

        frames.Clear();
        var answers = Enumerable.Range(0, Answers).Select(_ => Answer()).ToArray();
        frames.Sort();
        Measure.Within("From a right answer until the next question can be read", answers.Max(each => each.ToRead), 1000, "ms");
        Measure.Within("Until it can be answered", answers.Max(each => each.ToAnswer), 1350, "ms");
        Measure.Within("Cash builder: 99 of 100 frames take less than", frames[frames.Count * 99 / 100], 1000 * Clock.StepSeconds, "ms");

        (double ToRead, double ToAnswer) Answer()
        {
            isReadable = false;
            questions.get_correct_answer_button().choose();
            var toRead = StepUntil(() => isReadable);
            return (toRead, toRead + StepUntil(() => questions.answer_buttons[0].Enabled));
        }

        double StepUntil(Func<bool> condition)
        {
            var first = world.Clock.FrameNumber;
            while (!condition())
            {
                var start = Stopwatch.GetTimestamp();
                world.Step();
                painter.Draw();
                frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                if (world.Clock.FrameNumber - first > MostFrames)
                    throw new InvalidOperationException("The round does not go on");
            }

            return (world.Clock.FrameNumber - first) * 1000 * Clock.StepSeconds;
        }
    }
}
