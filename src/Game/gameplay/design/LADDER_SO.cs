using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What stands on the ladder, and what is said when the prowler can be pushed back.</summary>
public class LADDER_SO
{
    /// <summary>Before each amount.</summary>
    public string prefix = "";

    /// <summary>In a shootout, whose prize may be another currency.</summary>
    public List<CURRENCY_LINKS> currency_links = [];

    /// <summary>One line of it is said.</summary>
    public LocalisedText prowler_h2h_1_pushback_offer_localised_string = null!;

    /// <summary>Then it counts as refused.</summary>
    public float seconds_delay_before_reject_pushback;

    public class CURRENCY_LINKS
    {
        public ContentRef<CurrencyContent> oqs_base_reward;
        public string sprite_string_prefix = "";
    }
}
