/*
 * Connects two buttons to the support manager whenever the component is enabled: one opens its
 * FAQ, the other its contact form.
 */
namespace Kelvo.Game;

/// <summary>The ways to the support desk, where there is one.</summary>
public class SETTINGS_POPUP_HELPSHIFT : Component
{
    public BASE_BUTTON faq_button = null!;
    public BASE_BUTTON support_button = null!;

    protected override void OnEnabled()
    {
        faq_button.Click.Listen(this, faq_button_pressed);
        support_button.Click.Listen(this, support_button_pressed);
    }

    static void faq_button_pressed() => HELPSHIFT_MANAGER.get().show_faq();

    static void support_button_pressed() => HELPSHIFT_MANAGER.get().show_contact_form();
}
