namespace Kelvo.Game;

/// <summary>The base of all scene controllers of the game: it loads its screens by name and changes from one to another.</summary>
public abstract partial class BASE_SCENE_DATA_DRIVEN : PARENT_SCENE_DATA_DRIVEN
{
    /// <summary>Has a screen or popup loaded with the scene.</summary>
    protected virtual void add_scene_object_to_load(I_SCENE_OBJECT scene_object)
    {
        MENU_SCREEN_WITH_OUR_BUTTONS.static_parent_scene.value = this;
        scene_objects_to_load.Add(scene_object);
        add_scene_to_load(scene_object.scene_name);
    }

    protected override void add_scene_to_load(string scene_name)
    {
        base.add_scene_to_load(scene_name);
        ARRAY.add_to(ref scenes_to_load, scene_name);
    }

    protected override void load_next_additive_scene()
    {
        if (scenes_to_load is not [var scene_name, ..])
            return;

        if (find_scene_object_with_scene_name(scene_name) is { } scene_object)
        {
            load_additive_scene_body(scene_object);
            return;
        }

        GLOBAL.DEBUG_ERROR($"{Node.Name}: there is nothing to load for \"{scene_name}\"; loading goes on without it");
        loading_section_finished();
    }

    protected void load_additive_scene_body(I_SCENE_OBJECT scene_object) => StartRoutine(load_additive_scene(scene_object));

    /// <summary>After the controller was made. The black image is clear from here on, unless the last scene is still to be seen.</summary>
    protected virtual void scene_data_driven_awake() => show_fading_black_image(cover_with_last_picture() ? GLOBAL.FULL_ALPHA : GLOBAL.NO_ALPHA);

    protected virtual void scene_data_driven_onenable()
    {
    }

    protected virtual void scene_data_driven_ondisable()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        scene_data_driven_awake();
    }

    protected override void OnEnabled() => scene_data_driven_onenable();

    protected override void OnDisabled() => scene_data_driven_ondisable();
}
