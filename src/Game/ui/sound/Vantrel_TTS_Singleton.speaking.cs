namespace Kelvo.Game;

public partial class Vantrel_TTS_Singleton
{
    /// <summary>The music steps back for it.</summary>
    public static void Speak(string phrase)
    {
        if (!speechOn || voice.value == null)
            return;

        SOUND_MANAGER.get().duck_music();
        voice.value.speak(phrase.Replace('\n', ' '));
    }
}
