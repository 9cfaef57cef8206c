/*
 * Turns the caller's state into one of two triggers on a single animator, which must be assigned
 * before the call.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Tells an animator how something stands.</summary>
public class TOGGLE_TRIGGER_SPECIFIC : Component
{
    public Animator animator = null!;
    public string onTrigger = "";
    public string offTrigger = "";

    public void Trigger(bool state) => animator.SetTrigger(state ? onTrigger : offTrigger);
}
