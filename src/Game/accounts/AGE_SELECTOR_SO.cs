namespace Kelvo.Game;

/// <summary>How the player is asked for an age.</summary>
public class AGE_SELECTOR_SO
{
    /// <summary>For the highest age that can be chosen.</summary>
    public string max_age_format = "{0}+";
}
