/*
 * Keeps components in separate lists by the hooks they have, so that a frame calls only those with
 * something to do. Add and Remove govern stepping, while AddCreated and RemoveDestroyed govern who
 * hears of pauses.
 */
namespace Kelvo.Engine;

/// <summary>Calls the steps of all active components, in the order in which they became active.</summary>
sealed class ComponentSteps
{
    readonly ComponentHooks hooks = new();
    readonly StepList<Component> stepping = new();
    readonly StepList<Component> lateStepping = new();
    readonly HashSet<Component> pausing = [];

    /// <summary>Pauses are told to every component on an active node, switched on or not.</summary>
    public void AddCreated(Component component)
    {
        if (hooks.Of(component).Pauses)
            pausing.Add(component);
    }

    public void RemoveDestroyed(Component component) => pausing.Remove(component);

    public void Add(Component component)
    {
        var has = hooks.Of(component);
        if (has.Steps)
            stepping.Add(component);
        if (has.LateSteps)
            lateStepping.Add(component);
    }

    public void Remove(Component component)
    {
        var has = hooks.Of(component);
        if (has.Steps)
            stepping.Remove(component);
        if (has.LateSteps)
            lateStepping.Remove(component);
    }

    public void Step() => stepping.ForEach(static component =>
    {
        // OnStarted comes right before the first step, not when the component is added.
        if (!component.State.Started)
        {
            component.State.Started = true;
            component.OnStarted();
        }

        // Asked after OnStarted, which may have switched the component off.
        if (component.State.Enabled)
            component.OnStep();
    });

    public void LateStep() => lateStepping.ForEach(static component => component.OnLateStep());

    public void Pause(bool paused)
    {
        // A copy, since OnPaused may create or destroy components and so change the set during the
        // loop.
        foreach (var component in pausing.Where(component => component.Node.IsActive).ToArray())
            Lifecycle.Guard(component, () => component.OnPaused(paused));
    }
}
