using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Tells what leads back to the player's account, and lets them add or leave it.</summary>
public class SETTINGS_POPUP_SIGNIN : Component
{
    public BASE_BUTTON email_button = null!;
    public Label email_label = null!;
    public LocalisedText email_ls = null!;
    public LocalisedText signed_in_ls = null!;

    public static readonly SIGNAL<SIGN_IN_SHOW_EMAIL_POPUP_DELEGATE> show_email_popup = new();

    static UserRecord user => BACKEND.api.Session.User;

    public void email_button_clicked()
    {
        if (F2P_UTILITIES.signed_in_to_email(user))
            F2P_SIGNIN_MANAGER.get().logout_from_email();
        else
            show_email_popup.raise?.Invoke(email_login, third_party_sign_in_recover_account_cancelled);
    }

    protected override void OnEnabled()
    {
        if (PARENT_SCENE.is_loading)
            return;

        update_buttons();
        F2P_SIGNIN_MANAGER.signed_in_delegate.listen(this, third_party_signed_in_or_out);
        F2P_SIGNIN_MANAGER.signed_out_delegate.listen(this, third_party_signed_in_or_out);
        F2P_SIGNIN_MANAGER.recover_account_cancelled_delegate.listen(this, third_party_sign_in_recover_account_cancelled);
        F2P_SIGNIN_MANAGER.error_delegate.listen(this, third_party_sign_in_error);
    }

    static void email_login(string email, string password) =>
        F2P_SIGNIN_MANAGER.get().login_with_email(email, password, F2P_SIGNIN_MANAGER.SIGN_IN_CONTEXT.IN_GAME_SETTINGS);

    void third_party_signed_in_or_out() => update_buttons();

    void third_party_sign_in_recover_account_cancelled() => update_buttons();

    void third_party_sign_in_error(string error_message)
    {
        GLOBAL.DEBUG_ERROR(error_message);
        update_buttons();
    }

    void update_buttons() => email_label.Text = $"{(F2P_UTILITIES.signed_in_to_email(user) ? signed_in_ls : email_ls)}";
}
