using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class StateComponentTests : GameTest
{
    [Fact]
    public void Objects_appear_one_after_the_other()
    {
        var row = new Node(World, "row");
        var elements = Enumerable.Range(0, 3).Select(i => AddElement(row, $"element {i}")).ToArray();
        new Node(World, "something else", row).SiblingIndex = 1;
        row.MoveTo(World.Scenes.Active);

        Assert.Equal([1, 1, 2, 2, 3, 3], Enumerable.Range(0, 6).Select(_ =>
        {
            World.Step(frames: 15);
            return elements.Count(element => element.ActiveSelf);
        }));
    }

    [Fact]
    public void A_countdown_that_is_started_again_begins_anew_without_telling_its_start_twice()
    {
        var told = new List<string>();
        var node = new Node(World, "timer");
        var timer = node.Add(new SIMPLE_TIMER_EVENTS { timer_length = .5f, start_on_enable = true });
        timer.on_timer_start.Add(() => told.Add("start"));
        timer.on_timer_end.Add(() => told.Add("end"));
        node.MoveTo(World.Scenes.Active);

        World.Step(frames: 20);
        timer.start_timer();
        World.Step(frames: 20);
        Assert.Equal(["start"], told);

        World.Step(frames: 15);
        Assert.Equal(["start", "end"], told);
    }

    Node AddElement(Node row, string name)
    {
        var element = new Node(World, name, row);
        var picture = new Node(World, "picture", element);
        element.Add(new DELAYED_VISIBILITY { delay_seconds = .5f, visibility = picture });
        return picture;
    }
}
