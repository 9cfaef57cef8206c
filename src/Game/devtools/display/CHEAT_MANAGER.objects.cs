/*
 * Lists the nodes below the active canvases as rows of buttons that switch them on and off. The
 * tree is walked once and cached in canvas and canvas_children; the rows are drawn from that cache
 * in each frame. It is made anew after forget_objects, or when a listed canvas is no longer
 * active.
 */
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <remarks>Lists what lies on the screen. A press hides an object, or shows it again.</remarks>
public partial class CHEAT_MANAGER
{
    const int CHEAT_MAX_CHILDREN_DEPTH = 6;

    /// <summary>Below these, only objects that have children are listed.</summary>
    const int NUM_WHOLE_LEVELS = 2;

    const float OBJECT_ROW_HEIGHT = 86;
    const float OBJECT_BUTTON_HEIGHT = 78;
    const float OBJECT_INDENT = 28;
    const float OBJECT_MARGIN = 12;

    static readonly SKColor hidden_colour = new(0xFFFF9A86);

    readonly List<Node> canvas = [];
    readonly List<(Node child, int depth)> canvas_children = [];

    void cheat_show_current_objects()
    {
        if (canvas.Count == 0 || canvas.Exists(root => !root.IsActive))
            cheat_init_current_objects();

        var (y, width) = (0f, display.object_list.Width);

        // Nodes destroyed since the tree was walked are passed over, and the rows below them close
        // up.
        foreach (var (child, depth) in canvas_children.Where(listed => listed.child.IsAlive).ToArray())
        {
            // Children of a canvas have depth 1 and start at 12; depth 3 starts at 12 + 2 * 28 =
            // 68.
            var x = OBJECT_MARGIN + (depth - 1) * OBJECT_INDENT;
            var place = SKRect.Create(x, y, width - x - OBJECT_MARGIN, OBJECT_BUTTON_HEIGHT);
            y += OBJECT_ROW_HEIGHT;

            // The node itself is what the press is meant for, so equal names or shifted rows can't
            // send it to another object.
            if (display.object_rows.draw_button(place, child.Name, child.ActiveSelf ? on_colour : hidden_colour, child))
                child.SetActive(!child.ActiveSelf);
        }

        // Its upper edge stays where it has been scrolled to.
        var content = display.object_list_content;
        content.OffsetMin = content.OffsetMin with { Y = content.OffsetMax.Y - y };
    }

    /// <summary>The next time that objects are shown, they are looked for anew.</summary>
    void forget_objects()
    {
        canvas.Clear();
        canvas_children.Clear();
    }

    void cheat_init_current_objects()
    {
        forget_objects();
        var roots = World.Scenes.Active.Roots.Where(root => root.IsActive && root.Get<Canvas>() != null).ToArray();
        // A canvas with the wanted name is listed alone; if there is none, all active ones are.
        var main = Array.Find(roots, root => root.Name == show_objects_root_canvas_name);
        canvas.AddRange(main == null ? roots : [main]);

        foreach (var root in canvas)
            cheat_calculate_children_depth(root, depth: 0);
    }

    void cheat_calculate_children_depth(Node root, int depth)
    {
        var child_depth = depth + 1;

        // The canvas counts as depth 0, so the deepest nodes listed have depth 5.
        if (child_depth >= CHEAT_MAX_CHILDREN_DEPTH)
            return;

        foreach (var child in root.Children)
        {
            // Nodes that are hidden now are left out with all below them. One hidden by a press
            // stays in the cache and can be shown again, but only until the list is rebuilt.
            if (!child.ActiveSelf || (depth >= NUM_WHOLE_LEVELS && child.Children.Count == 0))
                continue;

            canvas_children.Add((child, child_depth));
            cheat_calculate_children_depth(child, child_depth);
        }
    }
}
