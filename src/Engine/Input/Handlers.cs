using System.Numerics;

namespace Kelvo.Engine.Input;

// Each event goes to the nearest node, from the one under the pointer upwards, that has an enabled component for it.

public interface IPointerDownHandler
{
    void PointerDown(PointerEvent pointer);
}

public interface IPointerUpHandler
{
    void PointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released over the same node, with no drag of another one in between.</summary>
public interface IPointerClickHandler
{
    void PointerClick(PointerEvent pointer);
}

/// <summary>Told to every node between the one under the pointer and the root.</summary>
public interface IPointerHoverHandler
{
    void PointerEntered();
    void PointerLeft();
}

/// <summary>The pointer went down and may go on to drag.</summary>
public interface IPotentialDragHandler
{
    void PotentialDrag(PointerEvent pointer);
}

public interface IDragHandler
{
    void BeginDrag(PointerEvent pointer);
    void Drag(PointerEvent pointer);
    void EndDrag(PointerEvent pointer);
}

public interface IWheelHandler
{
    /// <returns>False to let the next one above have it, as a list does that cannot scroll further.</returns>
    bool Wheel(Vector2 steps);
}

/// <summary>A component that can have the keyboard.</summary>
public interface IFocusHandler
{
    bool CanTakeFocus { get; }
    void FocusGained(bool byKeyboard);
    void FocusLost();

    /// <returns>Whether the key was used up here.</returns>
    bool KeyPressed(Hosts.KeyPressed key);

    void TextTyped(string text);
}

/// <summary>Takes keys that the control with the focus has no use for, wherever the focus is.</summary>
public interface IKeyHandler
{
    /// <returns>Whether the key was used up here; otherwise it may move the focus.</returns>
    bool KeyPressed(Hosts.KeyPressed key);
}
