using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void SHOW_PLAYER_STATS_POPUP_DELEGATE();

/// <summary>The name and the picture of whoever plays here. Pressed, it tells more.</summary>
public class PROFILE : Component
{
    /// <summary>Some places show only the picture.</summary>
    public Label? profile_name_label;
    public PICTURE_CONTROLLER picture_controller = null!;

    public static readonly SIGNAL<SHOW_PLAYER_STATS_POPUP_DELEGATE> show_player_stats_popup = new();

    public void update_profile_details(string name, string picture_url)
    {
        profile_name_label?.Text = name;
        picture_controller.set_picture_with_url(picture_url);
    }

    public void profile_pressed() => show_player_stats_popup.raise?.Invoke();

    protected override void OnEnabled()
    {
        // An outside service brings a name and a picture, and takes them away again.
        F2P_SIGNIN_MANAGER.signed_in_delegate.listen(this, update_profile_details_from_save);
        F2P_SIGNIN_MANAGER.signed_out_delegate.listen(this, update_profile_details_from_save);
        update_profile_details_from_save();
    }

    void update_profile_details_from_save()
    {
        if (!SAVE_MANAGER.is_valid)
            return;

        var player = F2P_SAVE_MANAGER.get().user_data.single_player_info;
        update_profile_details(player.local_name, player.profile_picture_url);
    }
}
