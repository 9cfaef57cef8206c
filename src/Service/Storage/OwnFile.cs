namespace Kelvo.Service.Storage;

/// <summary>
/// What players bring back from a disc can't be written to, nor can what another user has written while playing here. The
/// folder is the player's, so the files in it can be as well.
/// </summary>
static class OwnFile
{
    public static bool HasData(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    /// <summary>The file is there, and the player may not write to it, or the disk no longer gives all of it.</summary>
    /// <remarks>Never ask for a database that is open in this process: it would lose its lock.</remarks>
    public static bool IsUnusable(string path)
    {
        try
        {
            if (!File.Exists(path))
                return false;

            using var file = File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
            file.CopyTo(Stream.Null);
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return true;
        }
    }

    /// <summary>Waits until all of the file is on the disk.</summary>
    public static void Flush(string path)
    {
        using var file = File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite);
        file.Flush(flushToDisk: true);
    }

    /// <summary>Also takes the place of a file that is protected.</summary>
    public static void Move(string path, string target)
    {
        Unprotect(target);
        File.Move(path, target, overwrite: true);
    }

    public static void Delete(string path)
    {
        Unprotect(path);
        File.Delete(path);
    }

    /// <summary>Only Windows asks the file itself whether it may go; elsewhere its folder decides.</summary>
    static void Unprotect(string path)
    {
        if (OperatingSystem.IsWindows() && File.Exists(path))
            File.SetAttributes(path, FileAttributes.Normal);
    }
}
