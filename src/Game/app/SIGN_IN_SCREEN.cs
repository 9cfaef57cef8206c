/*
 * Lets a new player in as a guest, by e-mail or through an outside service. A guest leaves the
 * screen at once. The other ways disable the buttons and wait for the signals of
 * F2P_SIGNIN_MANAGER that OnEnabled listens to: a sign-in or an accepted recovery ends the screen,
 * while a cancelled recovery or an error enables the buttons again. For outside services a timer
 * does so too.
 */
namespace Kelvo.Game;

/// <summary>Where a new player chooses how to play: as a guest, or with an account that an e-mail address leads back to.</summary>
public class SIGN_IN_SCREEN : F2P_MENU_SCREEN
{
    /// <summary>How long the player waits for an outside service. One that stays silent keeps nobody from playing.</summary>
    const float MAX_SILENT_SECONDS = 8;

    public BASE_BUTTON guest_button = null!;
    public BASE_BUTTON email_button = null!;
    public BASE_BUTTON support_button = null!;

    // Of services that not every system has.
    public BASE_BUTTON facebook_button = null!;
    public BASE_BUTTON platform_button = null!;

    /// <summary>Never shown: pressing it ends the screen.</summary>
    public OUR_BUTTON hidden_finished_button = null!;

    /// <summary>
    /// Set to 8 when an outside service is asked and run down in OnStep. If no answer has come by
    /// then, the buttons work again. The listeners stay, so a late sign-in still ends the screen.
    /// </summary>
    float silence_timer;

    public static readonly SIGNAL<SIGN_IN_SHOW_EMAIL_POPUP_DELEGATE> show_email_popup = new();

    public void guest_button_pressed() => load_menus_scene();

    public void email_button_pressed()
    {
        disable_buttons();
        // No timer runs here, as the player may take any time to type. Cancelling enables the
        // buttons again.
        show_email_popup.raise?.Invoke(email_login, third_party_sign_in_recover_account_cancelled);
    }

    public void facebook_button_pressed()
    {
        // Comes before the login: if an error were reported during that call, disabling afterwards
        // would undo the enabling.
        wait_for_service();
        F2P_SIGNIN_MANAGER.get().login_with_facebook();
    }

    public void platform_button_pressed()
    {
        wait_for_service();
        F2P_SIGNIN_MANAGER.get().login_with_google();
    }

    public void support_button_pressed() => HELPSHIFT_MANAGER.get().show_faq();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        enable_buttons();
        UTILITIES.set_object_visible(support_button, HELPSHIFT_MANAGER.is_valid);
        // Looked up only when the screen is enabled, so the platform service has to be set before
        // that.
        UTILITIES.set_object_visible(platform_button, SIGN_IN_WITH_GPGS.platform.value != null);
        show_facebook_button_if_allowed();
        // Facebook may finish its start after this screen has appeared, so the button is checked
        // now and again on that signal.
        OUR_FACEBOOK_MANAGER.facebook_init_complete.listen(this, show_facebook_button_if_allowed);

        F2P_SIGNIN_MANAGER.signed_in_delegate.listen(this, load_menus_scene);
        F2P_SIGNIN_MANAGER.recover_account_accepted_delegate.listen(this, load_menus_scene);
        F2P_SIGNIN_MANAGER.recover_account_cancelled_delegate.listen(this, third_party_sign_in_recover_account_cancelled);
        F2P_SIGNIN_MANAGER.error_delegate.listen(this, third_party_sign_in_error);
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (UTILITIES.timer_done(ref silence_timer))
            enable_buttons();
    }

    static void email_login(string email, string password) =>
        F2P_SIGNIN_MANAGER.get().login_with_email(email, password, F2P_SIGNIN_MANAGER.SIGN_IN_CONTEXT.APP_START);

    void show_facebook_button_if_allowed() => UTILITIES.set_object_visible(facebook_button, OUR_FACEBOOK_MANAGER.can_be_offered);

    void load_menus_scene()
    {
        // Set before the press, so that it already holds when the press leads on to the next
        // scene.
        WELCOME_POPUP.has_nothing_to_ask.value = true;
        our_button_pressed(hidden_finished_button);
    }

    void third_party_sign_in_recover_account_cancelled() => enable_buttons();

    void third_party_sign_in_error(string error_message)
    {
        GLOBAL.DEBUG_ERROR(error_message);
        enable_buttons();
    }

    void wait_for_service()
    {
        disable_buttons();
        silence_timer = MAX_SILENT_SECONDS;
    }

    void disable_buttons() => set_buttons_enabled(false);

    void enable_buttons() => set_buttons_enabled(true);

    void set_buttons_enabled(bool enabled)
    {
        // Hidden buttons are included. If the Facebook button appears during a wait, it is
        // disabled like the others.
        foreach (var button in new[] { guest_button, email_button, support_button, facebook_button, platform_button })
            button.Interactable = enabled;
    }
}
