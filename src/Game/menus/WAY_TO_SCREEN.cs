namespace Kelvo.Game;

/// <summary>A button of the home screen that leads to another one. It stands there only if the menus have that screen.</summary>
public class WAY_TO_SCREEN : Component
{
    public STABLE_ENUM<MENUS_SCENE.STATE> state;

    /// <summary>A screen that will lead there as well. As soon as it is there, its own way takes this place.</summary>
    public STABLE_ENUM<MENUS_SCENE.STATE> stands_in_for;
}
