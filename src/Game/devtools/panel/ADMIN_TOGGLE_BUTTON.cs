using System.Numerics;
using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>Opens the list of cheats. It can be dragged out of the way.</summary>
public class ADMIN_TOGGLE_BUTTON : Component, IDragHandler
{
    public Placement admin_canvas = null!;
    public ADMIN_OVERLAY admin_overlay = null!;

    bool dragging;

    public void on_click()
    {
        if (!dragging)
            UTILITIES.show_object(admin_overlay);
    }

    public void BeginDrag(PointerEvent pointer) => dragging = true;

    public void Drag(PointerEvent pointer)
    {
        // All of it stays within reach.
        var room = (admin_canvas.Size - Placement.Size) / 2;
        Placement.ScenePosition = Vector2.Clamp(pointer.Position, -room, room);
    }

    // Comes after the click with which a drag ends.
    public void EndDrag(PointerEvent pointer) => dragging = false;
}
