namespace Kelvo.Game;

/// <summary>How the player is asked for an age.</summary>
public class AGE_SELECTOR_SO
{
    public STABLE_ENUM<SOUND_STYLE.MUSIC_ID> music_track;

    /// <summary>For the highest age that can be chosen.</summary>
    public string max_age_format = "{0}+";
    public string button_greyed_out_trigger = "Inactive";
    public string default_button_disabled_trigger = "Disabled";
    public string button_enabled_anim = "Normal";
}
