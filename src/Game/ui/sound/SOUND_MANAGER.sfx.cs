/*
 * Plays effects through one SoundSource per group. The public methods settle the id, volume, pitch
 * and group, and those that start a sound end in the private play_clip, which checks the setting,
 * looks up the clip and picks the source. A looping sound becomes the source's own clip, while
 * others are played once on it. Stop, pause and resume address a group's source, not a single
 * sound.
 */
using Kelvo.Engine.Sound;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

public partial class SOUND_MANAGER
{
    readonly SoundSource?[] sfx_object = new SoundSource?[(int)SFX_GROUP.NUM_IDS];

    /// <summary>
    /// Asked when a sound is about to start; turning effects off does not stop a loop that already
    /// plays.
    /// </summary>
    public virtual bool sfx_are_enabled() => true;

    public virtual bool can_play_jingle_sfx(SFX_ID sfx_id) => true;

    public void play_sfx(SFX_ID sfx_id)
    {
        if (sfx_id != SFX_ID.NONE && can_play_jingle_sfx(sfx_id))
            play_sfx_at_volume(sfx_id, get_default_volume(sfx_id));
    }

    /// <summary>For animations, which name the effect.</summary>
    public void play_sfx(string name)
    {
        if (StableEnumHelper.TryParse<SFX_ID>(name, ignoreCase: false, out var sfx_id))
            play_sfx(sfx_id);
        else
            GLOBAL.ASSERT_MESSAGE("Trying to play non-existing SFX?");
    }

    public void play(SFX_ID sfx_id) => play_sfx(sfx_id);

    public void play_button_pressed_sfx() => play_sfx(SFX_ID.BUTTON_PRESS);

    public void play_back_button_pressed_sfx() => play_sfx(SFX_ID.BACK_BUTTON_PRESS);

    /// <summary>
    /// Does not ask can_play_jingle_sfx; that check lies in play_sfx.
    /// </summary>
    public void play_sfx_at_volume(SFX_ID sfx_id, float volume) => play_clip_at_volume(get_sound_id(sfx_id), volume, SFX_GROUP.GENERIC);

    /// <summary>Only when nothing else of its group is heard.</summary>
    public void play_if_not_busy(SFX_ID sfx_id)
    {
        var sound_id = get_sound_id(sfx_id);
        // Looks at the source of the sound's own group. Passing GENERIC below makes play_clip
        // choose that same source.
        if (sound_id != SOUND_ID.NONE && !get_sfx_source(get_sound_info(sound_id).get_group()).IsPlaying)
            play_clip(sound_id, SFX_GROUP.GENERIC);
    }

    public void play_clip(SOUND_ID sound_id, SFX_GROUP group) => play_clip_at_volume(sound_id, FULL_VOLUME, group);

    /// <summary>
    /// Looping follows the group passed in, not the sound's own: a sound registered as LOOPABLE but
    /// played as GENERIC is heard once.
    /// </summary>
    public void play_clip_at_volume(SOUND_ID sound_id, float volume, SFX_GROUP group) =>
        play_clip(sound_id, volume, pitch: 1, group, loops: group == SFX_GROUP.LOOPABLE);

    /// <summary>Twice the pitch is an octave higher, and twice as fast.</summary>
    public void play_clip_at_pitch(SOUND_ID sound_id, float pitch, SFX_GROUP group) =>
        play_clip(sound_id, FULL_VOLUME, pitch, group, loops: false);

    public void play_loopable_sfx(SFX_ID sfx_id) => play_clip(get_sound_id(sfx_id), SFX_GROUP.LOOPABLE);

    public void stop_loopable_sfx() => get_sfx_source(SFX_GROUP.LOOPABLE).Stop();

    /// <summary>For what may have to end early, such as a countdown.</summary>
    public void play_stoppable_sfx(SFX_ID sfx_id) => play_clip_at_volume(get_sound_id(sfx_id), get_default_volume(sfx_id), SFX_GROUP.STOPPABLE);

    public void stop_stoppable_sfx() => get_sfx_source(SFX_GROUP.STOPPABLE).Stop();

    public void pause_stoppable_sfx() => get_sfx_source(SFX_GROUP.STOPPABLE).Pause();

    public void resume_stoppable_sfx() => get_sfx_source(SFX_GROUP.STOPPABLE).Resume();

    void play_clip(SOUND_ID sound_id, float volume, float pitch, SFX_GROUP group, bool loops)
    {
        if (sound_id == SOUND_ID.NONE || !sfx_are_enabled())
            return;

        var sound_info = get_sound_info(sound_id);
        if (sound_info.get_audio_clip() is not { } clip)
            return;

        // GENERIC leaves the choice to the sound's own group; another group overrides it, as
        // STOPPABLE does for a countdown.
        var source = get_sfx_source(group == SFX_GROUP.GENERIC ? sound_info.get_group() : group);
        // The source is shared by its group, so the pitch is set even when it is 1; otherwise the
        // last one would remain.
        source.Pitch = pitch;
        // Both volumes count: .5 asked for and a default of .8 give .4.
        volume *= sound_info.get_default_volume();
        if (!loops)
        {
            source.PlayOnce(clip, volume);
            return;
        }

        source.Volume = volume;
        source.Clip = clip;
        source.Loops = true;
        source.Play();
    }

    /// <summary>
    /// init() destroys the sources and empties the array, so the next request makes a new one.
    /// </summary>
    SoundSource get_sfx_source(SFX_GROUP group) => sfx_object[(int)group] ??= make_source($"SFXObject.{group}");
}
