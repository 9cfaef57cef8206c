namespace Kelvo.Game;

/// <summary>The pace and the music of all results.</summary>
public class RESULTS_MENU_SO
{
    public STABLE_ENUM<SOUND_STYLE.MUSIC_ID> win_music_track;
    public float seconds_before_appear_finished = 1;
    public float seconds_before_reward_finished = 2;

    /// <summary>So much longer the result stays in sight where a new level or the league is going to cover it.</summary>
    public float seconds_before_covered;
}
