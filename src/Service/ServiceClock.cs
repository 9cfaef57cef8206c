namespace Kelvo.Service;

/// <summary>The time as the service sees it: it stands still while a call is handled, so that its rules agree.</summary>
public sealed class ServiceClock(TimeProvider time)
{
    const int DayOfFirstMonday = 4;

    /// <summary>In UTC.</summary>
    public DateTime Now { get; private set; } = Read(time);

    /// <summary>Whole seconds since 1970.</summary>
    public long Epoch => EpochOf(Now);

    public long EpochMilliseconds => new DateTimeOffset(Now).ToUnixTimeMilliseconds();

    /// <summary>
    /// For a moment that something waits for. It may have been written down while the machine's clock was years ahead, and
    /// nobody waits for longer than a day.
    /// </summary>
    public long AtMostADayAhead(long epoch) => Math.Min(epoch, EpochOf(Now.AddDays(1)));

    public static long EpochOf(DateTime moment) => new DateTimeOffset(moment).ToUnixTimeSeconds();

    /// <summary>Whole days since 1970.</summary>
    public static int DayOf(DateTime moment) => (moment - DateTime.UnixEpoch).Days;

    /// <summary>Weeks have running numbers since 1970, and begin on Monday at midnight.</summary>
    public static int WeekOf(DateTime moment) => (DayOf(moment) - DayOfFirstMonday) / 7;

    public static DateTime StartOfWeek(int week) => DateTime.UnixEpoch.AddDays(DayOfFirstMonday + week * 7);

    internal void Advance() => Now = Read(time);

    /// <summary>Everything that takes turns is counted from 1970. Only a clock that has forgotten the year says that it is earlier.</summary>
    static DateTime Read(TimeProvider time) => time.GetUtcNow().UtcDateTime is var now && now > DateTime.UnixEpoch ? now : DateTime.UnixEpoch;
}
