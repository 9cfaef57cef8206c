using System.Collections;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Scenes;

namespace Kelvo.Game;

/// <remarks>How the files of screens are loaded. A file that can't be loaded costs its screen, never the scene.</remarks>
public partial class PARENT_SCENE
{
    /// <summary>Leaves this scene for another one.</summary>
    /// <param name="stays_in_view">Its last picture covers the next scene until that fades in.</param>
    public static Task load_scene(string scene_name, bool stays_in_view = false)
    {
        last_scene_stays_in_view.value = stays_in_view;

        if (CHEAT_MANAGER.get() is { } cheat_manager)
            cheat_manager.show_objects_in_scene = false;

        return UTILITIES.load_scene(scene_name);
    }

    /// <summary>Called in each frame in which a screen's file loads.</summary>
    /// <param name="async_loading_progress">How much of the file is loaded: 0 to 1.</param>
    protected virtual void async_loading_body(float async_loading_progress, ref float progress) => progress = async_loading_progress;

    protected virtual void load_additive_scene_done(float async_loading_progress, ref float progress)
    {
    }

    /// <summary>The steps that load one screen and put it into the scene.</summary>
    protected IEnumerator load_additive_scene(I_SCENE_OBJECT scene_object) => load_into_scene(scene_object, _ => process_scene(scene_object));

    /// <summary>
    /// The steps that load a whole scene into this one. It brings a camera of its own and is seen alone, until
    /// <see cref="show_default_camera_after_full_load_scene"/>.
    /// </summary>
    /// <param name="setup_callback">Gets each object that the scene consists of, and fills the slot if that is wanted.</param>
    protected IEnumerator load_full_scene(I_SCENE_OBJECT scene_object, Action<I_SCENE_OBJECT, Node> setup_callback) => load_into_scene(scene_object, scene =>
    {
        hide_camera(main_camera);

        foreach (var root in scene.Roots.ToArray())
        {
            root.MoveTo(World.Scenes.Active);
            setup_callback(scene_object, root);
        }
    });

    public void show_default_camera_after_full_load_scene() => show_camera(main_camera);

    protected static void show_camera(Camera? camera) => UTILITIES.show_object_if_not_null(camera);

    protected static void hide_camera(Camera? camera) => UTILITIES.hide_object_if_not_null(camera);

    IEnumerator load_into_scene(I_SCENE_OBJECT scene_object, Action<Scene> take_over)
    {
        var progress = 0f;
        scene_objects_to_load.Remove(scene_object);
        num_screens_loading++;
        is_loading_now.value = true;
        scene_object.scene_handle = UTILITIES.load_scene_async(scene_object.scene_name, additive: true);

        while (!scene_object.scene_handle.IsDone)
        {
            async_loading_body(scene_object.scene_handle.Progress, ref progress);
            yield return WaitForEndOfFrame.Instance;
        }

        if (scene_object.scene_handle.Scene is { } scene)
        {
            try
            {
                take_over(scene);
            }
            catch (Exception error)
            {
                GLOBAL.DEBUG_ERROR($"{scene_object.scene_name} could not be put into the scene: {error}");
            }

            World.Scenes.Unload(scene);
        }

        is_loading_now.value = --num_screens_loading > 0;
        load_additive_scene_done(scene_object.scene_handle.Progress, ref progress);
    }

    /// <summary>The steps that load a whole scene beside this one and leave it there.</summary>
    protected IEnumerator load_full_additive_scene(string scene_name)
    {
        load_additive_scene_finished = false;
        var load = UTILITIES.load_scene_async(scene_name, additive: true);

        while (!load.IsDone)
            yield return WaitForEndOfFrame.Instance;

        load_additive_scene_finished = true;
    }

    /// <summary>Loads one screen apart from the load list, also while that is worked on.</summary>
    protected async Task<I_SCENE_OBJECT> load_additive_scene_async(I_SCENE_OBJECT scene_object)
    {
        scene_object.scene_handle = UTILITIES.load_scene_async(scene_object.scene_name, additive: true);
        var scene = await scene_object.scene_handle.Task;
        process_scene(scene_object);
        World.Scenes.Unload(scene);
        return scene_object;
    }

    protected I_SCENE_OBJECT? find_scene_object_with_scene_name(string scene_name) =>
        scene_objects_to_load.Find(scene_object => scene_object.scene_name == scene_name);
}
