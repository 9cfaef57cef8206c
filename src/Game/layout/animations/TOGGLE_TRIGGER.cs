/*
 * Reads the toggle on its own node, sets the matching trigger on the animator there, then raises a
 * static signal with itself as sender.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>Tells the animator beside a toggle how the toggle stands.</summary>
public class TOGGLE_TRIGGER : Component
{
    public string onTrigger = "";
    public string offTrigger = "";

    public delegate void TOGGLE_TRIGGERED_DELEGATE(TOGGLE_TRIGGER sender);

    public static readonly SIGNAL<TOGGLE_TRIGGERED_DELEGATE> toggle_triggered_delegate = new() { may_go_unheard = true };

    public void Trigger()
    {
        // The node must carry both a Toggle and an Animator when this runs.
        var is_on = Node.Get<Toggle>()!.IsOn;
        Node.Get<Animator>()!.SetTrigger(is_on ? onTrigger : offTrigger);
        toggle_triggered_delegate.raise?.Invoke(this);
    }

    /// <summary>
    /// Sends the current state again on enabling, without waiting for a change.
    /// </summary>
    protected override void OnEnabled() => Trigger();
}
