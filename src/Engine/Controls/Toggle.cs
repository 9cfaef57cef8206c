using Kelvo.Engine.Input;

namespace Kelvo.Engine.Controls;

/// <summary>
/// A switch, or one of several choices when it belongs to a group. The second layer of its animator has the states "On"
/// and "Off".
/// </summary>
public class Toggle : Selectable, IPointerClickHandler
{
    bool isOn;
    ToggleGroup? group;

    /// <summary>Tells the new state. Within a group the one that goes off speaks after the one that comes on.</summary>
    public CallList<bool> ValueChanged { get; } = new();

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Leave(this);
            group = value;
            group?.Join(this);
        }
    }

    public bool IsOn
    {
        get => isOn;
        set => Set(value, tell: true);
    }

    public void SetWithoutTelling(bool on) => Set(on, tell: false);

    public virtual void PointerClick(PointerEvent pointer)
    {
        if (Interactable && IsActiveAndEnabled && !(isOn && group is { AllowsNone: false }))
            IsOn = !isOn;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        ShowState(start: 1);
    }

    protected internal override void OnDestroyed() => group?.Leave(this);

    void Set(bool on, bool tell)
    {
        if (isOn == on)
            return;

        isOn = on;
        if (Node is { IsActive: true })
            ShowState(start: 0);
        if (tell)
            ValueChanged.Raise(on);
        if (on)
            group?.SwitchOffAllBut(this, tell);
    }

    void ShowState(float start) => PlayState(isOn ? "On" : "Off", start);
}
