using System.Text;
using System.Text.RegularExpressions;

namespace Kelvo.Engine.Hosts.Notifications;

/// <summary>The service that all Linux desktops have for it.</summary>
sealed partial class LinuxNotifications : SystemNotifications
{
    public const string Program = "gdbus";

    const string Service = "org.freedesktop.Notifications";

    /// <summary>As long as the desktop thinks right.</summary>
    const string Forever = "-1";

    readonly Queue<string> shown = new();

    public override async Task Show(string title, string text)
    {
        // No message is replaced, there is no picture, and nothing can be pressed.
        var answer = await Call("Notify", Quote(title), "0", "''", Quote(title), Quote(ToMarkup(text)), "[]", "{}", Forever);
        if (Number().Match(answer) is { Success: true } number)
            shown.Enqueue(number.Value);
    }

    public override async Task Hide()
    {
        while (shown.TryDequeue(out var number))
            await Call("CloseNotification", number);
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
