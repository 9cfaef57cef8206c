/*
 * Switches objects, their direct children or their canvases on and off. The show and hide methods
 * only choose the flag and pass it to a shared helper. They differ in what a missing object means:
 * set_object_visible puts it through an asserting check, while the variants ending in if_not_null
 * pass over it silently.
 */
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>Showing and hiding. What takes a component acts on the object that it sits on.</remarks>
public partial class UTILITIES
{
    public static void set_object_visible(Node? obj, bool visible)
    {
        // An object that fails the check is left alone, so the call returns without switching
        // anything.
        if (GLOBAL.PTR_IS_VALID_ELSE_ASSERT(obj, INVALID_POINTER))
            obj.SetActive(visible);
    }

    public static void set_object_visible(Component? component, bool visible)
    {
        if (GLOBAL.PTR_IS_VALID_ELSE_ASSERT(component, INVALID_POINTER))
            component.Node.SetActive(visible);
    }

    public static void show_object(Node? obj) => set_object_visible(obj, true);

    public static void show_object(Component? component) => set_object_visible(component, true);

    public static void hide_object(Node? obj) => set_object_visible(obj, false);

    public static void hide_object(Component? component) => set_object_visible(component, false);

    public static void show_object_if_not_null(Node? obj) => set_visible_if_not_null(obj, true);

    /// <summary>
    /// The ?. hands a missing component on as a missing node, which the helper then ignores.
    /// </summary>
    public static void show_object_if_not_null(Component? component) => set_visible_if_not_null(component?.Node, true);

    public static void hide_object_if_not_null(Node? obj) => set_visible_if_not_null(obj, false);

    public static void hide_object_if_not_null(Component? component) => set_visible_if_not_null(component?.Node, false);

    /// <summary>
    /// Reaches one level down only; the object itself and the switches of deeper objects stay as
    /// they are.
    /// </summary>
    public static void show_child_objects(Node transform) => set_children_visible(transform, true);

    public static void hide_child_objects(Node transform) => set_children_visible(transform, false);

    /// <summary>The object's own switch; an object above it may hide it nevertheless.</summary>
    public static bool object_is_hidden(Node obj) => !obj.ActiveSelf;

    /// <summary>
    /// Switches only the canvas, so the object stays active. The canvas must sit on the component's
    /// own object, as a missing one throws here.
    /// </summary>
    public static void enable_canvas(Component component) => component.Node.Get<Canvas>()!.Enabled = true;

    public static void disable_canvas(Component component) => component.Node.Get<Canvas>()!.Enabled = false;

    static void set_visible_if_not_null(Node? obj, bool visible) => obj?.SetActive(visible);

    static void set_children_visible(Node transform, bool visible)
    {
        // Walks over a copy, so the loop still holds if switching a child adds or removes
        // children.
        foreach (var child in transform.Children.ToArray())
            child.SetActive(visible);
    }
}
