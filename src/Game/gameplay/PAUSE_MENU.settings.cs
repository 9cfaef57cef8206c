/*
 * Each button changes its setting and then reads it back from the app data to redraw the control,
 * so the display follows the stored value and not the press. OnEnabled uses the same update
 * methods.
 */
namespace Kelvo.Game;

/// <remarks>The settings are kept with the next save.</remarks>
public partial class PAUSE_MENU
{
    public AUDIO_SETTING? music_setting;
    public AUDIO_SETTING? sfx_setting;
    public AUDIO_SETTING? fast_mode_toggle;

    /// <summary>
    /// Marked as free to have no listener, unlike the menu's other signals.
    /// </summary>
    public static readonly SIGNAL<PAUSE_MENU_FAST_MODE_PRESSED_DELEGATE> prowle_fast_mode_pressed_delegate = new() { may_go_unheard = true };

    /// <summary>
    /// The same slot that the sound manager holds, so a change through either is seen by both.
    /// </summary>
    public static readonly SHARED<SOUND_STYLE.MUSIC_ID> music_to_resume = KELVO_SOUND_MANAGER.music_to_resume;

    static APP_DATA app_data => F2P_SAVE_MANAGER.get_app_data();

    public void music_button_pressed()
    {
        SOUND_SETTINGS.toggle_music(music_to_resume.value);
        update_music_setting();
    }

    public void sfx_button_pressed()
    {
        SOUND_SETTINGS.toggle_sfx();
        update_sfx_setting();
    }

    public void fast_mode_button_pressed()
    {
        app_data.toggle_prowle_fast_mode();
        update_fast_mode_settings();
        // Raised last, so that listeners find the new value in the app data.
        prowle_fast_mode_pressed_delegate.raise?.Invoke();
    }

    void update_music_setting() => show(music_setting, app_data.get_music_enabled());

    void update_sfx_setting() => show(sfx_setting, app_data.get_sfx_enabled());

    void update_fast_mode_settings() => show(fast_mode_toggle, app_data.prowle_fast_mode_enabled);

    /// <summary>
    /// A menu may lack any of the three controls; its setting is then not shown.
    /// </summary>
    static void show(AUDIO_SETTING? setting, bool is_on)
    {
        if (setting != null)
            setting.set_enabled(is_on);
    }
}
