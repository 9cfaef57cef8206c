/*
 * Keeps one player's items in memory and writes what changed to the database in one go. The
 * constructor loads the player's rows; Add and Remove then touch only the lists, noting in added
 * and removed what the database does not know yet. Save turns these notes and each item's own
 * Changed flag into statements, then resets them. ItemNumbers, shared by the accounts of one
 * AccountBook, supplies the ids.
 */
using Kelvo.Model.Backend;
using Kelvo.Service.Storage;

namespace Kelvo.Service.Accounts;

/// <summary>The items of one player, in the order in which they came.</summary>
public sealed class Belongings
{
    readonly long account;
    readonly ServiceClock clock;
    readonly ItemNumbers numbers;
    readonly List<Item> items;
    readonly List<Item> added = [];
    readonly List<Item> removed = [];

    internal Belongings(long account, Database database, ServiceClock clock, ItemNumbers numbers)
    {
        this.account = account;
        this.clock = clock;
        this.numbers = numbers;
        items = database.Read(
            "SELECT id, content, created, properties FROM items WHERE account = $1 ORDER BY id",
            row => new Item(row.GetInt64(0), row.GetString(1), row.GetInt64(2), row.GetString(3)),
            account);
    }

    /// <summary>
    /// The live list, not a copy: whoever removes items while looping must copy it first, as
    /// Account.Clear does.
    /// </summary>
    public IReadOnlyList<Item> All => items;

    /// <summary>
    /// Save resets all that this looks at, so Account.Save has to ask before it saves the items.
    /// </summary>
    internal bool Changed => added.Count > 0 || removed.Count > 0 || items.Exists(item => item.Changed);

    /// <summary>The items whose content id begins so: "items.prowlers.".</summary>
    public IEnumerable<Item> Under(string prefix) =>
        items.Where(item => item.Content.StartsWith(prefix, StringComparison.Ordinal));

    /// <summary>The first item of this content, or none.</summary>
    public Item? Find(string content) => items.Find(item => item.Content == content);

    public Item? Find(long id) => items.Find(item => item.Id == id);

    public Item Add(string content)
    {
        var item = new Item(numbers.Next(), content, clock.EpochMilliseconds);
        items.Add(item);
        added.Add(item);
        return item;
    }

    public void Remove(Item item)
    {
        // An item added since the last Save has no row yet, so taking it out of added is enough
        // and no statement is run for it. An item that is not in the list is ignored.
        if (items.Remove(item) && !added.Remove(item))
            removed.Add(item);
    }

    internal Dictionary<string, IReadOnlyList<InventoryItem>> Show() =>
        items.GroupBy(item => item.Content).ToDictionary(
            group => group.Key, group => (IReadOnlyList<InventoryItem>)[.. group.Select(item => new InventoryItem(item.Id, item.Created, item.All))]);

    internal void Save(Database database)
    {
        foreach (var item in removed)
            database.Run("DELETE FROM items WHERE id = $1", item.Id);

        foreach (var item in added)
        {
            database.Run(
                "INSERT INTO items (id, account, content, created, properties, seal) VALUES ($1, $2, $3, $4, $5, seal_of($1, $2, $3, $4, $5))",
                item.Id, account, item.Content, item.Created, item.ToJson());
            // The INSERT has already written the properties; with the flag still set, the loop
            // below would write them again.
            item.Changed = false;
        }

        foreach (var item in items)
        {
            if (!item.Changed)
                continue;

            database.Run(
                "UPDATE items SET properties = $2, seal = seal_of(id, account, content, created, $2) WHERE id = $1", item.Id, item.ToJson());
            item.Changed = false;
        }

        added.Clear();
        removed.Clear();
    }
}

/// <summary>Gives each item of the whole database a number of its own.</summary>
sealed class ItemNumbers(Database database)
{
    /// <summary>
    /// Read once, then counted in memory: if the highest id is 41, the next item gets 42; an empty
    /// table leads to 1.
    /// </summary>
    long last = database.Read("SELECT coalesce(max(id), 0) FROM items", row => row.GetInt64(0))[0];

    public long Next() => ++last;
}
