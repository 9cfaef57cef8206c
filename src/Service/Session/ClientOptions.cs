namespace Kelvo.Service.Session;

public sealed class ClientOptions
{
    /// <summary>The settings of the build that name the customer and the realm.</summary>
    public required string CustomerId { get; init; }

    public required string RealmId { get; init; }

    public required ISessionStore Store { get; init; }
}

/// <summary>Where a client keeps its session between two starts. Used on the game's main thread.</summary>
public interface ISessionStore
{
    string? Read(string key);

    void Write(string key, string value);
}
