using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What stands on the ladder, and what is said when the prowler can be pushed back.</summary>
public class LADDER_SO
{
    /// <summary>Before each amount.</summary>
    public string prefix = "";

    /// <summary>One line of it is said.</summary>
    public LocalisedText prowler_h2h_1_pushback_offer_localised_string = null!;

    /// <summary>Then it counts as refused.</summary>
    public float seconds_delay_before_reject_pushback;
}
