/*
 * Checks when a list screen lets its list scroll and how far down it opens. The test builds a view
 * 500 high with entries of 100 each, so five fit exactly and a sixth makes it scroll. Screen is a
 * small stand for SCREEN_WITH_LIST that sets the entry to open at and hands over the entries found
 * below the list.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Game;

namespace Kelvo.Tests.Screens;

public class ListScreenTests : GameTest
{
    [Theory]
    [InlineData(5, 0, false, 0)]
    [InlineData(6, 0, true, 0)]
    [InlineData(12, 2, true, 0)]
    [InlineData(12, 8, true, 600)]
    public void It_scrolls_only_what_does_not_fit_and_opens_at_an_entry_in_the_middle(int entries, int opensAt, bool scrolls, float offset)
    {
        var node = new Node(World, "screen");
        var view = new Node(World, "view", node) { Placement = { Size = new Vector2(500, 500) } };
        var content = new Node(World, "content", view) { Placement = { Size = new Vector2(500, 100 * entries) } };
        for (var i = 0; i < entries; i++)
            new Node(World, "entry", content) { Placement = { Size = new Vector2(500, 100) } }.Add<Entry>();
        // Starts with scrolling off, so a true in the result must come from the screen.
        var list = view.Add(new ScrollView { Viewport = view.Placement, Content = content.Placement, Vertical = false });
        var screen = node.Add(new Screen { is_also_menu_screen = false, scroll_list = list });
        node.MoveTo(World.Scenes.Active);

        // Set before the first step, in which the screen reads it and places the list.
        screen.OpenAt(opensAt);
        World.Step();

        Assert.Equal((scrolls, offset), (list.Vertical, list.Offset.Y));
    }

    sealed class Entry : Component;

    sealed class Screen : SCREEN_WITH_LIST
    {
        public void OpenAt(int entry) => initial_scroll_to_entry = entry;

        protected override Component[] get_list_entries() => [.. scroll_list.Node.GetAllBelow<Entry>()];
    }
}
