/*
 * Opens each popup straight from a button. What the popups report comes back through callbacks and
 * static delegates, and show_message puts most of it into the one generic popup. The listeners are
 * attached in OnEnabled, the sign-in manager is set up in OnStarted.
 */
namespace Kelvo.Game;

/// <summary>Questions and messages that the game itself never has a reason to show.</summary>
public class MESSAGE_GALLERY : Component
{
    public AGE_POPUP age_popup = null!;
    public AGE_SELECTOR_POPUP age_selector_popup = null!;
    public NEWSLETTER_POPUP newsletter_popup = null!;
    public GENERIC_POPUP message_popup = null!;
    public OUR_SHARING_MANAGER sharing_manager = null!;

    public void age_pressed() => age_popup.show(show_age);

    public void exact_age_pressed() => age_selector_popup.show(show_age);

    public void newsletter_pressed() => newsletter_popup.show();

    public void account_pressed() => F2P_SIGNIN_MANAGER.get().show_beta_test_account_not_found_error();

    public void alert_pressed() => NATIVE_ANDROID_ALERT.show("This lies above everything else. Shall it go?", with_button: true);

    public void picture_pressed() => sharing_manager.show_sharing_dialog_for_screen_capture("Look at this!");

    protected override void OnStarted() => KELVO_SIGNIN_MANAGER.init();

    protected override void OnEnabled()
    {
        // This error arrives as a whole for the popup, while the newsletter delegates bring a
        // title and a body that show_message has to wrap.
        F2P_SIGNIN_MANAGER.show_error_popup.listen(this, message_popup.show_or_hide);
        NEWSLETTER_POPUP.newsletter_popup_error_delegate.listen(this, show_message);
        NEWSLETTER_POPUP.newsletter_popup_signed_up_delegate.listen(this, show_message);
    }

    void show_message(string title, string body) => message_popup.show_popup_with_callback(new() { title = title, body = body, ok_text = "OK" });

    /// <summary>
    /// Reads the age from the saved app data, so an age popup has to store it before it calls back.
    /// </summary>
    void show_age() => show_message("Thank you", $"You are {F2P_SAVE_MANAGER.get_app_data().player_age}");
}
