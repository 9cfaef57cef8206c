namespace Kelvo.Game;

/// <summary>Puts a screen back to how it was made whenever the menus get to one of these states.</summary>
public class RESET_ON_MENU_SCENE_STATES : Component
{
    public MENU_SCREEN? menu_to_reset;
    public STABLE_ENUM<MENUS_SCENE.STATE>[] reset_states = [];

    protected override void OnEnabled() => MENUS_SCENE.menus_scene_state_updated.listen(this, reset_menu);

    void reset_menu(MENUS_SCENE.STATE state)
    {
        if (ARRAY.contains(reset_states, state))
            menu_to_reset?.reset();
    }
}
