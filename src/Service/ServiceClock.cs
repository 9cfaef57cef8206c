namespace Kelvo.Service;

/// <summary>The time as the service sees it: it stands still while a call is handled, so that its rules agree.</summary>
public sealed class ServiceClock(TimeProvider time)
{
    /// <summary>In UTC.</summary>
    public DateTime Now { get; private set; } = time.GetUtcNow().UtcDateTime;

    /// <summary>Whole seconds since 1970.</summary>
    public long Epoch => EpochOf(Now);

    public long EpochMilliseconds => new DateTimeOffset(Now).ToUnixTimeMilliseconds();

    public static long EpochOf(DateTime moment) => new DateTimeOffset(moment).ToUnixTimeSeconds();

    internal void Advance() => Now = time.GetUtcNow().UtcDateTime;
}
