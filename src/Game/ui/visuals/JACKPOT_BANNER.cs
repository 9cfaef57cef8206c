using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>A banner about the jackpot that comes and goes. When it is shown again, it looks as it was left.</summary>
public class JACKPOT_BANNER : Component
{
    // The one below is for what always moves.
    const int LAYER = 1;

    public Animator animator = null!;
    public string onAnim = "Active";
    public string offAnim = "Inactive";
    public string activateAnim = "Activate";
    public string deactivateAnim = "Deactivate";

    /// <summary>One of the two looks at rest.</summary>
    public string currentState = "Inactive";

    /// <summary>Does nothing while the banner still moves.</summary>
    public void transition()
    {
        if (animator.IsIn(offAnim, LAYER))
            change(activateAnim, onAnim);
        else if (animator.IsIn(onAnim, LAYER))
            change(deactivateAnim, offAnim);
    }

    protected override void OnEnabled() => UTILITIES.play_anim(animator, currentState, layer: LAYER);

    void change(string anim, string new_state)
    {
        UTILITIES.play_anim(animator, anim, layer: LAYER);
        currentState = new_state;
    }
}
