using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Storage;

/// <summary>Copies of the database that go back a little. They are made piece by piece, while somebody plays.</summary>
sealed class Backups(DataFolder folder, Action<string> logError)
{
    const int Kept = 3;

    /// <inheritdoc cref="DataFiles.BackUp"/>
    public Func<bool> Make(Database database, bool isOnlyOne, Action? isKept)
    {
        var pieces = MakeInPieces(database, isOnlyOne).GetEnumerator();
        return () =>
        {
            try
            {
                if (pieces.MoveNext())
                    return true;

                isKept?.Invoke();
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                logError($"No backup could be made, the earlier ones stay: {error.Message}");
                DropUnfinished();
            }
            return false;
        };
    }

    /// <summary>Does a piece of the work before each of its values, which say nothing.</summary>
    IEnumerable<bool> MakeInPieces(Database database, bool isOnlyOne)
    {
        DataFolder.Delete(folder.Unfinished);
        using (var copy = database.CopyTo(folder.Unfinished))
        {
            while (copy.Continue())
                yield return true;
        }
        using (var copy = new Database(folder.Unfinished))
            Soundness.Check(copy);
        yield return true;

        // A power cut could otherwise leave the name with nothing behind it.
        OwnFile.Flush(folder.Unfinished);
        var newest = folder.Backups.Next;
        File.Move(folder.Unfinished, newest);
        yield return true;

        var earlier = folder.Backups.NewestFirst.Where(backup => backup != newest);
        if (isOnlyOne)
        {
            foreach (var file in earlier.Concat(folder.Damaged.NewestFirst))
                DataFolder.Delete(file);
            yield break;
        }

        // Whatever has happened to newer ones, an old one stays until there are enough that are good.
        var good = 1;
        foreach (var backup in earlier)
        {
            if (good == Kept)
                DataFolder.Delete(backup);
            else if (IsGood(backup))
                good++;
            yield return true;
        }
    }

    static bool IsGood(string backup)
    {
        try
        {
            using var copy = new Database(backup);
            Soundness.Check(copy);
            return copy.HasAccounts;
        }
        catch (SqliteException)
        {
            return false;
        }
    }

    /// <summary>On a full disk the game itself needs the room.</summary>
    void DropUnfinished()
    {
        try
        {
            DataFolder.Delete(folder.Unfinished);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another program, such as a virus scanner, is reading it. The next copy takes its place.
        }
    }
}
