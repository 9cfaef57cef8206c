namespace Kelvo.Game;

/// <summary>The vocabulary of all that is heard.</summary>
public static partial class SOUND_STYLE
{
    public const float FULL_VOLUME = 1;
    public const float DEFAULT_VOLUME = 1;
    public const float QUIET_SFX_VOLUME = .2f;
    public const float MUSIC_VOLUME = .333f;

    /// <summary>Effects that are played, stopped and paused together.</summary>
    public enum SFX_GROUP
    {
        GENERIC,
        LOOPABLE,
        STOPPABLE,
        NUM_IDS,
        DEFAULT = GENERIC,
    }

    /// <summary>Tracks that can play at the same time.</summary>
    public enum MUSIC_GROUP
    {
        GENERIC,
        LOOPABLE,
        SECONDARY,
        NUM_IDS,
    }

    /// <summary>Nothing is recorded: what is spoken is read out by the device.</summary>
    public enum SPEECH_ID
    {
        NONE,
    }

    public static SOUND_ID get_speech_id(SPEECH_ID speech_id)
    {
        GLOBAL.ASSERT_MESSAGE($"Unexpected SPEECH_ID {speech_id}");
        return SOUND_ID.NONE;
    }
}
