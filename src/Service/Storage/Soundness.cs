using System.Numerics;
using Microsoft.Data.Sqlite;

namespace Kelvo.Service.Storage;

/// <summary>
/// Finds out whether a database is as the service has left it. SQLite sees when its pages contradict each other; a letter
/// or figure that has changed inside a row shows by the row's seal, a sum over all that stands in it.
/// </summary>
static class Soundness
{
    /// <summary>The name under which <see cref="SealOf"/> can be called in SQL, with the columns of the row.</summary>
    public const string SealFunction = "seal_of";

    const int Corrupt = 11;

    // The log of the wallet has no seal: its sums are the amounts.
    const string FindBrokenRow =
        """
        SELECT 'accounts' FROM accounts WHERE seal <> seal_of(id, created, closed, document)
        UNION ALL SELECT 'wallet' FROM wallet WHERE seal <> seal_of(account, currency, amount, properties)
        UNION ALL SELECT 'items' FROM items WHERE seal <> seal_of(id, account, content, created, properties)
        UNION ALL SELECT 'records' FROM records WHERE seal <> seal_of(account, name, value)
        UNION ALL SELECT 'wallet_changes' FROM (
            SELECT account, currency, change FROM wallet_changes
            UNION ALL SELECT account, currency, -amount FROM wallet)
            GROUP BY account, currency HAVING sum(change) <> 0
        LIMIT 1
        """;

    /// <exception cref="SqliteException">The database is damaged, or nothing can be written to it.</exception>
    public static void Check(Database database)
    {
        // A file that can only be read shows with the first change.
        database.InTransaction(() => { });
        if (database.Read("PRAGMA integrity_check(1)", row => row.GetString(0)) is not ["ok"] and var faults)
            throw Damaged(string.Concat(faults));
        if (database.Read(FindBrokenRow, row => row.GetString(0)) is [var table])
            throw Damaged($"a row of {table} has changed");
    }

    public static SqliteException Damaged(string how) => new(how, Corrupt);

    public static long SealOf(object?[] values)
    {
        var seal = uint.MaxValue;
        foreach (var value in values)
        {
            var text = value as string ?? "";
            foreach (var letter in text)
                seal = BitOperations.Crc32C(seal, letter);

            // The length keeps what stands at the end of one text from passing for the beginning of the next.
            seal = BitOperations.Crc32C(seal, (ulong)(value as long? ?? text.Length));
        }
        return seal;
    }
}
