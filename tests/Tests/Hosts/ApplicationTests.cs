/*
 * Checks how the application leaves, pauses and opens addresses. Events are raised on a headless
 * host and take effect when the world steps. Work registered with BeforeLeaving must end before
 * the application is closed or at rest, and a TaskCompletionSource lets the tests decide when that
 * happens.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests.Hosts;

public class ApplicationTests
{
    readonly HeadlessHost host = new("unused");
    readonly World world;

    public ApplicationTests() => world = new World(host, new AssetFolder("none"));

    public static TheoryData<HostEvent> Ends => [new CloseRequested(), new Terminated()];

    [Theory]
    [MemberData(nameof(Ends))]
    public void The_program_closes_when_all_last_work_is_done_even_if_some_of_it_fails(HostEvent end)
    {
        var saved = new TaskCompletionSource();
        world.Application.BeforeLeaving(() => saved.Task);
        // Fails at once while the other work is still pending, so neither the failure nor its
        // report may cut the wait short.
        world.Application.BeforeLeaving(() => throw new IOException("disk full"));

        host.Raise(end);
        world.Step();
        Assert.True(world.Application.IsClosing);
        Assert.False(world.Application.IsClosed);

        saved.SetResult();
        world.Step();
        world.Step();
        Assert.True(world.Application.IsClosed);
        Assert.Contains(host.Lines, line => line.Message.Contains("disk full"));
    }

    [Fact]
    public void Who_closes_the_window_can_be_asked_once_and_has_time_to_read_it()
    {
        // The handler that throws must not keep the next one from being asked. Its true stands for
        // a question now on the screen.
        world.Application.AskedToClose += () => throw new InvalidOperationException("no words");
        world.Application.AskedToClose += () => true;

        // Each pass first checks what the request before it has done. The first request only
        // brings up the question, and the one 0.3 seconds later comes too soon to close.
        foreach (var seconds in new[] { 0, .3, 2 })
        {
            world.Run(seconds);
            Assert.False(world.Application.IsClosing);
            host.Raise(new CloseRequested());
            world.Step();
        }
    }

    [Fact]
    public void A_minimised_game_stands_still_only_after_its_last_work_is_done()
    {
        var saved = new TaskCompletionSource();
        world.Application.BeforeLeaving(() => saved.Task);

        host.Raise(new PauseChanged(true));
        world.Step();
        Assert.False(world.Application.IsAtRest);

        saved.SetResult();
        world.Step();
        world.Step();
        Assert.True(world.Application.IsAtRest);

        // Coming back needs no further work, so a single step ends the rest.
        host.Raise(new PauseChanged(false));
        world.Step();
        Assert.False(world.Application.IsAtRest);
    }

    [Theory]
    [InlineData("https://example.com/terms?a=1", true)]
    [InlineData("http://example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("", false)]
    public void Only_web_pages_are_opened(string address, bool opens)
    {
        Assert.Equal(opens, host.OpenAddress(address));
        // A refused address must not be recorded as opened either.
        Assert.Equal(opens ? 1 : 0, host.OpenedAddresses.Count);
    }
}
