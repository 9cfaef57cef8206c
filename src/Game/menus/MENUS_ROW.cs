namespace Kelvo.Game;

/// <summary>A row of the menus' table, whatever its screen is.</summary>
public interface I_MENUS_ROW : I_SCENE_OBJECT
{
    /// <summary>Popups and bars have none.</summary>
    MENUS_STATE[] states { get; }

    /// <summary>Whether the screen has to be there on this visit of the menus.</summary>
    Func<bool> is_needed { get; }

    /// <summary>Whom the menus hear because of this screen, from the moment that all screens are there.</summary>
    Action<MENUS_SCENE>? listen { get; }

    /// <summary>All screens are there, and none has been shown yet.</summary>
    Action<MENUS_SCENE>? loaded { get; }

    MENU_SCREEN_WITH_OUR_BUTTONS? screen { get; }
}

/// <summary>One screen, popup or bar of the menus: its file, its class and all that the menus do for it.</summary>
public sealed class MENUS_ROW<T> : SCENE_OBJECT<T>, I_MENUS_ROW where T : Component
{
    /// <param name="address">The file, such as "Menus/Home".</param>
    public MENUS_ROW(string address) => scene_asset_reference = new(MENUS_SCENE.FOLDER_OF_SCREENS + address);

    public MENUS_STATE[] states { get; init; } = [];

    public Func<bool> is_needed { get; init; } = () => true;

    public Action<MENUS_SCENE>? listen { get; init; }

    public Action<MENUS_SCENE>? loaded { get; init; }

    MENU_SCREEN_WITH_OUR_BUTTONS? I_MENUS_ROW.screen => scene_object.referenced_object as MENU_SCREEN_WITH_OUR_BUTTONS;
}
