/*
 * Picks one of two flags by the platform and hands it to switch_target for each target; the
 * subclasses decide what switching means.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Switches its targets in one way on a television and in another everywhere else.</summary>
public abstract class SWITCH_BY_TV<T> : BASE_EDITOR_SCRIPT
{
    public T[] targets = [];
    /// <summary>
    /// Both flags start as true, so targets are on everywhere until one is cleared.
    /// </summary>
    public bool isTV = true;
    public bool notTV = true;

    public override void update_body()
    {
        foreach (var target in targets)
            switch_target(target, UTILITIES.is_tv_version() ? isTV : notTV);
    }

    protected abstract void switch_target(T target, bool on);
}

public class ENABLE_BY_TV : SWITCH_BY_TV<Node>
{
    protected override void switch_target(Node target, bool on) => target.SetActive(on);
}

public class ANIMATOR_BY_TV : SWITCH_BY_TV<Animator>
{
    /// <summary>
    /// Stops the animator alone; its node stays as it is.
    /// </summary>
    protected override void switch_target(Animator target, bool on) => target.Enabled = on;
}
