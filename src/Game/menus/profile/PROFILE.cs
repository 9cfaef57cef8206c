using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A player's name and picture.</summary>
public class PROFILE : Component
{
    public Label? profile_name_label;
    public PICTURE_CONTROLLER picture_controller = null!;

    public void update_profile_details(string name, string picture_url)
    {
        update_profile_name_label(name);
        update_picture_controller(picture_url);
    }

    public void update_profile_name_label(string name) => profile_name_label?.Text = name;

    public void update_picture_controller(string picture_url) => picture_controller.set_picture_with_url(picture_url);
}
