namespace Kelvo.Game;

/// <summary>
/// The course of a screen: what it does in each state, and what follows after how long. It moves only when it is stepped, so
/// a screen that stands still stops its states, its pauses and what it still meant to do, all at once.
/// </summary>
/// <param name="first">Where it begins.</param>
/// <param name="pausing">The state between two others that are some time apart.</param>
/// <param name="can_enter">Refuses what comes too late, such as another question when the time is up.</param>
public sealed class CLOCKWORK<STATE>(STATE first, STATE pausing, Predicate<STATE>? can_enter = null) where STATE : struct, Enum
{
    readonly Dictionary<STATE, Action> steps = [];
    readonly List<TASK> tasks = [];
    float making_a_pause_seconds;

    public STATE current_state { get; private set; } = first;

    /// <summary>What follows the pause, as long as there is one.</summary>
    public STATE? next_state { get; private set; }

    /// <summary>Nobody waits any longer than that, neither for the next state nor for what is done later. It counts at once.</summary>
    public float longest_wait
    {
        get;
        set
        {
            field = value;
            making_a_pause_seconds = Math.Min(making_a_pause_seconds, value);

            foreach (var task in tasks)
                task.seconds_left = Math.Min(task.seconds_left, value);
        }
    }
    = float.PositiveInfinity;

    /// <summary>Says what happens in a state, in each frame until another one follows.</summary>
    /// <param name="then">Follows after so many seconds. Without it the state is left by what happens there, or from outside.</param>
    public CLOCKWORK<STATE> on(STATE state, Action step, STATE? then = null, float after = 0)
    {
        steps[state] = then is not { } following ? step : () =>
        {
            step();

            if (is_in(state))
                make_a_pause(following, after);
        };
        return this;
    }

    public void set_state(STATE new_state)
    {
        if (may_enter(new_state))
            (current_state, next_state) = (new_state, null);
    }

    /// <param name="pause_seconds">0 or less: the other state follows at once.</param>
    public void make_a_pause(STATE new_next_state, float pause_seconds)
    {
        if (pause_seconds <= 0)
        {
            set_state(new_next_state);
        }
        else if (may_enter(new_next_state))
        {
            (current_state, next_state) = (pausing, new_next_state);
            making_a_pause_seconds = Math.Min(pause_seconds, longest_wait);
        }
    }

    /// <summary>Whatever state it is in by then.</summary>
    /// <param name="seconds">0 or less: at once.</param>
    public void do_later(float seconds, Action action)
    {
        if (seconds <= 0)
            action();
        else
            tasks.Add(new(Math.Min(seconds, longest_wait), action));
    }

    /// <summary>What was to be done later is not done any more.</summary>
    public void forget_tasks() => tasks.Clear();

    public void step()
    {
        // One task may forget the others.
        foreach (var task in tasks.ToArray())
        {
            if (UTILITIES.timer_done(ref task.seconds_left) && tasks.Remove(task))
                task.action();
        }

        if (is_in(pausing))
            end_pause();
        else if (steps.TryGetValue(current_state, out var action))
            action();
    }

    void end_pause()
    {
        if (next_state is { } following && UTILITIES.timer_done(ref making_a_pause_seconds))
            set_state(following);
    }

    bool is_in(STATE state) => EqualityComparer<STATE>.Default.Equals(current_state, state);

    bool may_enter(STATE state) => can_enter?.Invoke(state) ?? true;

    sealed class TASK(float seconds, Action action)
    {
        public float seconds_left = seconds;
        public readonly Action action = action;
    }
}
