using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Storage;

/// <summary>The saved game can't be played, for a reason that the message tells the player.</summary>
public class SavedGameException(string message, Exception? cause = null) : Exception(message, cause)
{
    const int DiskFullOnUnix = 28;
    const int DiskFullOnWindows = unchecked((int)0x80070070);

    /// <summary>Nothing can be saved in the folder. What the system says about it is only the cause: few players understand it.</summary>
    public static SavedGameException OfFolder(string folder, Exception cause) =>
        new($"Your game can't be saved in {folder}.\n{Advise(cause)}", cause);

    static string Advise(Exception cause) =>
        IsOfFullDisk(cause) ? "The disk is full. Please make some room, then start again."
        : IsOfRights(cause) ? "You aren't allowed to write there. Please see to whom the folder and its files belong, then start again."
        : "Please see whether the folder and its disk are all right, then start again.";

    static bool IsOfFullDisk(Exception cause) =>
        cause is IOException { HResult: DiskFullOnUnix or DiskFullOnWindows } || (cause is SqliteException error && error.IsOfFullDisk());

    static bool IsOfRights(Exception cause) =>
        cause is UnauthorizedAccessException || (cause is SqliteException error && error.IsOfRights());
}
