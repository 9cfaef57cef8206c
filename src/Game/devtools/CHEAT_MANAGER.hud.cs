namespace Kelvo.Game;

/// <remarks>What developers see over the game.</remarks>
public partial class CHEAT_MANAGER
{
    public bool cheat_hud_enabled;
    public bool show_objects_in_scene;

    public void toggle_cheats() => cheat_hud_enabled = !cheat_hud_enabled;
}
