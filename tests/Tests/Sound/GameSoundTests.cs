/*
 * Plays music and effects through the game's sound manager in a headless world, and judges them by
 * the samples that a recorder collects or by the state of the manager and its sources. The
 * constructor sets up host, world, saved settings and manager in that order, and shares them with
 * the test. Fades, queued tracks and handovers move on only as the world is stepped, which Run
 * does. Sound is rendered only when a test listens; expected samples then come from the recording
 * itself, scaled by volume and gain.
 */
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;
using Kelvo.Game;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Tests.Sound;

public sealed class GameSoundTests : GameTest
{
    readonly RecordedOutput speakers = new();
    readonly HeadlessHost host;
    readonly World world;
    readonly KELVO_SOUND_MANAGER sounds = new();

    public GameSoundTests()
    {
        host = new HeadlessHost(Host.DataFolder, cacheFolder: DrawingCache.Folder) { Speakers = speakers };
        world = GameWorld.Make(host, AssetFolder.OfProgram());
        KELVO_SAVE_MANAGER.init();
        // Decode asks SOUND_MANAGER.get() for its clips, so this instance has to be registered and
        // not merely held in the field.
        SOUND_MANAGER.set_sound_manager(sounds);
        sounds.init();
    }

    public override void Dispose()
    {
        world.Dispose();
        base.Dispose();
    }

    APP_DATA Settings => F2P_SAVE_MANAGER.get_app_data();

    [Fact]
    public void Every_effect_and_every_piece_of_music_has_a_recording_and_every_recording_is_known()
    {
        // The excluded values are those for which no recording is demanded; a new effect without
        // one must be listed here or the test fails.
        var effects = Enum.GetValues<SFX_ID>().Except([SFX_ID.INVALID, SFX_ID.NONE, SFX_ID.LEAGUE_OVERVIEW_STAY_IN_TIER]).Select(get_sound_id);
        var music = Enum.GetValues<MUSIC_ID>().Except([MUSIC_ID.INVALID, MUSIC_ID.NONE]).Select(get_sound_id);
        var others = Enum.GetValues<SOUND_ID>().Except([SOUND_ID.NONE, SOUND_ID.FIRST_MUSIC_ID]);

        Assert.All(effects.Concat(music).Concat(others), id => Assert.NotNull(sounds.get_sound_info(id).get_audio_clip()));
        // Several ids may share one clip, hence Distinct: three ids with two clips count as 2. A
        // file that no id leads to makes the left side larger.
        Assert.Equal(world.Assets.AddressesIn("Sounds", ".ogg").Count(), others.Select(id => sounds.get_sound_info(id).get_audio_clip()).Distinct().Count());
        Assert.DoesNotContain(host.Lines, line => line.Level == LogLevel.Error);
    }

    [Theory]
    [InlineData(MUSIC_ID.CASH_BUILDER_STING, MUSIC_ID.CASH_BUILDER_BED, 2)]
    [InlineData(MUSIC_ID.PROWLE_IS_ON_THEME, MUSIC_ID.INDIVIDUAL_PROWLE_BED, 6)]
    public void A_bed_follows_its_sting_on_the_next_sample(MUSIC_ID sting, MUSIC_ID bed, int stingSeconds)
    {
        const int rate = Mixer.Rate;
        sounds.play_sting(sting, bed);
        // One second more than the sting lasts, so that there is enough of the bed to compare: 3
        // seconds for the first row.
        Run(stingSeconds + 1, speakers.Listen);

        Assert.Equal(bed, sounds.current_intro_music_playing);
        Assert.Equal(bed, PAUSE_MENU.music_to_resume.value);

        // The sting is faded in, so it is its end that tells where and how loud it is.
        var (first, second) = (Decode(sting), Decode(bed));
        // FirstHeard skips samples that are exactly zero, so it can lie slightly after the true
        // start, and this end with it.
        var end = speakers.FirstHeard() + first.Length;
        // Rounding down to a whole block takes out that delay while it is shorter than a block. If
        // the rate were 48000, a block would have 480 samples and an end of 96100 would become
        // 96000.
        end -= end % (rate / 100);
        // Searches from a half to a quarter of a second before the end. The loudest sample there
        // makes the division below least sensitive to rounding.
        var loudest = Enumerable.Range(first.Length - rate / 2, rate / 4).MaxBy(i => MathF.Abs(first[i]));
        var volume = speakers.Left[end - first.Length + loudest] / first[loudest];
        // The gain of the whole mix is divided out, which leaves the volume of the music alone.
        Assert.InRange(volume / world.Sounds.Gain, MUSIC_VOLUME, MUSIC_VOLUME + .02f);
        speakers.AssertHeard(end - rate / 10, end, i => first[i - end + first.Length] * volume);
        // The bed's sample 0 belongs exactly at the end of the sting. The first hundredth of a
        // second is left out because the bed is still being faded in.
        speakers.AssertHeard(end + rate / 100, end + rate / 2, i => second[i - end] * volume);
    }

    [Fact]
    public void Music_goes_on_by_itself_without_speakers_and_a_bed_never_ends()
    {
        var ended = 0;
        sounds.play_music(MUSIC_ID.PROWLER_WINS_THEME, () => ended++);
        sounds.queue_next_music(MUSIC_ID.POST_TITLES_BED);
        // Run gets no listener here, so nothing is rendered and steps alone move the music on. The
        // theme must end between 5.7 and 5.9 seconds.
        Run(5.7f);
        Assert.Equal(0, ended);

        Run(.2f);
        Assert.Equal((1, MUSIC_ID.POST_TITLES_BED), (ended, sounds.current_intro_music_playing));

        Run(100);
        Assert.True(sounds.is_music_playing(MUSIC_GROUP.GENERIC));
        // The callback belongs to the theme only: the queued bed must not call it again.
        Assert.Equal(1, ended);
    }

    [Fact]
    public void A_fade_silences_all_music_and_calls_back_once_for_each_who_asked()
    {
        var called = 0;
        sounds.play_music(new MUSIC_SET(MUSIC_ID.TENSION_HOLD, MUSIC_ID.PROWLER_WALK_ON, MUSIC_ID.DECISION_BED, delay: 0));
        Run(1);

        Fade();
        Run(.3f);
        // Asks again while the first fade is under way. Both callbacks stay pending and must have
        // come .5 seconds later, which makes 2.
        Fade();
        Assert.Equal(0, called);

        Run(.5f);
        Assert.Equal(2, called);
        Assert.DoesNotContain(Enum.GetValues<MUSIC_GROUP>().Except([MUSIC_GROUP.NUM_IDS]), sounds.is_music_playing);

        // Nothing plays any more, so the callback must come within the call itself, before another
        // step.
        Fade();
        Assert.Equal(3, called);
        Run(1);
        Assert.Equal(3, called);

        void Fade() => sounds.fade_out_music(F2P_SAVE_MANAGER.get(), () => called++, SOUND_MANAGER.MUSIC_FADE_OUT_NUM_SECONDS);
    }

    /// <summary>
    /// The text serves only the failure message; the action is what interrupts a fade that has
    /// begun .2 seconds before.
    /// </summary>
    public static TheoryData<string, Action<KELVO_SOUND_MANAGER>> WhatEndsAFade => new()
    {
        { "other music begins", sounds => sounds.play_music(MUSIC_ID.LADDER_BED) },
        { "the music is stopped", sounds => sounds.stop_music() },
        { "all sounds start anew", sounds => sounds.init() },
    };

    [Theory]
    [MemberData(nameof(WhatEndsAFade))]
    public void Who_waits_for_a_fade_is_called_once_also_when(string what, Action<KELVO_SOUND_MANAGER> happens)
    {
        var called = 0;
        sounds.play_sting(MUSIC_ID.CASH_BUILDER_STING, MUSIC_ID.CASH_BUILDER_BED);
        Run(1);
        sounds.fade_out_music(F2P_SAVE_MANAGER.get(), () => called++, SOUND_MANAGER.MUSIC_FADE_OUT_NUM_SECONDS);
        Run(.2f);
        happens(sounds);
        // Taken right after the interruption, as the state that must last. Were the bed queued
        // behind the sting still to start later, the comparison below would show it.
        var music = sounds.current_intro_music_playing;
        // Longer than the rest of the fade and of the 2 second sting together, so that any late
        // callback or handover has time to happen.
        Run(6);

        Assert.True(called == 1, $"{called} calls when {what}");
        Assert.Equal(music, sounds.current_intro_music_playing);
        Assert.Equal(music != MUSIC_ID.NONE, sounds.is_music_playing(MUSIC_GROUP.GENERIC));
    }

    [Fact]
    public void Music_that_is_stopped_while_another_track_takes_over_stays_silent()
    {
        sounds.play_secondary_music(MUSIC_ID.DECISION_BED);
        Run(1);
        sounds.play_secondary_music(MUSIC_ID.TENSION_HOLD);
        // No step lies between this and the call before, so the stop comes while the first track
        // is still giving way to the second. Both have to end.
        sounds.stop_music();
        Run(1);

        Assert.False(sounds.is_music_playing(MUSIC_GROUP.SECONDARY));
    }

    [Fact]
    public void Music_steps_back_for_a_voice_and_returns()
    {
        sounds.play_music(MUSIC_ID.LADDER_BED);
        Run(1);
        sounds.duck_music();
        // Ducking is a state and not a count: after two calls, the single unduck_music below must
        // bring back the full volume.
        sounds.duck_music();
        Run(1);
        var source = world.Scenes.Kept.Roots.Single(root => root.Name == "MusicObject.GENERIC").Get<SoundSource>()!;
        Assert.Equal(.1f, source.Volume, .02);

        sounds.unduck_music();
        Run(1);
        Assert.Equal(MUSIC_VOLUME, source.Volume, .02);
    }

    [Fact]
    public void The_switches_of_the_player_hold_at_once()
    {
        Settings.set_sfx_enabled(false);
        sounds.play_sfx(SFX_ID.BUTTON_PRESS);
        Settings.set_music_enabled(false);
        // Refused while music is off, yet remembered in music_to_resume, from where it is played
        // below.
        sounds.play_music(MUSIC_ID.LADDER_BED);
        Assert.Equal(MUSIC_ID.NONE, sounds.current_intro_music_playing);

        Settings.set_music_enabled(true);
        sounds.play_music(PAUSE_MENU.music_to_resume.value);
        Assert.True(sounds.is_music_playing(MUSIC_GROUP.GENERIC));
        // The refused effect must not even have led to a node for its source.
        Assert.DoesNotContain(world.Scenes.Kept.Roots, root => root.Name == "SFXObject.GENERIC");
    }

    [Fact]
    public void Music_that_is_switched_back_on_is_what_would_play_by_now()
    {
        sounds.play_music(MUSIC_ID.LADDER_BED);
        Settings.set_music_enabled(false);
        sounds.stop_music();
        // Nothing sounds, but the queue still moves on: after a few steps the queued bed replaces
        // the ladder bed as what to resume.
        sounds.queue_next_music(MUSIC_ID.POST_TITLES_BED);
        Run(.1f);
        Assert.Equal(MUSIC_ID.POST_TITLES_BED, PAUSE_MENU.music_to_resume.value);

        // Of a sting and its bed, the bed is what to resume, since a sting is over too soon to
        // come back to.
        sounds.play_sting(MUSIC_ID.CASH_BUILDER_STING, MUSIC_ID.CASH_BUILDER_BED);
        Run(.1f);
        Assert.Equal(MUSIC_ID.CASH_BUILDER_BED, PAUSE_MENU.music_to_resume.value);
    }

    [Fact]
    public void Popups_and_their_buttons_are_heard()
    {
        var popup = world.Files.Create("Message");
        popup.MoveTo(world.Scenes.Active);

        AssertHeard("sfx/ps_ui_subsection_select_01", () => popup.Get<Animator>()!.Play("Appear"));
        AssertHeard("sfx/ps_ui_popup_01", () => popup.Find("ok")!.Get<BASE_BUTTON>()!.Press());
        AssertHeard("sfx/ps_ui_popup_close_01", () => popup.Get<Animator>()!.Play("Disappear"));
    }

    /// <summary>
    /// Expects the recording to begin with the very next sample rendered after one step. It must be
    /// no longer than the second listened to, or the comparison runs past the end of the samples.
    /// That second also keeps one sound apart from the next.
    /// </summary>
    void AssertHeard(string recording, Action happens)
    {
        var start = speakers.Left.Count;
        happens();
        world.Step();
        speakers.Listen(1);

        var samples = RecordedOutput.Decode(recording);
        speakers.AssertHeard(start, start + samples.Length, i => samples[i - start] * QUIET_SFX_VOLUME * world.Sounds.Gain);
    }

    static float[] Decode(MUSIC_ID music) =>
        RecordedOutput.Decode(SOUND_MANAGER.get().get_sound_info(get_sound_id(music)).get_audio_clip()!.Address);

    void Run(float seconds, Action<float>? listen = null)
    {
        // The device runs a little ahead of the game, and 60 steps take as long as its 100 blocks.
        listen?.Invoke(.02f);
        // Rounded to whole steps: at 60 a second, 5.7 seconds are 342.
        for (var step = 0; step < MathF.Round(seconds * Clock.StepsPerSecond); step++)
        {
            world.Step();
            // Three steps get .01 + .02 + .02 = .05 seconds of sound, exactly 3/60, so the lead
            // stays the same however long the run.
            listen?.Invoke(step % 3 == 0 ? .01f : .02f);
        }
    }
}
