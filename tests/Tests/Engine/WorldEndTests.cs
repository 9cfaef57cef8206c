/*
 * Checks what becomes of awaited work, posted actions and failures when a world ends or when they
 * come from another thread. The tests hand work to MainThread, then step or dispose the world, and
 * compare happened, which the work itself fills, with the lines that reached the host.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests.Engine;

/// <summary>Work goes on after its world has ended, or fails where no world is: nobody but the log may notice.</summary>
public sealed class WorldEndTests : IDisposable
{
    readonly HeadlessHost host = new("unused");
    readonly World world;
    readonly List<string> happened = [];

    public WorldEndTests() => world = new World(host, new AssetFolder("none"));

    /// <summary>
    /// Runs after each test, also where the test has already disposed the world, so a second
    /// Dispose must be harmless.
    /// </summary>
    public void Dispose() => world.Dispose();

    [Fact]
    public void Nothing_goes_on_after_the_end()
    {
        // Completed only after the end, so that its waiter tries to go on in a world that is no
        // more. The delay and the first post are pending at that moment instead, as no frame has
        // run.
        var fromOutside = new TaskCompletionSource();
        world.MakeCurrent();
        world.MainThread.Forget(WaitFor(world.Clock.Delay(1)));
        world.MainThread.Forget(WaitFor(fromOutside.Task));
        world.MainThread.Post(() => happened.Add("posted before"));

        world.Dispose();
        fromOutside.SetResult();
        world.MainThread.Post(() => happened.Add("posted after"));

        Assert.Throws<ObjectDisposedException>(world.Step);
        Assert.Empty(happened);
        Assert.Empty(host.Lines);

        async Task WaitFor(Task task)
        {
            await task;
            happened.Add("waited");
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_fails_on_another_thread_is_one_line_and_told_to_the_worlds_own_listeners(bool hasEnded)
    {
        world.Log.Written += (_, _) => happened.Add($"told on {(World.Current == world ? "its own thread" : "another")}");
        if (hasEnded)
            world.Dispose();

        // The host has its line as soon as the thread is done, but listeners are told on the
        // world's own thread, so happened stays empty until Step. A world that has ended tells
        // them nothing.
        OnAnotherThread(() => world.MainThread.Forget(Task.FromException(new IOException("the disk is gone"))));
        Assert.Contains("the disk is gone", Assert.Single(host.Lines).Message);
        Assert.Empty(happened);

        if (!hasEnded)
            world.Step();
        Assert.Equal(hasEnded ? [] : ["told on its own thread"], happened);
    }

    [Fact]
    public void A_listener_of_the_log_that_fails_stops_nobody()
    {
        world.Log.Written += (_, _) => throw new InvalidOperationException("no screen to show it on");
        world.MainThread.Post(() => throw new IOException("the disk is gone"));
        world.Step();

        // Collection demands exactly two lines in this order: the listener's own failure is logged
        // after the first, but doesn't call the listener again, or the lines would go on.
        Assert.Collection(host.Lines,
            line => Assert.Contains("the disk is gone", line.Message),
            line => Assert.Contains("no screen to show it on", line.Message));
    }

    static void OnAnotherThread(Action action)
    {
        var thread = new Thread(() => action());
        thread.Start();
        // Waits for the thread, so that its line is there when the caller looks.
        thread.Join();
    }
}
