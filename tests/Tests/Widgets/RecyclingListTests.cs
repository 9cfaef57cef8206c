/*
 * Scrolls long lists that have no more than 20 rows and checks that the rows in view belong there.
 * Make builds the list, its viewport and its content by hand and hands it numbered items through
 * Fill; NumberRow writes the number of its item into the name of its node. AssertViewIsFilled
 * reads these names back and compares them with the places of the rows and the scroll offset.
 * NumberList and JumpingList run the same items through the two kinds of pooled list.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using Kelvo.Tests.Files;

namespace Kelvo.Tests.Widgets;

public sealed class RecyclingListTests : GameTest
{
    /// <summary>
    /// From the top of one row to the top of the next: a height of 100 and a gap of 10.
    /// </summary>
    const float Distance = 110;

    readonly WrittenAssets assets = new(("Templates/NumberRow.xml", """<Node rect="top 0 0 900x100"><NumberRow/></Node>"""));
    readonly Node screen;

    public RecyclingListTests()
    {
        // The nodes live in the world of these assets and not in that of the base class, so tests
        // step list.Node.World.
        assets.World.MakeCurrent();
        screen = new Node(assets.World, "screen") { Placement = { Size = new Vector2(1152, 2048) } };
        screen.Add<Canvas>();
        screen.MoveTo(assets.World.Scenes.Active);
    }

    public override void Dispose()
    {
        assets.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Every_item_is_shown_in_its_place_however_fast_one_scrolls()
    {
        var list = Make<NumberList>(numItems: 500);
        Assert.Equal(20, list.Rows.Count);

        // Pixels per second, each held for 120 frames or 2 s. 20,000 is 333 pixels or 3 rows a
        // frame. Downwards this adds up to 59,800, more than the 53,990 that 500 rows can scroll,
        // so the lower end is hit too.
        foreach (var velocity in new[] { 900, 9_000, 20_000, -300, -20_000, -20_000 })
        {
            for (var frame = 0; frame < 120; frame++)
            {
                list.scroll_rect.Velocity = new Vector2(0, velocity);
                list.Node.World.Step();
                AssertViewIsFilled(list);
            }
        }

        // Thrown against its upper end, the list comes back to it.
        list.Node.World.Run(seconds: 1);

        Assert.Equal(20, list.Rows.Count);
        Assert.Equal(0, list.scroll_rect.Offset.Y, 1);
        Assert.Equal("0", list.Rows[0].Node.Name);
    }

    [Fact]
    public void A_short_list_puts_rows_aside_and_a_long_one_takes_them_back()
    {
        var list = Make<NumberList>(numItems: 3);
        // The pool keeps its 20 rows: 3 in use and 17 under the spare node, from where a longer
        // list takes them back.
        Assert.Equal((3, 17), (list.Rows.Count, list.inactive_entries_root!.Children.Count));
        // Three rows have two gaps between them and none at the end: 3 × 110 - 10 = 320.
        Assert.Equal(3 * Distance - 10, list.list_root.Height);

        Fill(list, numItems: 100);
        Assert.Equal((20, 0), (list.Rows.Count, list.inactive_entries_root!.Children.Count));

        // Item 2 ends at 320, inside a viewport of 1,000, so nothing needs to scroll.
        list.set_initial_scroll_index(2);
        Assert.Equal(0, list.scroll_rect.Offset.Y);
        list.set_initial_scroll_index(60);
        AssertViewIsFilled(list);
        Assert.Contains("60", list.Rows.Select(row => row.Node.Name));
    }

    [Fact]
    public void One_can_jump_to_any_item()
    {
        var list = Make<JumpingList>(numItems: 10_000);
        // The content is as high as if it held a row for each item, so that an offset can be
        // worked out for an item without passing those before it.
        Assert.Equal(10_000 * Distance - 10, list.list_root.Height, 1);

        // An index may lie between two items: at 5,000.5 the view starts within item 5,000, which
        // must still have a row.
        foreach (var index in new[] { 50f, 9_999, 5_000.5f, 4_990, 0 })
        {
            list.set_initial_scroll_index(index);
            AssertViewIsFilled(list);
            Assert.Contains($"{(int)index}", list.Rows.Select(row => row.Node.Name));
        }

        // A wheel that spins freely passes more rows in a frame than there are.
        for (var i = 0; i < 20; i++)
        {
            list.scroll_rect.Wheel(new Vector2(0, -40));
            list.Node.World.Step();
            AssertViewIsFilled(list);
        }

        // 0 is the lower end here, so the last row has to be the last item.
        list.scroll_to_normalized_value(0);
        AssertViewIsFilled(list);
        Assert.Equal("9999", list.Rows[^1].Node.Name);
    }

    static void AssertViewIsFilled<T>(T list) where T : POOLED_LIST<NumberItem>
    {
        // A row's name is the number of its item: it must lie where that item belongs.
        foreach (var row in list.list_root.Node.Children)
            Assert.Equal(-Distance * int.Parse(row.Name), row.Placement.AnchoredPosition.Y, 1);

        var (first, last) = (int.Parse(list.list_root.Node.Children[0].Name), int.Parse(list.list_root.Node.Children[^1].Name));
        // A list thrown past its end lies outside its range for a while. There is nothing to show
        // there, so the offset is held to the range.
        var top = Math.Clamp(list.scroll_rect.Offset.Y, 0, list.scroll_rect.Range.Y);
        // The first row must begin at or above the top of the view and the last must end at or
        // below its bottom. With rows 0 to 19 in a view of 1,000, the offset may go up to 20 × 110
        // - 10 - 1,000 = 1,190, and half a pixel for rounding.
        Assert.InRange(top, first * Distance, (last + 1) * Distance - 10 - list.list_viewport.Height + .5f);
    }

    T Make<T>(int numItems) where T : POOLED_LIST<NumberItem>, new()
    {
        var view = new Node(screen.World, "list", screen) { Placement = { Size = new Vector2(1000, 1000) } };
        var viewport = new Node(screen.World, "viewport", view);
        viewport.Placement.Stretch();
        // Hangs from the upper edge of the viewport at its full width and grows downwards, which
        // is why row n lies at -110 × n.
        var content = new Node(screen.World, "content", viewport)
        {
            Placement = { AnchorMin = new Vector2(0, 1), AnchorMax = Vector2.One, Pivot = new Vector2(.5f, 1) },
        };
        content.Add(new DYNAMIC_LAYOUT_GROUP
        {
            fillWithChildren = true,
            resize = true,
            middleSpacingOnly = true,
            gaps = 10,
            threshold = float.MaxValue,
        });
        var list = view.Add(new T
        {
            entry_prefab = screen.World.Files.Prototype("NumberRow").Get<NumberRow>()!,
            scroll_rect = view.Add(new ScrollView { Content = content.Placement, Viewport = viewport.Placement }),
            inactive_entries_root = new Node(screen.World, "spare", view),
        });
        // Rows put aside here must not be seen, so the node is off before the list gets its items.
        list.inactive_entries_root!.SetActive(false);
        Fill(list, numItems);
        return list;
    }

    static void Fill(POOLED_LIST<NumberItem> list, int numItems)
    {
        var items = new BASE_DATA_LIST<NumberItem>();
        items.copy_list([.. Enumerable.Range(0, numItems).Select(number => new NumberItem(number))]);
        // May be called again on the same list, which then keeps its rows and shows the new items.
        list.init(items);
    }
}

public sealed class NumberItem(int number) : ICloneable
{
    public int Number => number;

    /// <summary>
    /// A copy has the same number, so a row is named alike whether the list holds the item or its
    /// clone.
    /// </summary>
    public object Clone() => new NumberItem(number);
}

public class NumberRow : LIST_ENTRY
{
    /// <summary>
    /// Called again when a row is reused, so the name is overwritten. It comes from the data and
    /// not from index, so a row that got the wrong item is found by its place.
    /// </summary>
    public override void init_entry(object data, Placement visible_rect, int index) => Node.Name = $"{((NumberItem)data).Number}";
}

public class NumberList : POOLED_LIST<NumberItem>
{
    /// <summary>
    /// Made anew at each reading, from the rows in use; those put aside hang under another node.
    /// </summary>
    public List<LIST_ENTRY> Rows => [.. list_root.Node.Children.Select(child => child.Get<LIST_ENTRY>()!)];
}

public class JumpingList : SCROLLABLE_POOLED_LIST<NumberItem>
{
    public List<LIST_ENTRY> Rows => [.. list_root.Node.Children.Select(child => child.Get<LIST_ENTRY>()!)];
}
