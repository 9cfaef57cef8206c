using System.Security.Cryptography;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Service;
using Kelvo.Service.Accounts;
using Kelvo.Service.Session;

namespace Kelvo;

/// <summary>Runs the service in the game's own process and has it answer at the beginning of each frame.</summary>
public sealed class LocalBackend : IDisposable
{
    readonly World world;
    readonly EmbeddedService service;

    public LocalBackend(World world) : this(world, Open(world))
    {
    }

    public LocalBackend(World world, EmbeddedService service)
    {
        this.world = world;
        this.service = service;
        BACKEND.api = Client = Connect(new SessionStore());
        world.MainThread.Post(Answer);
    }

    public ServiceClient Client { get; }

    /// <summary>Opens the service alone. This takes a moment, and any thread can do it.</summary>
    /// <param name="identify">Asks outside services who the player is, where there are any.</param>
    public static EmbeddedService Open(World world, IdentityCheck? identify = null) =>
        new(new ServiceOptions
        {
            DataFolder = world.Host.DataFolder,
            Time = new HostTime(world.Host),
            Random = new Random(world.Host.Seed),
            IdentityCheck = identify ?? ((_, _) => null),
            QuestionVersion = VersionOfQuestions(world.Assets),
            LogError = world.Log.Error,
        });

    /// <summary>Signs another client in, as if it ran on another device.</summary>
    public ServiceClient Connect(ISessionStore store) =>
        service.Connect(new ClientOptions { CustomerId = BACKEND_CONSTANTS.CID, RealmId = BACKEND_CONSTANTS.PRODUCTION_REALM, Store = store });

    public void Dispose() => service.Dispose();

    // A machine without a real clock has the service's answers always one frame later, however slow it is.
    void Answer()
    {
        if (world.Host is HeadlessHost)
            Client.WaitUntilIdle();

        Client.Pump();
        world.MainThread.Post(Answer);
    }

    // Any change makes it another bank, and the game then takes up what is new.
    static string VersionOfQuestions(AssetFolder assets) =>
        string.Concat(assets.AddressesIn("Questions", ".csv").Select(
            bank => Convert.ToHexString(MD5.HashData(File.ReadAllBytes(assets.Find(bank, ".csv")!)))));

    sealed class HostTime(Host host) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => host.UtcNow;
    }
}
