namespace Kelvo.Game;

/// <remarks>Questions are read out to players who want that.</remarks>
public abstract partial class GAMEPLAY_QUESTIONS_SCREEN
{
    const float TOVRIN_VOICE_DELAY_PER_CHARACTER = 0.04f;

    protected static void init_speech(bool remove_commas)
    {
        var app_data = F2P_SAVE_MANAGER.get_app_data();
        Vantrel_TTS_Singleton.removeCommas.value = remove_commas;

        if (app_data.tts_speech_enabled)
            choose_voice(app_data);
        else
            Vantrel_TTS_Singleton.SetVoice(Vantrel_TTS_Singleton.NO_VOICE);
    }

    protected void speak_question(bool and_answers)
    {
        var app_data = F2P_SAVE_MANAGER.get_app_data();
        choose_voice(app_data);
        var text = Vantrel_TTS_Singleton.strip_string_for_tts(gameplay_question_answers_group.question_label.Text);

        if (and_answers && app_data.get_tts_speak_answers())
            text += GAMEPLAY_QUESTION_ANSWERS_GROUP.TTS_ANSWERS_SEPARATOR + gameplay_question_answers_group.tts_answers_text;

        Vantrel_TTS_Singleton.Speak(text);
    }

    /// <summary>How long it takes to read a text.</summary>
    public static float seconds_to_read(string text) => text.Length * TOVRIN_VOICE_DELAY_PER_CHARACTER;

    static void choose_voice(APP_DATA app_data)
    {
        if (app_data.tts_speech_enabled && !Vantrel_TTS_Singleton.voiceSet)
            Vantrel_TTS_Singleton.SetVoice(app_data.tts_voice_name);
    }
}
