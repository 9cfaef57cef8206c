using Kelvo.Game;
using Kelvo.Model.Player;
using Kelvo.Service;
using Kelvo.Service.Accounts;

namespace Kelvo.Tests.Data;

/// <summary>For tests of what the game does with its backend: the real service answers, one frame after it was asked.</summary>
public abstract class SessionTest : GameTest
{
    readonly EmbeddedService embedded;
    readonly LocalBackend service;

    protected SessionTest(bool withAssets = false) : base(withAssets)
    {
        embedded = LocalBackend.Open(World, (provider, token) => Identify(token));
        service = new LocalBackend(World, embedded);
        BACKEND.api = Backend = new WatchedBackend(service.Client);
    }

    private protected WatchedBackend Backend { get; }

    protected LocalBackend Service => service;

    protected static KELVO_SAVE_MANAGER SaveManager => KELVO_SAVE_MANAGER.get();

    protected static USER_DATA Document => SaveManager.user_data;

    protected IEnumerable<string> Errors => Host.Lines.Where(line => line.Level == Kelvo.Engine.LogLevel.Error).Select(line => line.Message);

    /// <summary>Whom an outside service knows by this token; here there is none.</summary>
    protected virtual string? Identify(string token) => null;

    /// <summary>Starts as the program does: device record, session, player's document.</summary>
    protected void SignIn()
    {
        StartSession();
        Finish(BACKEND_MANAGER.get().get_api_async());
        Finish(SaveManager.load_user_data_async());
        Backend.Requests.Clear();
    }

    /// <summary>Begins to sign in. From here on the test runs as the game does, which goes on with its frames after each await.</summary>
    protected void StartSession()
    {
        World.MakeCurrent();
        KELVO_SAVE_MANAGER.init();
        BACKEND_MANAGER.init(_ => { }, _ => { });
    }

    protected void Step(int frames = 1) => World.Step(frames);

    private protected void Give(Action<Account> gift) => Finish(embedded.Give(service, gift));

    /// <summary>Lets frames pass until the work is done.</summary>
    protected void Finish(Task work)
    {
        for (var frame = 0; !work.IsCompleted; frame++)
        {
            Assert.True(frame < 3600, "It takes longer than a minute");
            Step();
        }

        work.GetAwaiter().GetResult();
    }

    protected T Finish<T>(Task<T> work)
    {
        Finish((Task)work);
        return work.Result;
    }

    public override void Dispose()
    {
        base.Dispose();
        service.Dispose();
        GC.SuppressFinalize(this);
    }
}
