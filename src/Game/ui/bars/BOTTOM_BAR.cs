namespace Kelvo.Game;

public delegate void BOTTOM_BAR_BUTTON_PRESSED_DELEGATE(MENUS_SCENE.STATE state);

/// <summary>The way from each main part of the menus to the others.</summary>
public abstract class BOTTOM_BAR : BASE_MENU_BAR
{
    public static readonly SIGNAL<BOTTOM_BAR_BUTTON_PRESSED_DELEGATE> bottom_bar_button_pressed_delegate = new();

    public bool prevent_button_presses { get; set; }

    public void bottom_bar_button_pressed(MENUS_SCENE.STATE state)
    {
        if (!prevent_button_presses)
            bottom_bar_button_pressed_delegate.raise?.Invoke(state);
    }

    /// <summary>Called once when the menus have loaded.</summary>
    public virtual void set_initial_button_state(MENUS_SCENE.STATE state)
    {
    }
}
