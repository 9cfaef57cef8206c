using System.Runtime.InteropServices;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Hosts.Window;

namespace Kelvo;

/// <summary>The game in its window, from the first picture until it is closed.</summary>
static class PlayedGame
{
    const string Title = "Kelvo";
    const string FirstScene = "Assets/Scenes/Intro";

    public static int Run(Options options, AssetFolder assets)
    {
        var folder = options.Data ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), Title);
        using var folderLock = DataFolderLock.Take(folder);
        if (folderLock == null)
        {
            DataFolderLock.HandOver(folder, options.Address);
            return 0;
        }

        var host = new DesktopHost(folder, options.Address);
        using var window = new GameWindow(new WindowSettings(Title, options.Size));
        var world = GameWorld.Make(host, assets);
        world.MainThread.Forget(folderLock.Listen(address =>
        {
            world.MainThread.Post(window.Raise);
            if (address != "")
                host.Raise(new AddressOpened(address));
        }));
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        window.Show(world);
        GameWorld.ShowSides(world);
        if (world.Pictures.Find("app-icon") is { } icon)
            window.SetIcon(icon);
        using var backend = new LocalBackend(world);
        world.Scenes.Load(options.Scene ?? FirstScene);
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
}
