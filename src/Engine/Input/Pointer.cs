using System.Numerics;
using Kelvo.Engine.Controls;

namespace Kelvo.Engine.Input;

/// <summary>Turns presses and movements into presses, clicks, hovers and drags of nodes.</summary>
public sealed class Pointer(Func<Vector2, Node?> nodeAt, Clock clock)
{
    readonly Hammering hammering = new(clock);
    readonly PointerEvent current = new();
    readonly List<Node> hovered = [];
    Node? clickable;
    Vector2 lastDragPosition;

    /// <summary>How far a pressed pointer must move, in canvas units, before it drags.</summary>
    public float DragThreshold { get; set; } = 20;

    /// <summary>Where the pointer is and what it does.</summary>
    public PointerEvent State => current;

    public bool IsDown { get; private set; }

    internal void BeginFrame()
    {
        current.WentDown = current.WentUp = false;

        // What comes back under the pointer is entered anew.
        hovered.RemoveAll(static node => !node.IsActive);
    }

    internal void MoveTo(Vector2 position)
    {
        current.Position = position;
        current.Target = nodeAt(position);
        UpdateHover();
    }

    internal void Press(Vector2 position)
    {
        if (IsDown)
            return;

        MoveTo(position);
        IsDown = current.WentDown = true;
        var isAtSamePlace = Vector2.Distance(position, current.PressPosition) < DragThreshold;
        current.PressPosition = lastDragPosition = position;
        current.Delta = Vector2.Zero;
        current.Pressed = Dispatch.FindHandler<IPointerDownHandler>(current.Target) ?? Dispatch.FindHandler<IPointerClickHandler>(current.Target);
        clickable = FindClickable(isAtSamePlace);
        current.Dragged = Dispatch.FindHandler<IDragHandler>(current.Target);
        if (!current.IsHammered || current.Pressed?.Get<Button>() is not { MustBeMeant: true })
            Dispatch.Send<IPointerDownHandler>(current.Pressed, handler => handler.PointerDown(current));
        Dispatch.Send<IPotentialDragHandler>(
            Dispatch.FindHandler<IPotentialDragHandler>(current.Target), handler => handler.PotentialDrag(current));
    }

    internal void Release(Vector2 position)
    {
        if (!IsDown)
            return;

        MoveTo(position);
        Drag();
        IsDown = false;
        current.WentUp = true;
        Dispatch.Send<IPointerUpHandler>(current.Pressed, handler => handler.PointerUp(current));
        if (clickable != null && clickable == Dispatch.FindHandler<IPointerClickHandler>(current.Target))
            Dispatch.Send<IPointerClickHandler>(clickable, handler => handler.PointerClick(current));
        if (current.IsDragging)
            Dispatch.Send<IDragHandler>(current.Dragged, handler => handler.EndDrag(current));
        current.IsDragging = false;
        current.Pressed = current.Dragged = clickable = null;
    }

    // Whoever hurries through other things must not do what can't be taken back, just because it comes in their place.
    // Who has waited for it may.
    Node? FindClickable(bool isAtSamePlace)
    {
        var target = Dispatch.FindHandler<IPointerClickHandler>(current.Target);
        var mustBeMeant = target?.Get<Button>() is { MustBeMeant: true } button ? button : null;
        current.IsHammered = hammering.Misses(target, mustBeMeant?.ThereSince ?? double.NegativeInfinity) && hammering.Meant != null && isAtSamePlace;
        if (current.IsHammered && (target == null || mustBeMeant != null))
            return null;

        return hammering.Meant = target;
    }

    /// <summary>Once a frame, so that a drag's speed can be told from its frame time.</summary>
    internal void Drag()
    {
        if (!IsDown || current.Dragged == null || current.Position == lastDragPosition)
            return;

        current.Delta = current.Position - lastDragPosition;
        if (!current.IsDragging)
        {
            if (Vector2.Distance(current.Position, current.PressPosition) < DragThreshold)
                return;

            current.IsDragging = true;
            TakePressAway();
            Dispatch.Send<IDragHandler>(current.Dragged, handler => handler.BeginDrag(current));
        }

        lastDragPosition = current.Position;
        Dispatch.Send<IDragHandler>(current.Dragged, handler => handler.Drag(current));
    }

    // A list that begins to scroll takes the press from the button under the pointer; a button that is dragged itself keeps it.
    void TakePressAway()
    {
        if (clickable == current.Dragged)
            return;

        Dispatch.Send<IPointerUpHandler>(current.Pressed, handler => handler.PointerUp(current));
        current.Pressed = clickable = null;
    }

    void UpdateHover()
    {
        var now = new List<Node>();
        for (var node = current.Target; node != null; node = node.Parent)
            now.Add(node);
        if (now.SequenceEqual(hovered))
            return;

        var before = hovered.ToArray();
        hovered.Clear();
        hovered.AddRange(now);
        foreach (var node in before.Except(now))
            Dispatch.Send<IPointerHoverHandler>(node, handler => handler.PointerLeft());
        foreach (var node in now.Except(before))
            Dispatch.Send<IPointerHoverHandler>(node, handler => handler.PointerEntered());
    }
}
