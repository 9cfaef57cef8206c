namespace Kelvo.Game;

/// <summary>Reads texts aloud, as soon as there are voices to read them.</summary>
public class Vantrel_TTS_Singleton : Component
{
    public const string NO_VOICE = "NONE";

    /// <summary>The voice of a player who has chosen none.</summary>
    public static string defaultVoice { get; set; } = "Taylor";

    public static bool speechOn { get; private set; }

    /// <summary>Somebody has chosen since the start of the game.</summary>
    public static bool voiceSet { get; private set; }

    /// <summary>Some voices pause too long at each comma.</summary>
    public static bool removeCommas { get; set; }

    /// <summary>What speaks; none on a machine without a voice.</summary>
    public static I_VOICE? voice { get; set; }

    public interface I_VOICE
    {
        void speak(string phrase);

        void stop();
    }

    public static void SetVoice(string voice_name)
    {
        speechOn = voice_name != NO_VOICE;
        voiceSet = true;
    }

    public static void Speak(string phrase)
    {
        if (!speechOn || voice == null)
            return;

        SOUND_MANAGER.get().duck_music();
        voice.speak(phrase.Replace('\n', ' '));
    }

    public static void StopSpeech()
    {
        if (speechOn)
            voice?.stop();
    }

    /// <summary>The text as a voice reads it best.</summary>
    public static string strip_string_for_tts(string text)
    {
        text = text.Replace("?", "").Replace(".", "");
        return removeCommas ? text.Replace(",", "") : text;
    }
}
