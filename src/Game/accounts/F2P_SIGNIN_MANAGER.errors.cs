namespace Kelvo.Game;

/// <param name="is_password_wrong">Then it is typed anew.</param>
public delegate void F2P_SIGNIN_MANAGER_ASK_FOR_EMAIL_AGAIN_DELEGATE(bool is_password_wrong);

/// <remarks>What the player is told when an account can't be had.</remarks>
public partial class F2P_SIGNIN_MANAGER
{
    const string RECOVERY_ERROR_MESSAGE = "Recovery error";
    const string BETA_TEST_ACCOUNT_NOT_FOUND_MESSAGE = "Account not found";

    public enum ACCOUNT_ERROR
    {
        GENERIC,

        /// <summary>The account was last played with a version that nobody can read any more.</summary>
        OLD_VERSION,
        AUTH_ERROR,

        /// <summary>What was typed doesn't lead back to the account that is to be left.</summary>
        NOT_THIS_ACCOUNT,

        /// <summary>What was typed is no e-mail address. Nobody could be reached by it.</summary>
        NO_ADDRESS,

        /// <summary>A new account would be open to whoever guesses a little.</summary>
        SHORT_PASSWORD,
    }

    /// <summary>What leads to an account was mistyped: whoever has asked for it asks once more, and the sign-in goes on.</summary>
    public static readonly SIGNAL<F2P_SIGNIN_MANAGER_ASK_FOR_EMAIL_AGAIN_DELEGATE> ask_for_email_again = new();

    /// <summary>For those who played before the game was published: what they had then is gone.</summary>
    public void show_beta_test_account_not_found_error()
    {
        if (show_error_popup.is_heard)
            show_error_popup.raise!(
                new()
                {
                    title = $"{f2p_signin_manager_so.beta_test_account_not_found_error_popup_title}",
                    body = $"{f2p_signin_manager_so.beta_test_account_not_found_error_popup_body}",
                    ok_text = $"{f2p_signin_manager_so.beta_test_account_not_found_error_popup_ok_button}",
                },
                answered,
                answered);
        else
            answered();

        static void answered() => error_delegate.raise?.Invoke(BETA_TEST_ACCOUNT_NOT_FOUND_MESSAGE);
    }

    /// <param name="existing_user_data">The document of the account that was found, if one was.</param>
    /// <param name="existing_user_id">The account that was found: the support desk hears of it.</param>
    /// <param name="answered">What follows the message. Usually it ends the sign-in.</param>
    void show_recovery_error(ACCOUNT_ERROR account_error, USER_DATA? existing_user_data = null, string? existing_user_id = null, Action? answered = null)
    {
        answered ??= () => error_delegate.raise?.Invoke(RECOVERY_ERROR_MESSAGE);
        var user_id = existing_user_data is { is_default: false }
            ? BASE_UTILITIES.to_string(existing_user_data._id)
            : BACKEND_MANAGER.get().get_user_id_string();

        if (existing_user_data != null && !save_version_ok(existing_user_data))
            account_error = ACCOUNT_ERROR.OLD_VERSION;

        if (!show_error_popup.is_heard)
        {
            answered();
            return;
        }

        // Nobody can look up a password.
        var was_mistyped = account_error is ACCOUNT_ERROR.AUTH_ERROR or ACCOUNT_ERROR.NOT_THIS_ACCOUNT or ACCOUNT_ERROR.NO_ADDRESS or ACCOUNT_ERROR.SHORT_PASSWORD;
        var can_be_helped = HELPSHIFT_MANAGER.is_valid && !was_mistyped;

        show_error_popup.raise!(
            new()
            {
                title = $"{f2p_signin_manager_so.account_error_popup_title}",
                body = get_account_error_body(account_error, user_id),
                ok_text = $"{(was_mistyped ? f2p_signin_manager_so.account_error_popup_again_button
                    : can_be_helped ? f2p_signin_manager_so.account_error_popup_support_button
                    : f2p_signin_manager_so.account_error_popup_ok_button)}",
                has_x_button = true,
            },
            () =>
            {
                if (was_mistyped)
                {
                    ask_for_email_again.raise?.Invoke(account_error != ACCOUNT_ERROR.NO_ADDRESS);
                    return;
                }

                if (can_be_helped)
                    open_contact_form(existing_user_id ?? user_id);

                answered();
            },
            answered);
    }

    string get_account_error_body(ACCOUNT_ERROR account_error, string user_id)
    {
        var body = account_error switch
        {
            ACCOUNT_ERROR.OLD_VERSION => f2p_signin_manager_so.account_error_popup_old_version_body,
            ACCOUNT_ERROR.AUTH_ERROR => f2p_signin_manager_so.account_error_auth_fail_body,
            ACCOUNT_ERROR.NOT_THIS_ACCOUNT => f2p_signin_manager_so.logout_email_refused_body,
            ACCOUNT_ERROR.NO_ADDRESS => f2p_signin_manager_so.account_error_no_address_body,
            ACCOUNT_ERROR.SHORT_PASSWORD => f2p_signin_manager_so.account_error_short_password_body,
            _ => f2p_signin_manager_so.account_error_popup_generic_error_body,
        };

        return F2P_UTILITIES.get_localized_string(body.Key, [user_id]);
    }

    /// <summary>A document that was never saved is as new as can be.</summary>
    static bool save_version_ok(USER_DATA user_data) =>
        !user_data.has_been_saved || BASE_UTILITIES.version_at_least(user_data.save_data_version, USER_DATA.MINIMUM_SAVE_DATA_VERSION);

    static void open_contact_form(string user_id)
    {
        HELPSHIFT_MANAGER.alt_account.value = user_id;
        HELPSHIFT_MANAGER.get().show_contact_form();
    }
}
