namespace Kelvo.Game;

/// <remarks>The social network.</remarks>
public partial class F2P_SIGNIN_MANAGER
{
    public void login_with_facebook()
    {
        begin_third_party_sign_in();
        stop_listening_to_facebook();
        OUR_FACEBOOK_MANAGER.facebook_login_complete.add(facebook_login_complete);
        F2P_FACEBOOK_MANAGER.facebook_login_error_delegate.add(facebook_login_error);
        F2P_FACEBOOK_MANAGER.get()!.try_to_log_in();
    }

    /// <summary>The backend is told, too. Whatever it answers, the network's name and picture are gone.</summary>
    public void logout_from_facebook() => start(nameof(logout_from_facebook), async () =>
    {
        if (await leave_facebook())
            signed_out_delegate.raise?.Invoke();
    });

    static async Task<bool> leave_facebook()
    {
        var session = BACKEND.api.Session;

        if (!F2P_UTILITIES.signed_in_to_facebook(session.User))
            return false;

        var network = F2P_FACEBOOK_MANAGER.get()!;
        var token = network.access_token;
        network.log_out();
        forget_outside_profile();
        session.UpdateUser(await BACKEND.api.Accounts.RemoveIdentity(IdentityProvider.SocialNetwork, token));
        return true;
    }

    void facebook_login_error()
    {
        stop_listening_to_facebook();
        error_delegate.raise?.Invoke($"{nameof(F2P_SIGNIN_MANAGER)} {nameof(facebook_login_error)} Error");
    }

    void facebook_login_complete()
    {
        stop_listening_to_facebook();
        F2P_FACEBOOK_MANAGER.facebook_retrieved_profile_delegate.add(facebook_retrieved_profile);
        F2P_FACEBOOK_MANAGER.get()!.retrieve_profile();
    }

    void facebook_retrieved_profile(string profile_name, string profile_picture_url)
    {
        stop_listening_to_facebook();
        (pending_profile_name, pending_profile_picture_url) = (profile_name, profile_picture_url);
        var token_source = new TOKEN_SOURCE(F2P_FACEBOOK_MANAGER.get()!.access_token);
        start(nameof(handle_third_party_sign_in), () => handle_third_party_sign_in(IdentityProvider.SocialNetwork, token_source));
    }

    // A silent network may have left an earlier sign-in unfinished.
    void stop_listening_to_facebook()
    {
        OUR_FACEBOOK_MANAGER.facebook_login_complete.remove(facebook_login_complete);
        F2P_FACEBOOK_MANAGER.facebook_login_error_delegate.remove(facebook_login_error);
        F2P_FACEBOOK_MANAGER.facebook_retrieved_profile_delegate.remove(facebook_retrieved_profile);
    }
}
