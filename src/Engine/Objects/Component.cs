namespace Kelvo.Engine;

/// <summary>
/// A behaviour on a node. Its hooks run in this order: created, enabled, started, each frame: step, late step;
/// resized whenever its node's measured size changes; disabled, destroyed.
/// </summary>
public abstract class Component : EngineObject
{
    bool enabled = true;
    Action? untilDisabled;
    Action? untilDestroyed;

    public Node Node { get; internal set; } = null!;

    public World World => Node.World;

    public Placement Placement => Node.Placement;

    /// <summary>The component's own switch, apart from whether its node is active.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;

            enabled = value;
            if (Node == null)
                return;

            World.MarkChanged();
            Lifecycle.Update(this);
        }
    }

    public bool IsActiveAndEnabled => IsAlive && enabled && Node is { IsActive: true };

    internal ComponentState State;

    public override void Destroy()
    {
        if (IsAlive)
            Lifecycle.Remove(this);
    }

    internal void MarkDestroyed() => IsAlive = false;

    /// <summary>Once, when the node is active for the first time.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Each time that node and component have both become active.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before the first step.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnStep() { }

    /// <summary>After all steps, routines and animations of the frame.</summary>
    protected internal virtual void OnLateStep() { }

    /// <summary>The measured width or height of the node has really changed; may come in the middle of a layout.</summary>
    protected internal virtual void OnResized() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>The game was minimised, is closed, or the machine sleeps (true), or it is back (false).</summary>
    protected internal virtual void OnPaused(bool paused) { }

    /// <summary>Ends something that holds only as long as the component is enabled, right after its disabled hook.</summary>
    public void UntilDisabled(Action end) => untilDisabled += end;

    /// <summary>Ends something that holds for as long as the component is there, active or not, right after its destroyed hook.</summary>
    public void UntilDestroyed(Action end) => untilDestroyed += end;

    internal void EndWithDisabling()
    {
        var end = untilDisabled;
        untilDisabled = null;
        end?.Invoke();
    }

    internal void EndWithDestroying() => untilDestroyed?.Invoke();

    /// <summary>Runs the routine up to its first wait at once, then goes on once a frame until its node is inactive.</summary>
    public Routine StartRoutine(System.Collections.IEnumerator steps) => World.Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => World.Routines.StopAll(this);

    /// <summary>Calls an operation after so many seconds of game time, also on an inactive node.</summary>
    public void CallLater(Action operation, float seconds) => World.DelayedCalls.Add(this, operation, seconds);

    public void CancelCalls() => World.DelayedCalls.Cancel(this);
}

/// <summary>How far a component has come in its life.</summary>
struct ComponentState
{
    public bool Created;
    public bool Enabled;
    public bool Started;
}
