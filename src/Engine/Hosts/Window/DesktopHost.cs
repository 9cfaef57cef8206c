/*
 * Gives the engine what it needs from a desktop system: time, folders, language, clipboard, log,
 * sound, speech and messages. Events come in two ways, through a plain list for the window's code
 * and through a queue that other threads may fill with Raise. TakeEvents joins both and hands them
 * over. Much of the rest passes straight on to SDL or to the classes that find a system's service.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Kelvo.Engine.Hosts.Notifications;
using Kelvo.Engine.Sound;
using Kelvo.Engine.Speech;
using static SDL.SDL3;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>The player's own machine.</summary>
public sealed unsafe class DesktopHost(string dataFolder, string launchAddress = "") : Host
{
    readonly ConcurrentQueue<HostEvent> fromOutside = new();
    readonly LogFile log = new(Path.Combine(dataFolder, "log.txt"));
    List<HostEvent> events = [];

    /// <summary>
    /// FrameLoop sets FrozenNow for the one step that tells of a sleep, so that the world sees the
    /// time at which it began, not the time of waking.
    /// </summary>
    public override DateTimeOffset UtcNow => FrozenNow ?? DateTimeOffset.UtcNow;

    public override int Seed { get; } = Random.Shared.Next();

    /// <summary>
    /// Creates the folder if need be at each reading, so callers can write into it directly; an
    /// existing one is left as it is.
    /// </summary>
    public override string DataFolder => Directory.CreateDirectory(dataFolder).FullName;

    public override string CacheFolder => Path.Combine(DataFolder, "cache");

    public override string LaunchAddress => launchAddress;

    public override int MemoryMegabytes => SDL_GetSystemRAM();

    public override (string Language, string Region) Locale
    {
        get
        {
            using var preferred = SDL_GetPreferredLocales();
            if (preferred is not { Count: > 0 })
                return ("", "");

            // Only the language the player likes best counts. The texts are copied before the list
            // is released, and a missing country becomes an empty text.
            var first = preferred[0];
            return (Marshal.PtrToStringUTF8((nint)first.language) ?? "", Marshal.PtrToStringUTF8((nint)first.country) ?? "");
        }
    }

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>The time at which the machine fell asleep, while that is being told.</summary>
    internal DateTimeOffset? FrozenNow { get; set; }

    internal List<HostEvent> Events => events;

    /// <summary>
    /// Must look at both places: FrameLoop steps a world at rest only if this is true, and would
    /// otherwise leave raised events lying.
    /// </summary>
    internal bool HasEvents => events.Count > 0 || !fromOutside.IsEmpty;

    /// <summary>May be called from any thread.</summary>
    public void Raise(HostEvent happened) => fromOutside.Enqueue(happened);

    public override IReadOnlyList<HostEvent> TakeEvents()
    {
        while (fromOutside.TryDequeue(out var happened))
            events.Add(happened);
        // The caller gets the list itself and a new one takes its place, so later events don't
        // change what was taken. Raised events come after those already in the list.
        var taken = events;
        events = [];
        return taken;
    }

    /// <summary>Where faults are written, too.</summary>
    public string LogPath => log.Path;

    public override void WriteLog(LogLevel level, string message)
    {
        (level == LogLevel.Information ? Console.Out : Console.Error).WriteLine(message);
        if (level != LogLevel.Information)
            log.Add(message);
    }

    public override SoundOutput? OpenSound() => SpeakerOutput.TryOpen(this);

    public override SystemSpeech? FindSpeech() => SystemSpeech.Find();

    public override SystemNotifications? FindNotifications() => SystemNotifications.Find(DataFolder);

    protected override bool OpenPage(string address) => SDL_OpenURL(address);
}
