namespace Kelvo.Engine.Hosts;

/// <summary>
/// What the machine gives: clock, chance, window events, folders, device. A headless host stands in for all of it in tests.
/// </summary>
public abstract class Host
{
    public abstract DateTimeOffset UtcNow { get; }

    public virtual TimeZoneInfo Zone => TimeZoneInfo.Local;

    public abstract int Seed { get; }

    /// <summary>Where the player's files lie; made when it is first needed.</summary>
    public abstract string DataFolder { get; }

    /// <summary>What happened to the window since the last step, in order.</summary>
    public abstract IReadOnlyList<HostEvent> TakeEvents();

    public abstract string Clipboard { get; set; }

    public abstract void WriteLog(LogLevel level, string message);

    /// <summary>Opens a page in the player's browser. Other addresses than http and https are refused.</summary>
    public abstract bool OpenAddress(string address);
}
