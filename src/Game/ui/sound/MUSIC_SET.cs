/*
 * Holds up to three track ids and a delay for SOUND_MANAGER.play_music, which passes over an id
 * that is INVALID and hands on the others.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <summary>Tracks that start together. Whatever is not set stays silent.</summary>
public class MUSIC_SET
{
    MUSIC_ID main_music_id = MUSIC_ID.INVALID;
    MUSIC_ID secondary_music_id = MUSIC_ID.INVALID;
    MUSIC_ID loop_music_id = MUSIC_ID.INVALID;
    float loop_music_delay;

    public MUSIC_SET()
    {
    }

    public MUSIC_SET(MUSIC_ID main, MUSIC_ID secondary = MUSIC_ID.INVALID, MUSIC_ID loop = MUSIC_ID.INVALID, float delay = 0) =>
        init(main, secondary, loop, delay);

    /// <summary>
    /// The sound manager keeps a reference to the set it was last given to play, so changing that
    /// set here also changes what restart_music starts.
    /// </summary>
    public void init(MUSIC_ID main, MUSIC_ID secondary, MUSIC_ID loop, float delay)
    {
        main_music_id = main;
        secondary_music_id = secondary;
        loop_music_id = loop;
        loop_music_delay = delay;
    }

    public MUSIC_ID get_intro_music_id() => main_music_id;
    public MUSIC_ID get_secondary_music_id() => secondary_music_id;
    public MUSIC_ID get_loop_music_id() => loop_music_id;

    /// <summary>Seconds until the looping track joins in.</summary>
    public float get_loop_music_delay() => loop_music_delay;
}
