namespace Kelvo.Game;

public delegate void MENU_SCREEN_BUTTON_PRESSED_DELEGATE(MENUS_SCENE.STATE state);

/// <summary>A screen of the menus. It never calls its scene: it tells where the player wants to go.</summary>
public abstract class MENU_SCREEN : NON_PERSISTENT_SCREEN
{
    public static readonly SIGNAL<MENU_SCREEN_BUTTON_PRESSED_DELEGATE> menu_screen_button_pressed_delegate = new();

    /// <summary>For controls that a scene binds to a state.</summary>
    public void button_pressed(MENUS_SCENE.STATE state)
    {
        if (!menu_screen_button_pressed_delegate.is_heard)
            return;

        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.BUTTON_PRESS);
        invoke_button_pressed_delegate(state);
    }

    /// <summary>The same for a screen that has no name but that of its file.</summary>
    public void open_screen(SCENE_ASSET_REFERENCE file) => button_pressed(MENUS_SCENE.get_state_of($"{file}"));

    /// <summary>For screens that leave by themselves.</summary>
    public static void invoke_button_pressed_delegate(MENUS_SCENE.STATE state) => menu_screen_button_pressed_delegate.raise?.Invoke(state);
}
