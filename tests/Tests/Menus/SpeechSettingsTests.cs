/*
 * Checks that a press on a speech setting moves it to the next value, stores it in APP_DATA and,
 * unless speech is now off, speaks a sample. OpenSettings installs the scripted voices, or none,
 * before the menus open. AssertSaid then presses a setting and waits for one more spoken text
 * before it compares.
 */
using Kelvo.Engine.Sound;
using Kelvo.Game;
using Kelvo.Tests.Sound;

namespace Kelvo.Tests.Menus;

public class SpeechSettingsTests : PlayedMenus
{
    /// <summary>
    /// Returns no clip for a text, as the tests look only at what was asked for.
    /// </summary>
    readonly ScriptedVoices voices = new((_, _) => Task.FromResult<SoundClip?>(null));

    static APP_DATA Chosen => F2P_SAVE_MANAGER.get_app_data();

    static SETTINGS_POPUP Settings => Menus.settings_popup.obj;

    [Fact]
    public void The_player_hears_each_choice_and_it_is_kept()
    {
        OpenSettings();
        Assert.Equal(("Off", "Elizabeth", "Normal"), (Shown(Settings.speech_mode_setting), Shown(Settings.speech_voice_setting), Shown(Settings.speech_speed_setting)));

        AssertSaid("I will speak your questions", Settings.speech_mode_setting);
        AssertSaid("I will speak your questions and answers", Settings.speech_mode_setting);
        AssertSaid("William will speak your questions", Settings.speech_voice_setting);
        AssertSaid("This is the speed I will speak your questions", Settings.speech_speed_setting);
        Assert.Equal((2, "William", 65), (Chosen.get_tts_speech_mode(), Chosen.tts_voice_name, Chosen.tts_speech_speed));

        Press(Settings.speech_mode_setting);
        // The count stays at 4, one for each AssertSaid above: this press takes the mode from 2
        // back to Off and says nothing.
        Assert.Equal((4, false, "Off"), (voices.Count, Vantrel_TTS_Singleton.speechOn, Shown(Settings.speech_mode_setting)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Without_a_voice_there_is_nothing_to_choose()
    {
        OpenSettings(hasVoices: false);
        Press(Settings.speech_mode_setting);

        Assert.Equal("No voice on this computer", Shown(Settings.speech_mode_setting));
        Assert.Equal(0, Chosen.get_tts_speech_mode());
    }

    static string Shown(CYCLE_SETTING setting) => setting.value_label!.Text;

    void OpenSettings(bool hasVoices = true)
    {
        Host.Speech = hasVoices ? voices : null;
        OpenMenusAsOldHand(before: () =>
        {
            Vantrel_TTS_Singleton.init();
            // No voice has this name, so the Elizabeth shown at first must come from a fallback.
            Chosen.tts_voice_name = "Somebody who has left";
        });
        Step(30);

        // The system tells them on another thread than the game's.
        while (hasVoices && Vantrel_TTS_Singleton.voices.Length == 0)
        {
            Thread.Sleep(1);
            Step();
        }

        TOP_BAR.show_settings_popup_delegate.raise!.Invoke();
        Step(60);
    }

    void AssertSaid(string text, CYCLE_SETTING setting)
    {
        // Read before the press, since a text spoken at once would otherwise be counted already
        // and the wait would expect one too many.
        var said = voices.Count;
        Press(setting);
        voices.WaitFor(said + 1);
        Assert.Equal(text, voices.Last.Text);
    }

    void Press(CYCLE_SETTING setting)
    {
        Click(setting.Node.GetBelow<BASE_BUTTON>()!.Node);
        Step(10);
    }
}
