using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public delegate void PARENT_SCENE_HARDWARE_BUTTON_PRESSED_DELEGATE();

/// <summary>
/// The controller of a scene. It loads each screen and popup from a file of its own, in the order of its list, and then runs
/// the scene. What a scene needs besides that, subclasses put into the hooks.
/// </summary>
public abstract partial class PARENT_SCENE : Component
{
    // So many are made within a frame, and a loading bar still moves.
    const int MAX_SCREENS_STARTED_IN_A_FRAME = 8;

    /// <summary>Names of the steps that still have to be started, the next one first.</summary>
    protected string[] scenes_to_load = [];

    /// <summary>The screens of those steps.</summary>
    protected List<I_SCENE_OBJECT> scene_objects_to_load = [];

    /// <summary>The canvases on which the screens lie, that of the controller first.</summary>
    protected Canvas[] root_canvas = [];

    protected Camera? main_camera;

    bool have_setup_scenes;
    bool all_scenes_loaded;

    /// <summary>No step of a subclass's own is running.</summary>
    bool load_additive_scene_finished;
    int num_screens_loading;

    /// <summary>The back key was pressed while the scene takes input.</summary>
    public static readonly SIGNAL<PARENT_SCENE_HARDWARE_BUTTON_PRESSED_DELEGATE> parent_scene_hardware_button_pressed_delegate = new() { may_go_unheard = true };

    /// <summary>A step of loading is running. Screens that are only being loaded leave their own beginning for later.</summary>
    public static bool is_loading => is_loading_now.value;
    static readonly SHARED<bool> is_loading_now = new();

    /// <summary>1, except while one scene follows another.</summary>
    public static int num_parent_scenes => num_parent_scenes_now.value;
    static readonly SHARED<int> num_parent_scenes_now = new();

    public bool finished_loading() => all_scenes_loaded;

    protected override void OnCreated()
    {
        count_parent_scene();
        root_canvas = [Node.Get<Canvas>()!];
        main_camera = UTILITIES.get_main_camera();
        show_fading_black_image(GLOBAL.FULL_ALPHA);
        SANITY_CHECK.disable();
    }

    protected override void OnDestroyed()
    {
        last_scene_was_black.value = has_faded_to_black();

        if (GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(num_parent_scenes > 0, "Unexpected false expression?"))
            num_parent_scenes_now.value--;
    }

    protected override void OnStep()
    {
        if (!have_setup_scenes)
        {
            if (!can_setup_scenes())
                return;

            setup_scenes_to_load();
            load_additive_scene_finished = true;
            start_next_steps();
        }
        else if (load_additive_scene_finished && num_screens_loading == 0 && scenes_to_load.Length == 0)
        {
            if (all_scenes_loaded)
                update_body();
            else
                finish_loading();
        }
        else
        {
            update_loading_progress();
            start_next_steps();
        }
    }

    /// <summary>Begins a new load list. Subclasses then add their steps.</summary>
    protected virtual void setup_scenes_to_load()
    {
        scenes_to_load = [];
        scene_objects_to_load.Clear();
        have_setup_scenes = true;
    }

    /// <summary>Called in each frame of loading, for a loading bar.</summary>
    protected virtual void update_loading_progress()
    {
    }

    /// <summary>Whether the loading bar has caught up, so that the scene can begin.</summary>
    protected virtual bool loading_progress_finished() => true;

    /// <summary>Subclasses also append the name to <see cref="scenes_to_load"/>.</summary>
    protected virtual void add_scene_to_load(string scene_name) => all_scenes_loaded = false;

    /// <summary>Whether loading may begin, and later whether it may end.</summary>
    protected virtual bool can_setup_scenes() => true;

    /// <summary>All screens are there: time to bind them.</summary>
    protected virtual void setup_subscenes()
    {
    }

    /// <summary>Called in each frame once everything is loaded.</summary>
    protected virtual void update_body()
    {
        if (interaction_is_enabled() && UTILITIES.hardware_back_button_pressed())
            parent_scene_hardware_button_pressed_delegate.raise?.Invoke();
    }

    protected virtual void loading_scene_finished()
    {
        black_fade_finished();
        SANITY_CHECK.enable();
    }

    /// <summary>Starts the step at the head of <see cref="scenes_to_load"/>.</summary>
    protected virtual void load_next_additive_scene()
    {
    }

    /// <summary>For a step that a subclass runs itself between those that load screens.</summary>
    protected void loading_section_started()
    {
        load_additive_scene_finished = false;
        is_loading_now.value = true;
    }

    protected void loading_section_finished()
    {
        load_additive_scene_finished = true;
        is_loading_now.value = false;
    }

    protected void load_additive_scene_started()
    {
        if (scenes_to_load.Length > 0)
            ARRAY.remove_from_index(ref scenes_to_load, GLOBAL.FIRST_INDEX);
    }

    // Screens don't wait for each other. A step of a subclass's own waits for all before it, and all after it wait for that.
    void start_next_steps()
    {
        for (var num_started = 0; num_started < MAX_SCREENS_STARTED_IN_A_FRAME && load_additive_scene_finished && scenes_to_load is [var next, ..]; num_started++)
        {
            if (num_screens_loading > 0 && find_scene_object_with_scene_name(next) == null)
                return;

            load_next_additive_scene();
            load_additive_scene_started();
        }
    }

    void finish_loading()
    {
        update_loading_progress();

        if (!can_setup_scenes() || !loading_progress_finished())
            return;

        setup_subscenes();
        all_scenes_loaded = true;
        loading_scene_finished();
    }

    void count_parent_scene()
    {
        GLOBAL.ASSERT_MESSAGE(num_parent_scenes < 1,
            "PARENT_SCENE Detected {0} PARENT_SCENE already loaded, should only ever be one for {1} from scene {2}",
            num_parent_scenes, Node.Name, Node.Scene?.Name);

        if (num_parent_scenes < 1)
            num_parent_scenes_now.value++;
    }
}
