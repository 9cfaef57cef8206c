using System.Drawing;
using System.Numerics;

namespace Kelvo.Game;

/// <remarks>Places and sizes on the screen, in units of the canvas and with y growing upwards.</remarks>
public partial class UTILITIES
{
    public static void set_x(Node transform, float value) =>
        transform.Placement.LocalPosition = transform.Placement.LocalPosition with { X = value };

    public static void set_y(Node transform, float value) =>
        transform.Placement.LocalPosition = transform.Placement.LocalPosition with { Y = value };

    public static void scale_rect_to_zero(Node obj) => obj.Placement.Scale = Vector2.Zero;

    /// <summary>How much larger the child is drawn than if it lay on the other object itself.</summary>
    public static Vector2 get_scale_relative_to(Node child, Node relative)
    {
        GLOBAL.ASSERT_MESSAGE(child.IsAtOrBelow(relative), "child not in relative's hierachry");
        var scale = Vector2.One;

        for (var node = child; node != null && node != relative; node = node.Parent)
            scale *= node.Placement.Scale;

        return scale;
    }

    public static Vector2 get_world_position(Placement rect_transform) => rect_transform.ScenePosition;

    /// <summary>Whether two rectangles share more than an edge.</summary>
    public static bool rectOverlaps(Placement rect_transform_1, Placement rect_transform_2) =>
        get_scene_rect(rect_transform_1).IntersectsWith(get_scene_rect(rect_transform_2));

    /// <summary>The rectangle in pixels, from the lower left corner of the part of the window that the game fills.</summary>
    public static RectangleF rect_transform_to_screen_space(Placement rect_transform)
    {
        var screen = ENGINE.world.Screen;
        var rect = get_scene_rect(rect_transform);
        rect.Offset(screen.Canvas.X / 2, screen.Canvas.Y / 2);
        return new RectangleF(new PointF(rect.Location.ToVector2() * screen.PixelsPerUnit), new SizeF(rect.Size.ToVector2() * screen.PixelsPerUnit));
    }

    /// <summary>Scrolls a list so that the item is in its middle, as far as the list goes.</summary>
    /// <param name="item_x">The item's distance from the left end of the content.</param>
    public static void centre_item_in_viewport_horizontally(float item_x, Placement viewport, Placement content)
    {
        var x = Math.Max(viewport.Width / 2 - item_x, viewport.Width - content.Width);
        content.anchored_x = Math.Min(x, 0);
    }

    /// <summary>Scrolls a list so that the item is in its middle, as far as the list goes.</summary>
    /// <param name="item_y">The item's distance from the upper end of the content; negative, since y grows upwards.</param>
    public static void centre_item_in_viewport_vertically(float item_y, Placement viewport, Placement content)
    {
        var y = Math.Min(-item_y - viewport.Height / 2, content.Height - viewport.Height);
        content.anchored_y = Math.Max(y, 0);
    }

    static RectangleF get_scene_rect(Placement rect_transform)
    {
        var lower_left = Vector2.Transform(rect_transform.Min, rect_transform.ToScene);
        var upper_right = Vector2.Transform(rect_transform.Max, rect_transform.ToScene);
        return new RectangleF(new PointF(lower_left), new SizeF(upper_right - lower_left));
    }
}
