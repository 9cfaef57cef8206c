namespace Kelvo.Game;

/// <summary>Switches what is heard, at once. It is kept with the next save.</summary>
public static class SOUND_SETTINGS
{
    static APP_DATA app_data => F2P_SAVE_MANAGER.get_app_data();

    /// <param name="track">What plays where the player is.</param>
    public static void toggle_music(SOUND_STYLE.MUSIC_ID track)
    {
        app_data.toggle_music_enabled();

        if (app_data.get_music_enabled())
            SOUND_MANAGER.get().play_music(track);
        else
            SOUND_MANAGER.get().stop_music();
    }

    public static void toggle_sfx()
    {
        app_data.toggle_sfx_enabled();

        if (app_data.get_sfx_enabled())
            SOUND_MANAGER.get().play_button_pressed_sfx();
        else
            SOUND_MANAGER.get().stop_stoppable_sfx();
    }
}
