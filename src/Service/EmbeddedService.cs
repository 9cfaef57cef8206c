using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;
using Kelvo.Service.Calls;
using Kelvo.Service.Rules;
using Kelvo.Service.Session;
using Kelvo.Service.Storage;

namespace Kelvo.Service;

/// <summary>
/// The backend of the game, in the game's own process: accounts, possessions and the rules of play, in one SQLite file.
/// </summary>
/// <remarks>Opening it reads all content and looks through the whole file, so do that while the window opens.</remarks>
public sealed class EmbeddedService : IDisposable
{
    static readonly TimeSpan backupInterval = TimeSpan.FromMinutes(10);

    readonly DataFiles files;
    readonly Database database;
    readonly ServiceThread thread;
    readonly List<ServiceClient> clients = [];
    DateTime lastBackup;

    /// <summary>Opens the service with the rules of the game.</summary>
    public EmbeddedService(ServiceOptions options) : this(options, (accounts, clock, random) => new GameRules(accounts, clock, random))
    {
    }

    /// <param name="makeRules">Makes the rules on top of the accounts, the clock and the source of chance.</param>
    public EmbeddedService(ServiceOptions options, Func<AccountBook, ServiceClock, Random, IRules> makeRules)
    {
        files = new DataFiles(options.DataFolder, options.LogError);
        database = files.Open();

        Options = options;
        Clock = new ServiceClock(options.Time);
        Status = ServerStatus.Write(options.QuestionVersion, Clock.Epoch);
        lastBackup = Clock.Now;
        Accounts = new AccountBook(database, Clock, options.Random);
        Rules = makeRules(Accounts, Clock, options.Random);
        SignIns = new SignIns(database, Accounts, Clock, Rules, options.IdentityCheck);

        new SessionEndpoints(Accounts, Clock, Rules).AddTo(Endpoints);
        Rules.AddTo(Endpoints);
        Desk = new CallDesk(database, Accounts, Clock, Rules, options.LogError);
        TidyUp();
        thread = new ServiceThread();
    }

    /// <inheritdoc cref="DataFiles.Notice"/>
    public string? Notice => files.Notice;

    internal ServiceOptions Options { get; }
    internal ServiceClock Clock { get; }
    internal AccountBook Accounts { get; }
    internal IRules Rules { get; }
    internal SignIns SignIns { get; }
    internal Endpoints Endpoints { get; } = new();
    internal CallDesk Desk { get; }

    /// <summary>The status file of this server.</summary>
    internal string Status { get; }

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
        if (Accounts.IsPlayed)
            BackUpAtOnce();
        database.Dispose();
    }

    /// <summary>Does what is due by the clock alone. Called now and then on the service's thread.</summary>
    internal void PassTime()
    {
        Clock.Advance();
        if (Accounts.IsPlayed && Clock.Now - lastBackup >= backupInterval)
        {
            lastBackup = Clock.Now;
            thread.DoInSpareTime(BackUp());
        }
        foreach (var client in clients)
            client.PassTime();
        ShowChanges();
    }

    /// <summary>Tells every client what has changed for its player.</summary>
    internal void ShowChanges()
    {
        try
        {
            foreach (var client in clients)
                client.ShowChanges();
        }
        catch (Exception error)
        {
            // What was done is done: it must not look like a failure to whoever asked for it.
            Options.LogError($"The clients could not be told what has changed. {error}");
        }
    }

    // Most damage is done while nobody plays, and then nothing at all is lost.
    void BackUpAtOnce()
    {
        var next = BackUp();
        while (next())
        {
        }
    }

    /// <summary>Earlier backups may hold an account that has been deleted since.</summary>
    Func<bool> BackUp()
    {
        TidyUp();
        var emptied = Accounts.FindEmptied();
        return files.BackUp(database, isOnlyOne: emptied.Count > 0, isKept: () => Accounts.ForgetEmptied(emptied));
    }

    void TidyUp()
    {
        try
        {
            Desk.Handle("tidy up", () =>
            {
                Accounts.EmptyClosed(id => ClientsOf(id).Any());
                Desk.ForgetOldReplies();
                return true;
            });
        }
        catch (BackendException)
        {
            // The desk has reported it, and the next start tries again. Nobody is kept from playing by it.
        }
    }

    /// <summary>The clients that play the same account, on the service's thread.</summary>
    internal IEnumerable<ServiceClient> ClientsOf(long account) => clients.Where(client => client.PlayerId == account);

    internal void Leave(ServiceClient client) => thread.Post(() => clients.Remove(client));
}
