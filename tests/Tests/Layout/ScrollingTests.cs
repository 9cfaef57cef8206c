/*
 * Tests two sides of scrolling: which of two nested views takes a drag, and which rows of a long
 * list stay active. MakeView builds a view with its content hung from the top left corner, and
 * AddRow stacks rows downwards from the top of such content. An outer view enters the active scene
 * as it is made, so a view nested in it must be made afterwards.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class ScrollingTests : GameTest
{
    [Theory]
    [InlineData(60, 20, true)]
    [InlineData(20, 60, false)]
    public void A_list_leaves_drags_to_the_side_to_the_pages_around_it(float x, float y, bool movesPages)
    {
        var pages = MakeView(null, new ScrollView { Horizontal = true, Vertical = false });
        var list = MakeView(pages.Content.Node, new ScrollRectEx());
        // Moves the list to the middle of the scene, where the press lands; otherwise the drag
        // might begin beside it.
        list.Placement.ScenePosition = Vector2.Zero;

        Host.Raise(new PointerPressed(World.Screen.ToWindow(Vector2.Zero)));
        World.Step();
        // The points are counted from the press and not from each other, so the pointer keeps one
        // direction, mostly sideways or mostly upwards, over three equal steps.
        foreach (var far in new[] { 1, 2, 3 })
        {
            Host.Raise(new PointerMoved(World.Screen.ToWindow(new Vector2(-x, y) * far)));
            World.Step();
        }

        Assert.Equal(movesPages, pages.Offset.X > 0);
        Assert.Equal(!movesPages, list.Offset.Y > 0);
    }

    [Fact]
    public void Only_rows_in_and_near_the_view_are_switched_on()
    {
        var view = MakeView(null, new ScrollView());
        view.Viewport.Height = 1000;
        view.Content.Height = 10_000;
        for (var i = 0; i < 100; i++)
            AddRow(view.Content.Node, i);
        var culler = view.Node.Add(new SCROLL_RECT_VERTICAL_DISABLER { scroll_rect = view, padding = 150 });

        view.Content.AnchoredPosition = new Vector2(0, 4500);
        culler.disable_subset(default);
        // The view covers 4500 to 5500, and with the padding 4350 to 5650. Row 43 reaches down to
        // 4400 and row 56 begins at 5600, so both still touch that band, which makes 14 rows.
        Assert.Equal(Enumerable.Range(43, 14), ActiveRows());

        // Turning the culler off must also bring back the rows it has hidden.
        culler.set_disabled(true);
        Assert.Equal(100, ActiveRows().Count());

        // A child's index equals its row number because the rows are the content's only children
        // and were added in order.
        IEnumerable<int> ActiveRows() => Enumerable.Range(0, 100).Where(i => view.Content.Node.Children[i].ActiveSelf);
    }

    void AddRow(Node content, int index) => new Node(World, $"row {index}", content)
    {
        Placement =
        {
            AnchorMin = new Vector2(.5f, 1),
            AnchorMax = new Vector2(.5f, 1),
            Pivot = new Vector2(.5f, 1),
            Size = new Vector2(100, 100),
            AnchoredPosition = new Vector2(0, -100 * index),
        },
    };

    T MakeView<T>(Node? parent, T view) where T : ScrollView
    {
        var node = new Node(World, "view", parent) { Placement = { Size = new Vector2(800, 800) } };
        node.Add(new Box { IsHitTestable = true });
        var content = new Node(World, "content", node) { Placement = { Size = new Vector2(2000, 2000), Pivot = new Vector2(0, 1) } };
        content.Placement.AnchorMin = content.Placement.AnchorMax = new Vector2(0, 1);
        (view.Content, view.Viewport) = (content.Placement, node.Placement);
        node.Add(view);
        if (parent == null)
        {
            node.Add<Canvas>();
            node.MoveTo(World.Scenes.Active);
        }

        return view;
    }
}
