namespace Kelvo.Game;

/// <summary>Plays every sound of the game.</summary>
public partial class SOUND_MANAGER
{
    static SOUND_MANAGER? sound_manager;

    /// <summary>The track that plays in front; none while there is no music.</summary>
    public SOUND_STYLE.MUSIC_ID current_intro_music_playing { get; private set; } = SOUND_STYLE.MUSIC_ID.NONE;

    public static SOUND_MANAGER get() => sound_manager ??= new SOUND_MANAGER();

    public void play_sfx(SOUND_STYLE.SFX_ID id)
    {
    }

    public virtual void play_music(SOUND_STYLE.MUSIC_ID id, Action? finished_callback = null) => current_intro_music_playing = id;

    public void stop_music() => current_intro_music_playing = SOUND_STYLE.MUSIC_ID.NONE;
}
