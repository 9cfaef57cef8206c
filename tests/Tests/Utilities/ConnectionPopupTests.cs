/*
 * Drives the connection popup of a loaded scene through its static delegate and lets time pass
 * with World.Run. The constructor loads the scene, finds the popup's node and counts timeouts.
 * State and Reported then show the animation state and the queued analytics events. Dispose
 * destroys the popup and checks that it has let go of the delegate.
 */
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Game;
using static Kelvo.Game.NO_CONNECTION_POPUP.SHOW_TYPE;

namespace Kelvo.Tests.Utilities;

public sealed class ConnectionPopupTests : GameTest
{
    readonly Node node;
    int timeouts;

    public ConnectionPopupTests() : base(withAssets: true)
    {
        World.Scenes.Load("Assets/Scenes/Popups/NoConnection");
        World.Step();
        node = World.Scenes.Active.Roots[0].Children[0];
        NO_CONNECTION_POPUP.on_timeout.add(() => timeouts++);
    }

    /// <summary>
    /// An inactive node gives "", which sets a closed popup apart from a waiting one in state
    /// "Off".
    /// </summary>
    string State => node.ActiveSelf ? node.Get<Animator>()!.Current().Name : "";

    IEnumerable<string> Reported => F2P_ANALYTICS_MANAGER.queued_events
        .Select(each => $"{each.event_name} {each.parameters["disconnectionTime"]} {each.parameters["disconnectionReason"]}");

    public override void Dispose()
    {
        // The delegate is static and outlives the test, so a popup still listening would hear the
        // calls of the next one. The base class goes last because the step needs its world.
        node.Destroy();
        World.Step();
        Assert.False(NO_CONNECTION_POPUP.show_or_hide_delegate.is_heard);
        base.Dispose();
    }

    [Fact]
    public void A_wait_that_ends_in_time_is_never_seen_nor_in_the_way()
    {
        // The 5 is a delay in seconds: after 4.9 the popup is active but still "Off".
        Raise(SHOW, 5);
        World.Run(4.9f);
        Assert.Equal("Off", State);

        Raise(HIDE, 0);
        World.Run(20);
        Assert.Equal("Off", State);
        // The waiting popup must not catch touches either.
        Assert.Null(World.NodeAt(default));
        Assert.Empty(Reported);
    }

    [Fact]
    public void A_long_wait_is_shown_for_ten_seconds_and_tells_once_that_it_gave_up()
    {
        Raise(SHOW, 5);
        World.Run(5);
        Assert.Equal("Appear", State);
        // After 5 + 9.9 seconds the popup is still on; the next second takes it past its ten and
        // closes it.
        World.Run(9.9f);
        Assert.Equal("On", State);

        World.Run(1);
        Assert.False(node.ActiveSelf);
        // A late error with a timeout of its own must not raise the count to two.
        Raise(ERROR, 1);
        World.Run(2);
        Assert.Equal(1, timeouts);
        Assert.Empty(Reported);
    }

    [Fact]
    public void An_error_stays_until_the_network_is_back()
    {
        Raise(ERROR, NO_CONNECTION_POPUP.NO_TIMEOUT);
        World.Run(60);
        Assert.Equal("On", State);

        Raise(HIDE, 0);
        Assert.Equal("Disappear", State);
        World.Run(1);
        Assert.False(node.ActiveSelf);
        // The time is in milliseconds from the error to HIDE: 60 seconds give 60000, without the
        // second of fading out.
        Assert.Equal(["wifiDisconnect 60000 HIDE"], Reported);
    }

    static void Raise(NO_CONNECTION_POPUP.SHOW_TYPE type, float seconds) => NO_CONNECTION_POPUP.show_or_hide_delegate.raise!(type, seconds);
}
