using System.Net.Mail;
using Kelvo.Engine.Hosts.Notifications;
using Kelvo.Engine.Sound;
using Kelvo.Engine.Speech;

namespace Kelvo.Engine.Hosts;

/// <summary>
/// What the machine gives: clock, chance, window events, folders, device. A headless host stands in for all of it in tests.
/// </summary>
public abstract class Host
{
    const int LongestMail = 1_500;

    string? deviceId;

    protected Host() => Reminders = new Reminders(this);

    /// <summary>As the player knows it.</summary>
    public string GameName { get; init; } = "";

    public abstract DateTimeOffset UtcNow { get; }

    public virtual TimeZoneInfo Zone => TimeZoneInfo.Local;

    public abstract int Seed { get; }

    /// <summary>Where the player's files lie; made when it is first needed.</summary>
    public abstract string DataFolder { get; }

    /// <summary>Used with a remote control instead of a pointer. No desktop is.</summary>
    public bool IsTelevision { get; set; }

    /// <summary>The same for as long as the player's files exist; says nothing about the machine.</summary>
    public virtual string DeviceId => deviceId ??= DeviceIdentity.Read(this);

    /// <summary>The language that the player's system prefers, "en", and its region, "GB"; empty if it has none.</summary>
    public abstract (string Language, string Region) Locale { get; }

    public abstract int MemoryMegabytes { get; }

    /// <summary>The address of the game's own by which it was started; mostly empty.</summary>
    public virtual string LaunchAddress => "";

    /// <summary>Where things lie that can be made again but take time; none: they are not stored.</summary>
    public virtual string? CacheFolder => null;

    /// <summary>What happened to the window since the last step, in order.</summary>
    public abstract IReadOnlyList<HostEvent> TakeEvents();

    public abstract string Clipboard { get; set; }

    /// <summary>Called by any thread.</summary>
    public abstract void WriteLog(LogLevel level, string message);

    /// <summary>Opens a page in the player's browser. Other addresses than http and https are refused.</summary>
    public bool OpenAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttp || page.Scheme == Uri.UriSchemeHttps)
        && OpenPage(page.AbsoluteUri);

    /// <summary>Opens a letter in the player's mail program, which may be shortened: long ones are not opened at all.</summary>
    public bool OpenMail(string to, string subject, string text)
    {
        if (text.Length > LongestMail)
            text = text[..(char.IsHighSurrogate(text[LongestMail - 1]) ? LongestMail - 1 : LongestMail)];

        return MailAddress.TryCreate(to, out var address)
            && OpenPage($"mailto:{Uri.EscapeDataString(address.User)}@{Uri.EscapeDataString(address.Host)}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text)}");
    }

    /// <summary>Where the pictures lie that the player wanted to have.</summary>
    public string PictureFolder => Path.Combine(DataFolder, "pictures");

    /// <summary>Shows the player that folder.</summary>
    public bool OpenPictureFolder()
    {
        // Windows doesn't understand the addresses of folders with other letters than English ones.
        var folder = Directory.CreateDirectory(PictureFolder).FullName;
        return OpenPage(OperatingSystem.IsWindows() ? folder : new Uri(folder).AbsoluteUri);
    }

    protected abstract bool OpenPage(string address);

    /// <summary>Where sound is heard; none: everything plays in silence.</summary>
    public virtual SoundOutput? OpenSound() => null;

    /// <summary>What can read texts aloud; none: nobody can.</summary>
    public virtual SystemSpeech? FindSpeech() => null;

    /// <summary>What is to be said while the game is minimised.</summary>
    public Reminders Reminders { get; }

    /// <summary>What shows them; none: they are only counted.</summary>
    public virtual SystemNotifications? FindNotifications() => null;
}
