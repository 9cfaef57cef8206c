/*
 * Sets one of two triggers, chosen by the state the caller passes, on each listed animator; an
 * empty list does nothing.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Tells several animators how something stands.</summary>
public class TOGGLE_TRIGGER_MULTIPLE : Component
{
    public Animator[] animator = [];
    public string onTrigger = "";
    public string offTrigger = "";

    public void Trigger(bool state)
    {
        foreach (var each in animator)
            each.SetTrigger(state ? onTrigger : offTrigger);
    }
}
