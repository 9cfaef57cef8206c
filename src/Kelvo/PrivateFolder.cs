namespace Kelvo;

/// <summary>What the game saves is nobody's business but the player's: other users of the computer can't open the folder.</summary>
public static class PrivateFolder
{
    const UnixFileMode OnlyPlayer = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <param name="isOwn">Nothing but the game's files lies there. A folder that the player has chosen keeps its rights.</param>
    public static void Make(string path, bool isOwn)
    {
        // Windows keeps the folders of its users apart by itself.
        if (OperatingSystem.IsWindows())
            return;

        Directory.CreateDirectory(path, OnlyPlayer);
        if (!isOwn || File.GetUnixFileMode(path) == OnlyPlayer)
            return;

        try
        {
            File.SetUnixFileMode(path, OnlyPlayer);
        }
        catch (UnauthorizedAccessException)
        {
            // It belongs to somebody else, who may still let the player save there.
        }
    }
}
