using System.Text;
using System.Text.RegularExpressions;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Hosts.Notifications;

/// <summary>The service that all Linux desktops have for it.</summary>
/// <param name="folder">For the picture, which the desktop reads from a file.</param>
sealed partial class LinuxNotifications(string folder) : SystemNotifications
{
    public const string Program = "gdbus";

    const string Service = "org.freedesktop.Notifications";

    /// <summary>As long as the desktop thinks right.</summary>
    const string Forever = "-1";

    readonly Queue<string> shown = new();

    public override async Task Show(string title, string text, byte[]? picture)
    {
        // No message is replaced, there is no symbol, and nothing can be pressed.
        var hints = picture == null ? "{}" : $"{{'image-path': <{Quote(Keep(picture))}>}}";
        var answer = await Call("Notify", Quote(title), "0", "''", Quote(title), Quote(ToMarkup(text)), "[]", hints, Forever);
        if (Number().Match(answer) is { Success: true } number)
            shown.Enqueue(number.Value);
    }

    public override async Task Hide()
    {
        while (shown.TryDequeue(out var number))
            await Call("CloseNotification", number);
    }

    string Keep(byte[] picture)
    {
        var path = Path.Combine(folder, "reminder.png");
        SafeFile.Write(path, picture, durable: false);
        return new Uri(Path.GetFullPath(path)).AbsoluteUri;
    }

    static async Task<string> Call(string method, params string[] arguments) => Encoding.UTF8.GetString(await SystemProgram.Run(
        Program,
        ["call", "--session", "--dest", Service, "--object-path", "/org/freedesktop/Notifications", "--method", $"{Service}.{method}", "--", .. arguments],
        input: "", LongestWait));

    static string Quote(string text) => $"'{text.Replace("\\", "\\\\").Replace("'", "\\'")}'";

    static string ToMarkup(string text) => text.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");

    // The answer is "(uint32 7,)".
    [GeneratedRegex(@"\d+(?=,)")]
    private static partial Regex Number();
}
