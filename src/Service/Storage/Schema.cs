/*
 * Holds the SQL that builds the tables and applies what a database still lacks. A step's place in
 * Steps is its number, and the version kept in the database says how many have run, so Update can
 * go on where the last run ended. The second step fills the seals by calling seal_of, so that
 * function must be known to the connection before Update is called. Rows added after that step
 * start with a seal of 0 unless the writer sets one.
 */
namespace Kelvo.Service.Storage;

/// <summary>The tables, as the steps that led to them. A database remembers how many of them it has seen.</summary>
public static class Schema
{
    /// <summary>Never change a step that players have: add the next one.</summary>
    public static readonly IReadOnlyList<string> Steps =
    [
        """
        CREATE TABLE accounts (
            id INTEGER PRIMARY KEY, created INTEGER NOT NULL, last_played INTEGER NOT NULL,
            closed INTEGER NOT NULL, document TEXT NOT NULL) STRICT;
        CREATE TABLE wallet (
            account INTEGER NOT NULL, currency TEXT NOT NULL, amount INTEGER NOT NULL CHECK (amount >= 0),
            properties TEXT NOT NULL, PRIMARY KEY (account, currency)) STRICT, WITHOUT ROWID;
        CREATE TABLE wallet_changes (
            id INTEGER PRIMARY KEY, account INTEGER NOT NULL, currency TEXT NOT NULL, change INTEGER NOT NULL,
            reason TEXT NOT NULL, time INTEGER NOT NULL) STRICT;
        CREATE TABLE items (
            id INTEGER PRIMARY KEY, account INTEGER NOT NULL, content TEXT NOT NULL, created INTEGER NOT NULL,
            properties TEXT NOT NULL) STRICT;
        CREATE INDEX items_by_account ON items (account);
        CREATE TABLE records (
            account INTEGER NOT NULL, name TEXT NOT NULL, value TEXT NOT NULL, PRIMARY KEY (account, name)) STRICT;
        CREATE TABLE replies (
            id INTEGER PRIMARY KEY, account INTEGER NOT NULL, transaction_id TEXT NOT NULL, reply TEXT NOT NULL,
            time INTEGER NOT NULL, UNIQUE (transaction_id, account)) STRICT;
        CREATE TABLE emails (
            email TEXT PRIMARY KEY, account INTEGER NOT NULL UNIQUE, password TEXT NOT NULL) STRICT;
        CREATE TABLE identities (
            provider INTEGER NOT NULL, identity TEXT NOT NULL, account INTEGER NOT NULL,
            PRIMARY KEY (provider, identity)) STRICT;
        CREATE TABLE tokens (hash TEXT PRIMARY KEY, account INTEGER NOT NULL, created INTEGER NOT NULL) STRICT;
        """,
        """
        ALTER TABLE accounts ADD COLUMN seal INTEGER NOT NULL DEFAULT 0;
        ALTER TABLE wallet ADD COLUMN seal INTEGER NOT NULL DEFAULT 0;
        ALTER TABLE items ADD COLUMN seal INTEGER NOT NULL DEFAULT 0;
        ALTER TABLE records ADD COLUMN seal INTEGER NOT NULL DEFAULT 0;
        UPDATE accounts SET seal = seal_of(id, created, closed, document);
        UPDATE wallet SET seal = seal_of(account, currency, amount, properties);
        UPDATE items SET seal = seal_of(id, account, content, created, properties);
        UPDATE records SET seal = seal_of(account, name, value);
        """,
    ];

    /// <summary>Brings a new or an older database up to date.</summary>
    /// <exception cref="SavedGameException">A newer version of the game has written it.</exception>
    public static void Update(Database database, IReadOnlyList<string> steps)
    {
        var seen = database.Version;
        // An equal count is fine and leaves nothing to do. A higher one means tables this list
        // does not describe, so the check comes before the first write.
        if (seen > steps.Count)
            throw new SavedGameException(
                "The saved game was written by a newer version of the game. It is left as it is; update the game to play on.");

        // The version is also the index of the next step. With two steps, a database at 0 runs
        // both, one at 1 runs just Steps[1], and one at 2 skips the loop.
        for (var step = seen; step < steps.Count; step++)
        {
            // Step and version share one transaction, and each step has its own. A failure in the
            // second step therefore leaves the first one counted, and the next start does not
            // create its tables again.
            database.InTransaction(() =>
            {
                database.Run(steps[step]);
                database.Version = step + 1;
            });
        }
    }
}
