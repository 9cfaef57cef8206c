using Kelvo.Engine.Hosts;

namespace Kelvo.Engine;

/// <summary>The game's time. One step is always a sixtieth of a second, since many rules count frames.</summary>
public sealed class Clock(Host host, MainThread mainThread)
{
    public const int StepsPerSecond = 60;
    public const float StepSeconds = 1f / StepsPerSecond;

    readonly PriorityQueue<TaskCompletionSource, (double Due, long Order)> waiting = new();
    long waits;

    /// <summary>0 stops the game's time, 1 is normal.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Seconds since the previous frame, scaled.</summary>
    public float FrameSeconds => StepSeconds * TimeScale;

    public float UnscaledFrameSeconds => StepSeconds;

    /// <summary>From one picture to the next: more than a step where drawing is slow.</summary>
    public float PictureSeconds { get; internal set; } = StepSeconds;

    public long FrameNumber { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public double Seconds { get; private set; }

    public double UnscaledSeconds => FrameNumber / (double)StepsPerSecond;

    /// <summary>The device's clock.</summary>
    public DateTimeOffset UtcNow => host.UtcNow;

    public TimeZoneInfo Zone => host.Zone;

    /// <summary>Ends on the main thread after so much real time, whatever the time scale; a host that runs faster than real time shortens it.</summary>
    public Task Delay(int milliseconds)
    {
        var source = new TaskCompletionSource();
        waiting.Enqueue(source, (UnscaledSeconds + milliseconds / 1000.0, waits++));
        return source.Task;
    }

    internal void Advance()
    {
        FrameNumber++;
        Seconds += FrameSeconds;
        while (waiting.TryPeek(out var source, out var when) && when.Due <= UnscaledSeconds)
        {
            waiting.Dequeue();

            // Whoever waits goes on within this frame, and never by way of another thread, which may be busy.
            mainThread.Post(source.SetResult);
        }
    }
}
