/*
 * Plays up to three tracks at once, one for each music group, through a FADE_AUDIO_SOURCE per
 * group. play_music clears what was there and hands the parts of a MUSIC_SET to start_track, which
 * finds the clip and gives it to the group's fader. The end of the main track is found by polling:
 * once the GENERIC group no longer plays, update_music starts queued music and then calls the
 * callback. The current id, the queue and the callback belong to the main track, and stop_music
 * clears them together.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

public partial class SOUND_MANAGER
{
    static readonly MUSIC_GROUP[] music_groups = [MUSIC_GROUP.GENERIC, MUSIC_GROUP.LOOPABLE, MUSIC_GROUP.SECONDARY];

    readonly FADE_AUDIO_SOURCE?[] music_object = new FADE_AUDIO_SOURCE?[(int)MUSIC_GROUP.NUM_IDS];

    Action? music_callback;
    bool music_paused;
    MUSIC_ID queued_music = MUSIC_ID.NONE;
    /// <summary>
    /// Outlives stop_music and fade_out_music, so that restart_music can bring the set back. Before
    /// any music was played it is an empty set, which starts nothing.
    /// </summary>
    MUSIC_SET last_music_set = new();

    /// <summary>The main track, also after it has ended; none while there is no music.</summary>
    public MUSIC_ID current_intro_music_playing { get; private set; } = MUSIC_ID.NONE;

    public virtual bool music_is_enabled() => true;

    public virtual bool should_loop(MUSIC_ID music_id) => false;

    public virtual bool is_music_playing(MUSIC_GROUP group) => !music_paused && get_fader(group).is_playing;

    public bool is_intro_music_playing(MUSIC_ID music_id) => music_id == current_intro_music_playing;

    /// <summary>
    /// Relies on the order of SOUND_ID: whatever lies at or above FIRST_MUSIC_ID counts as music.
    /// </summary>
    public bool is_music_track(SOUND_ID sound_id) => sound_id >= SOUND_ID.FIRST_MUSIC_ID;

    /// <summary>Replaces all music. A track that is already the main one plays on, and nobody is told of its end.</summary>
    /// <param name="finished_callback">Called after the track has ended. A bed never ends by itself.</param>
    public virtual void play_music(MUSIC_ID music_id, Action? finished_callback = null) =>
        play_music(new MUSIC_SET(music_id), finished_callback);

    public void play_music(MUSIC_SET music_set, Action? finished_callback = null)
    {
        // With music switched off the callback is dropped as well. A main track that has ended
        // still counts as current, so it must be stopped before it can play again.
        if (!music_is_enabled() || is_intro_music_playing(music_set.get_intro_music_id()))
            return;

        // Has to come before the tracks start, as it clears the current id, the callback and the
        // queue. Music that is to follow this set must therefore be queued after play_music, not
        // before.
        stop_music();
        last_music_set = music_set;

        // MUSIC_ID.NONE starts nothing either: play_intro_music finds it equal to the current id,
        // which stop_music has just set to NONE. So play_music(NONE) silences a running track.
        if (music_set.get_intro_music_id() != MUSIC_ID.INVALID)
            play_intro_music(music_set.get_intro_music_id(), finished_callback);
        if (music_set.get_secondary_music_id() != MUSIC_ID.INVALID)
            play_secondary_music(music_set.get_secondary_music_id());
        if (music_set.get_loop_music_id() != MUSIC_ID.INVALID)
            play_loop_music(music_set.get_loop_music_id(), music_set.get_loop_music_delay());
    }

    /// <summary>The bed follows the sting without a gap.</summary>
    public virtual void play_sting(MUSIC_ID sting, MUSIC_ID bed) => play_music(sting, () => play_music(bed));

    /// <summary>
    /// Called directly, it leaves the other groups alone, and a main track that still plays is
    /// faded down before the new one begins.
    /// </summary>
    public void play_intro_music(MUSIC_ID music_id, Action? finished_callback = null)
    {
        if (!music_is_enabled())
        {
            current_intro_music_playing = MUSIC_ID.NONE;
            return;
        }

        if (is_intro_music_playing(music_id))
            return;

        // Kept even if the track turns out to have no clip: with the group silent, update_music
        // calls it at its next turn.
        music_callback = finished_callback;
        current_intro_music_playing = music_id;
        start_track(MUSIC_GROUP.GENERIC, music_id, should_loop(music_id));
    }

    public void play_secondary_music(MUSIC_ID music_id) => start_track(MUSIC_GROUP.SECONDARY, music_id, loop: false);

    public void play_loop_music(MUSIC_ID music_id, float delay_seconds) =>
        start_track(MUSIC_GROUP.LOOPABLE, music_id, loop: true, delay_seconds);

    /// <summary>What follows when the main track has ended.</summary>
    public void queue_next_music(MUSIC_ID music_id) => queued_music = music_id;

    public void restart_music()
    {
        play_music(last_music_set);
        music_paused = false;
    }

    public void stop_music()
    {
        foreach (var group in music_groups)
            stop_music_group(group);

        music_callback = null;
        forget_music();
    }

    public void stop_music_group(MUSIC_GROUP group)
    {
        var fader = get_fader(group);
        // Goes to the source itself, since fader.stop() does nothing while the fader is disabled.
        // Without reset_clip() the fader would refuse to start the same clip again.
        fader.audio_source.Stop();
        fader.reset_clip();
    }

    public void pause_music()
    {
        foreach (var group in music_groups)
            pause_music_group(group);
        // Keeps update_music from taking the pause for the end of the track.
        music_paused = true;
    }

    public void resume_music()
    {
        foreach (var group in music_groups)
            resume_music_group(group);
        music_paused = false;
    }

    public void pause_music_group(MUSIC_GROUP group) => get_fader(group).audio_source.Pause();

    public void resume_music_group(MUSIC_GROUP group) => get_fader(group).audio_source.Resume();

    public void reset_time_samples()
    {
        foreach (var group in music_groups)
            get_fader(group).audio_source.Position = 0;
    }

    /// <summary>Somebody speaks: the music steps back until <see cref="unduck_music"/>.</summary>
    public void duck_music()
    {
        foreach (var group in music_groups)
            get_fader(group).duck();
    }

    public void unduck_music()
    {
        foreach (var group in music_groups)
            get_fader(group).unduck();
    }

    void start_track(MUSIC_GROUP group, MUSIC_ID music_id, bool loop, float delay_seconds = 0)
    {
        if (music_id == MUSIC_ID.NONE || !music_is_enabled())
            return;

        var sound_id = get_sound_id(music_id);
        if (!GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(sound_id != SOUND_ID.NONE, "Unexpected false expression?"))
            return;

        music_paused = false;
        if (get_sound_info(sound_id).get_audio_clip() is not { } clip)
            return;

        var fader = get_fader(group);
        // Must come before fade(), which ignores a disabled fader. It also makes a MUSIC_FADE_OUT
        // on this fader give up at its next update.
        fader.clear_disabled();
        fader.fade(clip, MUSIC_VOLUME, loop, delay_seconds);
    }

    void update_music()
    {
        if (music_paused || get_fader(MUSIC_GROUP.GENERIC).is_playing)
            return;

        // What starts now has a callback of its own.
        var finished_callback = music_callback;
        music_callback = null;

        var next_music = queued_music;
        queued_music = MUSIC_ID.NONE;

        if (next_music != MUSIC_ID.NONE)
            play_music(next_music);

        // Comes last, so music that the callback starts replaces the queued track: with X queued
        // behind a sting, the bed is what remains.
        finished_callback?.Invoke();
    }

    void reset_music()
    {
        // music_callback is left in place: the next update_music finds a new, silent source and
        // calls it.
        destroy_sources(music_object);
        music_paused = false;
        forget_music();
    }

    void forget_music()
    {
        current_intro_music_playing = MUSIC_ID.NONE;
        queued_music = MUSIC_ID.NONE;
    }

    /// <summary>
    /// The SoundSource is added first because FADE_AUDIO_SOURCE looks for it on creation. A fader
    /// is made at first use, and anew after reset_music has emptied the array.
    /// </summary>
    FADE_AUDIO_SOURCE get_fader(MUSIC_GROUP group) =>
        music_object[(int)group] ??= make_source($"MusicObject.{group}").Node.Add<FADE_AUDIO_SOURCE>();
}
