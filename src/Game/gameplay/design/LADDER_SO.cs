using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What stands on the ladder, and what is said when the prowler can be pushed back.</summary>
public class LADDER_SO
{
    // Where the player picks the middle offer among some that lie face down.
    public float seconds_before_revealing_other_middle_offers;
    public float seconds_delay_between_revealing_other_middle_offers;
    public float seconds_delay_before_transitioning_from_middle_offers;
    public string reveal_middle_offer_trigger = "";
    public string pre_reveal_middle_offer_trigger = "";
    public string other_middle_offers_trigger = "";

    /// <summary>One for each that can be picked.</summary>
    public List<string> middle_offer_group_transition_anims = [];
    public string middle_offers_appear_camera_anim = "";
    public string middle_offers_transition_camera_anim = "";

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
