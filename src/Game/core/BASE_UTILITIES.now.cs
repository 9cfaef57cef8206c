/*
 * Supplies current dates, epochs and random indices by reading ENGINE.world at each call and
 * passing the values on to the calculations in BASE_UTILITIES. The extension block lets callers
 * write these as static members of BASE_UTILITIES itself. A world must be in place before any of
 * them is used.
 */
namespace Kelvo.Game;

/// <summary>The functions of <see cref="BASE_UTILITIES"/> that depend on the device's clock and zone, or on chance.</summary>
public static class BASE_UTILITIES_NOW
{
    static Clock clock => ENGINE.world.Clock;

    /// <summary>
    /// This is UTC; only the two local functions below apply the clock's zone.
    /// </summary>
    static DateTime now => clock.UtcNow.UtcDateTime;

    extension(BASE_UTILITIES)
    {
        public static uint get_current_epoch() => BASE_UTILITIES.get_epoch_from_date_time(now);

        public static uint get_current_epoch_at_midnight() =>
            BASE_UTILITIES.get_epoch_from_date_time(BASE_UTILITIES.get_date_time_at_midnight());

        public static uint get_epoch_at_next_midnight() =>
            BASE_UTILITIES.get_epoch_from_date_time(BASE_UTILITIES.get_date_time_at_following_midnight(now));

        public static DateTime get_date_time_at_midnight() => BASE_UTILITIES.get_date_time_at_midnight(now);

        public static DateTime get_date_time_at_start_of_next_month() => BASE_UTILITIES.get_date_time_at_start_of_next_month(now);

        public static DateTime get_local_date_time(DateTime utc_date_time)
        {
            GLOBAL.ASSERT(utc_date_time.Kind == DateTimeKind.Utc);
            // ConvertTimeFromUtc rejects a local Kind, hence the marking as UTC. In a zone two
            // hours ahead, 23:30 becomes 01:30 on the next day.
            return TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(utc_date_time, DateTimeKind.Utc), clock.Zone);
        }

        // The offset is the one valid at this moment, including daylight saving. It is negative
        // west of UTC: +5:30 gives 330, -3:30 gives -210.
        public static int get_local_time_offset_minutes() => (int)clock.Zone.GetUtcOffset(clock.UtcNow).TotalMinutes;

        /// <summary>An index below <paramref name="num_items"/>, each equally likely; 0 when there are no items.</summary>
        public static int get_random_index(int num_items) => ENGINE.world.Random.Next(num_items);
    }
}
