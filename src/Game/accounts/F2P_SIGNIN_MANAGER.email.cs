using System.Text.RegularExpressions;

namespace Kelvo.Game;

/// <param name="ok_callback">Takes the e-mail address and the password.</param>
public delegate void SIGN_IN_SHOW_EMAIL_POPUP_DELEGATE(Action<string, string> ok_callback, Action cancel_callback);

/// <remarks>
/// An e-mail address with a password. Whoever types one that is new gives it to the account that is played; one that leads to
/// another account leads there, if the player agrees.
/// </remarks>
public partial class F2P_SIGNIN_MANAGER
{
    const int AUTH_ERROR_STATUS_CODE = 401;

    /// <summary>Of a new password; those that were chosen before still open their accounts. The texts name it, too.</summary>
    const int LEAST_PASSWORD_LENGTH = 8;
    public const string OPERATION_CANCELLED_MESSAGE = "Operation cancelled";

    /// <summary>Somebody at a place that has a dot.</summary>
    static readonly Regex address_pattern = new(@"^[^@\s]+@[^@\s.]+(\.[^@\s.]+)+$");

    public void login_with_email(string email, string password, SIGN_IN_CONTEXT context) =>
        start(nameof(handle_email_sign_in), () => handle_email_sign_in(email, password, context));

    async Task handle_email_sign_in(string email, string password, SIGN_IN_CONTEXT context)
    {
        clear_pending_details();
        var recovery = await BACKEND.api.Accounts.RecoverWithEmail(email, password);

        if (recovery is { Succeeded: true, OwnedElsewhere: true })
            await check_if_user_should_recover(recovery.Account!.PlayerId, () => recover_account_accepted(email, password), recover_account_cancelled);
        else if (recovery.Succeeded)
            signed_in_delegate.raise?.Invoke();
        else if (!await BACKEND.api.Accounts.IsEmailFree(email))
            show_recovery_error(get_refusal(recovery));
        else if (!can_be_address(email))
            show_recovery_error(ACCOUNT_ERROR.NO_ADDRESS);
        else if (password.Length < LEAST_PASSWORD_LENGTH)
            show_recovery_error(ACCOUNT_ERROR.SHORT_PASSWORD);
        else
            await check_if_should_create_new_account(email, password, context);
    }

    /// <summary>Only of new ones: whoever has an account with something else gets back to it.</summary>
    static bool can_be_address(string email) => address_pattern.IsMatch(email.Trim());

    /// <summary>Why an address that somebody has leads nowhere.</summary>
    static ACCOUNT_ERROR get_refusal(AccountRecovery recovery) =>
        recovery.Cause?.Status == AUTH_ERROR_STATUS_CODE ? ACCOUNT_ERROR.AUTH_ERROR : ACCOUNT_ERROR.GENERIC;

    async Task check_if_should_create_new_account(string email, string password, SIGN_IN_CONTEXT context)
    {
        // Somebody who is new may only have mistyped the address of an old account.
        if (context == SIGN_IN_CONTEXT.APP_START && !await ask_whether_to_create_account(email))
        {
            error_delegate.raise?.Invoke(OPERATION_CANCELLED_MESSAGE);
            return;
        }

        BACKEND.api.Session.UpdateUser(await BACKEND.api.Accounts.RegisterEmail(email, password));
        signed_in_delegate.raise?.Invoke();
    }

    Task<bool> ask_whether_to_create_account(string email)
    {
        var answer = new TaskCompletionSource<bool>();

        if (!show_error_popup.is_heard)
            answer.SetResult(false);
        else
            show_error_popup.raise!(
                new()
                {
                    title = $"{f2p_signin_manager_so.create_account_confirmation_popup_title}",
                    body = string.Format($"{f2p_signin_manager_so.create_account_confirmation_popup_body}", email),
                    ok_text = $"{f2p_signin_manager_so.create_account_confirmation_popup_ok_button}",
                    cancel_text = $"{f2p_signin_manager_so.create_account_confirmation_popup_cancel_button}",
                },
                () => answer.TrySetResult(true),
                () => answer.TrySetResult(false));

        return answer.Task;
    }

    Task recover_account_accepted(string email, string password) => recover_account_accepted(
        () => BACKEND.api.Accounts.LogInWithEmail(email, password),
        "login_as_existing_user_email",
        new() { ["facebookSignIn"] = false, ["appleSignIn"] = false });
}
