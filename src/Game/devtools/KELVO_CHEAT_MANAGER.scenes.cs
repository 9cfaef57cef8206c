namespace Kelvo.Game;

/// <remarks>The game can begin with what it has stored, before it does anything with that.</remarks>
public partial class KELVO_CHEAT_MANAGER
{
    [Cheat("First scene")]
    public void toggle_first_scene()
    {
        var next = UTILITIES.get_player_prefs(SCENE_STYLE.FIRST_SCENE_PREFERENCE, "") == SCENE_STYLE.INTRO_SCENE
            ? SCENE_STYLE.APP_DATA_UTIL_SCENE
            : SCENE_STYLE.INTRO_SCENE;
        UTILITIES.set_player_prefs(SCENE_STYLE.FIRST_SCENE_PREFERENCE, next);
        GLOBAL.INFO_PRINT($"The next start begins with {next}");
    }

    [Cheat("Prefs Util")]
    public void show_prefs_utils() => World.MainThread.Forget(UTILITIES.load_scene(SCENE_STYLE.APP_DATA_UTIL_SCENE));
}
