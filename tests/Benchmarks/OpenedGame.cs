using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Benchmarks;

/// <summary>The game with its service in an ordinary window, on a machine of its own, which is left with it.</summary>
class OpenedGame : IDisposable
{
    const int MostFrames = 20_000;

    readonly HeadlessHost host = new(Directory.CreateTempSubdirectory("kelvo-benchmark-").FullName);
    readonly LocalBackend service;

    public OpenedGame()
    {
        World = GameWorld.Make(host, AssetFolder.OfProgram());
        World.Screen.Resize(607, 1080);
        service = new LocalBackend(World);
    }

    public World World { get; }

    public DateTimeOffset Now { set => host.Now = value; }

    /// <param name="afterEach">Called after each frame, such as to draw it.</param>
    /// <returns>How many seconds of the game that took.</returns>
    public double StepUntil(Func<bool> condition, Action? afterEach = null)
    {
        var first = World.Clock.FrameNumber;
        while (!condition())
        {
            World.Step();
            afterEach?.Invoke();
            if (World.Clock.FrameNumber - first > MostFrames)
                throw new InvalidOperationException("The game does not go on");
        }

        return (World.Clock.FrameNumber - first) * Clock.StepSeconds;
    }

    public void Dispose()
    {
        World.Dispose();
        service.Dispose();
        Directory.Delete(host.DataFolder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
