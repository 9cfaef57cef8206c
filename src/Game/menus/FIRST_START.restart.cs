namespace Kelvo.Game;

public partial class FIRST_START
{
    /// <summary>From the beginning of a restart until the menus are there again.</summary>
    public static readonly SHARED<bool> auto_reload_in_progress = new();

    /// <summary>
    /// Forgets what the player was doing and loads everything afresh from the server. The session and what this device knows
    /// stay.
    /// </summary>
    public static async Task restart_from_menus()
    {
        auto_reload_in_progress.value = true;
        MENUS_SCENE.reset_for_restart_from_menus();
        BACKEND_MANAGER.send_multi_device_broadcast();
        await F2P_SAVE_MANAGER.get().finish_saving_async();
        F2P_SAVE_MANAGER.get().clear_user_data();
        MENUS_SCENE.force_show_loading_bar_and_splash();
        GAMEPLAY_DATA.reset();
        await UTILITIES.load_scene(SCENE_STYLE.MENUS_SCENE);
    }
}
