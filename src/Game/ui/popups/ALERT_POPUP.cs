using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>The message that <see cref="NATIVE_ANDROID_ALERT"/> shows.</summary>
public class ALERT_POPUP : F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS
{
    public Label message_label = null!;

    /// <summary>Without them the message stays until it is taken back.</summary>
    public Node buttons = null!;

    public void show_message(string message, bool with_button, Action? ok_callback, Action? cancel_callback)
    {
        message_label.Text = message;
        buttons.SetActive(with_button);
        show_popup_with_callback(ok_callback, cancel_callback);
    }

    public void back_key_pressed()
    {
        if (buttons.ActiveSelf)
            cancel_button_pressed();
    }
}
