using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Tells that this version is too old.</summary>
public class UPDATE_REQUIRED_SO
{
    public LocalisedText update_needed_title_ls = null!;
    public LocalisedText update_needed_body_ls = null!;
    public LocalisedText update_needed_ok_text_ls = null!;
}
