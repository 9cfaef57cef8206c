namespace Kelvo.Game;

/// <summary>Reads texts aloud, as soon as there are voices to read them.</summary>
public partial class Vantrel_TTS_Singleton : Component
{
    public const string NO_VOICE = "NONE";

    /// <summary>The voice of a player who has chosen none.</summary>
    public static readonly SHARED<string> defaultVoice = new(() => "Taylor");

    public static bool speechOn => speechOn_now.value;
    static readonly SHARED<bool> speechOn_now = new();

    /// <summary>Somebody has chosen since the start of the game.</summary>
    public static bool voiceSet => voiceSet_now.value;
    static readonly SHARED<bool> voiceSet_now = new();

    /// <summary>Some voices pause too long at each comma.</summary>
    public static readonly SHARED<bool> removeCommas = new();

    /// <summary>What speaks; none on a machine without a voice.</summary>
    public static readonly SHARED<I_VOICE?> voice = new();

    public interface I_VOICE
    {
        void speak(string phrase);

        void stop();
    }

    public static void SetVoice(string voice_name)
    {
        speechOn_now.value = voice_name != NO_VOICE;
        voiceSet_now.value = true;
    }

    public static void StopSpeech()
    {
        if (speechOn)
            voice.value?.stop();
    }

    /// <summary>The text as a voice reads it best.</summary>
    public static string strip_string_for_tts(string text)
    {
        text = text.Replace("?", "").Replace(".", "");
        return removeCommas.value ? text.Replace(",", "") : text;
    }
}
