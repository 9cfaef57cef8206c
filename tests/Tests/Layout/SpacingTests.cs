/*
 * Checks layouts that share out space among targets, in rows, columns, over a rectangle or inside
 * it. Make sets the screen's shape, builds a group of the given size with items of 100 by 100, and
 * adds the layout under test. The test then fills in the targets, calls force_update and compares
 * the places. That call is needed again after a change, as no frames are stepped here.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class SpacingTests : GameTest
{
    static readonly (int, int) portrait = (1080, 1920);
    static readonly (int, int) landscape = (1920, 1080);

    [Fact]
    public void Rows_and_columns_have_equal_gaps()
    {
        // What is left over is divided into one gap more than there are items. Across that is (600
        // - 300) / 4 = 75, so items begin at 75, 250 and 425; downwards it is (400 - 300) / 4 =
        // 25. The first group stays a row even in portrait, while the other two follow the shape
        // of the screen.
        Check<PROPER_HORIZONTAL_LAYOUT_GROUP>(portrait, (75, 0), (250, 0), (425, 0));
        Check<PROPER_DYNAMIC_LAYOUT_GROUP>(landscape, (75, 0), (250, 0), (425, 0));
        Check<PROPER_DYNAMIC_LAYOUT_GROUP>(portrait, (0, -25), (0, -150), (0, -275));
        Check<ULTRA_LAYOUT_GROUP>(portrait, (0, -25), (0, -150), (0, -275));
        Check<ULTRA_LAYOUT_GROUP>(landscape, (75, 0), (250, 0), (425, 0));

        void Check<T>((int, int) shape, params (float X, float Y)[] places) where T : BASE_EDITOR_SCRIPT, new()
        {
            var (group, items) = Make<T>(shape, new Vector2(600, 400), numItems: 3);
            List<Placement> targets = [.. items];
            ((group as PROPER_HORIZONTAL_LAYOUT_GROUP)?.targets ?? (group as PROPER_DYNAMIC_LAYOUT_GROUP)?.targets ?? (group as ULTRA_LAYOUT_GROUP)!.targets)
                .AddRange(targets);

            group.force_update();

            Assert.Equal(places.Select(place => new Vector2(place.X, place.Y)), items.Select(item => item.AnchoredPosition));
        }
    }

    [Fact]
    public void What_is_hidden_takes_no_gap_and_what_is_scaled_takes_less_room()
    {
        var (group, items) = Make<ULTRA_LAYOUT_GROUP>(landscape, new Vector2(600, 400), numItems: 4);
        group.targets = [.. items];
        items[1].Node.SetActive(false);
        items[0].Scale = new Vector2(.5f);

        group.force_update();

        // The shown items take 50 + 100 + 100, so the gaps are (600 - 250) / 4 = 87.5. The third
        // item then begins at 87.5 + 50 + 87.5 = 225. The hidden one adds neither width nor gap.
        Assert.Equal([87.5f, 225, 412.5f], new[] { items[0], items[2], items[3] }.Select(item => item.AnchoredPosition.X));
    }

    [Fact]
    public void Targets_are_spread_over_a_rectangle()
    {
        var (by_rect, items) = Make<POSITION_BY_RECT>(landscape, new Vector2(300, 200), numItems: 3);
        (by_rect.refRect, by_rect.targets) = (by_rect.Placement, items);
        by_rect.force_update();
        // In landscape the targets run from the left edge to the right one, and in portrait,
        // below, from top to bottom. Here the pivot grows by 1 from target to target and so leaves
        // the usual range of 0 to 1.
        Assert.Equal([-150f, 0, 150], items.Select(item => item.LocalPosition.X));
        Assert.Equal([0f, 1, 2], items.Select(item => item.Pivot.X));

        World.Screen.Resize(1080, 1920);
        by_rect.force_update();
        Assert.Equal([100f, 0, -100], items.Select(item => item.LocalPosition.Y));

        by_rect.targets = items[..1];
        by_rect.force_update();
        // A single target has nothing to be spread against and stands where the first would, at
        // the top edge.
        Assert.Equal(new Vector2(0, 100), items[0].LocalPosition);
    }

    [Fact]
    public void Targets_stay_inside_a_rectangle_and_one_alone_stands_in_its_middle()
    {
        var (inside, items) = Make<POSITION_BY_RECT_INSIDE>(landscape, new Vector2(300, 200), numItems: 4);
        (inside.refRect, inside.targets) = (inside.Placement, items);
        items[1].Node.SetActive(false);
        items[2].Node.SetActive(false);
        inside.force_update();
        // The two hidden targets keep their places in the spread, so the shown ones stay at the
        // ends instead of closing up.
        Assert.Equal([0, 1 / 3f, 2 / 3f, 1], items.Select(item => item.AnchorMin.X));

        items[3].Node.SetActive(false);
        inside.force_update();
        // With one target shown, all four go to the middle, the hidden ones included.
        Assert.All(items, item => Assert.Equal(new Vector2(.5f), item.AnchorMin));
    }

    [Theory]
    [InlineData(500, 180)]
    [InlineData(2000, 230)]
    public void Buttons_part_the_length_of_a_rectangle(float threshold, float width)
    {
        var (buttons, items) = Make<LAYOUT_BY_RECT_INSIDE>(landscape, new Vector2(800, 500), numItems: 4);
        var rect = new Node(World, "rect") { Placement = { Size = new Vector2(800, 500) } }.Placement;
        (buttons.thresholdRect, buttons.layoutRect, buttons.threshold, buttons.targets) = (rect, rect, threshold, items);
        (buttons.landscapeGap, buttons.portraitGap) = (20, 20);

        buttons.force_update();

        // Below the rectangle's width of 800 the threshold gives a row: 800 / 4 less the gap of 20
        // is 180, and places lie 200 apart. A threshold of 2000 gives a column, although the
        // screen is landscape in both cases.
        Assert.All(items, item => Assert.Equal(width, item.Width));
        Assert.Equal(threshold < 800 ? [-200f, 0, 200, 400] : [0f, 0, 0, 0], items.Select(item => item.LocalPosition.X));
        Assert.Equal(threshold < 800 ? new Vector2(800, 90) : new Vector2(230, 500), buttons.Placement.SizeDelta);
    }

    (T Group, Placement[] Items) Make<T>((int Width, int Height) shape, Vector2 size, int numItems) where T : BASE_EDITOR_SCRIPT, new()
    {
        // Lifts the limit on the canvas width before the resize, so that it can't cut the
        // landscape canvas from which the screen node takes its size.
        World.Screen.WidestCanvas = float.MaxValue;
        World.Screen.Resize(shape.Width, shape.Height);
        var screen = new Node(World, "screen") { Placement = { Size = World.Screen.Canvas } };
        var group = new Node(World, "group", screen) { Placement = { Size = size } };
        for (var i = 0; i < numItems; i++)
            _ = new Node(World, "item", group) { Placement = { Size = new Vector2(100) } };
        return (group.Add<T>(), [.. group.Children.Select(item => item.Placement)]);
    }
}
