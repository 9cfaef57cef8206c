namespace Kelvo.Service.Accounts;

/// <summary>One thing that a player owns, with what is remembered about it.</summary>
public sealed class Item : TextProperties
{
    internal Item(long id, string content, long created, string properties = "") : base(properties)
    {
        Id = id;
        Content = content;
        Created = created;
    }

    public long Id { get; }

    /// <summary>The id of the content that it is an instance of: "items.prowlers.Drusk".</summary>
    public string Content { get; }

    /// <summary>Milliseconds since 1970.</summary>
    public long Created { get; }
}
