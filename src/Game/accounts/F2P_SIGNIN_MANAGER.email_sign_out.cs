namespace Kelvo.Game;

/// <param name="options">What the player reads.</param>
/// <param name="email">The address that leads back to the account.</param>
/// <param name="ok_callback">Takes the e-mail address and the password.</param>
public delegate void F2P_SIGNIN_MANAGER_SHOW_LOGOUT_POPUP_DELEGATE(
    GENERIC_POPUP_PARAMS options, string? email, Action<string, string> ok_callback, Action cancel_callback);

/// <remarks>
/// Lets somebody else play on this computer. The account keeps its address, and a new game begins. Nobody could help a player
/// who has forgotten the way back, so it has to be shown first.
/// </remarks>
public partial class F2P_SIGNIN_MANAGER
{
    public static readonly SIGNAL<F2P_SIGNIN_MANAGER_SHOW_LOGOUT_POPUP_DELEGATE> show_logout_popup = new();

    /// <summary>Whoever changes their mind is still signed in.</summary>
    public void logout_from_email() => show_logout_popup.raise?.Invoke(
        new()
        {
            title = $"{f2p_signin_manager_so.logout_email_popup_title}",
            body = $"{f2p_signin_manager_so.logout_email_popup_body}",
            ok_text = $"{f2p_signin_manager_so.logout_email_popup_ok_button}",
        },
        BACKEND.api.Session.User.Email,
        (email, password) => start(nameof(logout_from_email), () => leave_account(email, password)),
        () => signed_in_delegate.raise?.Invoke());

    async Task leave_account(string email, string password)
    {
        var recovery = await BACKEND.api.Accounts.RecoverWithEmail(email, password);

        if (recovery is not { Succeeded: true, OwnedElsewhere: false })
        {
            var leads_elsewhere = recovery.Succeeded || await BACKEND.api.Accounts.IsEmailFree(email);
            show_recovery_error(leads_elsewhere ? ACCOUNT_ERROR.NOT_THIS_ACCOUNT : get_refusal(recovery));
            return;
        }

        if (!await BACKEND_MANAGER.get().create_new_user(nameof(logout_from_email)))
        {
            show_recovery_error(ACCOUNT_ERROR.GENERIC);
            return;
        }

        recover_account_accepted_delegate.raise?.Invoke();
        await new KelvoMicroserviceClient().player_signed_in_1_2_1($"{f2p_signin_manager_so.welcome_mail_subject}", $"{f2p_signin_manager_so.welcome_mail_body}");
    }
}
