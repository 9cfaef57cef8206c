using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;
using Kelvo.Service.Calls;

namespace Kelvo.Service.Session;

/// <summary>
/// The game's end of the service. The game's frame calls <see cref="Pump"/>; whoever turns the clock by hand calls
/// <see cref="WaitUntilIdle"/> before, and every reply takes exactly one frame.
/// </summary>
public sealed class ServiceClient : IBackend, IDisposable
{
    readonly EmbeddedService service;
    readonly ServiceThread thread;
    readonly Line line;
    readonly PlayerSession session;
    readonly InventoryClient inventory;
    readonly MailClient mail;
    readonly AnnouncementsClient announcements;
    readonly EventsClient events;
    readonly StoresClient stores;
    readonly ChatClient chat;
    readonly string serviceRoute;

    Alarm alarm = new();
    DateTime lastMinute;

    internal ServiceClient(EmbeddedService service, ServiceThread thread, ClientOptions options)
    {
        this.service = service;
        this.thread = thread;
        line = new Line(thread, service.Options.LogError);
        serviceRoute = MICROSERVICES.get_route(options.CustomerId, options.RealmId, endpoint: "");
        session = new PlayerSession(this, service.SignIns, service.Options.Time, options);
        inventory = new InventoryClient(this);
        mail = new MailClient(this, service.Rules);
        announcements = new AnnouncementsClient(this, service.Rules);
        events = new EventsClient(this, service.Rules);
        stores = new StoresClient(this, service.Rules);
        chat = new ChatClient(this, service);
        Accounts = new AccountsClient(this, service.SignIns);
        Content = new ContentClient(this, service.Rules.Content);
        Stats = new StatsClient(this, service.Accounts);
    }

    public IPlayerSession Session => session;
    public IAccounts Accounts { get; }
    public IInventory Inventory => inventory;
    public IContentCatalogue Content { get; }
    public IStores Stores => stores;
    public IMailbox Mail => mail;
    public IAnnouncements Announcements => announcements;
    public ITimedEvents Events => events;
    public IPlayerStats Stats { get; }
    public IChat Chat => chat;
    public IConnectivity Connectivity { get; } = new AlwaysConnected();

    /// <summary>Who plays, as the service's thread sees it. 0 until the first sign-in.</summary>
    internal long PlayerId
    {
        get;
        set
        {
            field = value;
            alarm = new Alarm();
        }
    }

    Account Player =>
        service.Accounts.Find(PlayerId)
        ?? throw new BackendException(401, BackendException.RefusedCredentials, "nobody is signed in");

    public Task<string> Request(string route, string json) =>
        line.Ask(() =>
        {
            var endpoint = route.StartsWith(serviceRoute, StringComparison.Ordinal)
                ? service.Endpoints.Find(route[serviceRoute.Length..])
                : null;
            if (endpoint == null)
                throw new BackendException(404, BackendException.NotFound, $"{route}: nobody answers here");

            var reply = service.Desk.Answer(() => Player, endpoint, json);

            // The game waits for a view after each call that could have changed something, also when nothing did.
            if (endpoint.HasTransaction)
                inventory.ShowNextTime();
            service.ShowChanges();
            return reply;
        });

    public Task<string> GetFile(string address) =>
        Look(() => ServerStatus.IsAt(address)
            ? service.Status
            : throw new BackendException(404, BackendException.NotFound, $"there is no file {address}"));

    /// <summary>Hands the game the answers and news that are ready. Call it once a frame, on the game's main thread.</summary>
    public void Pump()
    {
        TellThatTimePasses();
        line.Pump();
    }

    /// <summary>Blocks until the service has worked out everything that it was asked.</summary>
    public void WaitUntilIdle() => thread.WaitUntilIdle();

    public void Dispose() => service.Leave(this);

    internal void SignIn() => session.Start();

    /// <summary>Has the service do something for the player; clients hear what that changes before the answer.</summary>
    internal Task<T> Ask<T>(string reason, Func<Account, T> question) => Handle(reason, () => question(Player));

    internal Task Ask(string reason, Action<Account> question) =>
        Ask(reason, player =>
        {
            question(player);
            return true;
        });

    /// <summary>
    /// Looks something up that belongs to no player and never changes. Nobody has to wait for the service for that: buttons
    /// are dead until they know what they sell.
    /// </summary>
    internal Task<T> Look<T>(Func<T> question) => line.AnswerHere(question);

    /// <summary>As <see cref="Ask{T}"/>, also when nobody is signed in.</summary>
    internal Task<T> Handle<T>(string reason, Func<T> question, Action<T>? first = null) =>
        line.Ask(
            () =>
            {
                var answer = service.Desk.Handle(reason, question);
                service.ShowChanges();
                return answer;
            },
            first);

    internal void Hear(ChatMessage message) => chat.Hear(message);

    internal void Deliver(Action news) => line.Deliver(news);

    /// <summary>On the service's thread: sends on what has changed since the last time.</summary>
    internal void ShowChanges()
    {
        if (service.Accounts.Find(PlayerId) is not { } player)
            return;

        inventory.ShowChanges(player);
        mail.ShowChanges(player);
        announcements.ShowChanges(player);
        events.ShowChanges(player);
        stores.ShowChanges(player);
    }

    /// <summary>On the service's thread: what begins or ends by the clock alone doesn't wait for a call.</summary>
    internal void PassTime()
    {
        var now = service.Clock.Now;
        if (service.Accounts.Find(PlayerId) is not { } player || !(alarm.Rings(now) || player.Mail.HasExpired))
            return;

        try
        {
            service.Desk.Handle("time passes", () =>
            {
                service.Rules.Begin(Player);
                service.Rules.Conclude(Player);
                return true;
            });
            alarm.Set(now, service.Rules.NextChange);
        }
        catch (BackendException)
        {
            // The desk has reported it. The alarm rings again in a minute.
        }
    }

    // Everything that runs by the clock begins and ends with a minute.
    void TellThatTimePasses()
    {
        var now = service.Options.Time.GetUtcNow().UtcDateTime;
        var minute = now.AddTicks(-(now.Ticks % TimeSpan.TicksPerMinute));
        if (minute == lastMinute)
            return;

        lastMinute = minute;
        _ = line.Ask(() =>
        {
            service.PassTime();
            return true;
        });
    }
}
