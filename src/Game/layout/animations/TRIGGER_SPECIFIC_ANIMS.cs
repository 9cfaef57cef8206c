using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Sets triggers by their number, each on an animator of its own.</summary>
public class TRIGGER_SPECIFIC_ANIMS : Component
{
    public Animator[] targetAnimator = [];
    public string[] triggerName = [];

    public void TriggerSpecificAnim(int index)
    {
        if (targetAnimator.Length == triggerName.Length && index < triggerName.Length && triggerName[index] != "")
            targetAnimator[index].SetTrigger(triggerName[index]);
    }
}
