/*
 * Checks CLOCKWORK, which runs an action on entering a state and moves on to the next state after
 * a delay. The constructor wires a small machine whose actions write into done, so a test compares
 * that list with the order it expects. Time passes for the clockwork only through Step, which
 * advances it together with the world.
 */
using Kelvo.Game;

namespace Kelvo.Tests.Gameplay;

public class ClockworkTests : GameTest
{
    readonly List<string> done = [];
    readonly CLOCKWORK<State> clockwork;
    bool isTimeUp;

    public ClockworkTests()
    {
        // The last argument decides which states may still be entered: all of them at first, but
        // only Ending and Waiting once isTimeUp is set.
        clockwork = new CLOCKWORK<State>(State.Waiting, State.Pausing, state => !isTimeUp || state is State.Ending or State.Waiting)
            .on(State.Asking, () => done.Add("ask"), then: State.Revealing, after: 1)
            .on(State.Revealing, () => done.Add("reveal"), then: State.Waiting)
            .on(State.Ending, () => done.Add("end"), then: State.Waiting);
    }

    enum State
    {
        Waiting,
        Asking,
        Revealing,
        Ending,
        Pausing,
    }

    [Fact]
    public void What_follows_and_what_comes_later_waits_as_long_as_nobody_steps()
    {
        clockwork.set_state(State.Asking);
        clockwork.do_later(0.5f, () => done.Add("smile"));
        Step(0.4);
        // The world runs alone for ten seconds, and nothing more may be done, as the clockwork is
        // not stepped.
        World.Run(10);
        Assert.Equal(["ask"], done);

        // This makes .8 seconds, beyond the .5 of the smile but short of the 1 after which
        // Revealing follows.
        Step(0.4);
        Assert.Equal(["ask", "smile"], done);
        Step(1);
        Assert.Equal(["ask", "smile", "reveal"], done);
        Assert.Equal(State.Waiting, clockwork.current_state);
    }

    [Fact]
    public void Nothing_follows_any_more_after_a_pause_that_was_cut_short()
    {
        clockwork.make_a_pause(State.Asking, 1);
        Assert.Equal(State.Asking, clockwork.next_state);
        clockwork.set_state(State.Waiting);
        Assert.Null(clockwork.next_state);
    }

    [Fact]
    public void When_the_time_is_up_only_the_end_follows()
    {
        clockwork.set_state(State.Asking);
        Step(0.5);
        isTimeUp = true;
        clockwork.set_state(State.Asking);
        Step(2);
        Assert.Equal(["ask"], done);

        clockwork.make_a_pause(State.Ending, 1);
        // This pause is shorter, but it leads to a state that is no longer allowed, so it must not
        // displace the one that leads to Ending.
        clockwork.make_a_pause(State.Asking, 0.1f);
        Step(2);
        Assert.Equal(["ask", "end"], done);
    }

    void Step(double seconds)
    {
        for (var frame = 0; frame < seconds * Kelvo.Engine.Clock.StepsPerSecond; frame++)
        {
            World.Step();
            clockwork.step();
        }
    }
}
