/*
 * Drives a horizontal pager with pointer, wheel and buttons and checks on which screen it comes to
 * rest. Make builds the pager once per test around the shared view and dots, Drag plays a pointer
 * movement frame by frame, and WaitFor steps the world until the snap has settled. Results may be
 * read only after WaitFor, since a page turn takes several frames. Positions are shares of the
 * scrollable way, so with five screens one page is .25.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class ScrollSnapTests : GameTest
{
    const int ScreenWidth = 400;

    readonly ScrollView view = new();
    readonly Node[] dots;

    /// <summary>
    /// Five dots serve pagers of fewer screens too. xUnit makes a new instance for each case, so
    /// the dots and the view begin unused.
    /// </summary>
    public ScrollSnapTests() => dots = [.. Enumerable.Range(0, 5).Select(i => new Node(World, $"dot {i}"))];

    [Theory]
    [InlineData(.30f, 60, .25f)]
    [InlineData(.40f, 60, .5f)]
    [InlineData(.29f, 6, .25f)]
    [InlineData(.32f, 6, .5f)]
    [InlineData(.45f, 6, .5f)]
    [InlineData(.18f, 6, 0)]
    public void A_drag_ends_on_the_nearest_screen_and_a_flick_on_the_next(float released, int frames, float expected)
    {
        // The start at .25 is page 1 of five. A slow drag goes to the nearer page, with the border
        // at .375: .30 falls back and .40 goes on. In 6 frames .32 is enough to reach .5, though
        // .25 is nearer, while .29 still falls back.
        var snap = Make(numScreens: 5, start: .25f);

        Drag(released - .25f, frames);
        WaitFor(snap);

        Assert.Equal(expected, view.NormalisedPosition.X, .0001);
        Assert.Equal((int)(expected * 4), snap.current_page);
        Assert.Equal([snap.current_page], Enumerable.Range(0, 5).Where(i => dots[i].ActiveSelf));
    }

    [Fact]
    public void Buttons_and_the_wheel_turn_one_screen_and_stop_at_the_ends()
    {
        var snap = Make(numScreens: 3, start: 0);
        Assert.False(snap.arrow_left!.ActiveSelf);

        snap.jump_right();
        WaitFor(snap);
        Assert.Equal((.5f, 1), (view.NormalisedPosition.X, snap.current_page));

        Turn(-1);
        // The wheel and the button both act before the next wait. From page 1 the pager must end
        // on page 2, the last of three, and not run past it.
        snap.jump_right();
        WaitFor(snap);
        Assert.Equal((1, 2, false), (view.NormalisedPosition.X, snap.current_page, snap.arrow_right!.ActiveSelf));

        snap.reset();
        WaitFor(snap);
        Assert.Equal(0, view.NormalisedPosition.X);

        void Turn(int steps) => Host.Raise(new WheelTurned(World.Screen.ToWindow(Vector2.Zero), new Vector2(0, steps)));
    }

    [Fact]
    public void One_screen_alone_has_nowhere_to_go()
    {
        var snap = Make(numScreens: 1, start: 0);

        snap.jump_right();
        WaitFor(snap);

        Assert.Equal((0, false, false), (snap.current_page, snap.arrow_left!.ActiveSelf, snap.arrow_right!.ActiveSelf));
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 2)]
    public void A_swipe_over_the_whole_screen_turns_a_leaf_of_the_book(int page, int expected)
    {
        var snap = Make(numScreens: 5, start: page / 4f);
        (snap.flick_using_touches, snap.full_screen_drag_to_even_pages) = (true, true);

        // Drag multiplies by the scroll range, which is four screen widths for five screens.
        // Dividing by that here makes the pointer travel 90% of the canvas width. Page 0 then goes
        // to 2, skipping 1, while page 1 moves on by one.
        Drag(.9f * World.Screen.Canvas.X / (4 * ScreenWidth), frames: 30);
        WaitFor(snap);

        Assert.Equal(expected, snap.current_page);
    }

    [Fact]
    public void Three_children_stand_for_many_pages()
    {
        var snap = Make(numScreens: 3, start: 0);
        (snap.reuse_children, snap.total_pages) = (true, 5);
        var seen = new List<(int, string)> { (snap.actual_page, Shown()) };

        // Pages run from 0 to 4 but children only from 0 to 2, so a page is shown by the child
        // whose name is the page modulo 3: page 3 by "0", page 4 by "1". Going back must give the
        // same pairs.
        foreach (var jump in new Action[] { snap.jump_right, snap.jump_right, snap.jump_right, snap.jump_right, snap.jump_left, snap.jump_left })
        {
            jump();
            WaitFor(snap);
            seen.Add((snap.actual_page, Shown()));
        }

        Assert.Equal([(0, "0"), (1, "1"), (2, "2"), (3, "0"), (4, "1"), (3, "0"), (2, "2")], seen);

        // The child whose centre is nearest to the middle of the scene counts as the one on show.
        string Shown() => view.Content.Node.Children.MinBy(child => Math.Abs(child.Placement.SceneCentre.X))!.Name;
    }

    [Fact]
    public void More_screens_make_the_content_wider_and_leave_the_current_one()
    {
        var snap = Make(numScreens: 3, start: 1);

        snap.change_page_limit(5);
        WaitFor(snap);

        // Page 2 was the end of three screens, at 1. With five there are four steps, so the same
        // page now lies at 2 / 4 = .5.
        Assert.Equal((5 * ScreenWidth, .5f, 2), (view.Content.Width, view.NormalisedPosition.X, snap.current_page));
    }

    HORIZONTAL_SCROLL_SNAP Make(int numScreens, float start)
    {
        var node = new Node(World, "pager") { Placement = { Size = new Vector2(ScreenWidth, 300) } };
        var root = new Node(World, "screen");
        root.Add<Canvas>();
        root.MoveTo(World.Scenes.Active);
        node.SetParent(root);
        node.Add(new Box { IsHitTestable = true });
        var content = new Node(World, "content", node) { Placement = { Size = new Vector2(numScreens * ScreenWidth, 300) } };
        content.Placement.Pivot = content.Placement.AnchorMin = content.Placement.AnchorMax = new Vector2(0, .5f);
        for (var i = 0; i < numScreens; i++)
            _ = new Node(World, $"{i}", content);
        content.Add(new GRID_LAYOUT_GROUP { cellSize = new Vector2(ScreenWidth, 300) });
        (view.Viewport, view.Content, view.Horizontal, view.Vertical) = (node.Placement, content.Placement, true, false);
        node.Add(view);
        // Added last, with its fields filled beforehand, so that it finds the view, its content
        // and the screens in place. The two frames after it let the pager settle before a test
        // touches it.
        var snap = node.Add(new HORIZONTAL_SCROLL_SNAP
        {
            start_pos = start, page_dots = dots, arrow_left = new Node(World, "left"), arrow_right = new Node(World, "right"),
        });
        World.Step();
        World.Step();
        return snap;
    }

    // To the left, which scrolls to the right.
    void Drag(float way, int frames)
    {
        var distance = way * view.Range.X;
        // Starts one unit inside the edge that the pointer moves away from, so that the press
        // still hits the pager's box.
        var start = new Vector2(MathF.Sign(way) * (ScreenWidth / 2f - 1), 0);
        Host.Raise(new PointerPressed(World.Screen.ToWindow(start)));
        World.Step();

        // Counts from 1 so that the last move lands on the full distance, where the pointer is
        // then released. Fewer frames for the same way mean a faster pointer.
        for (var i = 1; i <= frames; i++)
        {
            Host.Raise(new PointerMoved(World.Screen.ToWindow(start - new Vector2(distance * i / frames, 0))));
            World.Step();
        }

        Host.Raise(new PointerReleased(World.Screen.ToWindow(start - new Vector2(distance, 0))));
        World.Step();
    }

    void WaitFor(HORIZONTAL_SCROLL_SNAP snap)
    {
        // At least two frames pass, because the snap may still report its former rest before it
        // has taken up the input. The cap of 300 keeps a pager that never settles from hanging the
        // test, and the check below then fails.
        for (var i = 0; i < 300 && (i < 2 || !snap.has_finished_scrolling()); i++)
            World.Step();

        Assert.True(snap.has_finished_scrolling());
    }
}
