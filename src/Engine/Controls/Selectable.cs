using System.Numerics;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;

namespace Kelvo.Engine.Controls;

/// <summary>What a control looks like at the moment; each is the name of a state of its animator.</summary>
public enum ControlLook { Normal, Highlighted, Pressed, Disabled }

/// <summary>A control that can be pressed, pointed at and reached by keyboard. Its animator shows how it stands.</summary>
public abstract class Selectable : Component, IPointerDownHandler, IPointerUpHandler, IPointerHoverHandler, IFocusHandler
{
    bool interactable = true;
    bool hovered;

    /// <summary>Whether it can be used; a control that cannot still keeps the pointer from what lies behind it.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;

            interactable = value;
            ShowLook();
        }
    }

    public bool IsPressed { get; private set; }

    public bool CanTakeFocus => Interactable && IsActiveAndEnabled;

    public ControlLook Look => !Interactable ? ControlLook.Disabled
        : IsPressed ? ControlLook.Pressed
        : hovered ? ControlLook.Highlighted
        : ControlLook.Normal;

    public virtual void PointerDown(PointerEvent pointer)
    {
        if (!Interactable)
            return;

        IsPressed = true;
        ShowLook();
    }

    public virtual void PointerUp(PointerEvent pointer)
    {
        IsPressed = false;
        ShowLook();
    }

    public virtual void PointerEntered()
    {
        hovered = true;
        ShowLook();
    }

    public virtual void PointerLeft()
    {
        hovered = false;
        ShowLook();
    }

    public virtual void FocusGained(bool byKeyboard) => World.Input.ShowFocus(byKeyboard ? this : null);

    public virtual void FocusLost() => World.Input.ShowFocus(null);

    public virtual bool KeyPressed(KeyPressed key) => false;

    public virtual void TextTyped(string text) { }

    protected internal override void OnEnabled() => ShowLook();

    protected internal override void OnDisabled()
    {
        IsPressed = false;
        hovered = false;
    }

    protected virtual void ShowLook()
    {
    }
}
