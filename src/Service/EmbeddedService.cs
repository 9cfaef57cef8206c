using Kelvo.Service.Accounts;
using Kelvo.Service.Calls;
using Kelvo.Service.Session;
using Kelvo.Service.Storage;

namespace Kelvo.Service;

/// <summary>
/// The backend of the game, in the game's own process: accounts, possessions and the rules of play, in one SQLite file.
/// </summary>
public sealed class EmbeddedService : IDisposable
{
    readonly Database database;
    readonly ServiceThread thread = new();
    readonly List<ServiceClient> clients = [];

    /// <param name="makeRules">Makes the rules on top of the accounts, the clock and the source of chance.</param>
    public EmbeddedService(ServiceOptions options, Func<AccountBook, ServiceClock, Random, IRules> makeRules)
    {
        Directory.CreateDirectory(options.DataFolder);
        database = new Database(Path.Combine(options.DataFolder, "service.db"));
        Schema.Update(database);

        Options = options;
        Clock = new ServiceClock(options.Time);
        Accounts = new AccountBook(database, Clock, options.Random);
        Rules = makeRules(Accounts, Clock, options.Random);
        SignIns = new SignIns(database, Accounts, Clock, Rules, options.IdentityCheck);

        new SessionEndpoints(Accounts, Clock, Rules).AddTo(Endpoints);
        Rules.AddTo(Endpoints);
        Desk = new CallDesk(database, Accounts, Clock, Rules, options.LogError);
    }

    internal ServiceOptions Options { get; }
    internal ServiceClock Clock { get; }
    internal AccountBook Accounts { get; }
    internal IRules Rules { get; }
    internal SignIns SignIns { get; }
    internal Endpoints Endpoints { get; } = new();
    internal CallDesk Desk { get; }

    /// <summary>Signs a client in: with the session it has kept, else as the last player of this machine, else as a new one.</summary>
    public ServiceClient Connect(ClientOptions options)
    {
        var client = new ServiceClient(this, thread, options);
        thread.Post(() => clients.Add(client));
        client.SignIn();
        return client;
    }

    /// <summary>Finishes what was asked and closes the database.</summary>
    public void Dispose()
    {
        thread.Dispose();
        database.Dispose();
    }

    /// <summary>Tells every client what has changed for its player.</summary>
    internal void ShowChanges()
    {
        foreach (var client in clients)
            client.ShowChanges();
    }

    /// <summary>The clients that play the same account, on the service's thread.</summary>
    internal IEnumerable<ServiceClient> ClientsOf(long account) => clients.Where(client => client.PlayerId == account);

    internal void Leave(ServiceClient client) => thread.Post(() => clients.Remove(client));
}
