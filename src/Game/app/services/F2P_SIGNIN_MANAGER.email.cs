/*
 * Signs a player in with an e-mail address and password, and reports the outcome through signals,
 * since login_with_email returns at once. The credentials are tried first. If they belong to
 * another account, its save is loaded and the player is asked before the switch; if they fit the
 * present one, the sign-in is complete. If they fail and the address is free, it is registered for
 * the present account, after a question when the context is APP_START. What remains is shown as a
 * recovery error.
 */
namespace Kelvo.Game;

/// <remarks>
/// An e-mail address with a password. Whoever types one that is new gives it to the account that is played; one that leads to
/// another account leads there, if the player agrees.
/// </remarks>
public partial class F2P_SIGNIN_MANAGER
{
    const int AUTH_ERROR_STATUS_CODE = 401;
    const string OPERATION_CANCELLED_MESSAGE = "Operation cancelled";

    public void login_with_email(string email, string password, SIGN_IN_CONTEXT context) =>
        World.MainThread.Forget(handle_email_sign_in(email, password, context));

    async Task handle_email_sign_in(string email, string password, SIGN_IN_CONTEXT context)
    {
        try
        {
            var recovery = await BACKEND.api.Accounts.RecoverWithEmail(email, password);

            // This has to come before the plain success below, because both have Succeeded set.
            // The other way round, an address owned elsewhere would count as signed in without the
            // question about switching.
            if (recovery is { Succeeded: true, OwnedElsewhere: true })
                await check_if_user_should_recover(email, password, recovery.Account!.PlayerId);
            else if (recovery.Succeeded)
                signed_in_delegate.raise?.Invoke();
            else if (await BACKEND.api.Accounts.IsEmailFree(email))
                await check_if_should_create_new_account(email, password, context);
            else
                show_recovery_error(recovery.Cause?.Status == AUTH_ERROR_STATUS_CODE ? ACCOUNT_ERROR.AUTH_ERROR : ACCOUNT_ERROR.GENERIC);
        }
        catch (Exception error)
        {
            // A lost connection gets its own popup and is then reported through error_delegate
            // like other exceptions.
            if (error is NoConnectivityException)
                NO_CONNECTION_POPUP.show_or_hide_delegate.raise?.Invoke(NO_CONNECTION_POPUP.SHOW_TYPE.ERROR, NO_CONNECTION_POPUP.DEFAULT_SHOW_ERROR_SECONDS);

            error_delegate.raise?.Invoke($"{nameof(handle_email_sign_in)} error: {error.Message}");
        }
    }

    async Task check_if_should_create_new_account(string email, string password, SIGN_IN_CONTEXT context)
    {
        // Somebody who is new may only have mistyped the address of an old account.
        if (context == SIGN_IN_CONTEXT.APP_START && !await ask_whether_to_create_account())
        {
            // A refusal goes out through the same signal as a failure; only the fixed text tells
            // them apart.
            error_delegate.raise?.Invoke(OPERATION_CANCELLED_MESSAGE);
            return;
        }

        // The session takes over the user that the registration returned before the signal is
        // raised, so listeners find it up to date.
        BACKEND.api.Session.UpdateUser(await BACKEND.api.Accounts.RegisterEmail(email, password));
        signed_in_delegate.raise?.Invoke();
    }

    Task<bool> ask_whether_to_create_account()
    {
        var answer = new TaskCompletionSource<bool>();

        // Without a listener neither callback would ever run, and the caller would wait for ever.
        // The answer is therefore no, and nothing is registered.
        if (!show_error_popup.is_heard)
            answer.SetResult(false);
        else
            show_error_popup.raise!(
                new()
                {
                    title = $"{f2p_signin_manager_so.create_account_confirmation_popup_title}",
                    body = $"{f2p_signin_manager_so.create_account_confirmation_popup_body}",
                    ok_text = $"{f2p_signin_manager_so.create_account_confirmation_popup_ok_button}",
                    cancel_text = $"{f2p_signin_manager_so.create_account_confirmation_popup_cancel_button}",
                },
                () => answer.TrySetResult(true),
                () => answer.TrySetResult(false));

        return answer.Task;
    }

    async Task check_if_user_should_recover(string email, string password, long user_id)
    {
        // Loaded before the question, because the popup shows the player's details from this save.
        // A default save or one whose version is not accepted ends in a generic error, and no
        // switch is offered.
        var user_data = await F2P_SAVE_MANAGER.get().get_other_user_data_async(user_id);

        if (user_data.is_default || !save_version_ok(user_data))
            show_recovery_error(ACCOUNT_ERROR.GENERIC, user_data);
        else if (!show_recover_popup.is_heard)
            recover_account_cancelled();
        else
            show_recover_popup.raise!(
                user_data.single_player_info,
                () => World.MainThread.Forget(recover_account_accepted(email, password)),
                recover_account_cancelled);
    }

    /// <summary>Nothing of the present account is given up before the other one is certain.</summary>
    async Task recover_account_accepted(string email, string password)
    {
        // The login is passed as a function, so that change_user decides when it runs. If it
        // reports false, the inventory is not validated and no acceptance is signalled.
        if (!await BACKEND_MANAGER.get().change_user(
            () => BACKEND.api.Accounts.LogInWithEmail(email, password), "login_as_existing_user_email", player_signed_in: true))
        {
            error_delegate.raise?.Invoke(RECOVERY_ERROR_MESSAGE);
            return;
        }

        // Validated only after the change of user, so that the request is made for the account
        // just entered. Acceptance is signalled only when this succeeds too.
        var reply = await RETRY_ENDPOINT.call(
            new KelvoMicroserviceClient().validate_inventory, new VOID_PARAMETER(), way_on: CALL_FAILURE.WAY_ON.TRY_AGAIN);

        if (!reply.success)
        {
            show_recovery_error(ACCOUNT_ERROR.GENERIC);
            return;
        }

        recover_account_accepted_delegate.raise?.Invoke();
        F2P_ANALYTICS_MANAGER.log_event("signIn", new() { ["facebookSignIn"] = false, ["appleSignIn"] = false });
    }

    static void recover_account_cancelled() => recover_account_cancelled_delegate.raise?.Invoke();
}
