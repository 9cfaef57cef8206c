using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The animations of message popups and their buttons.</summary>
public class GENERIC_POPUP_SO
{
    public string show_anim_name = "Appear";
    public string hide_anim_name = "Disappear";
    public string default_ok_button_anim_name = "Gold";
    public string default_cancel_button_anim_name = "Blue";
    public string red_button_anim_name = "Red";
}

/// <summary>A message that designers write.</summary>
public class LOCALIZED_POPUP_SO : GENERIC_POPUP_SO
{
    public LocalisedText title_ls = null!;
    public LocalisedText body_ls = null!;
    public LocalisedText ok_text_ls = null!;

    /// <summary>Questions have one.</summary>
    public LocalisedText? cancel_text_ls;
}
