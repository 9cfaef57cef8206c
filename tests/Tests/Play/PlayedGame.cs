using System.Globalization;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Service;
using Kelvo.Service.Accounts;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Play;

/// <summary>
/// The whole game with its own service, on a machine without a window. It is played by what its screen offers, and time
/// passes as fast as it can. Whatever would stop or annoy a player fails the test at once: see <see cref="Watch"/>.
/// </summary>
sealed partial class PlayedGame : IDisposable
{
    const int LookEvery = Clock.StepsPerSecond / 6;

    // An advert lasts ten.
    const double LongestStandstill = 11;

    readonly HeadlessHost host;
    readonly Random player;
    readonly bool cheats;
    EmbeddedService embedded = null!;
    LocalBackend service = null!;
    Eyes eyes = null!;
    long lastSeenPressable;
    long crashesAt = long.MaxValue;

    PlayedGame(int seed, bool cheats)
    {
        this.cheats = cheats;
        host = new HeadlessHost(Directory.CreateTempSubdirectory("kelvo-play-").FullName, seed, DrawingCache.Folder);
        player = new Random(seed);
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-GB");
        Start();
    }

    public World World { get; private set; } = null!;

    /// <summary>What lies between the game and its service; calls can get lost there.</summary>
    public WatchedBackend Connection { get; private set; } = null!;

    /// <summary>The game may report errors, because the test makes some.</summary>
    public bool MakesTrouble { get; set; }

    /// <summary>Which part of the calls gets lost, and of the replies.</summary>
    public double LostShare { get; set; }

    /// <summary>Starts the game for the first time. Another seed brings other questions and another pace.</summary>
    /// <param name="cheats">Whether the player uses what developers have, in a build that has it.</param>
    public static PlayedGame OnANewMachine(int seed = 1, bool cheats = false) => new(seed, cheats);

    /// <summary>Closes the window, unless the player has left already, and opens the game once more.</summary>
    public void StartAgain()
    {
        // Whatever there is to ask.
        for (var click = 0; click < 2 && !World.Application.IsClosing; click++)
        {
            CloseWindow();
            Wait(World.Application.IsClosing ? 0 : 1.5);
        }

        WaitUntil(() => World.Application.IsClosed, "the game to close", 5);
        End();
        Start();
    }

    /// <summary>Unless there is something to ask first.</summary>
    public void CloseWindow()
    {
        host.Raise(new CloseRequested());
        Step();
    }

    /// <summary>The process ends in the middle of whatever it does, and is started again.</summary>
    /// <param name="meanwhile">What happens to its files before that.</param>
    public void CrashAndStartAgain(Action? meanwhile = null)
    {
        crashesAt = long.MaxValue;
        End();
        meanwhile?.Invoke();
        Start();
    }

    public void Give(Action<Account> gift)
    {
        var isGiven = false;
        World.MainThread.Post(() => World.MainThread.Forget(GiveNow()));
        WaitUntil(() => isGiven, "the gift");

        async Task GiveNow()
        {
            await embedded.Give(service, gift);
            isGiven = true;
        }
    }

    /// <summary>The game comes back to life later that day, when there is energy again.</summary>
    public void Rest() => host.Now += TimeSpan.FromHours(3);

    /// <summary>Plays one round after another until the process ends, and starts it again.</summary>
    public void PlayUntilItCrashes(double seconds) => PlayUntilItCrashes(seconds, () => PlayCashBuilder(rightShare: .5));

    public void PlayUntilItCrashes(double seconds, Action playRound)
    {
        crashesAt = World.Clock.FrameNumber + (long)(seconds * Clock.StepsPerSecond);
        try
        {
            while (true)
                playRound();
        }
        catch (CrashException)
        {
            CrashAndStartAgain();
        }
    }

    public void Dispose()
    {
        End();

        // A game that crashed may still be writing down what the player did.
        SpinWait.SpinUntil(DeleteDataFolder, TimeSpan.FromSeconds(5));
    }

    void End()
    {
        World.Dispose();
        service.Dispose();
    }

    bool DeleteDataFolder()
    {
        try
        {
            Directory.Delete(host.DataFolder, recursive: true);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    void Start()
    {
        World = GameWorld.Make(host, AssetFolder.OfProgram());
        if (!cheats)
            CHEAT_MANAGER.switch_off();
        embedded = LocalBackend.Open(World);
        service = new LocalBackend(World, embedded);
        BACKEND.api = Connection = new WatchedBackend(BACKEND.api) { GetsLost = () => player.NextDouble() < LostShare };
        eyes = new Eyes(World);
        lastSeenPressable = 0;
        World.Scenes.Load(GameWorld.FirstScene);
    }

    void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            World.Step();
            if (World.Clock.FrameNumber >= crashesAt)
                throw new CrashException();
            if (World.Clock.FrameNumber % LookEvery == 0)
                Watch();
        }
    }

    void Watch()
    {
        WatchLessons();
        if (eyes.Pressables.Any() || (MakesTrouble && eyes.Reads("Waiting for the connection")))
            lastSeenPressable = World.Clock.FrameNumber;
        else if (World.Clock.FrameNumber - lastSeenPressable > LongestStandstill * Clock.StepsPerSecond)
            throw Fault($"Nothing could be pressed for {LongestStandstill} seconds");
        if (!MakesTrouble && host.Lines.Any(line => line.Level == LogLevel.Error))
            throw Fault("The game reports an error");
    }

    sealed class CrashException : Exception;
}
