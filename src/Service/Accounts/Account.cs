using Kelvo.Model.Backend;
using Kelvo.Service.Storage;

namespace Kelvo.Service.Accounts;

/// <summary>One player. What a call changes here is kept as a whole when the call succeeds, and forgotten when it fails.</summary>
public sealed class Account
{
    internal Account(long id, Database database, ServiceClock clock, ItemNumbers numbers)
    {
        Id = id;
        Wallet = new Wallet(id, database, clock);
        Items = new Belongings(id, database, clock, numbers);
        Records = new Records(id, database);
        Mail = new Mailbox(Records, clock);
        Document = new PlayerDocument(id, database, Records);
    }

    public long Id { get; }
    public Wallet Wallet { get; }
    public Belongings Items { get; }
    public Records Records { get; }
    public Mailbox Mail { get; }
    public PlayerDocument Document { get; }

    /// <summary>Another object for each state of wallet and items, so that clients can be told what is new.</summary>
    internal object InventoryState { get; private set; } = new();

    /// <summary>Takes everything away, so that the player can be set up anew.</summary>
    internal void Clear()
    {
        foreach (var currency in Wallet.Currencies)
        {
            Wallet.TakeAll(currency);
            Wallet.PropertiesOf(currency).Clear();
        }
        foreach (var item in Items.All.ToArray())
            Items.Remove(item);
        Records.Clear();
        Document.Clear();
    }

    internal InventoryView ShowInventory() =>
        new()
        {
            Currencies = Wallet.ShowAmounts(),
            CurrencyProperties = Wallet.ShowProperties(),
            Items = Items.Show(),
        };

    internal void Save(Database database, string reason)
    {
        if (Wallet.Changed || Items.Changed)
            InventoryState = new object();
        Wallet.Save(database, reason);
        Items.Save(database);
        Records.Save(database);
        Document.Save(database);
    }
}
