using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Storage;

/// <summary>The service's one SQLite file. Only the service's own thread uses it.</summary>
public sealed class Database : IDisposable
{
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> statements = [];

    /// <exception cref="SqliteException">The file is damaged, or another program holds it.</exception>
    public Database(string path)
    {
        var address = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 };
        connection = new SqliteConnection(address.ToString());
        try
        {
            connection.Open();
            connection.CreateFunction(Soundness.SealFunction, Soundness.SealOf, isDeterministic: true);

            // One game at a time: a second one would play on with what it remembers and undo this one's changes.
            Run("PRAGMA locking_mode = EXCLUSIVE");

            // What is committed stands in the log file, which outlives the process. Only a power cut can take back
            // the last commits, each of them whole; waiting for the disk at every call would cost the player more.
            Run("PRAGMA journal_mode = WAL");
            Run("PRAGMA synchronous = NORMAL");

            // What players have deleted can't be read in the file either.
            Run("PRAGMA secure_delete = ON");
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Without them nothing was ever written to it.</summary>
    public bool HasTables => Has("SELECT 1 FROM sqlite_master LIMIT 1");

    /// <summary>Somebody has played with it.</summary>
    public bool HasAccounts => HasTables && Has("SELECT 1 FROM accounts LIMIT 1");

    /// <summary>
    /// Which version of the tables this is. The file's mark is a seal on it and on the tables' definitions: a wrong letter
    /// there would keep the player out for good.
    /// </summary>
    /// <exception cref="SqliteException">They are not what was written.</exception>
    public int Version
    {
        get
        {
            var version = Read("PRAGMA user_version", row => row.GetInt32(0))[0];
            var seal = Read("PRAGMA application_id", row => row.GetInt32(0))[0];

            // The first games wrote none.
            return seal == 0 || seal == SealTables(version) ? version : throw Soundness.Damaged("its tables have changed");
        }
        set
        {
            Run($"PRAGMA user_version = {value}");
            Run($"PRAGMA application_id = {SealTables(value)}");
        }
    }

    /// <summary>Runs one statement, with its values for $1, $2 and so on.</summary>
    public void Run(string sql, params ReadOnlySpan<object?> values) => Prepare(sql, values).ExecuteNonQuery();

    public List<T> Read<T>(string sql, Func<SqliteDataReader, T> row, params ReadOnlySpan<object?> values)
    {
        using var reader = Prepare(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(row(reader));
        return rows;
    }

    /// <summary>Does all of the work, or leaves the file as it was.</summary>
    public void InTransaction(Action work)
    {
        Run("BEGIN IMMEDIATE");
        try
        {
            work();
            Run("COMMIT");
        }
        catch
        {
            RollBack();
            throw;
        }
    }

    /// <summary>Begins a copy of the whole database in another file.</summary>
    public DatabaseCopy CopyTo(string path) => new(connection, path);

    public void Dispose()
    {
        foreach (var statement in statements.Values)
            statement.Dispose();
        connection.Dispose();
    }

    bool Has(string sql) => Read(sql, row => row.GetInt32(0)).Count > 0;

    int SealTables(int version) => (int)Read(
        "SELECT seal_of($1, group_concat(type || name || tbl_name || coalesce(sql, ''))) FROM sqlite_master", row => row.GetInt64(0), version)[0];

    SqliteCommand Prepare(string sql, ReadOnlySpan<object?> values)
    {
        if (!statements.TryGetValue(sql, out var statement))
        {
            statement = connection.CreateCommand();
            statement.CommandText = sql;
            for (var i = 1; i <= values.Length; i++)
                statement.Parameters.Add(new SqliteParameter { ParameterName = "$" + i });
            statements.Add(sql, statement);
        }
        for (var i = 0; i < values.Length; i++)
            statement.Parameters[i].Value = values[i] ?? DBNull.Value;
        return statement;
    }

    void RollBack()
    {
        try
        {
            Run("ROLLBACK");
        }
        catch (SqliteException)
        {
            // A full disk or a damaged file makes SQLite roll back by itself; the first error tells the cause.
        }
    }
}
