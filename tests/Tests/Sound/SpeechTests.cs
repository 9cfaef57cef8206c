/*
 * Checks how the game reads texts aloud: what is asked of the voice, when speech counts as
 * finished, and how music is ducked and restored. Start builds a world with music playing and
 * waits for speech to come on, Speak hands over a text, and WaitUntil steps the world until a
 * condition holds. Voices answer in real time but game time moves only with steps, so tests wait
 * for the former and Run the latter. The test of whole rounds brings a game of its own instead.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;
using Kelvo.Engine.Speech;
using Kelvo.Game;
using Kelvo.Tests.Gameplay;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Tests.Sound;

public sealed class SpeechTests : GameTest
{
    const float DuckedVolume = .1f;

    readonly RecordedOutput speakers = new();
    HeadlessHost machine = null!;
    World world = null!;
    SoundSource music = null!;

    [InstalledFact("espeak-ng")]
    public void Each_voice_of_the_system_reads_in_its_own_way_also_with_effects_off()
    {
        Start(SystemSpeech.Find()!);
        F2P_SAVE_MANAGER.get_app_data().set_sfx_enabled(false);
        // Only the voice may be in the samples that are measured below.
        SOUND_MANAGER.get().stop_music();
        Run(1);

        var names = Vantrel_TTS_Singleton.voices.Skip(1).ToArray();
        // Leading dashes, quotes, a line break and $( must all be taken as text and not as an
        // option or a command. ToArray matters: enumerating the query again would speak everything
        // again.
        var heard = names.Select(name => Hear(name, "--help me: \"Which planet\" is\n$(the largest)")).ToArray();

        Assert.Equal(["William", "Elizabeth", "Henry", "Jane"], names);
        Assert.All(heard, samples => Assert.InRange(samples.Length, Mixer.Rate, 6 * Mixer.Rate));
        Assert.All(heard, samples => Assert.InRange(samples.Max(), .2f, .95f));
        // The sum of absolute samples serves as a fingerprint: two voices that sound the same
        // would give the same sum and lower the count.
        Assert.Equal(heard.Length, heard.DistinctBy(samples => samples.Sum(MathF.Abs)).Count());
        Assert.DoesNotContain(machine.Lines, line => line.Level != LogLevel.Information);
    }

    [Fact]
    public void The_next_text_cuts_off_the_last_one_and_only_its_own_end_brings_the_music_back()
    {
        // Completed by hand, so that its clip arrives only after a later text has been asked for.
        var slow = new TaskCompletionSource<SoundClip?>();
        var voices = new ScriptedVoices((text, _) => text == "slow" ? slow.Task : Task.FromResult(Recording));
        Start(voices);
        var finished = 0;
        Vantrel_TTS_Singleton.speechFinished.add(() => finished++);

        Speak(voices, "first");
        WaitUntil(() => IsHeard);
        Run(Recording!.Seconds / 2);
        Assert.Equal(DuckedVolume, music.Volume, .02);

        Speak(voices, "slow");
        Speak(voices, "last");
        // The clip of a text that has already been replaced: it must neither be heard nor count as
        // finished.
        slow.SetResult(Recording);
        WaitUntil(() => IsHeard);

        // Other music may begin in the middle of it.
        SOUND_MANAGER.get().play_music(MUSIC_ID.LADDER_BED);
        Run(Recording.Seconds * .9f);
        // Neither the text that was cut off nor the late one has reported an end, and the new
        // music has begun at the ducked volume.
        Assert.Equal((0, DuckedVolume), (finished, MathF.Round(music.Volume, 1)));

        Run(1);
        Assert.Equal(1, finished);
        Assert.Equal(MUSIC_VOLUME, music.Volume, .02);
    }

    /// <summary>
    /// A null clip, an exception thrown before there is a task, and a task that ends only through
    /// its token.
    /// </summary>
    public static TheoryData<string, Func<CancellationToken, Task<SoundClip?>>> WhatVoicesDo => new()
    {
        { "has spoken by itself", _ => Task.FromResult<SoundClip?>(null) },
        { "is gone", _ => throw new IOException("no such program") },
        { "never answers and is stopped", async stop => { await Task.Delay(-1, stop); return null; } },
    };

    [Theory]
    [MemberData(nameof(WhatVoicesDo))]
    public void The_music_comes_back_also_when_the_voice(string does, Func<CancellationToken, Task<SoundClip?>> speak)
    {
        var voices = new ScriptedVoices((_, stop) => speak(stop));
        Start(voices);
        Speak(voices, "text");

        // The description decides this branch: if the last row no longer ended in "stopped",
        // nobody would stop that voice and the wait below would time out.
        if (does.EndsWith("stopped"))
        {
            Run(1);
            Assert.Equal(DuckedVolume, music.Volume, .02);
            Vantrel_TTS_Singleton.StopSpeech();
        }

        WaitUntil(() => Vantrel_TTS_Singleton.speechIsFinished);
        Run(1);
        Assert.Equal(MUSIC_VOLUME, music.Volume, .02);
        Assert.DoesNotContain(machine.Lines, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void Nobody_speaks_on_when_the_game_has_been_closed()
    {
        var silence = new TaskCompletionSource<SoundClip?>();
        var voices = new ScriptedVoices((_, _) => silence.Task);
        Start(voices);
        Speak(voices, "text");

        machine.Raise(new CloseRequested());
        Run(1);
        Assert.True(voices.Last.Stop.IsCancellationRequested);
        // Closing cancels the voice at once but waits until its task has ended, which happens only
        // with SetCanceled below.
        Assert.False(world.Application.IsClosed);

        silence.SetCanceled();
        WaitUntil(() => world.Application.IsClosed);
        Assert.DoesNotContain(machine.Lines, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_voice_that_is_gone_becomes_the_first_one()
    {
        var voices = new ScriptedVoices((_, _) => Task.FromResult<SoundClip?>(null));
        Start(voices);

        // William is read by the second voice. No voice is named Morgan, so the first one, "one",
        // has to step in.
        foreach (var (name, voice) in new[] { ("William", "two"), ("Morgan", "one") })
        {
            Vantrel_TTS_Singleton.SetVoice(name);
            Speak(voices, name);
            Assert.Equal((name, voice), (voices.Last.Text, voices.Last.Voice));
        }

        Vantrel_TTS_Singleton.SetVoice(Vantrel_TTS_Singleton.NO_VOICE);
        // The overload without voices, since the other one would wait for a request that must not
        // come.
        Speak("nothing");
        Run(.1f);
        Assert.Equal(2, voices.Count);
    }

    [Fact]
    public void Sentences_are_read_without_their_ends_and_numbers_as_they_are() =>
        Assert.Equal("What, eg, weighs 19.7 kilos", Vantrel_TTS_Singleton.strip_string_for_tts("What, e.g., weighs 19.7 kilos?"));

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Questions_are_read_when_they_appear_until_one_is_answered(int mode)
    {
        // Never finishes by itself, so a cancelled token can only mean that the reading was
        // stopped.
        var voices = new ScriptedVoices(async (_, stop) => { await Task.Delay(-1, stop); return null; });
        using var game = new PlayedCashBuilder(voices: voices);

        // They come from another thread, which can be late on a busy machine. The round must not be over by then.
        while (Vantrel_TTS_Singleton.voices.Length == 0)
        {
            Thread.Sleep(20);
            game.Step();
        }

        F2P_SAVE_MANAGER.get_app_data().set_tts_speech_mode(mode);
        Vantrel_TTS_Singleton.SetVoice("William");

        // The first question may have come before the voices.
        game.WaitUntil(() => game.CanAnswer);
        // Answered without a check, so that the questions after it surely appear with voices and
        // mode in place.
        game.Touch(game.Answer(isRight: true).Node);

        for (var question = 2; question <= 3; question++)
        {
            game.WaitUntil(() => game.CanAnswer);
            var asked = Vantrel_TTS_Singleton.strip_string_for_tts(game.Questions.question_label.Text);
            var answers = game.Questions.answer_buttons.Select(button => Vantrel_TTS_Singleton.strip_string_for_tts(button.get_text()));
            // Mode 1 reads the question alone, mode 2 the answers too, each closed by a dot and a
            // space: "Question. One. Two. Three. ".
            voices.WaitFor(mode == 1 ? asked : $"{asked}. {string.Concat(answers.Select(answer => $"{answer}. "))}");

            game.Touch(game.Answer(isRight: true).Node);
            // No step in between: the touch itself must stop the reading.
            Assert.True(voices.Last.Stop.IsCancellationRequested);
        }
    }

    public override void Dispose()
    {
        // Whole rounds have one of their own.
        world?.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Looked up at each use, so a delegate may name it before Start has made the world, as long as
    /// it runs afterwards.
    /// </summary>
    SoundClip? Recording => world.Sounds.Find("sfx/cb_time_up");

    static bool IsHeard => Vantrel_TTS_Singleton.Instance!.Node.Get<SoundSource>()!.IsPlaying;

    /// <summary>
    /// Music plays before speech is set up, so there is something to duck. The second of game time
    /// lets it reach its volume. The source found at the end is kept for the whole test and goes on
    /// serving when other music begins.
    /// </summary>
    void Start(SystemSpeech voices)
    {
        machine = new HeadlessHost(Host.DataFolder, cacheFolder: DrawingCache.Folder) { Speakers = speakers, Speech = voices };
        world = GameWorld.Make(machine, AssetFolder.OfProgram());
        KELVO_SAVE_MANAGER.init();
        KELVO_SOUND_MANAGER.get().init();
        SOUND_MANAGER.get().play_music(MUSIC_ID.DECISION_BED);
        Vantrel_TTS_Singleton.init();
        WaitUntil(() => Vantrel_TTS_Singleton.speechOn);
        Run(1);
        music = world.Scenes.Kept.Roots.Single(root => root.Name == "MusicObject.GENERIC").Get<SoundSource>()!;
    }

    /// <summary>
    /// Waits until the request has reached the voice, so that Last is this text and a following one
    /// cannot overtake it.
    /// </summary>
    void Speak(ScriptedVoices voices, string text)
    {
        var before = voices.Count;
        Speak(text);
        voices.WaitFor(before + 1);
    }

    static void Speak(string text) => Vantrel_TTS_Singleton.Speak(text);

    /// <summary>Voices take real time, however fast that of the game passes.</summary>
    void WaitUntil(Func<bool> condition) =>
        Assert.True(SpinWait.SpinUntil(() => { world.Step(); return condition(); }, TimeSpan.FromSeconds(20)));

    /// <summary>What the speakers play of a text, from its first sound on.</summary>
    float[] Hear(string voice, string text)
    {
        // Lets what is left of the previous voice die away before the start is noted.
        speakers.Listen(.1f);
        var start = speakers.Left.Count;
        Vantrel_TTS_Singleton.SetVoice(voice);
        Speak(text);
        WaitUntil(() => IsHeard);
        while (!Vantrel_TTS_Singleton.speechIsFinished)
        {
            // Game and recorder get equal time, so that neither the end of the speech nor its
            // samples run ahead.
            Run(.05f);
            speakers.Listen(.05f);
        }

        return [.. speakers.Left.Skip(start).SkipWhile(sample => sample == 0)];
    }

    void Run(float seconds) => world.Run(seconds);
}
