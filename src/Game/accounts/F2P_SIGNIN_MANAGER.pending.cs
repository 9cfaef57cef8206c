/*
 * Keeps what a sign-in has told of the player until it is settled which account is played.
 * finish_link and recover_account_accepted write it to the player's data through
 * save_pending_details; a new sign-in, a cancelled one or a failed recovery drops it through
 * clear_pending_details. Saving empties the fields as well, so details can't reach a later
 * account.
 */
namespace Kelvo.Game;

/// <remarks>What an outside service tells of the player. It waits until the link has succeeded.</remarks>
public partial class F2P_SIGNIN_MANAGER
{
    string pending_profile_name = "";
    string pending_profile_picture_url = "";
    APP_DATA.USER_INFO? pending_platform_user_info;

    /// <summary>
    /// A name without a picture, or the reverse, changes neither; save_pending_profile_details then
    /// just drops what there is.
    /// </summary>
    bool should_update_profile_name_and_image() => pending_profile_name != "" && pending_profile_picture_url != "";

    void save_pending_details()
    {
        save_pending_platform_user_info();
        save_pending_profile_details();
    }

    void save_pending_platform_user_info()
    {
        if (pending_platform_user_info == null)
            return;

        F2P_SAVE_MANAGER.get_app_data().google_user_info = pending_platform_user_info;
        clear_pending_platform_user_info();
    }

    /// <summary>Only the first name is taken over.</summary>
    void save_pending_profile_details()
    {
        var player_info = F2P_SAVE_MANAGER.get().user_data.single_player_info;

        if (should_update_profile_name_and_image())
        {
            player_info.profile_picture_url = pending_profile_picture_url;
            // Trimming comes before splitting, since a leading blank would make the first piece
            // empty: " Ann Lee" gives "Ann".
            player_info.init_all_names(pending_profile_name.Trim().Split(' ')[0]);
        }

        clear_pending_profile_details();
        F2P_SAVE_MANAGER.get().save();
    }

    void clear_pending_details()
    {
        clear_pending_platform_user_info();
        clear_pending_profile_details();
    }

    void clear_pending_platform_user_info() => pending_platform_user_info = null;

    void clear_pending_profile_details() => (pending_profile_name, pending_profile_picture_url) = ("", "");
}
