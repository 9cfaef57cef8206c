/*
 * Tests the engine's sound source and mixer without the game's sound manager, by comparing what
 * the recorder hears with decoded recordings. Positions count from the first Listen, so the place
 * where a sound is expected is the sum of what was listened to before. Where game time matters,
 * the world is stepped too, either along with the recorder or in a world without speakers.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;

namespace Kelvo.Tests.Sound;

public class SoundTests
{
    const int Rate = Mixer.Rate;
    /// <summary>
    /// Ten milliseconds in samples, the length of the ramp when sound starts or is cut. Comparisons
    /// leave it out or work it into what they expect.
    /// </summary>
    const int Fade = Rate / 100;

    readonly RecordedOutput speakers = new();
    readonly World world;
    readonly SoundSource source;

    public SoundTests()
    {
        world = new World(new HeadlessHost("unused") { Speakers = speakers }, AssetFolder.OfProgram());
        source = NewSource(world);
    }

    [Fact]
    public void An_effect_is_heard_at_once_and_others_on_top_of_it()
    {
        var first = RecordedOutput.Decode("sfx/contestant_correct");
        var second = RecordedOutput.Decode("sfx/cash_high");
        source.Volume = .5f;
        // Written in other letter case than the address decoded above: both must lead to the same
        // recording.
        source.PlayOnce(Clip("SFX/Contestant_Correct"));
        speakers.Listen(.1f);
        source.PlayOnce(Clip("sfx/cash_high"), .5f);
        speakers.Listen(.2f);

        var tenth = Rate / 10;
        speakers.AssertHeard(0, tenth, i => first[i] * .5f);
        // The second effect starts at sample tenth, after the first .1 seconds. Its own .5 is
        // multiplied by the source's .5, which gives .25.
        speakers.AssertHeard(tenth, tenth * 3, i => first[i] * .5f + second[i - tenth] * .25f);
    }

    [Fact]
    public void What_is_too_loud_for_speakers_is_turned_down_and_not_cut_off()
    {
        var effect = RecordedOutput.Decode("sfx/cash_high");
        world.Sounds.Gain = 8;
        source.PlayOnce(Clip("sfx/cash_high"));
        speakers.Listen(1);

        Assert.InRange(speakers.Left.Max(MathF.Abs), .9f, 1);

        // The shape of the wave stays: from one sample to the next the volume hardly changes.
        for (var i = 1; i < effect.Length; i++)
        {
            // The ratio of heard to recorded sample is the volume applied at that moment. Near
            // zero, tiny errors would distort it, so quiet samples are skipped.
            if (MathF.Min(MathF.Abs(effect[i - 1]), MathF.Abs(effect[i])) > .05f)
                Assert.Equal(speakers.Left[i - 1] / effect[i - 1], speakers.Left[i] / effect[i], .2f);
        }
    }

    [Fact]
    public void A_loop_goes_on_with_its_first_sample_after_its_last()
    {
        var bed = RecordedOutput.Decode("music/tension_hold");
        source.Clip = Clip("music/tension_hold");
        source.Loops = true;
        source.Play();
        // Begins one second before the end, so that two seconds of listening cross the seam.
        source.Position = source.Clip.Seconds - 1;
        speakers.Listen(2);

        var start = speakers.FirstHeard();
        // At i = start + Rate the index is bed.Length % bed.Length = 0, the first sample again.
        speakers.AssertHeard(start + Fade, start + Rate + Rate / 2, i => bed[(bed.Length - Rate + i - start) % bed.Length]);
    }

    [Fact]
    public void What_follows_a_sting_joins_it_on_the_sample()
    {
        var sting = RecordedOutput.Decode("music/cashbuilder_sting");
        var bed = RecordedOutput.Decode("music/cashbuilder_bed");
        source.Clip = Clip("music/cashbuilder_sting");
        source.Play();
        // The device and the game never keep exactly the same time.
        speakers.Listen(.02f);
        var steps = 0;
        for (; source.IsPlaying; steps++)
            StepAndListen();
        // The sting lasts 2 seconds, and the game must see it end after exactly that many steps,
        // although the recorder runs .02 seconds ahead.
        Assert.Equal(2 * Clock.StepsPerSecond, steps);

        source.Clip = Clip("music/cashbuilder_bed");
        source.Loops = true;
        source.Play();
        for (var i = 0; i < 60; i++)
            StepAndListen();

        var end = speakers.FirstHeard() + sting.Length;
        speakers.AssertHeard(end - Rate / 10, end, i => sting[i - end + sting.Length]);
        speakers.AssertHeard(end + Fade, end + Rate / 2, i => bed[i - end]);
        // While the bed fades in, only some sound is asked for, to rule out a gap between the two.
        Assert.Contains(speakers.Left.Skip(end).Take(Fade), sample => sample != 0);
    }

    [Fact]
    public void A_cut_and_a_pause_fade_over_ten_milliseconds()
    {
        var countdown = RecordedOutput.Decode("sfx/ic_countdown");
        source.PlayOnce(Clip("sfx/ic_countdown"));
        speakers.Listen(.05f);
        source.Pause();
        Assert.False(source.IsPlaying);
        speakers.Listen(.05f);
        source.Resume();
        Assert.True(source.IsPlaying);
        speakers.Listen(.05f);
        source.Stop();
        speakers.Listen(.05f);

        // Each Listen above took a twentieth of a second, so playing, paused, resumed and stopped
        // each fill one stretch of this length.
        var pause = Rate / 20;
        // The ramp falls from 1 - 1/Fade at its first sample to 0 at its last.
        speakers.AssertHeard(pause, pause + Fade, i => countdown[i] * (1 - (i - pause + 1f) / Fade));
        speakers.AssertHeard(pause + Fade, pause * 2, _ => 0);
        // The recording moved on during the fade and then stood still: at i = pause * 2 the index
        // is pause + Fade - 1, the last sample of the fade, which was silent.
        speakers.AssertHeard(pause * 2 + Fade, pause * 3, i => countdown[i - pause + Fade - 1]);
        speakers.AssertHeard(pause * 3 + Fade, pause * 4, _ => 0);
    }

    [Fact]
    public void A_minimised_game_is_silent_and_goes_on_where_it_was()
    {
        var effect = RecordedOutput.Decode("sfx/ic_countdown");
        source.PlayOnce(Clip("sfx/ic_countdown"));
        speakers.Listen(.05f);
        Minimise(true);
        speakers.Listen(.05f);
        Minimise(false);
        speakers.Listen(.05f);

        var pause = Rate / 20;
        speakers.AssertHeard(pause + Fade, pause * 2, _ => 0);
        // Goes on one sample later than after Pause: the fade used up the samples to pause + Fade
        // - 1, so the next is pause + Fade.
        speakers.AssertHeard(pause * 2 + Fade, pause * 3, i => effect[i - pause + Fade]);
    }

    [Fact]
    public void Without_speakers_everything_ends_on_time()
    {
        var silent = new World(new HeadlessHost("unused"), AssetFolder.OfProgram());
        var music = NewSource(silent);
        music.Clip = silent.Sounds.Find("Music/THE_PROWLE_IS_ON");
        music.Play(delay: 1);
        Assert.True(music.IsPlaying);
        Run(silent, 3);
        // Of the 3 seconds, the first is the delay, which leaves 2.
        Assert.Equal(2, music.Position, .001);
        music.Pause();
        // Paused time must not count: 2 + 3.9 = 5.9 seconds are still within the recording, and
        // 6.1 are past its end.
        Run(silent, 10);
        music.Resume();
        Run(silent, 3.9f);
        Assert.True(music.IsPlaying);
        Run(silent, .2f);
        Assert.False(music.IsPlaying);

        music.Loops = true;
        music.Play();
        Run(silent, 60);
        Assert.True(music.IsPlaying);
    }

    static SoundSource NewSource(World world)
    {
        var node = new Node(world, "source");
        node.MoveTo(world.Scenes.Active);
        return node.Add<SoundSource>();
    }

    static void Run(World world, float seconds)
    {
        for (var steps = MathF.Round(seconds * Clock.StepsPerSecond); steps > 0; steps--)
            world.Step();
    }

    /// <summary>
    /// The step lets the world take in the event before the test listens again.
    /// </summary>
    void Minimise(bool paused)
    {
        ((HeadlessHost)world.Host).Raise(new PauseChanged(paused));
        world.Step();
    }

    void StepAndListen()
    {
        world.Step();
        // 60 steps and 100 blocks make a second.
        speakers.Listen(world.Clock.FrameNumber % 3 == 0 ? .01f : .02f);
    }

    SoundClip Clip(string address) => world.Sounds.Find(address)!;
}
