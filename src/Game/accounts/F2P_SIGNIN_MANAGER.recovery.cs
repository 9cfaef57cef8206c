namespace Kelvo.Game;

/// <remarks>
/// What somebody signs in with can lead to another account than the one that is played. Then the player chooses, and nothing
/// of the present account is given up before the other one is certain.
/// </remarks>
public partial class F2P_SIGNIN_MANAGER
{
    /// <param name="accept">Goes on with the account that was found.</param>
    async Task check_if_user_should_recover(long user_id, Func<Task> accept, Action cancel)
    {
        var user_data = await F2P_SAVE_MANAGER.get().get_other_user_data_async(user_id);

        if (!account_is_recoverable(user_data))
            show_recovery_error(ACCOUNT_ERROR.GENERIC, user_data, BASE_UTILITIES.to_string(user_id));
        else if (!show_recover_popup.is_heard)
            cancel();
        else
            show_recover_popup.raise!(user_data.single_player_info, () => start(nameof(recover_account_accepted), accept), cancel);
    }

    static bool account_is_recoverable(USER_DATA user_data) => !user_data.is_default && save_version_ok(user_data);

    /// <param name="log_in">Gives the right to play the account that was found.</param>
    async Task recover_account_accepted(Func<Task<TokenResponse>> log_in, string reason, Dictionary<string, object> sign_in_event)
    {
        if (!await BACKEND_MANAGER.get().change_user(log_in, reason, player_signed_in: true))
        {
            clear_pending_details();
            show_recovery_error(ACCOUNT_ERROR.GENERIC);
            return;
        }

        var reply = await RETRY_ENDPOINT.call(
            new KelvoMicroserviceClient().validate_inventory, new VOID_PARAMETER(), way_on: CALL_FAILURE.WAY_ON.TRY_AGAIN);

        save_pending_details();

        // It is the account that is played now, whatever is wrong with it.
        if (!reply.success)
        {
            show_recovery_error(ACCOUNT_ERROR.GENERIC, answered: () => recover_account_accepted_delegate.raise?.Invoke());
            return;
        }

        F2P_ANALYTICS_MANAGER.log_event("signIn", sign_in_event);
        recover_account_accepted_delegate.raise?.Invoke();
    }

    void recover_account_cancelled()
    {
        clear_pending_details();
        recover_account_cancelled_delegate.raise?.Invoke();
    }
}
