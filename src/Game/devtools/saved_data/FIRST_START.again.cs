namespace Kelvo.Game;

public partial class FIRST_START
{
    /// <summary>From the intro on, with a new session and whatever is stored now.</summary>
    public static async Task begin_anew()
    {
        var save_manager = F2P_SAVE_MANAGER.get();
        await save_manager.finish_saving_async();
        save_manager.clear_user_data();
        BACKEND_MANAGER.remove_instance();
        await UTILITIES.load_scene(SCENE_STYLE.INTRO_SCENE);

        // The start of the program waits for the intro by itself.
        if (!initialised.value)
            return;

        intro_scene.value = await INTRO_SCENE.get_async();
        reinitialise();
    }
}
