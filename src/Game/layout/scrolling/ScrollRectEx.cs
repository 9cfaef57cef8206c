/*
 * Decides at the start of each drag whether the scroll view moves itself or hands the gesture to
 * handlers on the objects above it. BeginDrag makes that choice and keeps it in routeToParent;
 * Drag and EndDrag follow it, so one gesture doesn't change sides halfway. The derived class puts
 * a switch in front of the beginning, the moves and the wheel.
 */
using System.Numerics;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>A scroll view inside another one: it leaves drags along the axis on which it doesn't scroll to those above it.</summary>
public class ScrollRectEx : ScrollView
{
    bool routeToParent;

    public delegate void ABOUT_TO_UPDATE_LAYOUT(ScrollView scroll_view);

    /// <summary>Raised in each frame, before the content is moved.</summary>
    public event ABOUT_TO_UPDATE_LAYOUT? about_to_update_layout;

    public void scrollToTop()
    {
        Offset = Offset with { Y = 0 };
        Stop();
    }

    public override void PotentialDrag(PointerEvent pointer)
    {
        // No direction is known yet, so both the parents and this view are told.
        DoForParents<IPotentialDragHandler>(parent => parent.PotentialDrag(pointer));
        base.PotentialDrag(pointer);
    }

    public override void BeginDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Delta);
        // If only Vertical is set, a delta of (8, 3) goes to the parents and (3, 8) stays here; so
        // does (5, 5), as neither comparison holds for equal parts.
        routeToParent = (!Horizontal && way.X > way.Y) || (!Vertical && way.X < way.Y);

        if (routeToParent)
            DoForParents<IDragHandler>(parent => parent.BeginDrag(pointer));
        else
            base.BeginDrag(pointer);
    }

    public override void Drag(PointerEvent pointer)
    {
        if (routeToParent)
            DoForParents<IDragHandler>(parent => parent.Drag(pointer));
        else
            base.Drag(pointer);
    }

    public override void EndDrag(PointerEvent pointer)
    {
        if (routeToParent)
            DoForParents<IDragHandler>(parent => parent.EndDrag(pointer));
        else
            base.EndDrag(pointer);

        routeToParent = false;
    }

    protected override void OnLateStep()
    {
        about_to_update_layout?.Invoke(this);
        base.OnLateStep();
    }

    void DoForParents<T>(Action<T> action) where T : class
    {
        // Starts above its own object, so the view doesn't call itself, and climbs to the root
        // instead of ending at the first handler.
        for (var parent = Node.Parent; parent != null; parent = parent.Parent)
        {
            // The copy lets a handler add or remove components during the loop.
            foreach (var component in parent.Components.ToArray())
            {
                if (component is T handler && component.IsActiveAndEnabled)
                    action(handler);
            }
        }
    }
}

/// <summary>The same, where code can take dragging away from the player.</summary>
public class SCROLL_RECT_EX : ScrollRectEx
{
    /// <summary>
    /// EndDrag doesn't ask for this, so a drag under way when it turns false still gets its end.
    /// </summary>
    public bool interactable = true;

    public void set_interactable(bool new_interactable) => interactable = new_interactable;

    public override void BeginDrag(PointerEvent pointer)
    {
        if (interactable)
            base.BeginDrag(pointer);
    }

    public override void Drag(PointerEvent pointer)
    {
        if (interactable)
            base.Drag(pointer);
    }

    public override bool Wheel(Vector2 steps) => interactable && base.Wheel(steps);
}
