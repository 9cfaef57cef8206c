using Kelvo.Engine.Animation;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Input;

namespace Kelvo.Engine.Controls;

/// <summary>What a control looks like at the moment; each is the name of a state of its animator.</summary>
public enum ControlLook { Normal, Highlighted, Pressed, Disabled }

/// <summary>A control that can be pressed, pointed at and reached by keyboard. The animator on its node shows how it stands.</summary>
public abstract class Selectable : Component, IPointerDownHandler, IPointerUpHandler, IPointerHoverHandler, IFocusHandler
{
    const int StateLayer = 1;

    bool interactable = true;
    bool isPointedAt;
    ControlLook shown;
    FocusOutline? outline;

    /// <summary>Whether it can be used. One that cannot still keeps the pointer from what lies behind it.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowLook();
        }
    }

    /// <summary>Where the arrow keys begin while no control has the keyboard. Otherwise they do at the way forward.</summary>
    public bool IsFirst { get; set; }

    /// <summary>What wears the outline while this has the keyboard, for a control that has no shape of its own.</summary>
    public Node? Outlined { get; set; }

    /// <summary>Where it can be seen.</summary>
    internal Node Shape => Outlined is { IsActive: true } ? Outlined : Node;

    public bool IsPressed { get; private set; }

    /// <summary>When it was last switched on, on <see cref="Clock.UnscaledSeconds"/>.</summary>
    internal double ThereSince { get; private set; }

    public bool CanTakeFocus => Interactable && IsActiveAndEnabled;

    protected ControlLook Look => !Interactable ? ControlLook.Disabled
        : IsPressed ? ControlLook.Pressed
        : isPointedAt ? ControlLook.Highlighted
        : ControlLook.Normal;

    public virtual void PointerDown(PointerEvent pointer) => SetPressed(Interactable);

    public virtual void PointerUp(PointerEvent pointer) => SetPressed(false);

    public virtual void PointerEntered() => SetPointedAt(true);

    public virtual void PointerLeft() => SetPointedAt(false);

    public virtual void FocusGained(bool byKeyboard)
    {
        if (!byKeyboard)
            return;

        outline = (Outlined ?? Node).Add(new FocusOutline(Node));
        Node.GetAbove<ScrollView>()?.ScrollTo(Placement);
    }

    public virtual void FocusLost() => outline?.Destroy();

    /// <summary>The Enter and space keys click whatever can be clicked.</summary>
    public virtual bool KeyPressed(KeyPressed key)
    {
        if (this is not IPointerClickHandler clickable || key.Key is not (Key.Enter or Key.Space) || key.IsRepeat || key.IsShortcut)
            return false;

        clickable.PointerClick(World.Input.Pointer.State);
        return true;
    }

    public virtual void TextTyped(string text) { }

    protected internal override void OnEnabled()
    {
        ThereSince = World.Clock.UnscaledSeconds;
        shown = ControlLook.Normal;
        ShowLook();
    }

    // Whoever is hidden loses the keyboard without hearing of it.
    protected internal override void OnDisabled()
    {
        IsPressed = isPointedAt = false;
        if (World.Input.Focus.Current == Node)
            World.Input.Focus.MoveTo(null);

        outline?.Destroy();
    }

    protected void SetPressed(bool pressed)
    {
        IsPressed = pressed;
        ShowLook();
    }

    /// <summary>What the control is set to is shown by the second layer of its animator, beside its look.</summary>
    protected void PlayState(string state, float start = 0)
    {
        if (Node.Get<Animator>() is { } animator && animator.HasState(state, StateLayer))
            animator.Play(state, StateLayer, start);
    }

    void SetPointedAt(bool pointedAt)
    {
        isPointedAt = pointedAt;
        ShowLook();
    }

    /// <summary>Plays the state of the animator that fits.</summary>
    protected virtual void ShowLook()
    {
        if (shown == Look || !IsActiveAndEnabled)
            return;

        shown = Look;
        if (Node.Get<Animator>() is { } animator && animator.HasState(shown.ToString()))
            animator.Play(shown.ToString());
    }
}
