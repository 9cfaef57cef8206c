using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What is said of a prowler that can be raised before a round.</summary>
public class PROWLER_LEVELLING_POPUP_SO
{
    /// <summary>{0}: the prowler.</summary>
    public LocalisedText popup_subtitle_text_ls = null!;

    /// <summary>{0}: its level now.</summary>
    public LocalisedText popup_crt_offer_text_ls = null!;

    /// <summary>{0}: the level that it can have.</summary>
    public LocalisedText popup_new_offer_text_ls = null!;
}
