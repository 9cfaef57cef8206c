using Kelvo.Engine.Sound;
using Kelvo.Engine.Speech;

namespace Kelvo.Engine.Hosts;

/// <summary>A machine for tests: its clock moves only with the game's frames, its chance is seeded, it has no window.</summary>
public sealed class HeadlessHost(string dataFolder, int seed = 1, string? cacheFolder = null) : Host
{
    readonly List<(LogLevel Level, string Message)> lines = [];
    List<HostEvent> events = [];

    public static DateTimeOffset Start { get; } = new(2026, 1, 5, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset UtcNow => Now;

    /// <summary>Set by tests that want another day.</summary>
    public DateTimeOffset Now { get; set; } = Start;

    public override TimeZoneInfo Zone => TimeZoneInfo.Utc;

    public override int Seed => seed;

    public override string DataFolder => dataFolder;

    public override string? CacheFolder => cacheFolder;

    public override string DeviceId => $"headless-{seed}";

    public override (string Language, string Region) Locale => PreferredLocale;

    public (string Language, string Region) PreferredLocale { get; set; } = ("en", "GB");

    public override int MemoryMegabytes => 8192;

    public override string Clipboard { get; set; } = "";

    /// <summary>Pages that the game asked to open.</summary>
    public List<string> OpenedAddresses { get; } = [];

    /// <summary>What has been written until now, by any thread.</summary>
    public IReadOnlyList<(LogLevel Level, string Message)> Lines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    /// <summary>Lets something happen to the window before the next step.</summary>
    public void Raise(HostEvent happened) => events.Add(happened);

    /// <summary>Asked once a frame.</summary>
    public override IReadOnlyList<HostEvent> TakeEvents()
    {
        Now += TimeSpan.FromSeconds(1.0 / Clock.StepsPerSecond);
        Reminders.ShowDue();
        var taken = events;
        events = [];
        return taken;
    }

    /// <summary>Records what would be heard.</summary>
    public SoundOutput? Speakers { get; init; }

    public override SoundOutput? OpenSound() => Speakers;

    /// <summary>Reads texts aloud.</summary>
    public SystemSpeech? Speech { get; set; }

    public override SystemSpeech? FindSpeech() => Speech;

    public override void WriteLog(LogLevel level, string message)
    {
        lock (lines)
            lines.Add((level, message));
    }

    protected override bool OpenPage(string address)
    {
        OpenedAddresses.Add(address);
        return true;
    }
}
