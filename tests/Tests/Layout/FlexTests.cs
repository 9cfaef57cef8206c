/*
 * Checks how FlexLayoutGroup measures itself and flows its children into rows. Make builds a group
 * with equal items from AddItems, the test changes settings or children, and World.Step does the
 * layout; no test calls the group to lay itself out. Results are read after the step, as sizes the
 * group asks for or as the places and widths its children were given.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Layout;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class FlexTests() : GameTest(withAssets: true)
{
    [Theory]
    [InlineData(1, false, 230, 430)]
    [InlineData(2, false, 110, 210)]
    [InlineData(2, true, 110, 210)]
    public void The_group_asks_for_the_width_of_its_rows(int preferredRows, bool equal, float min, float preferred)
    {
        // In one row the four items need at least 4 * 50 + 3 * 10 = 230 and prefer 430. Two rows
        // of two make that 110 and 210.
        var group = Make(width: 500, numItems: 4);
        (group.preferredRows, group.forceAllWidthsEqual) = (preferredRows, equal);

        World.Step();

        Assert.Equal((min, preferred), (group.SizeOn(Axis.Horizontal).Min, group.SizeOn(Axis.Horizontal).Preferred));
    }

    /// <summary>
    /// With preferred widths first, 250 holds two items a row (210), since three need 320.
    /// Otherwise the minimum decides: all four fit from 230 on, and 250 less 30 of spacing gives
    /// them 55 each. At 70 an item is alone in its row and still shrinks.
    /// </summary>
    [Theory]
    [InlineData(250, true, new float[] { 0, 110, 0, 110 }, new float[] { 100, 100, 100, 100 })]
    [InlineData(250, false, new float[] { 0, 65, 130, 195 }, new float[] { 55, 55, 55, 55 })]
    [InlineData(230, false, new float[] { 0, 60, 120, 180 }, new float[] { 50, 50, 50, 50 })]
    [InlineData(430, true, new float[] { 0, 110, 220, 330 }, new float[] { 100, 100, 100, 100 })]
    [InlineData(70, true, new float[] { 0, 0, 0, 0 }, new float[] { 70, 70, 70, 70 })]
    public void Children_flow_into_rows_and_shrink_no_further_than_they_may(float width, bool prefer, float[] places, float[] widths)
    {
        var group = Make(width, numItems: 4);
        group.prioritiseChildPrefferedWidth = prefer;

        World.Step();

        Assert.Equal(places, Places(group), CloseTo);
        Assert.Equal(widths, group.Node.Children.Select(child => child.Placement.Width), CloseTo);
    }

    [Fact]
    public void Room_that_is_left_over_is_shared_or_stays_free()
    {
        var group = Make(width: 300, numItems: 2);
        group.ChildAlignment = new Vector2(1, 0);
        World.Step();
        // The items take 210 of 300, and alignment 1 puts the free 90 before them.
        Assert.Equal([90, 200], Places(group), CloseTo);

        group.childForceExpandWidth = true;
        group.Node.Children[0].Get<LayoutElement>()!.FlexibleWidth = 3;
        World.Step();
        // The free 90 is shared 3 to 1, as the child without a flexible width counts as 1 when
        // expansion is forced: 67.5 and 22.5 on top of 100.
        Assert.Equal([167.5f, 122.5f], group.Node.Children.Select(child => child.Placement.Width), CloseTo);
    }

    [Fact]
    public void A_child_that_grows_in_the_last_row_stays_inside()
    {
        var group = Make(width: 130, numItems: 3);
        (group.prioritiseChildPrefferedWidth, group.ChildAlignment) = (false, new Vector2(1, 0));

        World.Step();

        // Two minimum widths and a gap fit in 130, three do not. The first row shares 120, while
        // the third item gets its preferred 100 and ends at the right edge, so it starts at 30.
        Assert.Equal([0, 70, 30], Places(group), CloseTo);
        Assert.Equal([60f, 60, 100], group.Node.Children.Select(child => child.Placement.Width), CloseTo);
    }

    [Fact]
    public void Equal_columns_keep_their_width_in_the_last_row()
    {
        var group = Make(width: 320, numItems: 5);
        (group.preferredRows, group.forceAllWidthsEqual, group.ChildAlignment) = (2, true, new Vector2(.5f, 0));

        World.Step();

        Assert.Equal((320, new Vector2(.5f, 0)), (group.SizeOn(Axis.Horizontal).Preferred, group.ChildAlignment));
        // Five items in two rows make three columns of 100. The last row takes 210 of 320, and
        // half of the free 110 puts it at 55.
        Assert.Equal([0, 110, 220, 55, 165], Places(group), CloseTo);
        Assert.All(group.Node.Children, child => Assert.Equal(100, child.Placement.Width, .01));
    }

    [Fact]
    public void Rows_are_as_high_as_their_highest_child()
    {
        var group = Make(width: 210, numItems: 4);
        group.Node.Children[1].Get<LayoutElement>()!.PreferredHeight = 80;
        (group.preferredSpacing, group.Padding) = (new Vector2(10, 20), new Margins(0, 5, 0, 5));

        World.Step();

        // The rows are 80 and 40 high: 5 + 80 + 20 + 40 + 5 = 150. The second one starts 5 + 80 +
        // 20 = 105 down, and low items are not stretched.
        Assert.Equal(150, group.SizeOn(Axis.Vertical).Preferred);
        Assert.Equal([-5f, -5, -105, -105], group.Node.Children.Select(child => child.Placement.OffsetMax.Y));
        Assert.Equal([40f, 80, 40, 40], group.Node.Children.Select(child => child.Placement.Height));
    }

    [Fact]
    public void Spacing_shrinks_with_the_group_and_an_empty_one_has_none()
    {
        var group = Make(width: 100, numItems: 2);
        (group.preferredSpacing, group.minSpacing, group.minSpacingEnabled) = (new Vector2(20, 8), new Vector2(4, 8), true);
        group.prioritiseChildPrefferedWidth = false;
        // Half way between the minimum of 104 and the preferred 220, items and gap are half way
        // too: 75 and 12, so the second item starts at 87.
        group.Placement.Width = (104 + 220) / 2;
        World.Step();
        Assert.Equal([0, 87], Places(group), CloseTo);

        foreach (var child in group.Node.Children)
            child.SetActive(false);
        World.Step();
        // Without rows, minus one vertical spacing of 8 remains.
        Assert.Equal(new LayoutSize(-8, -8, -8), group.SizeOn(Axis.Vertical));
    }

    [Fact]
    public void A_group_is_laid_out_again_whenever_a_child_changes()
    {
        var group = Make(width: 600, numItems: 2);
        var text = new Node(World, "text", group.Node).Add(new Label { Text = "Short", Size = 40 });
        var last = new Node(World, "last", group.Node).Add(new LayoutElement { PreferredWidth = 50 });
        World.Step();
        var place = last.Placement.OffsetMin.X;
        // Two items with their gaps take 2 * 110; switching one off below removes 110.
        Assert.Equal(220 + text.PreferredWidth + 10, place, .01);

        text.Text = "Longer";
        World.Step();
        Assert.Equal(220 + text.PreferredWidth + 10, last.Placement.OffsetMin.X, .01);
        Assert.NotEqual(place, last.Placement.OffsetMin.X);

        group.Node.Children[0].SetActive(false);
        World.Step();
        Assert.Equal(110 + text.PreferredWidth + 10, last.Placement.OffsetMin.X, .01);
    }

    [Fact]
    public void A_group_in_a_group_gets_the_width_that_it_asks_for()
    {
        var outer = Make(width: 600, numItems: 1);
        var inner = new Node(World, "inner", outer.Node).Add(new FlexLayoutGroup { childForceExpandWidth = false, preferredSpacing = new Vector2(10) });
        AddItems(inner.Node, 3);

        World.Step();

        // The inner group follows one item and its gap, and asks for 3 * 100 + 2 * 10.
        Assert.Equal((110, 320), (inner.Placement.OffsetMin.X, inner.Placement.Width));
        Assert.Equal([0, 110, 220], Places(inner), CloseTo);
    }

    // Children want to be 100 wide and 40 high, and can be half as wide.
    FlexLayoutGroup Make(float width, int numItems)
    {
        var node = new Node(World, "group") { Placement = { Size = new Vector2(width, 500) } };
        node.MoveTo(World.Scenes.Active);
        AddItems(node, numItems);
        return node.Add(new FlexLayoutGroup
        {
            preferredSpacing = new Vector2(10, 0), childForceExpandWidth = false, childForceExpandHeight = false, rowForceExpandHeight = false,
        });
    }

    void AddItems(Node parent, int count)
    {
        for (var i = 0; i < count; i++)
            new Node(World, $"item {i}", parent).Add(new LayoutElement { MinWidth = 50, PreferredWidth = 100, PreferredHeight = 40 });
    }

    static IEnumerable<float> Places(FlexLayoutGroup group) => group.Node.Children.Select(child => child.Placement.OffsetMin.X);

    static bool CloseTo(float expected, float actual) => Math.Abs(expected - actual) < .01;
}
