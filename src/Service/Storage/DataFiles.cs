using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Storage;

/// <summary>
/// The database's files and what happens to them when one is damaged: it is set aside, never deleted, and the game goes on
/// with the newest sound backup.
/// </summary>
public sealed class DataFiles(string folder, Action<string> logError)
{
    const string BackupName = "service.backup";
    const string DamagedName = "service.damaged";
    const string LogSuffix = "-wal";
    const int BackupsKept = 3;

    string Current => Path.Combine(folder, "service.db");

    // A copy goes by this name until it is whole.
    string Unfinished => Path.Combine(folder, "service.unfinished");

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
            var loss = HasData(Current) ? "damaged" : "missing";
            return (HasData(Current) ? TryOpen() : null) ?? TryOpenBackup(loss) ?? OpenNew(loss);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            throw new SavedGameException($"No game can be saved in {folder}: {error.Message}", error);
        }
    }

    /// <summary>
    /// Keeps a copy of the database as it is when the last piece of this work is done. It takes the place of the oldest one
    /// then, and only when it is sound.
    /// </summary>
    /// <param name="isOnlyOne">The others hold what must not come back, so all of them go.</param>
    /// <param name="isKept">What follows when the copy is there.</param>
    /// <returns>Does the next piece. False: there is none left.</returns>
    public Func<bool> BackUp(Database database, bool isOnlyOne = false, Action? isKept = null)
    {
        DatabaseCopy? copy = null;
        return () =>
        {
            try
            {
                if (copy == null)
                {
                    File.Delete(Unfinished);
                    copy = database.CopyTo(Unfinished);
                }
                if (copy.Continue())
                    return true;

                copy.Dispose();
                KeepUnfinished(isOnlyOne ? 1 : BackupsKept);
                isKept?.Invoke();
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                logError($"No backup could be made, the earlier ones stay: {error.Message}");
                copy?.Dispose();
                DropUnfinished();
            }
            return false;
        };
    }

    /// <summary>On a full disk the game itself needs the room.</summary>
    void DropUnfinished()
    {
        try
        {
            File.Delete(Unfinished);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another program, such as a virus scanner, is reading it. The next copy takes its place.
        }
    }

    void KeepUnfinished(int backupsKept)
    {
        using (var copy = new Database(Unfinished))
            Soundness.Check(copy);

        File.Move(Unfinished, NextFile(BackupName));
        foreach (var old in FindFiles(BackupName).SkipLast(backupsKept))
            File.Delete(old);
    }

    /// <summary>Opens the saved game if it is sound. Otherwise it is out of the way afterwards.</summary>
    Database? TryOpen()
    {
        Database? database = null;
        try
        {
            database = new Database(Current);
            Schema.Update(database, Schema.Steps);
            Soundness.Check(database);
            return database;
        }
        catch (SqliteException error) when (error.IsHeldByAnother())
        {
            database?.Dispose();
            throw new SavedGameException($"Another game is running with the saved game in {folder}. Close it, then start again.", error);
        }
        catch (SqliteException error) when (!error.IsOfTheDisk())
        {
            database?.Dispose();
            SetAside(error.Message);
            return null;
        }
        catch
        {
            database?.Dispose();
            throw;
        }
    }

    Database? TryOpenBackup(string loss)
    {
        foreach (var backup in FindFiles(BackupName).Reverse())
        {
            // Only a copy is played with: the backup stays until there are newer ones.
            File.Copy(backup, Unfinished, overwrite: true);
            File.Delete(Current + LogSuffix);
            File.Move(Unfinished, Current, overwrite: true);
            if (TryOpen() is { } database)
            {
                Notice = string.Create(CultureInfo.InvariantCulture,
                    $"Your saved game was {loss}.\nYou go on with the copy of {File.GetLastWriteTime(backup):d MMMM, HH:mm}.");
                return database;
            }

            // What was set aside is the same.
            File.Delete(backup);
        }
        return null;
    }

    Database OpenNew(string loss)
    {
        if (FindFiles(DamagedName).Any())
            Notice = $"Your saved game was {loss}, and there is no good copy of it.\nA new game begins. What is left of the old one was kept in {folder}.";
        var database = new Database(Current);
        Schema.Update(database, Schema.Steps);
        return database;
    }

    void SetAside(string damage)
    {
        var aside = NextFile(DamagedName);

        // The log belongs to the damaged file. Beside another one it would do more damage.
        if (File.Exists(Current + LogSuffix))
            File.Move(Current + LogSuffix, aside + LogSuffix, overwrite: true);
        File.Move(Current, aside);
        logError($"The saved game is damaged ({damage}). It was set aside as {aside}.");
    }

    /// <summary>The oldest first.</summary>
    IEnumerable<string> FindFiles(string name) => Directory.GetFiles(folder, name + "*.db").OrderBy(NumberOf);

    string NextFile(string name) =>
        Path.Combine(folder, $"{name}.{FindFiles(name).Select(NumberOf).LastOrDefault() + 1}.db");

    static int NumberOf(string path) => int.TryParse(path.Split('.')[^2], out var number) ? number : 0;

    static bool HasData(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };
}
