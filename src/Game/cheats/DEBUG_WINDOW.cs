/*
 * Builds a canvas, a blue panel and a white label under its own node when it is created, and lets
 * the pointer move the panel. set_text and set_size write straight to the label and the panel, so
 * they need OnCreated to have run first. A drag takes two steps that share pointer_offset:
 * PointerDown stores the gap between pointer and panel, and Drag subtracts it from each new
 * position.
 */
using System.Numerics;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Input;
using Kelvo.Engine.Text;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>A text over the game that can be dragged out of the way. Whoever wants to show one adds this to a new object.</summary>
public class DEBUG_WINDOW : Component, IPointerDownHandler, IDragHandler
{
    const float CANVAS_WIDTH = 2048;
    const float FONT_SIZE = 54;

    static readonly Vector2 first_size = new(600, 200);

    SAFE_REFERENCE<Label> text;
    SAFE_REFERENCE<Node> panel;
    Vector2 pointer_offset;

    /// <param name="message">Tags are obeyed.</param>
    public void set_text(string message) => text.obj.Text = message;

    /// <summary>The whole window is 2048 wide.</summary>
    public void set_size(float width, float height) => panel.obj.Placement.Size = new(width, height);

    /// <summary>
    /// Pressed at (500, 300) on a panel at (400, 250), this keeps (100, 50). A drag to (600, 300)
    /// then puts the panel at (500, 250), so it doesn't jump to the pointer.
    /// </summary>
    public void PointerDown(PointerEvent pointer) => pointer_offset = pointer.Position - panel.obj.Placement.ScenePosition;

    public void BeginDrag(PointerEvent pointer)
    {
    }

    public void Drag(PointerEvent pointer) => panel.obj.Placement.ScenePosition = pointer.Position - pointer_offset;

    public void EndDrag(PointerEvent pointer)
    {
    }

    protected override void OnCreated()
    {
        UTILITIES.set_dont_destroy_on_load(Node);
        Node.Add(new Canvas { SortingLayer = "MaxSorting", SortingOrder = 9_000 });
        Node.Add(new CanvasScaler { ReferenceResolution = new(CANVAS_WIDTH), Match = 0 });

        panel = new Node(World, "Panel", Node);
        panel.obj.Placement.Size = first_size;
        panel.obj.Add(new Box { Style = "plain", Tint = new SKColor(0, 0, 255), IsHitTestable = true });

        var label = new Node(World, "Text", panel.obj);
        label.Placement.Stretch();
        text = label.Add(new Label { Size = FONT_SIZE, Colour = SKColors.White });
    }
}
