namespace Kelvo.Model.Backend;

/// <summary>
/// Everything that the game asks of its backend: the player's session and possessions, the content catalogue,
/// the stores, messages, and the game's own cloud service behind <see cref="Request"/>.
/// </summary>
/// <remarks>
/// The game calls it on its main thread and is answered there, never in the frame of the call. What a call changes
/// (inventory, mail, events, stores) reaches the subscribers before the call's own reply, in the order of the changes.
/// </remarks>
public interface IBackend
{
    IPlayerSession Session { get; }
    IAccounts Accounts { get; }
    IInventory Inventory { get; }
    IContentCatalogue Content { get; }
    IStores Stores { get; }
    IMailbox Mail { get; }
    IAnnouncements Announcements { get; }
    ITimedEvents Events { get; }
    IPlayerStats Stats { get; }
    IChat Chat { get; }
    IConnectivity Connectivity { get; }

    /// <summary>
    /// Sends a request of the signed-in player to a route such as
    /// "/basic/{customer}.{realm}.micro_KelvoMicroservice/on_init" and gives the body of the reply.
    /// </summary>
    /// <exception cref="BackendException">The request never got an answer, or the service failed.</exception>
    Task<string> Request(string route, string json);

    /// <summary>
    /// Fetches a file that is there for everybody, such as the server's status "info-prod.json". It needs no player,
    /// so it can be asked for before the session is ready.
    /// </summary>
    /// <exception cref="BackendException">There is no such file, or the backend can't be reached.</exception>
    Task<string> GetFile(string address);
}
