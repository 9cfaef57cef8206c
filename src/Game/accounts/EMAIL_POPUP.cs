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

    (string title, string body, string ok_text) usual_texts;
    Action<string, string>? ok_callback;
    Action? cancel_callback;

    /// <param name="options">What the player reads in place of the usual words.</param>
    public void show(Action<string, string> new_ok_callback, Action new_cancel_callback, GENERIC_POPUP_PARAMS? options = null)
    {
        (title_text.Text, body_text.Text, continue_text.Text) = options == null ? usual_texts : (options.title, options.body, options.ok_text);
        (ok_callback, cancel_callback) = (new_ok_callback, new_cancel_callback);
        show();
    }

    public void on_email_changed(string email) => check_email_and_password();

    public void on_password_changed(string password) => check_email_and_password();

    public override void ok_button_pressed()
    {
        base.ok_button_pressed();
        var callback = ok_callback;
        forget_callbacks();
        callback?.Invoke(email_field.Text, password_field.Text);
    }

    public override void cancel_button_pressed()
    {
        base.cancel_button_pressed();
        var callback = cancel_callback;
        forget_callbacks();
        callback?.Invoke();
    }

    /// <summary>What is still to be filled in can be typed at once.</summary>
    public override void appear_anim_finished()
    {
        base.appear_anim_finished();
        World.Input.Focus.MoveTo((email_field.Text == "" ? email_field : password_field).Node);
    }

    public override void disappear_anim_finished()
    {
        base.disappear_anim_finished();
        password_field.Text = "";
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        usual_texts = (title_text.Text, body_text.Text, continue_text.Text);
    }

    protected override void OnEnabled() => check_email_and_password();

    void check_email_and_password() => continue_button.Interactable = email_field.Text != "" && password_field.Text != "";

    void forget_callbacks() => (ok_callback, cancel_callback) = (null, null);
}
