/*
 * Handles the presses for music, sound effects and fast mode: each toggles its setting, then all
 * three switches are read again from the app data, so they show what is stored there. OnEnabled
 * fills in the version, the switches and the speech settings, and the save follows once the popup
 * has gone. Other popups are asked for through two static signals, and a request does nothing
 * while nobody listens.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void LEGAL_POPUP_BUTTON_DELEGATE();

/// <summary>What the player can set. All of it holds at once, and is written down when the popup has gone.</summary>
public partial class SETTINGS_POPUP : F2P_POPUP
{
    public AUDIO_SETTING music_setting = null!;
    public AUDIO_SETTING sfx_setting = null!;
    public AUDIO_SETTING fast_mode_toggle = null!;
    public Label version_label = null!;
    public LocalisedText version_label_format_ls = null!;

    /// <summary>The section of the support desk.</summary>
    public Node support_section = null!;

    public static readonly SIGNAL<LEGAL_POPUP_BUTTON_DELEGATE> legal_popup_button_delegate = new();

    public static readonly SIGNAL<GENERIC_POPUP.SHOW_OR_HIDE_DELEGATE> show_or_hide_generic_popup = new();

    static APP_DATA app_data => F2P_SAVE_MANAGER.get_app_data();

    public void show_popup()
    {
        // A call while the popup is already active doesn't make it appear again.
        if (!is_popup_active)
            show();
    }

    public override void disappear_anim_finished()
    {
        base.disappear_anim_finished();
        F2P_SAVE_MANAGER.get().save();
    }

    public void music_button_pressed()
    {
        SOUND_SETTINGS.toggle_music(SOUND_STYLE.MUSIC_ID.MAIN_MENU_BG_MUSIC);
        sounds_changed();
    }

    public void sfx_button_pressed()
    {
        SOUND_SETTINGS.toggle_sfx();
        sounds_changed();
    }

    public void fast_mode_button_pressed()
    {
        app_data.toggle_prowle_fast_mode();
        show_switches();
    }

    public void show_legal_popup() => legal_popup_button_delegate.raise?.Invoke();

    protected override void OnEnabled()
    {
        // While the parent scene is loading, nothing is filled in; that waits for the next time
        // the popup is enabled.
        if (PARENT_SCENE.is_loading)
            return;

        UTILITIES.set_object_visible(support_section, HELPSHIFT_MANAGER.is_valid);
        version_label.Text = F2P_UTILITIES.get_localized_string(version_label_format_ls.Key, [BACKEND_MANAGER.get_build_version()]);
        show_switches();
        show_speech();
    }

    void show_switches()
    {
        music_setting.set_enabled(app_data.get_music_enabled());
        sfx_setting.set_enabled(app_data.get_sfx_enabled());
        fast_mode_toggle.set_enabled(app_data.prowle_fast_mode_enabled);
    }

    /// <summary>
    /// Fast mode doesn't come through here, so it logs no event. The event holds both sound
    /// settings as they are after the toggle, whichever was pressed.
    /// </summary>
    void sounds_changed()
    {
        show_switches();
        F2P_ANALYTICS_MANAGER.log_event("settingsChanged", new() { ["music"] = app_data.get_music_enabled(), ["soundFX"] = app_data.get_sfx_enabled() });
    }
}
