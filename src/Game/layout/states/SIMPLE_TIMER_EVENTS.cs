namespace Kelvo.Game;

/// <summary>A countdown that does what a designer has listed for its start and its end.</summary>
public class SIMPLE_TIMER_EVENTS : Component
{
    public float timer_length;
    public bool start_on_enable;

    float time_remaining;
    bool timer_running;

    public CallList on_timer_start { get; } = new();

    public CallList on_timer_end { get; } = new();

    public CallList on_terminate { get; } = new();

    /// <summary>A countdown that runs already starts again from its full length.</summary>
    public void start_timer()
    {
        Node.SetActive(true);

        if (!timer_running)
        {
            on_timer_start.Raise();
            timer_running = true;
        }

        time_remaining = timer_length;
    }

    public void end_timer()
    {
        on_timer_end.Raise();
        timer_running = false;
        time_remaining = 0;
    }

    public void set_time_remaining(float seconds) => time_remaining = seconds;

    public void add_time(float seconds) => time_remaining += seconds;

    /// <summary>Does what is listed for it; the countdown goes on.</summary>
    public void terminate() => on_terminate.Raise();

    protected override void OnEnabled()
    {
        if (start_on_enable)
            start_timer();
    }

    protected override void OnStep()
    {
        if (!timer_running)
            return;

        if (time_remaining > 0)
            time_remaining -= World.Clock.FrameSeconds;
        else
            end_timer();
    }
}
