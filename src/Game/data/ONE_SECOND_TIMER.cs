namespace Kelvo.Game;

public delegate void ONE_SECOND_TIMER_TRIGGERED();

/// <summary>
/// The one clock tick of the whole game: whatever is shown or judged by the second listens to it. It runs on game time,
/// so it stands still with the game.
/// </summary>
public partial class ONE_SECOND_TIMER : Component
{
    /// <summary>The first seconds after a start or a long absence belong to whatever has to be brought up to date.</summary>
    public const int GRACE_PERIOD_SINCE_RESUMED = 3;

    static readonly SHARED<ONE_SECOND_TIMER?> instance = new();

    float one_second_timer = GLOBAL.ONE_SECOND;
    int seconds_since_resumed;

    public static readonly SIGNAL<ONE_SECOND_TIMER_TRIGGERED> one_second_timer_triggered = new() { may_go_unheard = true };

    public static ONE_SECOND_TIMER get() => instance.obj;

    /// <summary>Until the home screen calls this, there are no ticks.</summary>
    public static void enable() => get().Enabled = true;

    protected override void OnCreated()
    {
        instance.value = this;
        Node.MoveTo(World.Scenes.Kept);
        Enabled = false;
    }

    protected override void OnStep()
    {
        if (!UTILITIES.timer_done(ref one_second_timer))
            return;

        one_second_timer = GLOBAL.ONE_SECOND;
        seconds_since_resumed++;

        if (seconds_since_resumed >= GRACE_PERIOD_SINCE_RESUMED)
            one_second_timer_triggered.raise?.Invoke();
    }
}
