using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Storage;

/// <summary>
/// The database's files and what happens to them when one is damaged: it is set aside, never deleted, and the game goes on
/// with the newest sound backup.
/// </summary>
public sealed class DataFiles(string path, Action<string> logError)
{
    readonly DataFolder folder = new(path);

    /// <summary>What has happened to the saved game itself. Its copies may have other faults.</summary>
    string? loss;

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
            Directory.CreateDirectory(folder.Path);
            if (TryOpen() is { } database)
                return database;

            loss ??= "missing";
            return TryOpenBackup() ?? OpenNew();
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            throw SavedGameException.OfFolder(folder.Path, error);
        }
    }

    /// <summary>
    /// Keeps a copy of the database as it is when the last piece of this work is done. It takes the place of the oldest one
    /// then, and only when it is sound.
    /// </summary>
    /// <param name="isOnlyOne">The others, and what was set aside, hold what must not come back, so all of them go.</param>
    /// <param name="isKept">What follows when the copy is there.</param>
    /// <returns>Does the next piece. False: there is none left.</returns>
    public Func<bool> BackUp(Database database, bool isOnlyOne = false, Action? isKept = null) =>
        new Backups(folder, logError).Make(database, isOnlyOne, isKept);

    /// <summary>Opens the saved game if it is sound. Otherwise it is out of the way afterwards.</summary>
    Database? TryOpen()
    {
        if (!OwnFile.HasData(folder.Current))
            return null;

        try
        {
            return OpenSound(folder.Current);
        }
        catch (SqliteException error) when (error.IsHeldByAnother())
        {
            throw new SavedGameException($"Another game is running with the saved game in {folder.Path}. Close it, then start again.", error);
        }
        catch (SqliteException error) when (!error.IsOfTheDisk())
        {
            loss ??= "damaged";
            SetAside(folder.Current, error.Message);
            return null;
        }
        catch (SqliteException) when (FindUnusable().Any())
        {
            return TryReplaceUnusable() ? TryOpen() : null;
        }
    }

    /// <summary>None when nothing was ever written to it.</summary>
    static Database? OpenSound(string path)
    {
        var database = new Database(path);
        try
        {
            if (database.HasTables)
            {
                Schema.Update(database, Schema.Steps);
                Soundness.Check(database);
                return database;
            }
        }
        catch
        {
            database.Dispose();
            throw;
        }

        database.Dispose();
        return null;
    }

    IEnumerable<string> FindUnusable() =>
        new[] { DataFolder.LogOf(folder.Current), folder.Current }.Where(OwnFile.IsUnusable);

    /// <summary>Puts copies that can be written to in the place of the files. What can't even be read is set aside.</summary>
    bool TryReplaceUnusable()
    {
        foreach (var file in FindUnusable())
        {
            if (!TryCopy(file, file))
            {
                loss ??= "unreadable";
                SetAside(folder.Current, "it can't be read");
                return false;
            }
            logError($"{file} could not be written to. A copy has taken its place.");
        }
        return true;
    }

    Database? TryOpenBackup()
    {
        foreach (var backup in folder.Backups.NewestFirst)
        {
            // Only a copy is played with: the backup stays until there are newer ones.
            OwnFile.Delete(DataFolder.LogOf(folder.Current));
            if (!TryCopy(backup, folder.Current))
            {
                SetAside(backup, "it can't be read");
                continue;
            }

            var database = TryOpen();
            if (database is { HasAccounts: true })
            {
                Notice = string.Create(CultureInfo.InvariantCulture,
                    $"Your saved game was {loss}.\nYou go on with the copy of {File.GetLastWriteTime(backup):d MMMM, HH:mm}.");
                return database;
            }

            // There is nothing in it, or what was set aside is the same.
            database?.Dispose();
            OwnFile.Delete(backup);
        }
        return null;
    }

    Database OpenNew()
    {
        if (folder.Damaged.NewestFirst.Any())
            Notice = $"Your saved game was {loss}, and there is no good copy of it.\nA new game begins. What is left of the old one was kept in {folder.Path}.";
        var database = new Database(folder.Current);
        Schema.Update(database, Schema.Steps);
        return database;
    }

    /// <summary>False when the file can't be read.</summary>
    bool TryCopy(string file, string target)
    {
        byte[] content;
        try
        {
            content = File.ReadAllBytes(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }

        // Copied by the system, it would be as protected as before.
        DataFolder.Delete(folder.Unfinished);
        File.WriteAllBytes(folder.Unfinished, content);
        OwnFile.Flush(folder.Unfinished);
        OwnFile.Move(folder.Unfinished, target);
        return true;
    }

    void SetAside(string database, string damage)
    {
        var aside = folder.Damaged.Next;
        if (File.Exists(DataFolder.LogOf(database)))
            OwnFile.Move(DataFolder.LogOf(database), DataFolder.LogOf(aside));
        File.Move(database, aside);
        logError($"The saved game is damaged ({damage}). It was set aside as {aside}.");
    }
}
