using Kelvo.Model.Cloud;
using Kelvo.Service.Storage;

namespace Kelvo.Service.Accounts;

/// <summary>
/// What the rules remember about one player and the game is not shown: one record of each type.
/// Change a record in place; it is kept with the rest of the call.
/// </summary>
public sealed class Records
{
    readonly long account;
    readonly Dictionary<string, string> kept;
    readonly Dictionary<string, object> used = [];

    // What was only read, or left as it was by earlier calls. What they changed is read anew, so that nothing of it is shared.
    readonly Dictionary<string, object> unchanged = [];
    bool cleared;

    internal Records(long account, Database database)
    {
        this.account = account;
        kept = database.Read(
            "SELECT name, value FROM records WHERE account = $1",
            row => (Name: row.GetString(0), Value: row.GetString(1)),
            account).ToDictionary(row => row.Name, row => row.Value);
    }

    /// <summary>The player's record of this type, or a new one.</summary>
    /// <remarks>The name of the type is the record's name in the database: renaming the type loses what players have.</remarks>
    public T Get<T>() where T : class, new()
    {
        var record = See<T>();
        var name = typeof(T).Name;
        if (unchanged.Remove(name))
            used.Add(name, record);
        return record;
    }

    /// <summary>The same, only to be read: changes made to it may be lost. It saves the comparison with what is kept.</summary>
    public T See<T>() where T : class, new()
    {
        var name = typeof(T).Name;
        if (!used.TryGetValue(name, out var record) && !unchanged.TryGetValue(name, out record))
            unchanged.Add(name, record = kept.TryGetValue(name, out var json) ? WireJson.Read<T>(json)! : new T());
        return (T)record;
    }

    internal void Clear()
    {
        cleared = true;
        used.Clear();
        unchanged.Clear();
        kept.Clear();
    }

    internal void Save(Database database)
    {
        if (cleared)
            database.Run("DELETE FROM records WHERE account = $1", account);
        cleared = false;

        foreach (var (name, record) in used)
        {
            var json = WireJson.Write(record);
            if (kept.TryGetValue(name, out var old) && old == json)
            {
                unchanged[name] = record;
                continue;
            }

            database.Run(
                """
                INSERT INTO records (account, name, value, seal) VALUES ($1, $2, $3, seal_of($1, $2, $3))
                ON CONFLICT DO UPDATE SET value = excluded.value, seal = excluded.seal
                """,
                account, name, json);
            kept[name] = json;
        }
        used.Clear();
    }
}
