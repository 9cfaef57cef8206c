using Kelvo.Service.Storage;

namespace Kelvo.Service.Accounts;

/// <summary>All accounts on this machine. It remembers those in use, so that a call rarely has to read the database.</summary>
public sealed class AccountBook
{
    // Ten digits, so that a guest's name, "Guest" and the last four of them, looks like one.
    const long FirstId = 1_000_000_000;
    const long LastId = 9_999_999_999;

    static readonly string[] waysIn = ["emails", "identities", "tokens"];
    static readonly string[] possessions = ["wallet", "wallet_changes", "items", "records", "replies"];

    readonly Database database;
    readonly ServiceClock clock;
    readonly Random random;
    readonly ItemNumbers numbers;
    readonly Dictionary<long, Account> inUse = [];

    internal AccountBook(Database database, ServiceClock clock, Random random)
    {
        this.database = database;
        this.clock = clock;
        this.random = random;
        numbers = new ItemNumbers(database);
    }

    /// <summary>The account, or none when nobody on this machine has this id.</summary>
    public Account? Find(long id)
    {
        if (!inUse.TryGetValue(id, out var account) && FindIds("closed < 2 AND id = $1", id).Count > 0)
            inUse.Add(id, account = new Account(id, database, clock, numbers));
        return account;
    }

    /// <summary>The account that was played last on this machine, or none when there is no account yet.</summary>
    public Account? FindLastPlayed() =>
        database.Read("SELECT id FROM accounts WHERE NOT closed ORDER BY last_played DESC, id LIMIT 1", row => row.GetInt64(0)) is [var id]
            ? Find(id)
            : null;

    /// <summary>Makes an account that owns nothing yet.</summary>
    public Account Create()
    {
        long id;
        do
            id = random.NextInt64(FirstId, LastId);
        while (FindIds("id = $1", id).Count > 0);

        database.Run(
            "INSERT INTO accounts (id, created, last_played, closed, document, seal) VALUES ($1, $2, 0, 0, '', seal_of($1, $2, 0, ''))",
            id, clock.Epoch);
        return Find(id)!;
    }

    /// <summary>Somebody has signed in since the service was started.</summary>
    internal bool IsPlayed { get; private set; }

    internal void MarkAsPlayed(Account account)
    {
        database.Run("UPDATE accounts SET last_played = $2 WHERE id = $1", account.Id, clock.EpochMilliseconds);
        IsPlayed = true;
    }

    /// <summary>
    /// Fulfils a player's wish to be forgotten: nothing leads to the account any more. The game still uses it until it
    /// has made the next one, so what it owns goes a little later.
    /// </summary>
    internal void Close(Account account)
    {
        database.Run("UPDATE accounts SET closed = 1, seal = seal_of(id, created, 1, document) WHERE id = $1", account.Id);
        Delete(account.Id, waysIn);
    }

    /// <summary>Deletes what closed accounts own. Their numbers stay for as long as backups may still know them.</summary>
    internal void EmptyClosed(Func<long, bool> isPlayed)
    {
        foreach (var id in FindIds("closed = 1").Where(id => !isPlayed(id)))
        {
            inUse.Remove(id);
            // Whoever went on with it may have given it new ways in.
            Delete(id, [.. possessions, .. waysIn]);
            database.Run("UPDATE accounts SET closed = 2, document = '', seal = seal_of(id, created, 2, '') WHERE id = $1", id);
        }
    }

    internal IReadOnlyList<long> FindEmptied() => FindIds("closed = 2");

    internal void ForgetEmptied(IEnumerable<long> ids)
    {
        foreach (var id in ids)
            database.Run("DELETE FROM accounts WHERE id = $1", id);
    }

    internal void Save(string reason)
    {
        foreach (var account in inUse.Values)
            account.Save(database, reason);
    }

    /// <summary>Drops all that was changed and not saved.</summary>
    internal void Forget() => inUse.Clear();

    void Delete(long account, IEnumerable<string> tables)
    {
        foreach (var table in tables)
            database.Run($"DELETE FROM {table} WHERE account = $1", account);
    }

    List<long> FindIds(string condition, params ReadOnlySpan<object?> values) =>
        database.Read("SELECT id FROM accounts WHERE " + condition, row => row.GetInt64(0), values);
}
