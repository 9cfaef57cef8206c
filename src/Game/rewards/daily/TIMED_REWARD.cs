namespace Kelvo.Game;

/// <summary>Something that can be claimed once every so many hours, counted from midnight of the server's time (UTC).</summary>
public sealed class TIMED_REWARD(int repeat_hours)
{
    readonly long slot_seconds = repeat_hours * GLOBAL.SECONDS_PER_HOUR;

    /// <summary>When the present slot began; 0 before there is one.</summary>
    public long previous_reset_epoch { get; private set; }

    public bool is_first_of_day => previous_reset_epoch % GLOBAL.SECONDS_PER_DAY < slot_seconds;

    static long now => ACHIEVEMENT_MANAGER.get_server_synced_epoch();

    /// <summary>Also when a clock has been put right that was ahead.</summary>
    public bool is_over() => now < previous_reset_epoch || now >= previous_reset_epoch + slot_seconds;

    public long seconds_until_next() => Math.Max(0, previous_reset_epoch + slot_seconds - now);

    /// <param name="last_claimed">
    /// May be still to come, after a clock that was ahead: what was claimed then is missing when its slot comes. Nobody waits
    /// for it for longer than a day.
    /// </param>
    /// <returns>Whether there is something to claim in the slot that runs now.</returns>
    public bool begin_slot(ref long last_claimed)
    {
        previous_reset_epoch = now - now % slot_seconds;

        if (last_claimed > now + GLOBAL.SECONDS_PER_DAY)
            last_claimed = now + GLOBAL.SECONDS_PER_DAY - slot_seconds;

        return last_claimed < previous_reset_epoch;
    }

    public bool has_missed_slot(long last_claimed) => !is_first_of_day && previous_reset_epoch - last_claimed > slot_seconds;
}
