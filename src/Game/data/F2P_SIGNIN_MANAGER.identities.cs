namespace Kelvo.Game;

/// <remarks>Outside services that vouch for the player.</remarks>
public partial class F2P_SIGNIN_MANAGER
{
    public static Task logout_from_facebook() => remove_identity(IdentityProvider.SocialNetwork);

    public static Task logout_from_google() => remove_identity(IdentityProvider.GamesService);

    /// <summary>Takes the name and the picture that came with the link, too. Nothing happens without a link.</summary>
    static async Task remove_identity(IdentityProvider provider)
    {
        var session = BACKEND.api.Session;
        if (!session.User.Has(provider))
            return;

        var token = F2P_SAVE_MANAGER.get_app_data().get_platform_id_token();
        session.UpdateUser(await BACKEND.api.Accounts.RemoveIdentity(provider, token));

        var player_info = F2P_SAVE_MANAGER.get().user_data.single_player_info;
        player_info.reset_profile_picture_url();
        player_info.init_all_names(BACKEND_MANAGER.get().get_guest_name());
        F2P_SAVE_MANAGER.get().save();
    }
}
