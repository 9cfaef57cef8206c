/*
 * Starting a routine runs it at once up to its first wait. From then on Step resumes it once a
 * frame, and EndFrame continues those that wait for the frame's end. Stopping only marks a
 * routine; Step drops marked ones after its walk.
 */
using System.Collections;

namespace Kelvo.Engine;

/// <summary>All running routines, resumed once a frame in the order in which they were started.</summary>
sealed class Routines(World world)
{
    readonly List<Routine> running = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.Node.IsActive)
        {
            routine.Stop();
            world.Log.Error($"{owner.Node.Path}: {owner.GetType().Name} started a routine while inactive; it does not run");
            return routine;
        }

        // Listed before its first steps run, so that a StopAll called from within them finds it.
        running.Add(routine);
        routine.Advance();
        return routine;
    }

    public void StopAll(Component owner)
    {
        foreach (var routine in running)
        {
            if (routine.Owner == owner)
                routine.Stop();
        }
    }

    /// <summary>Routines end with the activity of their node, not with that of their component alone.</summary>
    public void StopBelowInactive(Node top)
    {
        foreach (var routine in running)
        {
            if (routine.IsRunning && routine.Owner.Node.IsAtOrBelow(top) && !routine.Owner.Node.IsActive)
                routine.Stop();
        }
    }

    public void Step()
    {
        // The count is fixed first: what is started during the walk has already run to its first
        // wait.
        for (int i = 0, count = running.Count; i < count; i++)
            running[i].Resume(world.Clock.FrameSeconds);
        running.RemoveAll(static routine => !routine.IsRunning);
    }

    public void EndFrame()
    {
        for (int i = 0, count = running.Count; i < count; i++)
        {
            // Resume would leave these waiting forever, so they are advanced directly.
            if (running[i] is { IsRunning: true, WaitsForEndOfFrame: true } routine)
                routine.Advance();
        }
    }
}
