/*
 * Gives service tests a folder, a clock and a session store that outlive any single run of the
 * service. A test makes a ServiceMachine, calls Start for a service and Connect for a signed-in
 * client, and may close the service and start it again on the same files. The client only gets on
 * when it is pumped, so the extension methods in Answers pump it until a task or the first
 * inventory has arrived.
 */
using Kelvo.Model.Backend;
using Kelvo.Service;
using Kelvo.Service.Accounts;
using Kelvo.Service.Session;

namespace Kelvo.Tests.Service;

/// <summary>A machine with a data folder of its own, on which the service can be started again and again.</summary>
sealed class ServiceMachine : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("kelvo-service-").FullName;
    /// <summary>
    /// Shared by clients connected without a store of their own, so a client after a restart can
    /// read what an earlier one wrote.
    /// </summary>
    readonly SessionStore store = new();

    public TurnedClock Clock { get; } = new();
    public List<string> Errors { get; } = [];
    /// <summary>
    /// Start makes a new Random from it, so every start repeats the same sequence.
    /// </summary>
    public int Seed { get; init; } = 7;
    public IdentityCheck IdentityCheck { get; set; } = (_, _) => null;
    /// <summary>
    /// Called with what the service hands over; by default the result is a fresh SmallRules, whose
    /// counters and switches begin anew.
    /// </summary>
    public Func<AccountBook, ServiceClock, Random, IRules> Rules { get; init; } = (_, _, _) => new SmallRules();

    public string DataFile => Path.Combine(Folder, "service.db");

    public EmbeddedService Start() =>
        new(
            new ServiceOptions
            {
                DataFolder = Folder,
                Time = Clock,
                Random = new Random(Seed),
                IdentityCheck = IdentityCheck,
                LogError = Errors.Add,
            },
            Rules);

    /// <summary>A client as the game has it, already signed in.</summary>
    public ServiceClient Connect(EmbeddedService service, SessionStore? otherStore = null)
    {
        var client = service.Connect(new ClientOptions { CustomerId = "1", RealmId = "DE_1", Store = otherStore ?? store });
        // Pumps until the sign-in is through; if that fails, the exception comes out here.
        client.Session.Ready.Answer(client);
        return client;
    }

    /// <summary>
    /// The service must be closed by then. Declaring it after the machine is enough, since usings
    /// are disposed in reverse order.
    /// </summary>
    public void Dispose() => Directory.Delete(Folder, recursive: true);
}

sealed class SessionStore : Dictionary<string, string>, ISessionStore
{
    /// <summary>
    /// A missing key gives null, where the dictionary's indexer would throw.
    /// </summary>
    public string? Read(string key) => this.GetValueOrDefault(key);

    public void Write(string key, string value) => this[key] = value;
}

/// <summary>Time that passes only when a test says so.</summary>
sealed class TurnedClock : TimeProvider
{
    public DateTimeOffset Now { get; set; } = new(2026, 3, 4, 10, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Only the time of day is replaced. Timers and timestamps of the base class still follow the
    /// system.
    /// </summary>
    public override DateTimeOffset GetUtcNow() => Now;
}

static class Answers
{
    /// <summary>Lets frames pass until the answer is there.</summary>
    public static T Answer<T>(this Task<T> task, ServiceClient client)
    {
        ((Task)task).Answer(client);
        // The cast above picks the overload for plain tasks; without it this method would call
        // itself forever. A failed task has already thrown there.
        return task.Result;
    }

    public static void Answer(this Task task, ServiceClient client)
    {
        while (!task.IsCompleted)
        {
            client.WaitUntilIdle();
            client.Pump();
        }
        // Rethrows the task's own exception, not an AggregateException, so tests can check for its
        // type.
        task.GetAwaiter().GetResult();
    }

    /// <summary>Calls the game's cloud service.</summary>
    public static string Call(this ServiceClient client, string endpoint, string arguments = "{}") =>
        client.Send(endpoint, arguments).Answer(client);

    /// <summary>
    /// Returns without pumping, so several calls can be under way at once. The realm in the path is
    /// the one Connect uses.
    /// </summary>
    public static Task<string> Send(this ServiceClient client, string endpoint, string arguments = "{}") =>
        client.Request($"/basic/1.DE_1.micro_KelvoMicroservice/{endpoint}", arguments);

    public static InventoryView Inventory(this ServiceClient client)
    {
        InventoryView? seen = null;
        using var subscription = client.Inventory.Subscribe(view => seen = view);
        while (seen == null)
        {
            client.WaitUntilIdle();
            client.Pump();
        }
        // The subscription ends here, so the caller holds the first view received and needs a new
        // call to see later changes.
        return seen;
    }
}
