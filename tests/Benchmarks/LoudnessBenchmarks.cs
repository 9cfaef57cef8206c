/*
 * Plays a minute of a cash builder without a window and judges how loud its sound is. Run opens
 * the round and answers question after question, with a fixed seed for pauses and mistakes. Time
 * passes only in StepUntil, where each step of the world is followed by Speakers.Play, which
 * renders that step's share of sound from the mixer and adds it to Heard.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;

namespace Kelvo.Benchmarks;

/// <summary>How loud the first minute of a cash builder is, as somebody plays it.</summary>
static class LoudnessBenchmarks
{
    const double Wanted = -18;
    const double Tolerance = 1;
    const double RightShare = .65;
    const int Seconds = 60;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("kelvo-benchmark-").FullName;
        var speakers = new Speakers();
        using var world = GameWorld.Make(new HeadlessHost(folder) { Speakers = speakers }, AssetFolder.OfProgram());
        using var service = new LocalBackend(world);
        var questions = CashBuilderScene.Open(world, StepUntil).gameplay_question_answers_group;
        var player = new Random(1);
        StepUntil(() => questions.answer_buttons[0].Enabled);
        // A new meter, so that what sounded while the round opened is not counted.
        speakers.Heard = new Loudness();
        for (var end = world.Clock.FrameNumber + Seconds * Clock.StepsPerSecond; world.Clock.FrameNumber < end;)
        {
            // Between 0.8 and 1.8 seconds of the game's time, not of the machine's.
            Wait(.8 + player.NextDouble());
            var right = questions.get_correct_answer_button();
            (player.NextDouble() < RightShare ? right : questions.answer_buttons.First(button => button != right)).choose();
            // The second condition ends the wait when the minute is over before the buttons open
            // again.
            StepUntil(() => questions.answer_buttons[0].Enabled || world.Clock.FrameNumber >= end);
        }

        // The distance counts both ways: -16.5 and -19.5 are each 1.5 off and miss the tolerance
        // of 1.
        Measure.Within("Loudness of a cash builder, away from -18 LUFS", Math.Abs(speakers.Heard.Integrated - Wanted), Tolerance, "dB");
        Measure.Within("Its highest sample", speakers.Heard.Peak, 1, "of what there can be");

        void Wait(double seconds)
        {
            var until = world.Clock.FrameNumber + seconds * Clock.StepsPerSecond;
            StepUntil(() => world.Clock.FrameNumber >= until);
        }

        void StepUntil(Func<bool> condition)
        {
            while (!condition())
            {
                world.Step();
                speakers.Play();
            }
        }
    }

    /// <summary>Plays as much with each of the game's frames as fits into it.</summary>
    sealed class Speakers : SoundOutput
    {
        readonly float[] samples = new float[Mixer.Rate / Clock.StepsPerSecond * 2];
        Mixer? mixer;

        public Loudness Heard { get; set; } = new();

        public override void Start(Mixer from) => mixer = from;

        public void Play()
        {
            // Steps taken before Start has handed over a mixer add nothing to the meter.
            if (mixer == null)
                return;

            while (mixer.Decode())
            {
            }

            mixer.Render(samples);
            Heard.Add(samples);
        }

        public override void Dispose()
        {
        }
    }
}
