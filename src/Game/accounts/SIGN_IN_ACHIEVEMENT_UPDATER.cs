namespace Kelvo.Game;

/// <summary>Whoever has signed in to the social network has reached the goal of doing so.</summary>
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
        if (F2P_UTILITIES.signed_in_to_facebook(BACKEND.api.Session.User))
            ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH11_CONNECT_TO_FACEBOOK).set_progress(1);
    }
}
