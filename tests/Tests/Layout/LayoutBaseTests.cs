/*
 * Checks when BASE_EDITOR_SCRIPT runs update_body, by counting the runs of a small subclass after
 * each world step.
 */
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class LayoutBaseTests : GameTest
{
    readonly CountingLayout layout = new();

    [Fact]
    public void A_layout_runs_twice_after_any_number_of_changes()
    {
        var node = AddRoot("list");
        node.Add(layout);
        node.Placement.Width = 300;
        node.Placement.Width = 400;

        // Adding the layout and changing the width twice before the first frame still gives one
        // run in each of two frames.
        Assert.Equal([1, 2, 2, 2], RunsAfterEachOf(frames: 4));
    }

    [Fact]
    public void A_layout_that_is_switched_off_does_not_run_its_second_time()
    {
        var node = AddRoot("list");
        node.Add(layout);
        World.Step();
        layout.Enabled = false;

        Assert.Equal([1, 1], RunsAfterEachOf(frames: 2));

        // This runs at once although the layout is off, making two runs; enabling it then adds two
        // more, one a frame.
        layout.force_update();
        layout.Enabled = true;

        Assert.Equal([3, 4, 4], RunsAfterEachOf(frames: 3));
    }

    List<int> RunsAfterEachOf(int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
    {
        World.Step();
        return layout.Runs;
    })];

    sealed class CountingLayout : BASE_EDITOR_SCRIPT
    {
        public int Runs { get; private set; }

        public override void update_body() => Runs++;
    }
}
