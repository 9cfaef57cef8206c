using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <summary>Has to be held for a while, with the pointer or a key, and shows how far that has come. Nobody does so by accident.</summary>
public class HOLD_BUTTON : BASE_BUTTON
{
    public float seconds = 3;

    /// <summary>Fills the face while it is held.</summary>
    public Box fill = null!;

    bool has_been_held;

    bool is_held => IsPressed || (World.Input.Focus.Current == Node && (World.Input.Keyboard.IsHeld(Key.Enter) || World.Input.Keyboard.IsHeld(Key.Space)));

    /// <summary>One press is not enough.</summary>
    public override void PointerClick(PointerEvent pointer)
    {
    }

    public override void PointerLeft()
    {
        base.PointerLeft();
        SetPressed(false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        fill.FillAmount = 0;

        // A key that is still down from before was meant for something else.
        has_been_held = true;
    }

    protected override void OnStep()
    {
        if (!is_held)
        {
            has_been_held = false;
            fill.FillAmount = 0;
            return;
        }

        if (has_been_held)
            return;

        fill.FillAmount = MathF.Min(1, fill.FillAmount + World.Clock.UnscaledFrameSeconds / seconds);

        if (fill.FillAmount < 1)
            return;

        has_been_held = true;
        Press();
    }
}
