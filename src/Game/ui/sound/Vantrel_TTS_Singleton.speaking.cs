namespace Kelvo.Game;

public partial class Vantrel_TTS_Singleton
{
    /// <summary>What is to be read out is heard.</summary>
    public static bool is_speaking => speechOn && voice.value != null;

    /// <summary>The music steps back for it.</summary>
    public static void Speak(string phrase)
    {
        if (!is_speaking)
            return;

        SOUND_MANAGER.get().duck_music();
        voice.value!.speak(phrase.Replace('\n', ' '));
    }
}
