using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>Lets the back key do what a designer binds to it, unless something lies in front.</summary>
public class HARDWARE_BACK_BUTTON : Component
{
    public bool blocked_by_tutorials;
    public bool blocked_by_f2p_popup;
    public bool blocked_by_generic_popup;
    public bool blocked_by_generic_popup_slide;

    /// <summary>Of the button on the same object.</summary>
    public bool blocked_by_button_disabled;

    public CallList callback { get; } = new();

    bool is_blocked =>
        (blocked_by_tutorials && TUTORIAL_MANAGER.any_popup_in_the_way)
        || (blocked_by_f2p_popup && F2P_POPUP.any_active_popup)
        || (blocked_by_generic_popup && GENERIC_POPUP.any_active_popup)
        || (blocked_by_generic_popup_slide && GENERIC_POPUP_SLIDE.any_active_popup)
        || Node.Get<F2P_POPUP>() is { is_in_front: false }
        || (blocked_by_button_disabled && Node.Get<Button>() is { Interactable: false });

    /// <summary>For whatever else leads back.</summary>
    public void press()
    {
        if (!is_blocked)
            callback.Raise();
    }

    protected override void OnStep()
    {
        if (UTILITIES.hardware_back_button_pressed())
            press();
    }
}
