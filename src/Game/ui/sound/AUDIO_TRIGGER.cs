/*
 * Passes calls from animations on to the shared sound manager, at the sound's usual volume or at
 * one set beforehand.
 */
namespace Kelvo.Game;

/// <summary>Lets animations play effects.</summary>
public class AUDIO_TRIGGER : Component
{
    const float NO_VOLUME = float.MinValue;

    public float volume = NO_VOLUME;

    public void play_sfx(SOUND_STYLE.SFX_ID sfx_id)
    {
        // Without this check get() would create a manager where there is none; the effect is
        // dropped instead.
        if (SOUND_MANAGER.is_valid)
            SOUND_MANAGER.get().play_sfx(sfx_id);
    }

    public void play_sfx_as_string(string name) => SOUND_MANAGER.get().play_sfx(name);

    /// <summary>For all that <see cref="play_sfx_with_vol"/> plays from now on.</summary>
    public void set_sfx_volume(float volume) => this.volume = volume;

    public void play_sfx_with_vol(SOUND_STYLE.SFX_ID sfx_id)
    {
        // The exact comparison works because the field holds this very constant until a volume is
        // set.
        if (volume == NO_VOLUME)
            SOUND_MANAGER.get().play_sfx(sfx_id);
        else
            SOUND_MANAGER.get().play_sfx_at_volume(sfx_id, volume);
    }
}
