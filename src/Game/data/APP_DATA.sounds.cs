/*
 * Reads and switches the player's sound, speech and pause settings through the fields of the
 * device record; effects and music are stored as disabled flags, so a fresh record, where both are
 * false, has them on.
 */
namespace Kelvo.Game;

public partial class APP_DATA
{
    public bool get_sfx_enabled() => !sfx_disabled;
    public void set_sfx_enabled(bool enabled) => sfx_disabled = !enabled;
    public void toggle_sfx_enabled() => sfx_disabled = !sfx_disabled;

    public bool get_music_enabled() => !music_disabled;
    public void set_music_enabled(bool enabled) => music_disabled = !enabled;
    public void toggle_music_enabled() => music_disabled = !music_disabled;

    public void toggle_prowle_fast_mode() => prowle_fast_mode_enabled = !prowle_fast_mode_enabled;

    /// <summary>The recorded commentary of the rounds is off for good.</summary>
    public bool get_speech_enabled() => false;

    /// <summary>
    /// Needs both flags, because switching speech off through set_tts_enabled leaves the answers
    /// flag as it was.
    /// </summary>
    public bool get_tts_speak_answers() => tts_speech_enabled && tts_speech_speak_answers;

    /// <summary>The chosen voice is kept while speech is off.</summary>
    public void set_tts_enabled(bool state)
    {
        tts_speech_enabled = state;

        // An empty name, as in a new record, becomes the default voice at the first switching on.
        if (!state)
            Vantrel_TTS_Singleton.SetVoice(Vantrel_TTS_Singleton.NO_VOICE);
        else if (tts_voice_name is "" or Vantrel_TTS_Singleton.NO_VOICE)
            tts_voice_name = Vantrel_TTS_Singleton.defaultVoice.value;
    }

    /// <summary>0: off, 1: questions are read, 2: answers too.</summary>
    public int get_tts_speech_mode() => !tts_speech_enabled ? 0 : tts_speech_speak_answers ? 2 : 1;

    /// <summary>
    /// Mode 2 sets both flags, 1 only the first, and 0 clears both.
    /// </summary>
    public void set_tts_speech_mode(int mode)
    {
        // A mode such as 3 returns here, before either flag has changed.
        if (!GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(mode is >= 0 and <= 2, $"Unhandled case for set_tts_speech_mode mode={mode}"))
            return;

        set_tts_enabled(mode > 0);
        tts_speech_speak_answers = mode == 2;
    }
}
