using System.Runtime.InteropServices;

namespace Kelvo.Tests;

/// <summary>
/// No file keeps root out, and root runs many a test. As long as this lives, the thread opens files as an ordinary user does.
/// </summary>
sealed class OrdinaryUser : IDisposable
{
    const uint Root = 0;
    const uint Nobody = 65534;

    static readonly bool isNeeded = OperatingSystem.IsLinux() && Environment.IsPrivilegedProcess;

    /// <param name="folder">Belongs to the user, with all that is in it.</param>
    public OrdinaryUser(string folder)
    {
        if (!isNeeded)
            return;

        foreach (var path in Directory.GetFiles(folder).Append(folder))
            Give(path, Nobody);
        _ = setfsuid(Nobody);
    }

    public void Dispose()
    {
        if (isNeeded)
            _ = setfsuid(Root);
    }

    /// <summary>As if another user had written the file, or it came back from a disc.</summary>
    public static void Protect(string path, bool canBeRead)
    {
        if (OperatingSystem.IsWindows())
            File.SetAttributes(path, FileAttributes.ReadOnly);
        else
            File.SetUnixFileMode(path, canBeRead ? UnixFileMode.UserRead | UnixFileMode.GroupRead | UnixFileMode.OtherRead : UnixFileMode.None);
        if (!isNeeded)
            return;

        _ = setfsuid(Root);
        Give(path, Root);
        _ = setfsuid(Nobody);
    }

    static void Give(string path, uint owner) => Assert.Equal(0, chown(path, owner, uint.MaxValue));

    [DllImport("libc")]
    static extern int setfsuid(uint user);

    [DllImport("libc", CharSet = CharSet.Ansi)]
    static extern int chown(string path, uint owner, uint group);
}
