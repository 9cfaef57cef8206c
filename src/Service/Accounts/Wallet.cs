using Kelvo.Model.Backend;
using Kelvo.Service.Storage;

namespace Kelvo.Service.Accounts;

/// <summary>
/// The currencies of one player. No amount is ever below 0, and every change is written to a log whose sum is the amount.
/// </summary>
public sealed class Wallet
{
    readonly long account;
    readonly ServiceClock clock;
    readonly Dictionary<string, long> amounts = [];
    readonly Dictionary<string, TextProperties> properties = [];
    readonly List<(string Currency, long Change)> changes = [];

    internal Wallet(long account, Database database, ServiceClock clock)
    {
        this.account = account;
        this.clock = clock;
        var rows = database.Read(
            "SELECT currency, amount, properties FROM wallet WHERE account = $1 ORDER BY currency",
            row => (Currency: row.GetString(0), Amount: row.GetInt64(1), Properties: row.GetString(2)),
            account);
        foreach (var row in rows)
        {
            amounts.Add(row.Currency, row.Amount);
            properties.Add(row.Currency, new TextProperties(row.Properties));
        }
    }

    /// <summary>The currencies that this wallet knows, also those it has nothing of.</summary>
    public IReadOnlyCollection<string> Currencies => amounts.Keys;

    /// <summary>How much there is of a currency.</summary>
    public long this[string currency] => amounts.GetValueOrDefault(currency);

    internal bool Changed => properties.Values.Any(each => each.Changed);

    public bool Has(string currency, long amount) => this[currency] >= amount;

    /// <summary>Takes the whole amount, or nothing when there is not enough.</summary>
    public bool TryTake(string currency, long amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        if (!Has(currency, amount))
            return false;

        Change(currency, -amount);
        return true;
    }

    /// <summary>Takes whatever there is, and gives how much that was.</summary>
    public long TakeAll(string currency)
    {
        var amount = this[currency];
        Change(currency, -amount);
        return amount;
    }

    /// <summary>Adds to a currency. With 0 it makes sure that the game is shown the currency at all.</summary>
    public void Add(string currency, long amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        Change(currency, amount);
    }

    /// <summary>What is remembered about a currency beside its amount.</summary>
    public TextProperties PropertiesOf(string currency)
    {
        if (!properties.TryGetValue(currency, out var found))
        {
            properties.Add(currency, found = new TextProperties { Changed = true });
            amounts.Add(currency, 0);
        }
        return found;
    }

    internal Dictionary<string, long> ShowAmounts() => new(amounts);

    internal Dictionary<string, IReadOnlyList<CurrencyProperty>> ShowProperties() =>
        properties.Where(each => each.Value.List.Count > 0).ToDictionary(each => each.Key, each => each.Value.List);

    internal void Save(Database database, string reason)
    {
        foreach (var (currency, change) in changes)
        {
            database.Run(
                "INSERT INTO wallet_changes (account, currency, change, reason, time) VALUES ($1, $2, $3, $4, $5)",
                account, currency, change, reason, clock.Epoch);
        }
        changes.Clear();

        foreach (var (currency, about) in properties)
        {
            if (!about.Changed)
                continue;

            database.Run(
                """
                INSERT INTO wallet (account, currency, amount, properties, seal) VALUES ($1, $2, $3, $4, seal_of($1, $2, $3, $4))
                ON CONFLICT DO UPDATE SET amount = excluded.amount, properties = excluded.properties, seal = excluded.seal
                """,
                account, currency, amounts[currency], about.ToJson());
            about.Changed = false;
        }
    }

    void Change(string currency, long change)
    {
        // The row of the currency holds both, so either change writes it.
        var about = PropertiesOf(currency);
        if (change == 0)
            return;

        amounts[currency] = checked(amounts[currency] + change);
        changes.Add((currency, change));
        about.Changed = true;
    }
}
