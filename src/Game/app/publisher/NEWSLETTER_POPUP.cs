/*
 * Collects an e-mail address and a consent, and reports the outcome through static signals instead
 * of showing it. A press on sign-up checks the address, then the tick box, and stops at the first
 * that fails with an error signal. If both pass, the subscription hook runs, the thanks are
 * signalled and the popup hides. Each time it is enabled it starts out empty.
 */
using System.Text.RegularExpressions;
using Kelvo.Engine.Controls;

namespace Kelvo.Game;

public delegate void NEWSLETTER_POPUP_ERROR_DELEGATE(string title, string body);

public delegate void NEWSLETTER_POPUP_SIGNED_UP_DELEGATE(string title, string body);

public delegate void NEWSLETTER_POPUP_DISMISSED_DELEGATE();

/// <summary>Asks for the address of a reader, who has to agree. What is to be said about it, others say.</summary>
public class NEWSLETTER_POPUP : F2P_POPUP
{
    const int MIN_EMAIL_ADDRESS_LENGTH = 6;
    const string ERROR_TITLE = "Sorry";
    const string INVALID_EMAIL_ADDRESS_BODY = "Your email address is not valid. Please check and try again.";
    const string GDPR_CONSENT_BODY = "Please tick the Vantrel Games box to subscribe to our newsletter.";
    const string SUBSCRIBED_THANKS_TITLE = "Thanks!";
    const string SUBSCRIBED_THANKS_BODY = "You have successfully subscribed to our newsletter!";

    static readonly Regex EMAIL_PATTERN_REGEXP = new(@"[A-Z0-9a-z._%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,4}");

    public TextField input_field = null!;
    public BASE_TOGGLE producers_tick_box = null!;
    public BASE_TOGGLE vantrel_tick_box = null!;

    public static readonly SIGNAL<NEWSLETTER_POPUP_ERROR_DELEGATE> newsletter_popup_error_delegate = new();
    public static readonly SIGNAL<NEWSLETTER_POPUP_SIGNED_UP_DELEGATE> newsletter_popup_signed_up_delegate = new() { may_go_unheard = true };
    public static readonly SIGNAL<NEWSLETTER_POPUP_DISMISSED_DELEGATE> newsletter_popup_dismissed_delegate = new() { may_go_unheard = true };

    public void signup_button_pressed()
    {
        // Only one error is posted for each press: with a bad address and no tick, the player
        // hears about the address first. The state of producers_tick_box does not hold up the
        // sign-up.
        if (!is_valid_email_address(input_field.Text))
        {
            post_error_event(INVALID_EMAIL_ADDRESS_BODY);
        }
        else if (!vantrel_tick_box.IsOn)
        {
            post_error_event(GDPR_CONSENT_BODY);
        }
        else
        {
            // The hook runs while the field still holds the address. It returns nothing, so an
            // override can keep the thanks from being signalled only by throwing.
            set_newsletter_subscribed();
            newsletter_popup_signed_up_delegate.raise?.Invoke(SUBSCRIBED_THANKS_TITLE, SUBSCRIBED_THANKS_BODY);
            hide();
        }
    }

    public void quit_button_pressed() => hide();

    /// <summary>
    /// Signing up and quitting both end in hide, so a listener cannot tell from the dismissed
    /// signal alone which of them it was.
    /// </summary>
    public override void disappear_anim_finished()
    {
        base.disappear_anim_finished();
        newsletter_popup_dismissed_delegate.raise?.Invoke();
    }

    protected override void OnEnabled()
    {
        input_field.Text = "";
        // Both ticks are taken away again, so consent from an earlier showing does not carry over.
        producers_tick_box.IsOn = vantrel_tick_box.IsOn = false;
    }

    /// <summary>For a game that has a newsletter: it remembers the reader here, and sends the address on.</summary>
    protected virtual void set_newsletter_subscribed()
    {
    }

    static bool is_valid_email_address(string address) => address.Length >= MIN_EMAIL_ADDRESS_LENGTH && EMAIL_PATTERN_REGEXP.IsMatch(address);

    static void post_error_event(string body)
    {
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.BACK_BUTTON_PRESS);
        newsletter_popup_error_delegate.raise?.Invoke(ERROR_TITLE, body);
    }
}
