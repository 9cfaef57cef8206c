/*
 * Runs the settings for reading aloud: mode, voice and speed. A press moves its setting on, stores
 * the choice in the app data and lets speak say a sample with the current voice and speed.
 * show_speech goes the other way when the popup is enabled, and sets the three settings from what
 * is stored.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>What is read aloud, by whom and how fast. Each choice is heard at once.</remarks>
public partial class SETTINGS_POPUP
{
    public SETTINGS_SO settings_so = null!;
    public CYCLE_SETTING speech_mode_setting = null!;
    public CYCLE_SETTING speech_voice_setting = null!;
    public CYCLE_SETTING speech_speed_setting = null!;

    /// <summary>They can't be pressed where the system has no voice.</summary>
    public BASE_BUTTON[] speech_buttons = [];
    public LocalisedText no_voice_ls = null!;

    public void tts_speech_mode_button_pressed()
    {
        speech_mode_setting.toggle_pressed();
        var mode = speech_mode_setting.get_state_index();
        app_data.set_tts_speech_mode(mode);

        // Mode 0 is stored like the others but gives no sample.
        if (mode == 0)
            return;

        // Stores the voice that is on show, so the sample and the setting agree even if the player
        // has never pressed the voice button.
        app_data.tts_voice_name = speech_voice_setting.get_state_name();
        speak(mode == 1 ? "I will speak your questions" : "I will speak your questions and answers");
    }

    public void tts_voice_button_pressed()
    {
        speech_voice_setting.toggle_pressed();
        app_data.tts_voice_name = speech_voice_setting.get_state_name();
        speak($"{app_data.tts_voice_name} will speak your questions");
    }

    public void tts_speed_button_pressed()
    {
        speech_speed_setting.toggle_pressed();
        speak("This is the speed I will speak your questions");
    }

    void speak(string phrase)
    {
        // The speed is stored here, not in the button's method, so each sample stores the speed on
        // show. The position picks the entry, so android_tts_speeds must have the same order and
        // length as speed_states_ls.
        app_data.tts_speech_speed = settings_so.android_tts_speeds[speech_speed_setting.get_state_index()];
        Vantrel_TTS_Singleton.SetVoice(app_data.tts_voice_name);
        Vantrel_TTS_Singleton.SetSpeed(app_data.tts_speech_speed);
        Vantrel_TTS_Singleton.Speak(phrase);
    }

    void show_speech()
    {
        // The first name is left out, so positions here are one lower than the speech singleton's:
        // its index 3 is position 2, hence the - 1 further down.
        var voices = Vantrel_TTS_Singleton.GetVoiceNames().Skip(1).ToArray();
        var has_voice = voices.Length > 0;

        foreach (var button in speech_buttons)
            button.Interactable = has_voice;

        show_position(speech_mode_setting, has_voice ? [.. settings_so.speech_states_ls.Select(state => state.Text)] : [$"{no_voice_ls}"], app_data.get_tts_speech_mode());
        show_position(speech_voice_setting, has_voice ? voices : ["–"], Vantrel_TTS_Singleton.GetVoiceIndexFromName(app_data.tts_voice_name) - 1);
        show_position(
            speech_speed_setting,
            [.. settings_so.speed_states_ls.Select(state => state.Text)],
            Array.IndexOf(settings_so.android_tts_speeds, app_data.tts_speech_speed));
    }

    /// <summary>
    /// The names go in before the position, which counts within them.
    /// </summary>
    static void show_position(CYCLE_SETTING setting, string[] names, int position)
    {
        setting.set_state_names(names);
        setting.set_enabled(position);
    }
}
