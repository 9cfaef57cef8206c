using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What has to be written down somewhere.</summary>
public class LEGAL_POPUP : F2P_POPUP
{
    public LocalisedText legal_text_localised_string = null!;
    public Label legal_text_body = null!;

    public void show_popup()
    {
        legal_text_body.Text = $"{legal_text_localised_string}";
        show();
    }
}
