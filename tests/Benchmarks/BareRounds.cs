using System.Diagnostics;
using Kelvo.Model.Content;
using Kelvo.Service.Storage;

namespace Kelvo.Benchmarks;

/// <summary>
/// Writes the rows that the service writes for a cash builder, one transaction for its start and one for its end, and
/// does nothing else. The rows are copies of those the service has left, with other figures each time.
/// </summary>
sealed class BareRounds(Database database)
{
    readonly long account = database.Read("SELECT id FROM accounts", row => row.GetInt64(0))[0];

    readonly (long Id, string Properties) round = database.Read(
        "SELECT id, properties FROM items WHERE content = $1", row => (row.GetInt64(0), row.GetString(1)), CASH_BUILDER_CONTENT.ITEM_ID)[0];

    readonly List<(string Name, string Value)> records = database.Read(
        "SELECT name, value FROM records WHERE name IN ('Deeds', 'SettledCashBuilder', 'Standing')",
        row => (row.GetString(0), row.GetString(1)));

    readonly List<string> replies = database.Read("SELECT reply FROM replies ORDER BY id DESC LIMIT 2", row => row.GetString(0));

    int figure = 100_000;

    public double CountPerSecond(int rounds)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < rounds; i++)
        {
            database.InTransaction(Start);
            database.InTransaction(Settle);
        }
        return rounds / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    void Start()
    {
        Change(CURRENCIES.ENERGY_ID);
        WriteRound();
        Reply(replies[1]);
    }

    void Settle()
    {
        Change(CURRENCIES.CASH_ID);
        Change(CURRENCIES.PLAYER_XP_ID);
        WriteRound();
        foreach (var (name, value) in records)
            database.Run("UPDATE records SET value = $3 WHERE account = $1 AND name = $2", account, name, Vary(value));
        Reply(replies[0]);
    }

    void Change(string currency)
    {
        database.Run(
            "INSERT INTO wallet_changes (account, currency, change, reason, time) VALUES ($1, $2, $3, $4, $5)",
            account, currency, figure, "energy_cash_builder_apply_results_with_params", figure);
        database.Run("UPDATE wallet SET amount = $3 WHERE account = $1 AND currency = $2", account, currency, ++figure);
    }

    void WriteRound() => database.Run("UPDATE items SET properties = $2 WHERE id = $1", round.Id, Vary(round.Properties));

    void Reply(string reply) => database.Run(
        "INSERT INTO replies (account, transaction_id, reply, time) VALUES ($1, $2, $3, $4)",
        account, Guid.NewGuid().ToString(), reply, ++figure);

    // SQLite leaves a page alone when nothing on it differs, so the copies must.
    string Vary(string text) => text[..^6] + ++figure;
}
