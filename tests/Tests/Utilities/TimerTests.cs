/*
 * Checks in which frame the game's timers are done, at 60 frames a second. The tests of the
 * UTILITIES functions need no world: they pass a local float by reference, and one call counts as
 * one frame. The test of ONE_SECOND_TIMER steps the World instead and counts ticks through a
 * static signal, from which it takes its handler off again.
 */
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Utilities;

public sealed class TimerTests : GameTest
{
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(-1f, 0)]
    [InlineData(0.05f, 3)]
    [InlineData(1f, 60)]
    [InlineData(10f, 600)]
    [InlineData(0.02f, 2)]
    public void A_timer_is_done_once(float seconds, int frames)
    {
        // Lists the numbers of the calls that returned true: 0.02 s is 1.2 frames, so the 2nd call
        // ends it, while a start at 0 or below gives an empty list.
        var calls = Enumerable.Range(1, 700).Where(_ => UTILITIES.timer_done(ref seconds));

        Assert.Equal(frames == 0 ? [] : [frames], calls);
    }

    [Fact]
    public void A_timer_that_may_be_instant_is_done_at_once_when_it_starts_at_0_and_never_after_it_was_stopped()
    {
        var delay = 0f;

        Assert.True(UTILITIES.can_be_instant_timer_done(ref delay));
        Assert.False(UTILITIES.can_be_instant_timer_done(ref delay));

        UTILITIES.stop_can_be_instant_timer(out delay);
        Assert.False(UTILITIES.can_be_instant_timer_done(ref delay));
    }

    [Fact]
    public void The_one_second_tick_starts_with_the_third_second_after_it_was_enabled_and_stands_still_with_the_game()
    {
        var scene = new Node(World, "scene");
        new Node(World, "timer", scene).Add(new ONE_SECOND_TIMER());
        scene.MoveTo(World.Scenes.Active);
        // The ticks have to come although the scene that held the timer is gone.
        scene.Destroy();
        var ticks = 0;
        void Count() => ticks++;
        ONE_SECOND_TIMER.one_second_timer_triggered.add(Count);

        World.Run(seconds: 5);
        Assert.Equal(0, ticks);

        ONE_SECOND_TIMER.enable();
        World.Run(seconds: 2.9f);
        Assert.Equal(0, ticks);
        // 2.9 + 7.2 = 10.1 s since it was enabled: ticks at 3, 4 and so on up to 10 make 8.
        World.Run(seconds: 7.2f);
        Assert.Equal(8, ticks);

        World.Clock.TimeScale = 0;
        World.Run(seconds: 3);
        Assert.Equal(8, ticks);
        ONE_SECOND_TIMER.one_second_timer_triggered.remove(Count);
    }
}
