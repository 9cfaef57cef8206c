using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Tells what happens with data and adverts, before the first game.</summary>
public class USER_PERMISSION_POPUPS_SO
{
    public LocalisedText your_data_title_ls = null!;
    public LocalisedText your_data_body_ls = null!;
    public LocalisedText your_data_ok_text_ls = null!;
    public LocalisedText ad_experience_title_ls = null!;
    public LocalisedText ad_experience_body_ls = null!;
    public LocalisedText ad_experience_ok_text_ls = null!;
}
