/*
 * Lets the player sign in and out with Facebook, the platform's service or an e-mail address, and
 * shows the state of each. A click goes to F2P_SIGNIN_MANAGER or, where an e-mail sign-in is
 * wanted, first to a popup that calls back with what was typed. The manager's signals for success,
 * cancellation and error all end in enable_buttons, which makes the buttons usable again and
 * writes the labels anew from the session's user.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Tells what leads back to the player's account, and lets them add or leave it.</summary>
public class SETTINGS_POPUP_SIGNIN : Component
{
    /// <summary>The services that not every system has.</summary>
    public Node outside = null!;
    public BASE_BUTTON facebook_button = null!;
    public BASE_BUTTON platform_button = null!;
    public Node facebook_warning_body = null!;

    /// <summary>What the player signs in with.</summary>
    public Label address_label = null!;
    public Label email_label = null!;
    public Label facebook_label = null!;
    public Label platform_label = null!;

    /// <summary>Says what an address is good for, as long as there is none.</summary>
    public LocalisedText no_address_ls = null!;
    public LocalisedText email_ls = null!;
    public LocalisedText facebook_ls = null!;
    public LocalisedText platform_ls = null!;
    public LocalisedText signed_in_ls = null!;
    public LocalisedText sign_out_ls = null!;

    /// <summary>Lies over the e-mail button for a moment, when the address that was typed leads here.</summary>
    public SIMPLE_TIMER_EVENTS email_confirmation = null!;

    /// <summary>
    /// True from the moment a typed address goes to the manager until the next enable_buttons. The
    /// signed-in signal carries no word of the service used, so this tells an e-mail sign-in from
    /// the others.
    /// </summary>
    bool is_typed_address_awaited;

    public static readonly SIGNAL<SIGN_IN_SHOW_EMAIL_POPUP_DELEGATE> show_email_popup = new();

    /// <summary>
    /// Looked up in the session at each use and not kept, so the labels follow whichever user the
    /// session holds by then.
    /// </summary>
    static UserRecord user => BACKEND.api.Session.User;

    static F2P_SIGNIN_MANAGER manager => F2P_SIGNIN_MANAGER.get();

    public void facebook_button_clicked()
    {
        disable_buttons();

        if (F2P_UTILITIES.signed_in_to_facebook(user))
            manager.logout_from_facebook();
        else
            manager.login_with_facebook();
    }

    public void platform_button_clicked()
    {
        disable_buttons();

        if (F2P_UTILITIES.signed_in_to_platform(user))
            manager.logout_from_google(fire_event: true);
        else
            manager.login_with_google();
    }

    public void email_button_clicked()
    {
        disable_buttons();

        // The popup gets both ways out: email_login for what was typed, and the cancel handler,
        // which only brings the buttons back.
        if (F2P_UTILITIES.signed_in_to_email(user))
            manager.logout_from_email();
        else
            show_email_popup.raise?.Invoke(email_login, third_party_sign_in_recover_account_cancelled);
    }

    protected override void OnEnabled()
    {
        if (PARENT_SCENE.is_loading)
            return;

        init_buttons();
        F2P_SIGNIN_MANAGER.signed_in_delegate.listen(this, third_party_signed_in_or_out);
        F2P_SIGNIN_MANAGER.signed_out_delegate.listen(this, third_party_signed_in_or_out);
        F2P_SIGNIN_MANAGER.recover_account_cancelled_delegate.listen(this, third_party_sign_in_recover_account_cancelled);
        F2P_SIGNIN_MANAGER.error_delegate.listen(this, third_party_sign_in_error);
    }

    void email_login(string email, string password)
    {
        is_typed_address_awaited = true;
        manager.login_with_email(email, password, F2P_SIGNIN_MANAGER.SIGN_IN_CONTEXT.IN_GAME_SETTINGS);
    }

    void third_party_signed_in_or_out()
    {
        // Has to come before enable_buttons, which clears the flag.
        if (is_typed_address_awaited)
            email_confirmation.start_timer();

        enable_buttons();
    }

    void third_party_sign_in_recover_account_cancelled() => enable_buttons();

    void third_party_sign_in_error(string error_message)
    {
        GLOBAL.DEBUG_ERROR(error_message);
        enable_buttons();
    }

    void init_buttons()
    {
        // Each service is judged by itself, and the group around them goes only when both are
        // missing. With no Facebook but a games service, the Facebook button and its warning are
        // hidden while the group and the platform button stay.
        var (has_network, has_games_service) = (OUR_FACEBOOK_MANAGER.can_be_offered, SIGN_IN_WITH_GPGS.platform.value != null);
        UTILITIES.set_object_visible(facebook_button, has_network);
        UTILITIES.set_object_visible(facebook_warning_body, has_network);
        UTILITIES.set_object_visible(platform_button, has_games_service);
        UTILITIES.set_object_visible(outside, has_network || has_games_service);
        enable_buttons();
    }

    void enable_buttons()
    {
        // Cleared on cancellation and error too, so that a later Facebook sign-in doesn't bring up
        // the e-mail confirmation.
        is_typed_address_awaited = false;
        set_buttons_enabled(true);
        address_label.Text = user.Email ?? $"{no_address_ls}";
        email_label.Text = $"{(F2P_UTILITIES.signed_in_to_email(user) ? signed_in_ls : email_ls)}";
        facebook_label.Text = $"{(F2P_UTILITIES.signed_in_to_facebook(user) ? sign_out_ls : facebook_ls)}";
        platform_label.Text = $"{(F2P_UTILITIES.signed_in_to_platform(user) ? sign_out_ls : platform_ls)}";
    }

    void disable_buttons() => set_buttons_enabled(false);

    void set_buttons_enabled(bool enabled) => facebook_button.Interactable = platform_button.Interactable = enabled;
}
