/*
 * Tests three widgets that show numbers: one that counts to a target, a countdown and a progress
 * bar. Show puts a widget on a node and lets the test add what it depends on before the node
 * enters the scene. The counter and the countdown then need frames to pass, while the bar is
 * checked right after its level is set.
 */
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Widgets;

public class NumberWidgetTests : GameTest
{
    [Theory]
    [InlineData(0, 60)]
    [InlineData(60, 0)]
    [InlineData(long.MaxValue - 7, 12_345)]
    public void A_number_counts_to_its_target_and_ends_exactly_there(long from, long to)
    {
        var shown = new List<long>();
        var finished = 0;
        var number = Show(new COUNTING_NUMBER());
        number.init_with(from);
        // The widget has no label here: it hands over each value, with a flag on the last one,
        // which must come once.
        number.set_update_label_function((value, isLast) =>
        {
            shown.Add(value);
            finished += isLast ? 1 : 0;
        });

        number.start_counting_to(to, num_seconds: .5f);
        World.Step(frames: 15);
        Assert.Equal(0, finished);
        // 15 frames are half of the 0.5 s, so the value has to lie strictly between both ends. The
        // bounds are doubles, as sums near long.MaxValue could overflow.
        Assert.InRange((double)shown[^1], Math.Min(from, to) + 1.0, Math.Max(from, to) - 1.0);

        World.Step(frames: 20);
        // Exactly the target: near long.MaxValue, doubles lie 1,024 apart, so a last value worked
        // out from fractions could miss it.
        Assert.Equal((to, 1), (shown[^1], finished));
    }

    [Fact]
    public void A_countdown_shows_minutes_and_seconds_and_tells_its_end_once()
    {
        var timer = Show(new COUNTDOWN_TIMER { label = new Label() }, timer => timer.Node.Add(timer.label));
        var finished = 0;
        // The signal is shared by the timers, so the sender is compared.
        COUNTDOWN_TIMER.countdown_timer_finished_delegate.add(sender => finished += sender == timer ? 1 : 0);

        timer.init_countdown_timer(125);
        Assert.Equal("02:05", timer.label.Text);
        timer.set_only_seconds_mode(true);
        timer.init_countdown_timer(1);
        Assert.Equal("1", timer.label.Text);

        timer.set_countdown_active(true);
        // 130 frames are over 2 s for a countdown of one, which leaves time for a second signal if
        // there were one, and for a number below 0.
        World.Step(frames: 130);

        Assert.Equal((1, "0"), (finished, timer.label.Text));
    }

    /// <summary>
    /// The fill runs from min_bar to max_bar: 3 of 10 gives .1 + .3 × .8 = .34, and half gives .5.
    /// A bar that is complete is filled to 1 and not to .9, and 0 of 0 counts as complete.
    /// </summary>
    [Theory]
    [InlineData(3, 10, .34f, "3/10")]
    [InlineData(10, 10, 1, "10/10")]
    [InlineData(0, 0, 1, "0/0")]
    [InlineData(5_000_000_000, 10_000_000_000, .5f, "5B/10B")]
    public void A_bar_shows_how_far_something_has_come(long current, long maximum, float fill, string text)
    {
        var bar = Show(
            new PROGRESS_BAR { fill_bar_animator = new Animator(), progress_indicator = new Label(), min_bar = .1f, max_bar = .9f },
            bar =>
            {
                bar.Node.Add(bar.fill_bar_animator);
                bar.Node.Add(bar.progress_indicator!);
            });

        bar.set_bar_level(current, maximum);

        Assert.Equal(fill, bar.get_fill_fraction(current, maximum), .0001);
        Assert.Equal(text, bar.progress_indicator!.Text);
    }

    T Show<T>(T component, Action<T>? prepare = null) where T : Component
    {
        var node = new Node(World, typeof(T).Name);
        node.Add(component);
        // Runs before the node enters the scene, so the widget finds its label or animator when it
        // starts.
        prepare?.Invoke(component);
        node.MoveTo(World.Scenes.Active);
        return component;
    }
}
