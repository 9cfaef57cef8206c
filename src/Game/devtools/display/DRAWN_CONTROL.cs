/*
 * The text, button and field that DRAWN_CONTROLS pools and reuses from frame to frame. Each is
 * placed by put and then filled by show, which also returns what the caller needs: a height, a
 * press or the typed text.
 */
using System.Numerics;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>One of the <see cref="DRAWN_CONTROLS"/>.</summary>
public abstract class DRAWN_CONTROL : Component
{
    public void put(SKRect place)
    {
        // Anchored at the upper left corner, where the engine's y points upwards; a top of 200
        // becomes -200.
        Placement.AnchorMin = Placement.AnchorMax = Placement.Pivot = Vector2.UnitY;
        Placement.AnchoredPosition = new(place.Left, -place.Top);
        Placement.Size = new(place.Width, place.Height);
    }
}

public class DRAWN_TEXT : DRAWN_CONTROL
{
    public Label label = null!;
    public Visual ground = null!;

    public float show(string text, float size, SKColor colour, SKColor ground_colour)
    {
        (label.Text, label.Size, label.Colour, ground.Tint) = (text, size, colour, ground_colour);
        // Read after text and size are set, since the height follows from them.
        return Placement.Height = label.PreferredHeight;
    }
}

public class DRAWN_BUTTON : DRAWN_CONTROL
{
    public Label label = null!;
    public Button button = null!;

    object? shown_for;
    /// <summary>
    /// Holds what the button stood for when it was clicked. If it stands for something else in the
    /// next frame, the press is dropped.
    /// </summary>
    object? pressed_for;

    /// <returns>Whether it was pressed while it stood for the same thing.</returns>
    public bool show(string text, SKColor colour, object what)
    {
        // Compared before both fields are overwritten; clearing the press then lets it be reported
        // only once.
        var was_pressed = what.Equals(pressed_for);
        (label.Text, label.Colour) = (text, colour);
        (shown_for, pressed_for) = (what, null);
        return was_pressed;
    }

    protected override void OnEnabled() => button.Click.Listen(this, () => pressed_for = shown_for);

    /// <summary>
    /// A pooled button may come back later, and mustn't bring an old press along.
    /// </summary>
    protected override void OnDisabled() => pressed_for = null;
}

public class DRAWN_FIELD : DRAWN_CONTROL
{
    public TextField field = null!;

    public string show(string text)
    {
        // While the developer types, the caller's value mustn't overwrite the text.
        if (!field.IsEditing)
            field.SetWithoutTelling(text);

        return field.Text;
    }
}
