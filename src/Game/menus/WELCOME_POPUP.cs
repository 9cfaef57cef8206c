using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The first thing that a new player sees at home. Whoever shows it hears when it has gone, however it was closed.</summary>
public class WELCOME_POPUP : F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS
{
    /// <summary>The player comes from the sign-in, where the same was asked.</summary>
    public static readonly SHARED<bool> has_nothing_to_ask = new();

    /// <summary>A few words that go by themselves.</summary>
    public Node? greeting;

    /// <summary>Says so when the player's id has been copied.</summary>
    public Label? copy_label;
    public LocalisedText? copied_text;

    public override void show()
    {
        if (!has_nothing_to_ask.value || greeting == null)
        {
            base.show();
            return;
        }

        has_nothing_to_ask.value = false;
        greeting.SetActive(true);
        answer(ok_callback);
    }

    public override void ok_button_pressed() => hide();

    public override void cancel_button_pressed() => hide();

    public override void disappear_anim_finished()
    {
        base.disappear_anim_finished();
        answer(ok_callback);
    }

    /// <summary>For those who take turns on one computer: they needn't begin a new game to get back to theirs.</summary>
    public void sign_in_pressed() => SETTINGS_POPUP_SIGNIN.show_email_popup.raise?.Invoke(
        (email, password) => F2P_SIGNIN_MANAGER.get().login_with_email(email, password, F2P_SIGNIN_MANAGER.SIGN_IN_CONTEXT.APP_START),
        cancel_callback: () => { });

    public void copy_id_pressed()
    {
        World.Host.Clipboard = BACKEND_MANAGER.get().get_user_id_string();
        copy_label?.Text = $"{copied_text}";
    }
}
