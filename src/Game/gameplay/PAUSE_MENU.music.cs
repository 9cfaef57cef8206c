namespace Kelvo.Game;

public partial class PAUSE_MENU
{
    /// <summary>What plays when the player switches the music back on.</summary>
    public static SOUND_STYLE.MUSIC_ID music_to_resume;
}
