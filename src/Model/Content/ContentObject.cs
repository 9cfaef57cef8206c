using System.Text.Json.Serialization;

namespace Kelvo.Model.Content;

/// <summary>Something that designers tune and that game and service both read, known everywhere by its id.</summary>
public abstract class ContentObject
{
    [JsonPropertyName("id")]
    public string Id { get; set; } = "";

    /// <summary>Attaches the objects that this one offers directly and not just by their ids. Called once, when all content is read.</summary>
    public virtual void ResolveLinks(Func<string, ContentObject?> find)
    {
    }
}

/// <summary>A currency of the wallet: the player holds one amount of it.</summary>
public class CurrencyContent : ContentObject;

/// <summary>An item of the inventory: the player holds any number of instances, each with its own properties.</summary>
public class ItemContent : ContentObject;

/// <summary>A shop counter: the listings that are sold together.</summary>
public class StoreContent : ContentObject
{
    public List<ContentRef<ListingContent>> listings = [];
}
