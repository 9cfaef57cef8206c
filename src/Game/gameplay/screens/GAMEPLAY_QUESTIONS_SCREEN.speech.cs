namespace Kelvo.Game;

/// <remarks>Questions are read out to players who want that.</remarks>
public abstract partial class GAMEPLAY_QUESTIONS_SCREEN
{
    const float TOVRIN_VOICE_DELAY_PER_CHARACTER = 0.04f;

    protected static void init_speech(bool remove_commas)
    {
        Vantrel_TTS_Singleton.removeCommas.value = remove_commas;
        choose_voice();
    }

    protected void speak_question(bool and_answers)
    {
        if (!Vantrel_TTS_Singleton.voiceSet)
            choose_voice();

        var text = Vantrel_TTS_Singleton.strip_string_for_tts(gameplay_question_answers_group.question_label.Text);

        if (and_answers && F2P_SAVE_MANAGER.get_app_data().get_tts_speak_answers())
            text += GAMEPLAY_QUESTION_ANSWERS_GROUP.TTS_ANSWERS_SEPARATOR + gameplay_question_answers_group.tts_answers_text;

        Vantrel_TTS_Singleton.Speak(text);
    }

    /// <summary>For rounds that show the answers only when the question has been read.</summary>
    protected void speak_answers()
    {
        if (F2P_SAVE_MANAGER.get_app_data().get_tts_speak_answers())
            Vantrel_TTS_Singleton.Speak(gameplay_question_answers_group.tts_answers_text);
    }

    /// <summary>How long it takes to read a text.</summary>
    public static float seconds_to_read(string text) => text.Length * TOVRIN_VOICE_DELAY_PER_CHARACTER;

    static void choose_voice()
    {
        var app_data = F2P_SAVE_MANAGER.get_app_data();
        Vantrel_TTS_Singleton.SetVoice(app_data.tts_speech_enabled ? app_data.tts_voice_name : Vantrel_TTS_Singleton.NO_VOICE);
        Vantrel_TTS_Singleton.SetSpeed(app_data.tts_speech_speed);
    }
}
