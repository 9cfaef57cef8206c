using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Kelvo.Service.Storage;

/// <summary>
/// A copy of the database that is made in small pieces, so that calls can be answered in between. What they change is part
/// of it.
/// </summary>
public sealed class DatabaseCopy : IDisposable
{
    const int PagesInAPiece = 64;

    readonly SqliteConnection copy;
    readonly sqlite3_backup work;

    internal DatabaseCopy(SqliteConnection original, string path)
    {
        copy = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            copy.Open();

            // A copy that isn't whole is thrown away, so nothing has to be safe before its end. Whatever waits in a large
            // cache would make the last piece a long one.
            using var settings = copy.CreateCommand();
            settings.CommandText = $"PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF; PRAGMA cache_size = {PagesInAPiece}";
            settings.ExecuteNonQuery();

            work = raw.sqlite3_backup_init(copy.Handle, "main", original.Handle, "main");
            SqliteException.ThrowExceptionForRC(raw.sqlite3_errcode(copy.Handle), copy.Handle);
        }
        catch
        {
            copy.Dispose();
            throw;
        }
    }

    /// <summary>Copies the next piece. False: the copy is complete.</summary>
    public bool Continue()
    {
        var result = raw.sqlite3_backup_step(work, PagesInAPiece);
        if (result == raw.SQLITE_DONE)
            return false;

        SqliteException.ThrowExceptionForRC(result, copy.Handle);
        return true;
    }

    public void Dispose()
    {
        work.Dispose();
        copy.Dispose();
    }
}
