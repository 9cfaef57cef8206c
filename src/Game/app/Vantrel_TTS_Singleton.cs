namespace Kelvo.Game;

/// <summary>Reads texts aloud, as soon as there are voices to read them.</summary>
public class Vantrel_TTS_Singleton : Component
{
    public const string NO_VOICE = "NONE";

    /// <summary>The voice of a player who has chosen none.</summary>
    public static string defaultVoice { get; set; } = "Taylor";

    public static bool speechOn { get; private set; }

    public static void SetVoice(string voice) => speechOn = voice != NO_VOICE;
}
