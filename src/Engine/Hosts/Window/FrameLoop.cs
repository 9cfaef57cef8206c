using System.Diagnostics;
using static SDL.SDL3;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>
/// Runs a world in a window: sixty steps a second by the clock, a picture after the last one that is due. Slow drawing
/// never slows the game.
/// </summary>
public sealed class FrameLoop(World world, DesktopHost host, GameWindow window)
{
    const int MostStepsAtOnce = 5;

    static readonly TimeSpan stepTime = TimeSpan.FromSeconds(Clock.StepSeconds);
    static readonly TimeSpan timeToClose = TimeSpan.FromSeconds(5);

    // No picture takes this long; the machine must have slept.
    static readonly TimeSpan longestFrame = TimeSpan.FromSeconds(10);

    readonly Stopwatch time = new();
    Stopwatch? closing;
    TimeSpan done;
    DateTimeOffset awake;

    bool IsOver => world.Application.IsClosed || closing?.Elapsed > timeToClose;

    /// <summary>Returns when the program has been closed and everything is finished.</summary>
    public void Run()
    {
        time.Start();
        awake = DateTimeOffset.UtcNow;
        window.WhileHeld = Advance;
        window.WhenSessionEnds = Finish;
        while (!IsOver)
        {
            window.ReadEvents(host);
            if (DateTimeOffset.UtcNow - awake > longestFrame && !world.Application.IsPaused)
                TellOfSleep(awake);
            host.Reminders.ShowDue();
            Advance();
            Sleep(done + stepTime - time.Elapsed);
        }
    }

    void Finish()
    {
        host.Raise(new Terminated());
        while (!IsOver)
        {
            Advance();
            Sleep(done + stepTime - time.Elapsed);
        }
    }

    void Advance()
    {
        awake = DateTimeOffset.UtcNow;
        var due = (int)((time.Elapsed - done) / stepTime);
        if (due <= 0)
            return;

        done += due * stepTime;
        world.Clock.PictureSeconds = due * Clock.StepSeconds;
        for (var i = 0; i < Math.Min(due, MostStepsAtOnce); i++)
            StepUnlessAtRest();
        if (world.Application.IsClosing)
            closing ??= Stopwatch.StartNew();
        window.Draw();
    }

    void StepUnlessAtRest()
    {
        if (!world.Application.IsAtRest || host.HasEvents)
            world.Step();
    }

    void TellOfSleep(DateTimeOffset since)
    {
        host.FrozenNow = since;
        host.Raise(new PauseChanged(true));
        world.Step();
        host.FrozenNow = null;
        host.Raise(new PauseChanged(false));
    }

    static void Sleep(TimeSpan span)
    {
        if (span > TimeSpan.Zero)
            SDL_DelayNS((ulong)span.Ticks * 100);
    }
}
