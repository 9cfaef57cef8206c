using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Storage;

/// <summary>
/// The database's files and what happens to them when one is damaged: it is set aside, never deleted, and the last good
/// backup takes its place.
/// </summary>
public sealed class DataFiles(string folder, Action<string> logError)
{
    const int Busy = 5;
    const int Corrupt = 11;
    const int NoDatabase = 26;
    const string LogSuffix = "-wal";

    string Current => Path.Combine(folder, "service.db");
    string Backup => Path.Combine(folder, "service.backup.db");

    /// <summary>What the player should know: the saved game was damaged or missing, and what became of it.</summary>
    public string? Notice { get; private set; }

    /// <summary>Opens the saved game, sound and up to date, or a new one when there is none.</summary>
    /// <exception cref="SavedGameException">
    /// Another game plays with these files, a newer one has written them, or the folder can't be written to.
    /// </exception>
    public Database Open()
    {
        try
        {
            Directory.CreateDirectory(folder);
            if (!HasData(Current) && HasData(Backup))
                RestoreBackup("The saved game is missing.");

            var database = TryOpen() ?? TryOpen() ?? TryOpen()
                ?? throw new SavedGameException($"No game can be saved in {folder}: even a new file is damaged at once.");
            BringUpToDate(database);
            return database;
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            throw new SavedGameException($"No game can be saved in {folder}: {error.Message}", error);
        }
    }

    /// <summary>
    /// Keeps a copy of the database as it is when the last piece of this work is done. The copy before stays until then.
    /// </summary>
    /// <returns>Does the next piece. False: there is none left.</returns>
    public Func<bool> BackUp(Database database)
    {
        var next = Backup + ".new";
        DatabaseCopy? copy = null;
        return () =>
        {
            try
            {
                if (copy == null)
                {
                    File.Delete(next);
                    copy = database.CopyTo(next);
                }
                if (copy.Continue())
                    return true;

                copy.Dispose();
                File.Move(next, Backup, overwrite: true);
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                copy?.Dispose();
                logError($"No backup could be made, the last one stays: {error.Message}");
            }
            return false;
        };
    }

    void BringUpToDate(Database database)
    {
        try
        {
            if (Schema.CountSteps(database) > 0)
            {
                var backup = BackUp(database);
                while (backup())
                {
                }
            }
            Schema.Update(database, Schema.Steps);
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    // A damaged file is out of the way afterwards, so that the next try finds the backup, or nothing.
    Database? TryOpen()
    {
        Database? database = null;
        try
        {
            database = new Database(Current);
            if (database.FindDamage() is not { } damage)
                return database;

            database.Dispose();
            ReplaceDamaged(damage);
        }
        catch (SqliteException error)
        {
            database?.Dispose();
            if (error.SqliteErrorCode == Busy)
                throw new SavedGameException($"Another game is running with the saved game in {folder}. Close it, then start again.", error);
            if (error.SqliteErrorCode is not (Corrupt or NoDatabase))
                throw new SavedGameException($"The saved game in {folder} can't be opened: {error.Message}", error);

            ReplaceDamaged(error.Message);
        }
        return null;
    }

    void ReplaceDamaged(string damage)
    {
        var aside = FreeName(Path.Combine(folder, "service.damaged"));

        // The log belongs to the damaged file. Beside another one it would do more damage.
        if (File.Exists(Current + LogSuffix))
            File.Move(Current + LogSuffix, aside + LogSuffix, overwrite: true);
        File.Move(Current, aside);

        var message = $"The saved game is damaged ({damage}). It was set aside as {aside}.";
        if (HasData(Backup))
            RestoreBackup(message);
        else
            Report($"{message} There is no backup, so a new game begins.");
    }

    void RestoreBackup(string reason)
    {
        Report($"{reason} The game goes on from the backup of {File.GetLastWriteTime(Backup):g}.");

        // Moved, not copied: should the backup be damaged too, the next try must not meet it again.
        File.Delete(Current + LogSuffix);
        File.Move(Backup, Current, overwrite: true);
    }

    void Report(string message)
    {
        Notice = Notice == null ? message : $"{Notice}\n{message}";
        logError(message);
    }

    static string FreeName(string start) =>
        Enumerable.Range(1, int.MaxValue).Select(number => $"{start}.{number}.db").First(name => !File.Exists(name));

    static bool HasData(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };
}
