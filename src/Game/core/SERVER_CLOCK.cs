namespace Kelvo.Game;

/// <summary>
/// The server's clock, by which timers, offers and rewards are judged. It is the device's clock, set right by a reading of
/// the server's that is renewed once an hour.
/// </summary>
public class SERVER_CLOCK(Func<Task<long>> get_utc_time_ticks)
{
    public const long SERVER_EPOCH_CACHE_SECONDS = GLOBAL.SECONDS_PER_HOUR;

    /// <summary>A greater difference is no wrong clock but a wrong reading.</summary>
    public const long MAX_EXPECTED_OFFSET = 10_000L * GLOBAL.SECONDS_PER_DAY;

    Task<long>? reading;
    long epoch_offset;
    long cached_server_epoch;

    public long get_adjusted_epoch() => BASE_UTILITIES.get_current_epoch() - epoch_offset;

    public bool server_epoch_out_of_date() => cached_server_epoch + SERVER_EPOCH_CACHE_SECONDS < get_adjusted_epoch();

    /// <summary>Complete at once while the last reading holds. It never fails: without the server, the old difference holds.</summary>
    public Task<long> get_server_epoch_async()
    {
        if (!server_epoch_out_of_date())
            return Task.FromResult(get_adjusted_epoch());

        // Whoever asks meanwhile waits for the same reading.
        if (reading is not { IsCompleted: false })
            reading = read_server_epoch();

        return reading;
    }

    async Task<long> read_server_epoch()
    {
        try
        {
            cached_server_epoch = BASE_UTILITIES.get_epoch_from_ticks(await get_utc_time_ticks());
            var offset = BASE_UTILITIES.get_current_epoch() - cached_server_epoch;

            if (Math.Abs(offset) < MAX_EXPECTED_OFFSET)
                epoch_offset = offset;

            return cached_server_epoch;
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"get_utc_time_ticks ERROR:{error.Message}");
            return get_adjusted_epoch();
        }
    }
}
