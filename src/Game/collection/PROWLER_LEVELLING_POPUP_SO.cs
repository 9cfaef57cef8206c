using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What the popup says in which a prowler rises by a level.</summary>
public class PROWLER_LEVELLING_POPUP_SO
{
    public LocalisedText popup_title_text_ls = null!;
    public LocalisedText popup_subtitle_text_ls = null!;
    public LocalisedText popup_crt_offer_text_ls = null!;
    public LocalisedText popup_new_offer_text_ls = null!;
    public LocalisedText popup_level_text_ls = null!;
    public LocalisedText popup_button_text_ls = null!;
    public LocalisedText popup_cost_text_ls = null!;
}
