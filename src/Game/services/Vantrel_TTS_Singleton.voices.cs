namespace Kelvo.Game;

/// <remarks>The player knows the voices by first names, and the first of them is nobody.</remarks>
public partial class Vantrel_TTS_Singleton
{
    public const string NO_VOICE = "NONE";

    const int NO_VOICE_INDEX = 0;

    static readonly string[] namesUnisex = ["Taylor", "Morgan", "Hayden", "Robin", "Cameron", "Terry", "Charlie", "Leslie", "Ashley", "Drew"];
    static readonly string[] namesMale = ["William", "Henry", "Edward", "George", "James", "Charles", "Philip", "Richard", "Albert", "Arthur"];
    static readonly string[] namesFemale = ["Elizabeth", "Jane", "Victoria", "Catherine", "Alice", "Alexandra", "Margaret", "Anne", "Mary", "Sarah"];

    static readonly SHARED<string[]> voices_now = new(() => []);

    /// <summary>The voice of a player who has chosen none.</summary>
    public static readonly SHARED<string> defaultVoice = new(() => "Taylor");

    /// <summary>Empty until the system has told its voices.</summary>
    public static string[] voices => voices_now.value;

    /// <summary>Each voice keeps its name for as long as the system names its voices in the same order.</summary>
    public static string[] GetVoiceNames()
    {
        var plug_in = Instance?.plug_in;
        var (unisex, male, female) = (0, 0, 0);
        return voices_now.value = [NO_VOICE, .. Enumerable.Range(0, plug_in?.getVoiceCount() ?? 0).Select(name_of)];

        string name_of(int voice)
        {
            var name = plug_in!.getVoiceName(voice);
            return name.Contains("#male") ? namesMale[male++]
                : name.Contains("#female") ? namesFemale[female++]
                : namesUnisex[unisex++];
        }
    }

    /// <summary>Whoever is gone is replaced by the default voice, or else by the first one that there is.</summary>
    public static int GetVoiceIndexFromName(string voice_name)
    {
        if (voice_name is "" or NO_VOICE || voices.Length <= 1)
            return NO_VOICE_INDEX;

        return new[] { voice_name, defaultVoice.value }.Select(name => Array.IndexOf(voices, name)).FirstOrDefault(index => index > 0, NO_VOICE_INDEX + 1);
    }

    public static void SetVoice(string voice_name) => SetVoice(GetVoiceIndexFromName(voice_name));

    /// <summary>Nobody is to read any more, or this one of <see cref="voices"/>.</summary>
    public static void SetVoice(int index)
    {
        if (index == NO_VOICE_INDEX)
            StopSpeech();
        else
            Instance?.plug_in.setVoice(index - 1);

        speechOn_now.value = index != NO_VOICE_INDEX;
        voiceSet_now.value = true;
    }
}
