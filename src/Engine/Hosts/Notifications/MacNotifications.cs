namespace Kelvo.Engine.Hosts.Notifications;

/// <summary>The notification centre of macOS. It keeps what it has shown until the player removes it.</summary>
sealed class MacNotifications : SystemNotifications
{
    // The texts are arguments of the script, not part of it.
    static readonly string[] script =
    [
        "-e", "on run texts", "-e", "display notification (item 2 of texts) with title (item 1 of texts)", "-e", "end run",
    ];

    public override Task Show(string title, string text, byte[]? picture) => SystemProgram.Run("osascript", [.. script, title, text], input: "", LongestWait);

    public override Task Hide() => Task.CompletedTask;
}
