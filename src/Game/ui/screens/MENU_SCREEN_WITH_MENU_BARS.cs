namespace Kelvo.Game;

public delegate void MENU_SCREEN_WITH_MENU_BARS_BUTTON_PRESSED_DELEGATE(MENUS_SCENE.STATE next_state);

public delegate void MENU_SCREEN_WITH_MENU_BARS_UPDATE_INTERACTION(bool flag);

/// <summary>A menu screen between the bars, which leave together with it and take input only while it does.</summary>
public abstract class MENU_SCREEN_WITH_MENU_BARS : F2P_MENU_SCREEN
{
    /// <summary>Raised at the press, before the screen has left.</summary>
    public static readonly SIGNAL<MENU_SCREEN_WITH_MENU_BARS_BUTTON_PRESSED_DELEGATE> menu_screen_with_menu_bars_button_pressed_delegate = new();

    public static readonly SIGNAL<MENU_SCREEN_WITH_MENU_BARS_UPDATE_INTERACTION> menu_screen_with_menu_bars_update_interaction = new();

    public override void our_button_pressed(OUR_BUTTON our_button)
    {
        base.our_button_pressed(our_button);

        if (GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(was_pressed_last(our_button), "Unexpected false expression?"))
            menu_screen_with_menu_bars_button_pressed_delegate.raise?.Invoke(of_pressed_button(next_states));
    }

    protected override void update_state(STATE new_state)
    {
        menu_screen_with_menu_bars_update_interaction.raise?.Invoke(new_state == STATE.IDLE);
        base.update_state(new_state);
    }
}
