/*
 * Shows and hides four lists of nodes, one pair when the component is enabled and the other when
 * it is disabled.
 */
namespace Kelvo.Game;

/// <summary>Switches objects on and off together with its own.</summary>
public class ENABLE_DISABLE_ON_ENABLE : Component
{
    public Node[] OnEnableTargetsTrue = [];
    public Node[] OnEnableTargetsFalse = [];
    public Node[] OnDisableTargetsTrue = [];
    public Node[] OnDisableTargetsFalse = [];

    protected override void OnEnabled() => switch_targets(OnEnableTargetsTrue, OnEnableTargetsFalse);

    protected override void OnDisabled() => switch_targets(OnDisableTargetsTrue, OnDisableTargetsFalse);

    static void switch_targets(Node[] on, Node[] off)
    {
        foreach (var target in on)
            UTILITIES.show_object(target);

        // Hiding comes second, so a node that stands in both lists of a pair ends up hidden.
        foreach (var target in off)
            UTILITIES.hide_object(target);
    }
}
