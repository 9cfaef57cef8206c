namespace Kelvo.Game;

/// <remarks>
/// An outside service that vouches for the player. Who is free there is tied to the account that is played; who plays another
/// account already may go on with that one.
/// </remarks>
public partial class F2P_SIGNIN_MANAGER
{
    const int MILLISECONDS_TO_LEAVE = 5_000;

    /// <summary>Who played when the service was asked. An answer that comes later than the next player is of no use.</summary>
    long? signing_in_user_id;

    static long? current_user_id => BACKEND_MANAGER.get().get_user_id();

    void begin_third_party_sign_in()
    {
        clear_pending_details();
        signing_in_user_id = current_user_id;
    }

    async Task handle_third_party_sign_in(IdentityProvider third_party, TOKEN_SOURCE third_party_token_source)
    {
        GLOBAL.INFO_PRINT($"{nameof(handle_third_party_sign_in)}: current_user={current_user_id}");

        if (signing_in_user_id != current_user_id)
        {
            recover_account_cancelled(third_party);
            return;
        }

        var recovery = await OurRecoverAccountWithThirdParty(third_party, third_party_token_source);

        if (recovery is { Succeeded: true, OwnedElsewhere: true })
        {
            GLOBAL.INFO_PRINT($"Existing game account {recovery.Account!.PlayerId} exists, ask to recover or keep {current_user_id}");
            await check_if_user_should_recover(
                recovery.Account.PlayerId,
                () => recover_account_accepted(third_party, third_party_token_source),
                () => recover_account_cancelled(third_party));
        }
        else if (recovery.Succeeded)
        {
            GLOBAL.INFO_PRINT($"Linked game account {recovery.Account!.PlayerId} to account");
            finish_link(recovery.Account.User);
        }
        else if (await BACKEND.api.Accounts.IsIdentityFree(third_party, await third_party_token_source.get_token()))
        {
            GLOBAL.INFO_PRINT("No linked account, so link third party to this one");
            finish_link(await BACKEND.api.Accounts.AttachIdentity(third_party, await third_party_token_source.get_token()));
        }
        else
        {
            GLOBAL.INFO_PRINT("Existing 3rd party linked, but we're unable to recover it");
            clear_pending_details();
            show_recovery_error(ACCOUNT_ERROR.GENERIC);
        }
    }

    /// <summary>Ties a free identity to the present account; otherwise finds the account that has it.</summary>
    static async Task<AccountRecovery> OurRecoverAccountWithThirdParty(IdentityProvider third_party, TOKEN_SOURCE token_source)
    {
        var accounts = BACKEND.api.Accounts;
        var owned_elsewhere = false;

        try
        {
            TokenResponse token;

            try
            {
                token = await accounts.LogInWithIdentity(third_party, await token_source.get_token(), withSession: true);
            }
            catch (BackendException refusal) when (refusal.Error == BackendException.IdentityOwnedByAnother)
            {
                owned_elsewhere = true;
                token = await accounts.LogInWithIdentity(third_party, await token_source.get_token(), withSession: false);
            }

            return new() { OwnedElsewhere = owned_elsewhere, Account = new(await accounts.GetUser(token), token) };
        }
        catch (BackendException refusal)
        {
            return new() { Error = AccountRecoveryError.UnknownCredentials, Cause = refusal };
        }
    }

    void finish_link(UserRecord user)
    {
        BACKEND.api.Session.UpdateUser(user);
        save_pending_details();
        signed_in_delegate.raise?.Invoke();
    }

    Task recover_account_accepted(IdentityProvider third_party, TOKEN_SOURCE third_party_token_source) => recover_account_accepted(
        async () => await BACKEND.api.Accounts.LogInWithIdentity(third_party, await third_party_token_source.get_token(), withSession: false),
        $"login_as_existing_user:{third_party}",
        new() { ["facebookSignIn"] = third_party == IdentityProvider.SocialNetwork, ["appleSignIn"] = false });

    void recover_account_cancelled(IdentityProvider third_party)
    {
        if (third_party == IdentityProvider.SocialNetwork)
            F2P_FACEBOOK_MANAGER.get()?.log_out();
        else
            sign_in_with_gpgs?.sign_out();

        recover_account_cancelled();
    }

    /// <summary>For an account that is to be deleted. A service that refuses, or stays silent, holds nobody up.</summary>
    public Task leave_outside_services()
    {
        return Task.WhenAny(Task.WhenAll(leave(leave_facebook), leave(leave_google)), World.Clock.Delay(MILLISECONDS_TO_LEAVE));

        static async Task leave(Func<Task> service)
        {
            try
            {
                await service();
            }
            catch (Exception error)
            {
                GLOBAL.DEBUG_ERROR($"An outside service still knows the account: {error.Message}");
            }
        }
    }

    /// <summary>The player is again who they were before the service told of them.</summary>
    static void forget_outside_profile()
    {
        var player_info = F2P_SAVE_MANAGER.get().user_data.single_player_info;
        player_info.reset_profile_picture_url();
        player_info.init_all_names(BACKEND_MANAGER.get().get_guest_name());
        F2P_SAVE_MANAGER.get().save();
    }
}
