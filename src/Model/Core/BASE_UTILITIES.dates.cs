/*
 * Converts between ticks, epochs and DateTime, and finds the midnights, months and weekdays around
 * a date. No method shifts a time between zones: the clock reading is taken as it stands, even
 * where the result is marked as UTC. Callers therefore have to pass UTC to get a true epoch.
 */
namespace Kelvo.Model;

/// <remarks>An epoch is a number of whole seconds since the beginning of 1970 in UTC, in 32 bits without a sign.</remarks>
public partial class BASE_UTILITIES
{
    public static DateTime get_base_date_time() => DateTime.UnixEpoch;

    public static DateTime get_date_time_for_epoch(long num_seconds) => DateTime.UnixEpoch.AddSeconds(num_seconds);

    public static DateTime get_utc_date_time(long ticks) => new(ticks, DateTimeKind.Utc);

    /// <summary>Dates before 1970 give 0, so that a date that was never set is simply long ago.</summary>
    public static uint get_epoch_from_ticks(long ticks) =>
        uint.CreateSaturating((ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond);

    /// <summary>
    /// Ticks say nothing of the Kind, so a local time must be converted to UTC before it comes
    /// here.
    /// </summary>
    public static uint get_epoch_from_date_time(DateTime date_time) => get_epoch_from_ticks(date_time.Ticks);

    public static long get_ticks_from_epoch(uint epoch) => DateTime.UnixEpoch.Ticks + epoch * TimeSpan.TicksPerSecond;

    public static DateTime get_date(DateTime date_time) => date_time.Date;

    public static DateTime get_date_time_at_midnight(DateTime date_time) =>
        DateTime.SpecifyKind(date_time.Date, DateTimeKind.Utc);

    public static DateTime get_date_time_at_following_midnight(DateTime date_time) =>
        get_date_time_at_midnight(date_time).AddDays(1);

    public static DateTime get_date_time_at_start_of_next_month(DateTime date_time) =>
        new DateTime(date_time.Year, date_time.Month, 1, 0, 0, 0, DateTimeKind.Utc).AddMonths(1);

    /// <summary>
    /// Gives the day of start_date itself if it already is that weekday. The added week keeps the
    /// remainder from going negative: Wednesday (3) to Monday (1) is (1 - 3 + 7) % 7 = 5 days
    /// ahead.
    /// </summary>
    public static DateTime get_date_of_next_day_of_week(DateTime start_date, DayOfWeek day_of_week) =>
        start_date.Date.AddDays((day_of_week - start_date.DayOfWeek + GLOBAL.DAYS_PER_WEEK) % GLOBAL.DAYS_PER_WEEK);

    /// <summary>
    /// Counts calendar months and ignores the days: 31 January to 1 February is 1. Negative when
    /// end_date lies in an earlier month.
    /// </summary>
    public static int get_months_difference_between_dates(DateTime start_date, DateTime end_date) =>
        (end_date.Year - start_date.Year) * 12 + end_date.Month - start_date.Month;

    /// <summary>
    /// 11, 12 and 13 must fall through to "th", so the cases list whole days instead of testing the
    /// last digit.
    /// </summary>
    public static string get_day_with_suffix(int day) => day switch
    {
        1 or 21 or 31 => $"{day}st",
        2 or 22 => $"{day}nd",
        3 or 23 => $"{day}rd",
        _ => $"{day}th",
    };
}
