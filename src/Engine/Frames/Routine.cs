using System.Collections;

namespace Kelvo.Engine;

/// <summary>A wait of a routine for some seconds of game time.</summary>
public sealed record WaitSeconds(float Seconds);

/// <summary>A wait of a routine until everything else of the frame has run.</summary>
public sealed class WaitForEndOfFrame
{
    public static readonly WaitForEndOfFrame Instance = new();
}

/// <summary>A wait of a routine until the condition holds, tested once a frame.</summary>
public sealed record WaitUntil(Func<bool> Condition);

/// <summary>
/// Steps that resume over frames. A step yields null (next frame), a <see cref="WaitSeconds"/>, a
/// <see cref="WaitForEndOfFrame"/>, a <see cref="WaitUntil"/>, a task, or other steps to run first. It ends with a wait that fails.
/// </summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> steps = new();
    object? wait;
    float secondsLeft;
    long advancedIn;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        this.steps.Push(steps);
    }

    public bool IsRunning { get; private set; } = true;

    internal Component Owner { get; }

    internal bool WaitsForEndOfFrame => wait is WaitForEndOfFrame;

    /// <summary>Ends it where it is; nothing more of it runs.</summary>
    public void Stop() => IsRunning = false;

    internal void Resume(float seconds)
    {
        // One that was started earlier in this frame has had its turn.
        if (!IsRunning || advancedIn == Owner.World.Clock.FrameNumber)
            return;

        try
        {
            if (IsWaiting(seconds))
                return;
        }
        catch (Exception error)
        {
            Fail(error);
            return;
        }

        Advance();
    }

    internal void Advance()
    {
        advancedIn = Owner.World.Clock.FrameNumber;
        try
        {
            while (IsRunning)
            {
                if (!steps.Peek().MoveNext())
                {
                    steps.Pop();
                    if (steps.Count > 0)
                        continue;

                    IsRunning = false;
                    return;
                }

                wait = steps.Peek().Current;
                if (wait is IEnumerator inner)
                {
                    steps.Push(inner);
                    continue;
                }

                secondsLeft = wait is WaitSeconds pause ? pause.Seconds : 0;
                return;
            }
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    void Fail(Exception error)
    {
        IsRunning = false;
        Owner.World.Log.Error($"{Owner.Node.Path}: a routine of {Owner.GetType().Name} failed: {error}");
    }

    bool IsWaiting(float seconds) => wait switch
    {
        WaitSeconds => (secondsLeft -= seconds) > 0,
        WaitUntil until => !until.Condition(),
        Task { IsFaulted: true } failed => throw failed.Exception.InnerException!,
        Task task => !task.IsCompleted,
        WaitForEndOfFrame => true,
        _ => false,
    };
}
