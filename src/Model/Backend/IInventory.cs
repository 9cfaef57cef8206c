namespace Kelvo.Model.Backend;

/// <summary>What the signed-in player owns.</summary>
public interface IInventory
{
    /// <summary>Calls the handler with the current view on the next frame, then with a new view after each change.</summary>
    IDisposable Subscribe(Action<InventoryView> changed);

    /// <summary>Sends the newest view once more.</summary>
    void Refresh();

    /// <summary>No views are sent until <see cref="Resume"/>.</summary>
    void Pause();

    void Resume();
}

/// <summary>One state of an inventory. Each change makes a new one.</summary>
public sealed class InventoryView
{
    /// <summary>Amounts by currency id. Every currency of the game is there, also at 0.</summary>
    public IReadOnlyDictionary<string, long> Currencies { get; init; } = new Dictionary<string, long>();

    public IReadOnlyDictionary<string, IReadOnlyList<CurrencyProperty>> CurrencyProperties { get; init; } = new Dictionary<string, IReadOnlyList<CurrencyProperty>>();

    /// <summary>The instances of each item by content id, in the order in which the player got the first of each.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<InventoryItem>> Items { get; init; } = new Dictionary<string, IReadOnlyList<InventoryItem>>();
}

public sealed record CurrencyProperty(string Name, string Value);

/// <param name="CreatedAt">Milliseconds since 1970, UTC.</param>
public sealed record InventoryItem(long Id, long CreatedAt, IReadOnlyDictionary<string, string> Properties);
