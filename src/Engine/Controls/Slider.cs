using System.Numerics;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;

namespace Kelvo.Engine.Controls;

/// <summary>A value from 0 to <see cref="Maximum"/>, set by dragging a handle along its node's width.</summary>
public class Slider : Selectable, IDragHandler
{
    float value;
    float maximum = 1;
    bool isHeld;

    public CallList<float> ValueChanged { get; } = new();

    /// <summary>Raised with true when a pointer takes hold of it, and with false when it is let go.</summary>
    public CallList<bool> Held { get; } = new();

    /// <summary>Moves along the width with the value.</summary>
    public Placement? Handle { get; set; }

    /// <summary>Reaches from the left end to the handle.</summary>
    public Placement? Fill { get; set; }

    /// <summary>0 for a value without steps.</summary>
    public float StepSize { get; set; }

    public float Maximum
    {
        get => maximum;
        set
        {
            maximum = value;
            Value = this.value;
            Show();
        }
    }

    /// <summary>Raises the event only when it really changes.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (SetWithoutTelling(value))
                ValueChanged.Raise(this.value);
        }
    }

    /// <returns>Whether it has changed.</returns>
    public bool SetWithoutTelling(float value)
    {
        if (StepSize > 0)
            value = MathF.Round(value / StepSize) * StepSize;
        value = Math.Clamp(value, 0, maximum);
        if (this.value == value)
            return false;

        this.value = value;
        Show();
        return true;
    }

    public override void PointerDown(PointerEvent pointer)
    {
        base.PointerDown(pointer);
        Hold(true);
        Follow(pointer);
    }

    public override void PointerUp(PointerEvent pointer)
    {
        base.PointerUp(pointer);
        Hold(false);
    }

    // A drag takes the press away first.
    public void BeginDrag(PointerEvent pointer) => Hold(true);

    public void Drag(PointerEvent pointer) => Follow(pointer);

    public void EndDrag(PointerEvent pointer) => Hold(false);

    public override bool KeyPressed(KeyPressed key)
    {
        var step = StepSize > 0 ? StepSize : maximum / 20;
        if (!Interactable || key.Key is not (Key.Left or Key.Right))
            return false;

        Value += key.Key == Key.Left ? -step : step;
        return true;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Hold(false);
    }

    void Hold(bool hold)
    {
        if (isHeld == hold)
            return;

        isHeld = hold;
        Held.Raise(hold);
    }

    void Follow(PointerEvent pointer)
    {
        if (Interactable)
            Value = (Placement.FromScene(pointer.Position).X - Placement.Min.X) / Placement.Width * maximum;
    }

    void Show()
    {
        var share = maximum > 0 ? value / maximum : 0;
        if (Handle != null)
            Handle.AnchorMin = Handle.AnchorMax = new Vector2(share, Handle.AnchorMin.Y);
        if (Fill != null)
            Fill.AnchorMax = new Vector2(share, Fill.AnchorMax.Y);
    }
}
