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
    readonly Dictionary<string, Purse> purses;
    readonly List<(string Currency, long Change)> changes = [];

    internal Wallet(long account, Database database, ServiceClock clock)
    {
        this.account = account;
        this.clock = clock;
        purses = database.Read(
            "SELECT currency, amount, properties FROM wallet WHERE account = $1 ORDER BY currency",
            row => (Currency: row.GetString(0), Purse: new Purse(row.GetString(2)) { Amount = row.GetInt64(1) }),
            account).ToDictionary(row => row.Currency, row => row.Purse);
    }

    /// <summary>The currencies that this wallet knows, also those it has nothing of.</summary>
    public IReadOnlyCollection<string> Currencies => purses.Keys;

    /// <summary>How much there is of a currency.</summary>
    public long this[string currency] => purses.TryGetValue(currency, out var purse) ? purse.Amount : 0;

    internal bool Changed => changes.Count > 0 || purses.Values.Any(purse => purse.Changed);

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
    public TextProperties PropertiesOf(string currency) => PurseOf(currency);

    internal void Show(InventoryView view)
    {
        foreach (var (currency, purse) in purses)
        {
            view.Currencies.Add(currency, purse.Amount);
            if (purse.All.Count > 0)
                view.CurrencyProperties.Add(currency, [.. purse.All.Select(each => new CurrencyProperty(each.Key, each.Value))]);
        }
    }

    internal void Save(Database database, string reason)
    {
        foreach (var (currency, change) in changes)
        {
            database.Run(
                "INSERT INTO wallet_changes (account, currency, change, reason, time) VALUES ($1, $2, $3, $4, $5)",
                account, currency, change, reason, clock.Epoch);
        }
        changes.Clear();

        foreach (var (currency, purse) in purses)
        {
            if (!purse.Changed)
                continue;

            database.Run(
                "INSERT OR REPLACE INTO wallet (account, currency, amount, properties) VALUES ($1, $2, $3, $4)",
                account, currency, purse.Amount, purse.ToJson());
            purse.Changed = false;
        }
    }

    void Change(string currency, long change)
    {
        var purse = PurseOf(currency);
        if (change == 0)
            return;

        purse.Amount = checked(purse.Amount + change);
        purse.Changed = true;
        changes.Add((currency, change));
    }

    Purse PurseOf(string currency)
    {
        if (!purses.TryGetValue(currency, out var purse))
            purses.Add(currency, purse = new Purse("") { Changed = true });
        return purse;
    }

    sealed class Purse(string properties) : TextProperties(properties)
    {
        public long Amount { get; set; }
    }
}
