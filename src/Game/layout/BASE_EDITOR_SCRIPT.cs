using System.Collections;

namespace Kelvo.Game;

/// <summary>
/// What all layout components are. After a change each lays itself out twice: in the next step, and once more a frame
/// later, when what it depends on has been laid out too.
/// </summary>
public abstract class BASE_EDITOR_SCRIPT : Component
{
    int seen_screen;

    protected bool needs_to_update { get; set; }

    /// <summary>The rectangle of the screen's canvas.</summary>
    protected Placement root_rect => Node.Root.Placement;

    /// <summary>Lays out. May run on a component that was never active.</summary>
    public virtual void update_body() { }

    /// <summary>Lays out at once, so that sizes and positions can be read afterwards.</summary>
    public void force_update() => update_body();

    protected override void OnCreated() => needs_to_update = true;

    protected override void OnEnabled() => needs_to_update = true;

    protected override void OnResized() => needs_to_update = true;

    protected override void OnDisabled()
    {
        needs_to_update = false;
        StopAllRoutines();
    }

    protected override void OnStep()
    {
        // Many measure the screen, also where their own rectangle keeps its size.
        if (seen_screen != World.Screen.ChangeCount)
        {
            seen_screen = World.Screen.ChangeCount;
            needs_to_update = true;
        }

        if (!needs_to_update)
            return;

        needs_to_update = false;
        update_body();

        // It may have switched its own object off.
        if (IsActiveAndEnabled)
            StartRoutine(nextFrame());
    }

    IEnumerator nextFrame()
    {
        yield return null;
        update_body();
    }
}

/// <summary>A layout component that can be told to lay itself out in every frame, for what animations move.</summary>
public abstract class EVERY_FRAME_EDITOR_SCRIPT : BASE_EDITOR_SCRIPT
{
    public bool forceUpdate;

    protected override void OnStep()
    {
        base.OnStep();

        if (forceUpdate)
            update_body();
    }
}
