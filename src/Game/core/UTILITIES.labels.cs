/*
 * Turns numbers, words and remaining seconds into text. Both countdown methods split the seconds
 * by division and remainder, share get_minutes and fill one of the format constants. They keep no
 * state, so a caller has to ask again whenever the label should change.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>Small texts for labels.</remarks>
public partial class UTILITIES
{
    public const string TIME_LEFT_FORMAT = "{0:00.}:{1:00.}:{2:00.}";
    /// <summary>
    /// This format and the next two are filled with the same four arguments, days, hours, minutes
    /// and seconds, so their indexes must keep to that order.
    /// </summary>
    public const string DAYS_LEFT_FORMAT = "{0}d {1}h";
    public const string HOURS_LEFT_FORMAT = "{1}h {2}m";
    public const string MINUTES_LEFT_FORMAT = "{2}m {3}s";

    /// <summary>The device's clock in seconds since 1970, whatever the server's clock says.</summary>
    public static long get_real_world_epoch() => ENGINE.world.Clock.UtcNow.ToUnixTimeSeconds();

    /// <summary>Hours, minutes and seconds, as in "01:02:05".</summary>
    public static string get_time_left_label(float num_seconds)
    {
        var seconds = (long)num_seconds;
        // Hours are not wrapped at a day: 90000 seconds give "25:00:00".
        return string.Format(TIME_LEFT_FORMAT, seconds / GLOBAL.SECONDS_PER_HOUR, get_minutes(seconds), seconds % GLOBAL.SECONDS_PER_MINUTE);
    }

    /// <summary>The two largest units that count, as in "1d 1h" or "59m 3s".</summary>
    public static string get_friendly_time_left_label(float num_seconds)
    {
        var seconds = (long)num_seconds;
        var days = seconds / GLOBAL.SECONDS_PER_DAY;
        var hours = seconds / GLOBAL.SECONDS_PER_HOUR % GLOBAL.HOURS_PER_DAY;
        // The largest unit above zero chooses the format: 90061 seconds are 1 day, 1 hour and 1
        // minute, so "1d 1h" is shown and the minute is dropped.
        var format = days > 0 ? DAYS_LEFT_FORMAT : hours > 0 ? HOURS_LEFT_FORMAT : MINUTES_LEFT_FORMAT;
        return string.Format(format, days, hours, get_minutes(seconds), (long)MathF.Ceiling(num_seconds) % GLOBAL.SECONDS_PER_MINUTE);
    }

    public static void set_write_only_text(Label? label, int value)
    {
        if (GLOBAL.PTR_IS_VALID_ELSE_ASSERT(label, INVALID_POINTER))
            label.Text = to_string(value);
    }

    /// <summary>
    /// Needs at least one character, since text[0] throws on an empty text.
    /// </summary>
    public static string capitalise(string text) => char.ToUpper(text[0]) + to_lowercase(text[1..]);

    /// <summary>
    /// Only exactly 1 takes the singular; 0 and negative numbers take the plural.
    /// </summary>
    public static string pluralise(int num, string singular, string plural) => num == 1 ? singular : plural;

    /// <summary>
    /// Minutes within the hour: 3723 seconds are 62 whole minutes, which leaves 2.
    /// </summary>
    static long get_minutes(long seconds) => seconds / GLOBAL.SECONDS_PER_MINUTE % GLOBAL.MINUTES_PER_HOUR;
}
