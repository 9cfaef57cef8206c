namespace Kelvo.Model.Backend;

/// <summary>Small texts kept for each player under a key.</summary>
public interface IPlayerStats
{
    /// <summary>Reads what a domain such as "game" shows to everybody about a player.</summary>
    Task<IReadOnlyDictionary<string, string>> GetPublic(string domain, long playerId);

    /// <summary>Writes a stat that only the signed-in player and the backend see.</summary>
    Task SetPrivate(string key, string value);
}
