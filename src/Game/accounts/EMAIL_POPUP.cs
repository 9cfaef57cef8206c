using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Asks for an e-mail address and a password. They go to whoever asked, and nowhere else.</summary>
public class EMAIL_POPUP : F2P_POPUP
{
    public TextField email_field = null!;
    public TextField password_field = null!;
    public BASE_BUTTON continue_button = null!;
    public Label title_text = null!;
    public Label body_text = null!;
    public Label continue_text = null!;
    public Label show_text = null!;

    /// <summary>Says what a new password needs. Who is asked for an old one doesn't read it.</summary>
    public Node new_password_note = null!;
    public LocalisedText show_ls = null!;
    public LocalisedText hide_ls = null!;

    (string title, string body, string ok_text) usual_texts;
    Action<string, string> ok_callback = null!;
    Action cancel_callback = null!;
    bool is_answered;

    /// <summary>Only the password is asked for. Otherwise an old address could be overlooked, and a new one typed as the password.</summary>
    bool is_address_settled;

    /// <summary>Until the sign-in has led somewhere. Others may play here, too.</summary>
    bool is_password_kept;

    /// <param name="options">What the player reads in place of the usual words.</param>
    /// <param name="email">The address, if it is known already.</param>
    public void show(Action<string, string> new_ok_callback, Action new_cancel_callback, GENERIC_POPUP_PARAMS? options = null, string? email = null)
    {
        (title_text.Text, body_text.Text, continue_text.Text) = options == null ? usual_texts : (options.title, options.body, options.ok_text);
        new_password_note.SetActive(options == null);
        (ok_callback, cancel_callback) = (new_ok_callback, new_cancel_callback);
        is_address_settled = email != null;
        email_field.Text = email ?? email_field.Text;
        show();
    }

    public override void show()
    {
        is_answered = false;
        base.show();
    }

    public void on_email_changed(string email) => check_email_and_password();

    public void on_password_changed(string password) => check_email_and_password();

    /// <summary>With a typing error in it, a new password would lead nowhere.</summary>
    public void show_password_pressed() => show_password(password_field.IsPassword);

    public override void ok_button_pressed()
    {
        base.ok_button_pressed();
        is_password_kept = true;

        if (is_first_answer())
            ok_callback(email_field.Text, password_field.Text);
    }

    public override void cancel_button_pressed()
    {
        base.cancel_button_pressed();
        is_password_kept = false;

        if (is_first_answer())
            cancel_callback();
    }

    /// <summary>What is still to be filled in, or to be corrected, can be typed at once, in the place of what stood there.</summary>
    public override void appear_anim_finished()
    {
        base.appear_anim_finished();

        if (!email_field.IsEditing && !password_field.IsEditing)
            World.Input.Focus.MoveTo((is_address_settled ? password_field : email_field).Node, isSeen: true);
    }

    public override void disappear_anim_finished()
    {
        base.disappear_anim_finished();
        show_password(false);

        if (!is_password_kept)
            forget_password();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        usual_texts = (title_text.Text, body_text.Text, continue_text.Text);
        F2P_SIGNIN_MANAGER.ask_for_email_again.listen_always(this, show_again);
        F2P_SIGNIN_MANAGER.signed_in_delegate.listen_always(this, forget_password);
        F2P_SIGNIN_MANAGER.recover_account_accepted_delegate.listen_always(this, forget_password);
        F2P_SIGNIN_MANAGER.recover_account_cancelled_delegate.listen_always(this, forget_password);
        F2P_SIGNIN_MANAGER.error_delegate.listen_always(this, on_error);
    }

    protected override void OnEnabled() => check_email_and_password();

    void show_again(bool is_password_wrong)
    {
        if (is_password_wrong)
            forget_password();

        is_address_settled = is_password_wrong;
        show();
    }

    /// <summary>Who has only thought better of it finds the form as it was.</summary>
    void on_error(string message)
    {
        if (message != F2P_SIGNIN_MANAGER.OPERATION_CANCELLED_MESSAGE)
            forget_password();
    }

    void forget_password()
    {
        is_password_kept = false;
        password_field.Text = "";
    }

    void check_email_and_password() => continue_button.Interactable = email_field.Text != "" && password_field.Text != "";

    void show_password(bool is_shown)
    {
        password_field.IsPassword = !is_shown;
        show_text.Text = $"{(is_shown ? hide_ls : show_ls)}";
    }

    bool is_first_answer() => !is_answered && (is_answered = true);
}
