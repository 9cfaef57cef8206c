namespace Kelvo.Game;

/// <summary>Shows the account that somebody's credentials lead to, and asks whether to go on with it.</summary>
public class RECOVER_POPUP : F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS
{
    public OTHER_PLAYER_PROFILE profile = null!;

    public void show_popup_with_callback(PLAYER_INFO player_info, Action ok_callback, Action cancel_callback)
    {
        profile.update_profile_details(player_info.local_name, player_info.profile_picture_url);
        profile.set_player_level(player_info.recover_account_level);
        show_popup_with_callback(ok_callback, cancel_callback);
    }
}
