namespace Kelvo.Game;

/// <remarks>
/// The first popups and the loading bar come at once, because later scenes share them. The screens of the sign-in come only
/// if the player has to see them.
/// </remarks>
public partial class INTRO_SCENE
{
    const int INITIAL_LOADING_DELAY_FRAMES = 5;

    public SCENE_OBJECT<NO_CONNECTION_POPUP> no_connection_popup = new();
    public SCENE_OBJECT<GENERIC_POPUP> failure_popup = new();
    public SCENE_OBJECT<GENERIC_POPUP_SLIDE> generic_popup_slide = new();
    public SCENE_OBJECT<LOADING_BAR> loading_bar = new();

    public SCENE_OBJECT<SIGN_IN_SCREEN> sign_in_screen = new();
    public SCENE_OBJECT<RECOVER_POPUP> recover_popup = new();
    public SCENE_OBJECT<EMAIL_POPUP> email_popup = new();

    int initial_loading_delay_frames = INITIAL_LOADING_DELAY_FRAMES;
    bool loading_bar_ready;
    bool can_load_scenes;
    int num_scenes_to_load;

    // How far the start of the game is, and how many screens have been loaded.
    float initialisation_loading_progress;
    float scene_loading_bar_progress;

    /// <param name="progress">The share of the bar that the start of the game has filled.</param>
    public void set_initialisation_loading_progress(float progress)
    {
        initialisation_loading_progress = progress;
        update_loading_progress();
    }

    protected override bool can_setup_scenes() => BACKEND_MANAGER.is_valid && can_load_scenes;

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();
        add_scene_object_to_load(sign_in_screen);
        add_scene_object_to_load(recover_popup);
        add_scene_object_to_load(email_popup);
        num_scenes_to_load = scenes_to_load.Length;
    }

    protected override void async_loading_body(float async_loading_progress, ref float progress)
    {
        scene_loading_bar_progress += async_loading_progress - progress;
        base.async_loading_body(async_loading_progress, ref progress);
    }

    protected override void load_additive_scene_done(float async_loading_progress, ref float progress) =>
        async_loading_body(async_loading_progress, ref progress);

    protected override void update_loading_progress()
    {
        if (!loading_bar_ready || loading_bar.obj.is_finished())
            return;

        var scenes = num_scenes_to_load < 1 ? 0 : scene_loading_bar_progress / num_scenes_to_load;
        loading_bar.obj.set_bar_fraction(initialisation_loading_progress + scenes * (1 - initialisation_loading_progress));
    }

    protected override bool loading_progress_finished() => loading_bar_ready && loading_bar.obj.is_finished();

    async Task load_early_loading_scenes()
    {
        await load_shared(no_connection_popup, NO_CONNECTION_POPUP.get_shared(), popup => popup.make_shared());
        await load_failure_popup();
        await load_additive_scene_async(generic_popup_slide);
        await load_shared(loading_bar, LOADING_BAR.get_shared(), bar => bar.make_shared());
        UTILITIES.show_object(loading_bar.obj);
    }

    /// <summary>Wherever the player is by then, failures are told there.</summary>
    async Task load_failure_popup()
    {
        if (CALL_FAILURE.tell_delegate.is_heard)
            return;

        await load_additive_scene_async(failure_popup);
        var popup = failure_popup.obj;
        UTILITIES.set_dont_destroy_on_load(popup.Node);
        CALL_FAILURE.tell_delegate.listen_always(popup, (title, body, ok_text, answered) =>
            popup.show_popup_with_callback(new() { title = title, body = body, ok_text = ok_text }, answered));
    }

    /// <summary>Takes the one that is there already, or loads it for all scenes.</summary>
    async Task load_shared<T>(SCENE_OBJECT<T> scene_object, T? shared, Action<T> make_shared) where T : Component
    {
        if (shared != null)
        {
            scene_object.set_scene_object(shared);
            return;
        }

        await load_additive_scene_async(scene_object);
        make_shared(scene_object.obj);
    }

    void on_loading_bar_finished_appearing()
    {
        loading_bar_ready = true;
        get_task_completion_source.value.TrySetResult(this);
    }
}
