using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// What the player sees while the game starts: the loading bar, and the first time a word about data and the sign-in screen.
/// Then the menus follow.
/// </summary>
public partial class INTRO_SCENE : BASE_SCENE_DATA_DRIVEN
{
    public float seconds_before_no_connection_popup = NO_CONNECTION_POPUP.DEFAULT_WAIT_BEFORE_BUSY;

    /// <summary>Only outside the players' realm.</summary>
    public Label version_label = null!;

    static readonly SHARED<TaskCompletionSource<INTRO_SCENE>> get_task_completion_source = new(() => new());

    bool play_intro_music_when_sound_manager_available;

    static APP_DATA app_data => F2P_SAVE_MANAGER.get_app_data();

    /// <summary>Ends when the loading bar is there, so that it can show how the start goes on.</summary>
    public static Task<INTRO_SCENE> get_async() => get_task_completion_source.value.Task;

    protected override void scene_data_driven_onenable()
    {
        LOADING_BAR.loading_bar_ready_delegate.listen(this, on_loading_bar_finished_appearing);
        MENU_SCREEN.menu_screen_button_pressed_delegate.listen(this, load_menus_scene);
        SIGN_IN_SCREEN.show_email_popup.listen(this, show_email_popup);
        F2P_SIGNIN_MANAGER.show_recover_popup.listen(this, show_recover_popup);
        F2P_SIGNIN_MANAGER.show_error_popup.listen(this, show_or_hide_generic_popup);
        play_intro_music_when_sound_manager_available = true;
        enable_all_interaction();
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (BASE_UTILITIES.countdown_triggered(ref initial_loading_delay_frames))
            World.MainThread.Forget(load_early_loading_scenes());

        if (BACKEND_MANAGER.is_valid && !BACKEND_CONSTANTS.is_production_realm())
            version_label.Text = BACKEND_MANAGER.get_build_version();

        if (play_intro_music_when_sound_manager_available && SOUND_MANAGER.is_valid)
        {
            SOUND_MANAGER.get().play_music(SOUND_STYLE.MUSIC_ID.INTRO_THEME);
            play_intro_music_when_sound_manager_available = false;
        }

        if (next_state != current_state)
            enter(next_state);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        get_task_completion_source.value = new();
    }

    void load_menus_scene() => World.MainThread.Forget(load_scene(SCENE_STYLE.MENUS_SCENE));

    // Wherever a screen of the start leads, it leads to the menus.
    void load_menus_scene(MENUS_SCENE.STATE state) => load_menus_scene();
}
