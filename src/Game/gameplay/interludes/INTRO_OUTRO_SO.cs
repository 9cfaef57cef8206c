namespace Kelvo.Game;

/// <summary>The pace of an interlude, in seconds above 0.</summary>
public class INTRO_OUTRO_SO
{
    public float seconds_before_showing_box;
    public float seconds_before_finished;
    public STABLE_ENUM<SOUND_STYLE.SFX_ID> box_appear_sfx;
}
