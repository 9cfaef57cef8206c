using System.Runtime.InteropServices;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Hosts.Window;
using Kelvo.Service;
using Kelvo.Service.Storage;

namespace Kelvo;

/// <summary>The game in its window, from the first picture until it is closed.</summary>
static class PlayedGame
{
    const string Title = "Kelvo";

    public static int Run(Options options, AssetFolder assets)
    {
        var times = options.Times ? new StartTimes() : null;
        var folder = options.Data ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), Title);
        using var folderLock = DataFolderLock.Take(folder);
        if (folderLock == null)
        {
            DataFolderLock.HandOver(folder, options.Address);
            return 0;
        }

        var host = new DesktopHost(folder, options.Address);
        var world = GameWorld.Make(host, assets);

        // Both take their time, and neither needs the other.
        var service = Task.Run(() => LocalBackend.Open(world));
        using var window = new GameWindow(new WindowSettings(Title, options.Size));
        world.MainThread.Forget(folderLock.Listen(address =>
        {
            world.MainThread.Post(window.Raise);
            host.Raise(new AddressOpened(address));
        }));
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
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
        if (Take(service, window) is not { } opened)
            return 1;

        using var backend = new LocalBackend(world, opened);
        times?.Tell("the service answers");
        times?.Follow(world);
        if (options.Scene != null)
            SingleScene.Open(world, options.Scene);
        new FrameLoop(world, host, window).Run();
        world.Sounds.Close();
        return 0;

        // The game finishes what it does, as if its window had been closed.
        void Close(PosixSignalContext signal)
        {
            signal.Cancel = true;
            host.Raise(new CloseRequested());
        }
    }

    static EmbeddedService? Take(Task<EmbeddedService> service, GameWindow window)
    {
        try
        {
            return service.GetAwaiter().GetResult();
        }
        catch (SavedGameException error)
        {
            window.Tell(error.Message);
            return null;
        }
    }
}
