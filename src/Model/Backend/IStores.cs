namespace Kelvo.Model.Backend;

/// <summary>What the signed-in player can buy now.</summary>
public interface IStores
{
    /// <summary>Calls the handler with the store's current view on the next frame, then after each change.</summary>
    IDisposable Subscribe(string storeId, Action<StoreView> changed);

    /// <summary>Sends the store's newest view once more.</summary>
    void Refresh(string storeId);
}

public sealed record StoreView(string StoreId, IReadOnlyList<ListingView> Listings);

/// <summary>One listing as this player sees it.</summary>
public sealed class ListingView
{
    public required string ListingId { get; init; }
    public bool Active { get; init; }

    /// <summary>How often the player may still buy it; 0 is without limit. A buyer may lower it ahead of the next view.</summary>
    public int PurchasesRemain { get; set; }

    public DateTime EndTime { get; init; } = DateTime.MaxValue;
    public IReadOnlyList<ClientData> ClientData { get; init; } = [];
}

public sealed record ClientData(string Name, string Value);
