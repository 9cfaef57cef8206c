namespace Kelvo.Engine.Hosts.Notifications;

/// <summary>How the player's system shows a message of a game that is not in view.</summary>
public abstract class SystemNotifications
{
    protected static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(10);

    /// <param name="picture">A PNG file. What has no place for it leaves it out.</param>
    public abstract Task Show(string title, string text, byte[]? picture);

    /// <summary>Takes back whatever can still be seen.</summary>
    public abstract Task Hide();

    /// <summary>None where the system shows no messages.</summary>
    /// <param name="folder">The game's own.</param>
    public static SystemNotifications? Find(string folder)
    {
        if (OperatingSystem.IsWindows())
            return new WindowsNotifications();
        if (OperatingSystem.IsMacOS())
            return new MacNotifications();
        return SystemProgram.IsInstalled(LinuxNotifications.Program) ? new LinuxNotifications(folder) : null;
    }
}
