using Kelvo.Engine.Input;

namespace Kelvo.Engine.Controls;

/// <summary>Something to press, by pointer or by the Enter and space keys.</summary>
public class Button : Selectable, IPointerClickHandler
{
    public CallList Click { get; } = new();

    /// <summary>The way forward: the Enter key presses it when the control with the focus has no use for that key.</summary>
    public bool IsMain { get; set; }

    /// <summary>
    /// What it does can't be taken back. So it ignores a press that was aimed at what lay there before, and the first Enter only
    /// leads there, so that nobody does it without having looked.
    /// </summary>
    public bool MustBeMeant { get; set; }

    public virtual void PointerClick(PointerEvent pointer) => Press();

    /// <summary>What a click does, also for code that presses a button in the player's place.</summary>
    public void Press()
    {
        if (Interactable && IsActiveAndEnabled)
            Click.Raise();
    }
}
