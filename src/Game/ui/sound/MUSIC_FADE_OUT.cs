/*
 * Lowers a fader's volume in a straight line while the fader itself is disabled, and gives up once
 * that flag has been cleared elsewhere.
 */
namespace Kelvo.Game;

/// <summary>One track on its way to silence.</summary>
class MUSIC_FADE_OUT
{
    readonly FADE_AUDIO_SOURCE fader;
    readonly float start_volume;
    readonly float num_seconds;

    public MUSIC_FADE_OUT(FADE_AUDIO_SOURCE fader, float num_seconds)
    {
        this.fader = fader;
        this.num_seconds = num_seconds;
        start_volume = fader.volume;
        fader.set_disabled();
    }

    /// <summary>One frame.</summary>
    /// <returns>Whether it has come to its end.</returns>
    public bool update()
    {
        var other_music_has_taken_over = !fader.disabled || !fader.IsAlive;
        if (other_music_has_taken_over)
            return true;

        var source = fader.audio_source;
        // From .5 over .66 seconds, a frame of .033 seconds takes off .025, so silence comes after
        // about 20 frames.
        if (source.Volume > 0)
            source.Volume -= start_volume * fader.World.Clock.UnscaledFrameSeconds / num_seconds;
        if (source.Volume > 0)
            return false;

        source.Stop();
        // Comes after Stop(), or the track would be heard at its old volume again.
        source.Volume = start_volume;
        fader.reset_clip();
        fader.clear_disabled();
        return true;
    }
}
