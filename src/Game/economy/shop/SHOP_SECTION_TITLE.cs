using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Stands above what the shop sells in one section.</summary>
public class SHOP_SECTION_TITLE : Component
{
    public Label name_label = null!;

    /// <summary>Says what the section is good for.</summary>
    public Label description_label = null!;

    public void setup(SHOP_SECTION_CONTENT section)
    {
        name_label.Text = F2P_UTILITIES.get_localized_string(section.get_default_name_text_id());
        description_label.Text = F2P_UTILITIES.get_localized_string(section.get_description_text_id());
    }
}
