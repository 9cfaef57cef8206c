/*
 * Counts a label down frame by frame and raises one static signal, shared by all timers, when the
 * time is up; the sender tells which timer it was. init_countdown_timer sets and writes the time
 * but leaves the clock stopped, and set_countdown_active starts or pauses it. OnCreated goes back
 * to minutes and seconds, so set_only_seconds_mode belongs after creation and before the init,
 * whose first text depends on it.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A label that counts down, and tells when it has come to its end.</summary>
public class COUNTDOWN_TIMER : Component
{
    const string MINUTES_AND_SECONDS_FORMAT = "{0:00.}:{1:00.}";
    const string ONLY_SECONDS_FORMAT = "{0}";

    public Label label = null!;

    Animator? animator;
    float num_seconds_left;
    int old_seconds_value;
    bool countdown_active;
    bool only_seconds_mode;

    public delegate void COUNTDOWN_TIMER_FINISHED_DELEGATE(COUNTDOWN_TIMER sender);

    public static readonly SIGNAL<COUNTDOWN_TIMER_FINISHED_DELEGATE> countdown_timer_finished_delegate = new() { may_go_unheard = true };

    public virtual void init_countdown_timer(int num_seconds)
    {
        countdown_active = false;
        // Forces the first text to be written even if the seconds match the old ones, as when 30
        // follows 90.
        old_seconds_value = int.MinValue;
        num_seconds_left = num_seconds;
        show_time_left();
    }

    public void set_countdown_active(bool active)
    {
        countdown_active = active;

        if (active)
            set_animator_speed(1);
    }

    public void set_only_seconds_mode(bool only_seconds) => only_seconds_mode = only_seconds;

    public void set_animator_speed(float speed) => animator?.Speed = speed;

    public float get_num_seconds_left() => num_seconds_left;

    public bool is_countdown_active() => countdown_active;

    public int get_num_minutes_left() => (int)num_seconds_left / GLOBAL.SECONDS_PER_MINUTE;

    /// <summary>The whole number that stands for so many seconds.</summary>
    public virtual int get_seconds_value(float num_seconds) => (int)MathF.Floor(num_seconds);

    public virtual void update_label(int minutes, int seconds) => label.Text = only_seconds_mode
        ? string.Format(ONLY_SECONDS_FORMAT, seconds)
        : string.Format(MINUTES_AND_SECONDS_FORMAT, minutes, seconds);

    protected override void OnCreated()
    {
        animator = Node.Get<Animator>();
        set_animator_speed(0);
        only_seconds_mode = false;
    }

    protected override void OnStep()
    {
        if (!countdown_active)
            return;

        num_seconds_left -= World.Clock.FrameSeconds;

        if (num_seconds_left > 0)
        {
            show_time_left();
            return;
        }

        // Cleared before the signal, so that a listener can set and start this timer again at
        // once. The label keeps its last text.
        countdown_active = false;
        countdown_timer_finished_delegate.raise?.Invoke(this);
    }

    void show_time_left()
    {
        // At 90.5 seconds this gives 30, beside 1 minute below, hence "01:30"; with only seconds
        // it gives 90.
        var seconds = get_seconds_value(only_seconds_mode ? num_seconds_left : num_seconds_left % GLOBAL.SECONDS_PER_MINUTE);

        if (seconds == old_seconds_value)
            return;

        old_seconds_value = seconds;
        update_label(only_seconds_mode ? 0 : get_num_minutes_left(), seconds);
    }
}
