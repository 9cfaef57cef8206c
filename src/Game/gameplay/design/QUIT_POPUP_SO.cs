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

    /// <param name="body">One of those above.</param>
    public GENERIC_POPUP_PARAMS get_question(LocalisedText body) => new()
    {
        title = title_ls.Text,
        body = body.Text,
        ok_text = ok_button_ls.Text,
        cancel_text = cancel_button_ls.Text,
        red_confirm = true,
    };
}
