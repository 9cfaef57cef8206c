using System.Globalization;
using System.Runtime.InteropServices;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Hosts.Window;
using Kelvo.Model;
using Kelvo.Service.Storage;
using SkiaSharp;

namespace Kelvo;

/// <summary>The game in its window, from the first picture until it is closed.</summary>
static class PlayedGame
{
    const string Title = "The Prowle";

    // What developers try out is not to touch the game that they play.
    static readonly string folderName = GLOBAL.IS_DEVELOPMENT_BUILD ? "Kelvo Development" : "Kelvo";

    static readonly SKColor dark = new(0xFF120733);

    /// <summary>That of the game's texts.</summary>
    static readonly CultureInfo ownCulture = CultureInfo.GetCultureInfo("en-GB");

    // On a new machine it may not be there yet; unless told otherwise the system then names none at all.
    static string FolderOfPrograms =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    public static int Run(Options options, AssetFolder assets)
    {
        // Where the system names no country, all dates are written like those of the texts.
        if (CultureInfo.CurrentCulture.Name == "")
            CultureInfo.CurrentCulture = ownCulture;

        var folder = options.Data ?? Path.Combine(FolderOfPrograms, folderName);
        var host = new DesktopHost(folder, options.Address) { GameName = Title };
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => TellOfCrash(host, crash.ExceptionObject);
        try
        {
            // A game that is just closing answers nobody, and has closed by then.
            using var folderLock = Take() ?? (DataFolderLock.HandOver(folder, options.Address) ? null : Take());
            return folderLock == null ? 0 : Run(options, assets, host, folderLock);
        }
        catch (Exception error) when (error is SavedGameException or PlatformNotSupportedException)
        {
            GameWindow.Tell(Title, error.Message);

            // For whoever helps the player: the system's own words.
            if (error.InnerException is { } cause)
                host.WriteLog(LogLevel.Error, cause.Message);
            return 1;
        }

        DataFolderLock? Take() => TakeFolder(folder, isOwn: options.Data == null);
    }

    static int Run(Options options, AssetFolder assets, DesktopHost host, DataFolderLock folderLock)
    {
        var times = options.Times ? new StartTimes() : null;

        // All of these take their time, and none needs the window.
        var making = GameWorld.MakeSoon(host, assets);
        var service = Task.Run(async () => LocalBackend.Open(await making));
        using var window = new GameWindow(new WindowSettings(Title, options.Size, Background: dark));
        using var world = making.GetAwaiter().GetResult();
        world.MakeCurrent();
        world.MainThread.Forget(folderLock.Listen(address =>
        {
            world.MainThread.Post(window.Raise);
            host.Raise(new AddressOpened(address));
        }));
        window.Show(world);
        times?.Tell("the window is open");
        GameWorld.ShowSides(world);

        // The first frame needs no service, and there is something to look at while that opens.
        if (options.Scene == null)
        {
            world.Scenes.Load(GameWorld.FirstScene);
            world.Step();
            window.Draw();
            times?.Tell("the curtain is drawn");
        }

        window.SetIcon(world.Pictures.Get("icons#icon-prowle"));
        var opened = service.GetAwaiter().GetResult();
        using var backend = new LocalBackend(world, opened);
        if (opened.Notice is { } notice)
            GameWindow.Tell(Title, notice);

        // Until here nothing has begun that would have to be finished, and nobody could answer while that message is open.
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        times?.Tell("the service answers");
        times?.Follow(world);
        if (options.Scene != null)
            SingleScene.Open(world, options.Scene);
        new FrameLoop(world, host, window).Run();
        folderLock.StopListening();

        // Before the service closes, which may take a moment and listens to nobody any more.
        world.Dispose();
        return 0;

        // The game finishes what it does.
        void Close(PosixSignalContext signal)
        {
            signal.Cancel = true;
            host.Raise(new Terminated());
        }
    }

    static void TellOfCrash(DesktopHost host, object crash)
    {
        host.WriteLog(LogLevel.Error, $"The game has crashed: {crash}");
        GameWindow.Tell(Title, $"Sorry, something went wrong and the game has to close. Your saved game is kept.\nWhat happened is written in {host.LogPath}.");
    }

    static DataFolderLock? TakeFolder(string folder, bool isOwn)
    {
        try
        {
            PrivateFolder.Make(folder, isOwn);
            return DataFolderLock.Take(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw SavedGameException.OfFolder(folder, error);
        }
    }
}
