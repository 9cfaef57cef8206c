using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The words of thanks after a purchase.</summary>
public class GOLD_PURCHASE_THANK_YOU_POPUP_SO
{
    public LocalisedText title_ls = null!;
    public LocalisedText body_ls = null!;
    public LocalisedText ok_button_ls = null!;
}
