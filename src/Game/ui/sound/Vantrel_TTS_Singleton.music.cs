namespace Kelvo.Game;

/// <remarks>The music steps back for as long as somebody speaks.</remarks>
public partial class Vantrel_TTS_Singleton
{
    bool music_has_stepped_back;

    protected override void OnStep()
    {
        // Again in each frame, since another track may begin meanwhile.
        if (!speechIsFinished)
            SOUND_MANAGER.get().duck_music();
        else if (music_has_stepped_back)
            SOUND_MANAGER.get().unduck_music();

        music_has_stepped_back = !speechIsFinished;
    }
}
