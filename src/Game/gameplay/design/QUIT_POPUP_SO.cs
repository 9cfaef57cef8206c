using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Asks before a round is left.</summary>
public class QUIT_POPUP_SO
{
    public LocalisedText title_ls = null!;

    /// <summary>While the opponent is chosen.</summary>
    public LocalisedText body_cash_ls = null!;

    /// <summary>While the round is played.</summary>
    public LocalisedText body_normal_ls = null!;
    public LocalisedText ok_button_ls = null!;
    public LocalisedText cancel_button_ls = null!;
}
