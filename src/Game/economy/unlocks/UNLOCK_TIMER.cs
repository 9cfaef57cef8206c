namespace Kelvo.Game;

/// <summary>
/// Counts down to a moment by the device's clock, so time in which the game is closed counts too. Until the moment is known
/// it stands still.
/// </summary>
public class UNLOCK_TIMER
{
    /// <summary>No moment.</summary>
    const long NONE = uint.MaxValue;

    long seconds_to_unlock;
    long epoch_to_unlock = NONE;

    public bool has_valid_epoch_to_unlock => epoch_to_unlock != NONE;

    public bool has_timed_out => has_valid_epoch_to_unlock && get_seconds_to_unlock() <= 0;

    public void reset() => (seconds_to_unlock, epoch_to_unlock) = (0, NONE);

    /// <summary>How long it will run once it has been started. Without any time it is over at once.</summary>
    public void set_seconds_to_unlock(long seconds)
    {
        (seconds_to_unlock, epoch_to_unlock) = (seconds, NONE);

        if (seconds == 0)
            set_epoch_to_unlock();
    }

    /// <summary>Starts it.</summary>
    public void set_epoch_to_unlock() => epoch_to_unlock = UTILITIES.get_real_world_epoch() + seconds_to_unlock;

    public void force_set_epoch_to_unlock(long epoch) => epoch_to_unlock = epoch;

    public float get_seconds_to_unlock() =>
        has_valid_epoch_to_unlock ? Math.Max(0, epoch_to_unlock - UTILITIES.get_real_world_epoch()) : seconds_to_unlock;

    /// <summary>Empty when no time is left.</summary>
    public string get_seconds_for_timer_label() =>
        get_seconds_to_unlock() > 0 ? UTILITIES.get_time_left_label(get_seconds_to_unlock()) : "";
}
