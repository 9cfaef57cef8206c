/*
 * Holds three localised texts and no logic; each is null until it is assigned.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Thanks for a purchase.</summary>
public class GOLD_PURCHASE_THANK_YOU_POPUP_SO
{
    public LocalisedText title_ls = null!;
    public LocalisedText body_ls = null!;
    public LocalisedText ok_button_ls = null!;
}
