namespace Kelvo.Game;

/// <summary>Keeps the goal of signing in in step with what leads back to the account.</summary>
public static class SIGN_IN_ACHIEVEMENT_UPDATER
{
    public static void init()
    {
        F2P_SIGNIN_MANAGER.signed_in_delegate.remove(on_signed_in);
        F2P_SIGNIN_MANAGER.signed_in_delegate.add(on_signed_in);
        on_signed_in();
    }

    static void on_signed_in()
    {
        var user = BACKEND.api.Session.User;
        var is_signed_in = F2P_UTILITIES.signed_in_to_email(user) || F2P_UTILITIES.signed_in_to_facebook(user) || F2P_UTILITIES.signed_in_to_platform(user);
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH11_CONNECT_TO_FACEBOOK).set_progress(is_signed_in ? 1 : 0);
    }
}
