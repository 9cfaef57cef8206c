/*
 * Takes screens out of their loaded scenes and puts them into the running one. process_scene needs
 * the loaded scene in scene_handle; process_screen hands the screen's component to its scene
 * object, then moves either the whole canvas or just the screen. Both ways keep root_canvas up to
 * date, and the lookups here search that list.
 */
using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>How screens get from their files into the scene, and how they are found there.</remarks>
public partial class PARENT_SCENE
{
    /// <summary>The canvas on which a screen is put.</summary>
    protected virtual Canvas get_root_canvas(I_SCENE_OBJECT scene_object) => Node.Get<Canvas>()!;

    /// <summary>Whether screens bring their own canvas with them, or are put on one that is there.</summary>
    protected virtual bool should_move_root_canvas_between_scenes() => false;

    /// <summary>None if the object lies on no canvas of a screen.</summary>
    protected Canvas? get_root_canvas_with_component(Node obj) => Array.Find(root_canvas, canvas => obj.IsAtOrBelow(canvas.Node));

    /// <summary>
    /// On a shared canvas, the other screens go with it.
    /// </summary>
    protected void destroy_root_canvas_with_component(Node obj)
    {
        if (get_root_canvas_with_component(obj) is not { } canvas)
            return;

        // Off the list first, so that no lookup meets a destroyed canvas.
        ARRAY.remove_from(ref root_canvas, canvas);
        canvas.Node.Destroy();
    }

    /// <summary>The first one on any screen, hidden or not.</summary>
    protected T? get_component<T>() where T : class
    {
        // Stops at the first hit in list order, so of two matches the one on the earlier canvas
        // wins.
        var component = root_canvas.Select(canvas => canvas.Node.GetBelow<T>(alsoInactive: true)).FirstOrDefault(found => found != null);
        GLOBAL.ASSERT_MESSAGE(component != null, "No root canvas contains component?");
        return component;
    }

    protected void setup_subscenes<T>(out T? component) where T : class => component = get_component<T>();

    protected void setup_subscenes<T>(out SAFE_REFERENCE<T> reference) where T : class => reference = get_component<T>();

    void process_scene(I_SCENE_OBJECT scene_object)
    {
        var target = get_root_canvas(scene_object);

        // Where screens bring their own canvas, move_canvas_to_scene lists that one instead.
        if (!should_move_root_canvas_between_scenes() && !ARRAY.contains(root_canvas, target))
            ARRAY.add_to(ref root_canvas, target);

        // Works on a copy, since moving a canvas to another scene can change the roots during the
        // loop.
        foreach (var root in scene_object.scene_handle!.Scene!.Roots.ToArray())
        {
            if (root.GetBelow<Camera>(alsoInactive: true) is { } camera)
                camera.Enabled = false;

            // Only the first child counts as the screen.
            if (root.Get<Canvas>() is { } canvas && root.Children is [var screen, ..])
                process_screen(scene_object, canvas, screen, target);
        }
    }

    void process_screen(I_SCENE_OBJECT scene_object, Canvas canvas, Node screen, Canvas target)
    {
        // The component must be on the screen's own node; otherwise nothing is moved or hidden.
        if (screen.Components.FirstOrDefault(scene_object.type.IsInstanceOfType) is not { } component)
        {
            GLOBAL.ASSERT_MESSAGE($"{scene_object.scene_name} - Unexpected scene structure loaded?");
            return;
        }

        scene_object.set_scene_object(component);

        if (should_move_root_canvas_between_scenes())
            move_canvas_to_scene(canvas, screen);
        else
            move_screen_to_canvas(screen, target);

        if (scene_object.starts_hidden)
            UTILITIES.hide_object(screen);
    }

    void move_canvas_to_scene(Canvas canvas, Node screen)
    {
        canvas.Node.Name += screen.Name;
        canvas.Node.MoveTo(World.Scenes.Active);
        canvas.Camera = main_camera;

        if (!ARRAY.contains(root_canvas, canvas))
            ARRAY.add_to(ref root_canvas, canvas);
    }

    static void move_screen_to_canvas(Node screen, Canvas target)
    {
        // Keeping the scene position can alter scale and offsets, so both are set anew for the
        // target canvas.
        screen.SetParent(target.Node, keepScenePosition: true);
        screen.Placement.Scale = Vector2.One;
        screen.Placement.OffsetMin = screen.Placement.OffsetMax = Vector2.Zero;
    }
}
