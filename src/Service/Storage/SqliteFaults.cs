using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Storage;

static class SqliteFaults
{
    const int NotAllowed = 3;
    const int Busy = 5;
    const int ReadOnly = 8;
    const int InputOutput = 10;
    const int Full = 13;
    const int CannotOpen = 14;

    /// <summary>Another program has opened the file.</summary>
    public static bool IsHeldByAnother(this SqliteException error) => error.SqliteErrorCode == Busy;

    public static bool IsOfFullDisk(this SqliteException error) => error.SqliteErrorCode == Full;

    public static bool IsOfRights(this SqliteException error) => error.SqliteErrorCode is NotAllowed or ReadOnly or CannotOpen;

    /// <summary>The disk or the rights on it are in the way. The data itself is as good as before.</summary>
    public static bool IsOfTheDisk(this SqliteException error) =>
        error.IsOfRights() || error.IsOfFullDisk() || error.SqliteErrorCode == InputOutput;
}
