/*
 * Gathers the localised texts for account errors, a missing beta test account, the question before
 * an account is created, logging out of an email account and the welcome mail. There is no logic
 * here: the fields start as null although their type says otherwise, so whoever creates the object
 * must fill them before a text is read, and the compiler doesn't warn of a forgotten one.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What the player reads about accounts. The bodies of errors take the account's id.</summary>
public class F2P_SIGNIN_MANAGER_SO
{
    public LocalisedText account_error_popup_title = null!;
    public LocalisedText account_error_popup_ok_button = null!;
    public LocalisedText account_error_popup_support_button = null!;
    public LocalisedText account_error_popup_again_button = null!;
    public LocalisedText account_error_popup_generic_error_body = null!;
    public LocalisedText account_error_popup_old_version_body = null!;
    /// <summary>
    /// Has no title or buttons of its own here, and neither have the two bodies after it.
    /// </summary>
    public LocalisedText account_error_auth_fail_body = null!;
    public LocalisedText account_error_no_address_body = null!;
    public LocalisedText account_error_short_password_body = null!;

    public LocalisedText beta_test_account_not_found_error_popup_title = null!;
    public LocalisedText beta_test_account_not_found_error_popup_ok_button = null!;
    public LocalisedText beta_test_account_not_found_error_popup_body = null!;

    public LocalisedText create_account_confirmation_popup_title = null!;

    /// <summary>{0}: the address as it was typed.</summary>
    public LocalisedText create_account_confirmation_popup_body = null!;
    public LocalisedText create_account_confirmation_popup_ok_button = null!;
    public LocalisedText create_account_confirmation_popup_cancel_button = null!;

    public LocalisedText logout_email_popup_title = null!;
    public LocalisedText logout_email_popup_body = null!;
    public LocalisedText logout_email_popup_ok_button = null!;
    public LocalisedText logout_email_refused_body = null!;

    /// <summary>Greets whoever begins a new game after the one that was left.</summary>
    public LocalisedText welcome_mail_subject = null!;
    public LocalisedText welcome_mail_body = null!;
}
