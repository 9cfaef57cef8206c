/*
 * Copies, replaces or renews the identity under which the device plays. The two set_app_data
 * buttons differ only in the configuration keys and the default experience they hand on, while a
 * new user comes from the backend.
 */
namespace Kelvo.Game;

/// <remarks>The device can take itself for that of another account, which the developers' configuration names.</remarks>
public partial class F2P_CHEAT_MANAGER
{
    [Cheat(label_method_name: nameof(cheat_backend_user_id_label))]
    public void cheat_backend_user_id() => World.Host.Clipboard = BACKEND_MANAGER.get().get_user_id_string();

    /// <summary>
    /// Asks is_valid first, so that the label can be drawn without a backend manager; the id is
    /// then left out.
    /// </summary>
    public string cheat_backend_user_id_label() => $"Copy user id: {(BACKEND_MANAGER.is_valid ? BACKEND_MANAGER.get().get_user_id_string() : "")}";

    [Cheat("Create new user")]
    public void cheat_backend_create_new_user() => World.MainThread.Forget(create_new_user());

    [Cheat("Set APP_DATA main user")]
    public void set_app_data_main_user() => set_app_data("cheat_main_user_id", "cheat_main_gc_token", default_player_xp: 100);

    [Cheat("Set APP_DATA new user")]
    public void set_app_data_new_user() => set_app_data("cheat_new_user_id", "cheat_new_gc_token", default_player_xp: 0);

    /// <summary>
    /// The save starts only once the backend has answered; if creating the user throws, nothing is
    /// saved.
    /// </summary>
    static async Task create_new_user()
    {
        await BACKEND_MANAGER.get().create_new_user("cheat_create_new_user");
        F2P_SAVE_MANAGER.get().start_async_user_data_save();
    }

    /// <summary>
    /// Changes the app data in place and then saves it, so all three values must be set before the
    /// last call.
    /// </summary>
    static void set_app_data(string user_id_key, string gc_token_key, long default_player_xp)
    {
        var app_data = F2P_SAVE_MANAGER.get_app_data();
        app_data.user_id = UTILITIES.get_config_value(user_id_key, 0L);
        app_data.gc_token = UTILITIES.get_config_value(gc_token_key, "");
        app_data.player_xp = UTILITIES.get_config_value("cheat_main_player_xp", default_player_xp);
        F2P_SAVE_MANAGER.get().save_non_user_data();
    }
}
