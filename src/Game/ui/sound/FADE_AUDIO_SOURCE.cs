/*
 * Moves the volume of one SoundSource step by step, with one state machine for changing tracks and
 * one for ducking. fade() notes the next clip and lets OnStep lower the old one, until
 * fade_to_next_clip swaps the clips and the volume rises again. A fade out goes before ducking,
 * and ducking before a fade in. While disabled is set, OnStep, fade(), play() and stop() return
 * without effect, so that MUSIC_FADE_OUT can move the volume alone.
 */
using Kelvo.Engine.Sound;

namespace Kelvo.Game;

/// <summary>Brings music in and out by its volume, and lowers it while somebody speaks.</summary>
public class FADE_AUDIO_SOURCE : Component
{
    /// <summary>
    /// The old track is cut here and not at 0: from volume 1, at 1.55 a second, the way down takes
    /// about .48 seconds.
    /// </summary>
    const float FADE_OUT_THRESHOLD = .25f;
    const float DUCK_THRESHOLD = .1f;
    const float INITIAL_FADE_SPEED = .66f;
    const float NORMAL_FADE_SPEED = 1.55f;
    const float DUCK_SPEED = 1;

    SoundClip? next_clip;
    bool next_clip_loop;
    float next_clip_volume;
    float next_clip_delay_seconds;
    /// <summary>
    /// Holds until the first fade in has reached its goal; NORMAL_FADE_SPEED applies from then on.
    /// </summary>
    float fade_speed = INITIAL_FADE_SPEED;
    float? original_duck_volume;
    FADE_STATE fade_state;
    DUCK_STATE duck_state;

    public enum FADE_STATE
    {
        NONE,
        FADING_OUT,
        FADING_IN,
    }

    public enum DUCK_STATE
    {
        NONE,
        DUCKING,
        WAITING_FOR_UNDUCK,
        UNDUCKING,
    }

    public SoundSource audio_source { get; private set; } = null!;

    /// <summary>Somebody else changes the volume: nothing happens here meanwhile.</summary>
    public bool disabled { get; private set; }

    public SoundClip? clip => audio_source.Clip;
    public bool is_playing => audio_source.IsPlaying;
    public bool loop => audio_source.Loops;
    public float volume => audio_source.Volume;

    // Music plays on while the game's time stands still.
    float frame_seconds => World.Clock.UnscaledFrameSeconds;

    public void set_disabled() => disabled = true;

    public void clear_disabled() => disabled = false;

    public bool is_ducking() => duck_state != DUCK_STATE.NONE;

    /// <summary>What plays goes down before the next clip begins. The same clip plays on.</summary>
    public void fade(SoundClip? next_clip, float volume, bool loop, float delay_seconds)
    {
        // A clip that is already set is not started again, so it takes reset_clip() before the
        // same clip can begin anew.
        if (disabled || next_clip == null || next_clip == clip)
            return;

        this.next_clip = next_clip;
        next_clip_loop = loop;
        next_clip_volume = volume;
        next_clip_delay_seconds = delay_seconds;

        // Where nothing plays there is nothing to lower: the clip starts at once, at the volume
        // the source has at that moment.
        if (audio_source.Enabled && is_playing)
            fade_state = FADE_STATE.FADING_OUT;
        else
            fade_to_next_clip();

        // A new track ends the ducking, and its fade in brings the volume up to next_clip_volume.
        duck_state = DUCK_STATE.NONE;
    }

    public void fade_to_next_clip()
    {
        if (disabled)
            return;

        audio_source.Clip = next_clip;
        audio_source.Loops = next_clip_loop;
        fade_state = FADE_STATE.FADING_IN;
        audio_source.Play(next_clip_delay_seconds);
    }

    public void duck()
    {
        duck_state = DUCK_STATE.DUCKING;
        // A second call while the music is already lowered must not take the low volume for the
        // original one.
        original_duck_volume ??= volume;
    }

    public void unduck() => duck_state = DUCK_STATE.UNDUCKING;

    public void play()
    {
        if (disabled)
            return;

        fade_state = FADE_STATE.FADING_IN;
        audio_source.Play();
    }

    public void stop()
    {
        if (disabled)
            return;

        audio_source.Stop();
        fade_state = FADE_STATE.NONE;
        duck_state = DUCK_STATE.NONE;
    }

    public void reset_clip()
    {
        audio_source.Clip = null;

        // What was to follow it would begin in the silence.
        if (fade_state == FADE_STATE.FADING_OUT)
            fade_state = FADE_STATE.NONE;
    }

    protected override void OnCreated()
    {
        // The source must be on the node before this component is added.
        audio_source = Node.Get<SoundSource>()!;
        audio_source.Volume = 0;
    }

    protected override void OnEnabled()
    {
        audio_source.Enabled = true;
        play();
    }

    protected override void OnDisabled()
    {
        audio_source.Enabled = false;
        stop();
    }

    protected override void OnStep()
    {
        if (disabled)
            return;

        // Another track doesn't wait until somebody has finished speaking.
        if (is_ducking() && fade_state != FADE_STATE.FADING_OUT)
            update_duck();
        else
            update_fade();
    }

    void update_duck()
    {
        // The guards do the work: lower() or raise() moves the volume in each frame, and the body
        // runs in the frame that reaches the goal. WAITING_FOR_UNDUCK matches no case, so the
        // volume holds until unduck().
        switch (duck_state)
        {
            case DUCK_STATE.DUCKING when lower(DUCK_THRESHOLD, DUCK_SPEED):
                duck_state = DUCK_STATE.WAITING_FOR_UNDUCK;
                break;

            case DUCK_STATE.UNDUCKING when raise(original_duck_volume ?? 0, DUCK_SPEED):
                duck_state = DUCK_STATE.NONE;
                original_duck_volume = null;
                break;
        }
    }

    void update_fade()
    {
        switch (fade_state)
        {
            case FADE_STATE.FADING_OUT when lower(FADE_OUT_THRESHOLD, fade_speed):
                fade_to_next_clip();
                break;

            case FADE_STATE.FADING_IN when raise(next_clip_volume, fade_speed):
                fade_state = FADE_STATE.NONE;
                fade_speed = NORMAL_FADE_SPEED;
                break;
        }
    }

    /// <summary>
    /// Takes one step and tells whether the goal is reached. The last step may go past it: at speed
    /// 1 and .02 seconds a frame, .11 becomes .09 for a goal of .1.
    /// </summary>
    bool lower(float lowest, float speed)
    {
        if (volume > lowest)
            audio_source.Volume -= speed * frame_seconds;
        return volume <= lowest;
    }

    /// <summary>
    /// A volume already above the goal is left as it is and counts as arrived.
    /// </summary>
    bool raise(float highest, float speed)
    {
        if (volume < highest)
            audio_source.Volume += speed * frame_seconds;
        return volume >= highest;
    }
}
