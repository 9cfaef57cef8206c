namespace Kelvo.Game;

/// <remarks>
/// Whether an outside service leads to the account. That the backend says so is not enough: whoever isn't known to the service
/// on this computer signs in once more, and can't sign out.
/// </remarks>
public partial class F2P_UTILITIES
{
    public static bool signed_in_to_email(UserRecord user) => user.HasEmail;

    public static bool signed_in_to_facebook(UserRecord user) =>
        user.Has(IdentityProvider.SocialNetwork) && F2P_FACEBOOK_MANAGER.get() is { is_logged_in: true };

    public static bool signed_in_to_platform(UserRecord user) =>
        user.Has(IdentityProvider.GamesService) && F2P_SAVE_MANAGER.get_app_data().get_platform_user_id() != "";
}
