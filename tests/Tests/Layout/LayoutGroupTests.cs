/*
 * Checks how the stacking layout groups place targets in a column or a row and fit their own size
 * to them. MakeGroup builds a group of 200 by 400 with rows of 200 by 100, the test sets the
 * spacing, and apply_layout or force_update gives the result without a world step.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class LayoutGroupTests : GameTest
{
    [Theory]
    [InlineData(true, true, 330, new float[] { -5, -115, -225 })]
    [InlineData(false, false, 400, new float[] { -25, -150, -275 })]
    public void A_column_fits_itself_to_its_rows_or_spreads_them(bool resize, bool middleSpacingOnly, float height, float[] places)
    {
        World.Screen.Resize(3840, 2160);
        var group = MakeGroup<DYNAMIC_LAYOUT_GROUP>(rows: 3);
        (group.resize, group.middleSpacingOnly, group.gaps, group.padding) = (resize, middleSpacingOnly, 10, 5);

        group.apply_layout();

        // Resized, the column needs 5 + 3 * 100 + 2 * 10 + 5 = 330. Otherwise it keeps its 400 and
        // spreads the spare 100 over four spaces of 25, whatever gaps and padding say.
        Assert.Equal(height, group.Placement.Height, .01);
        Assert.Equal(places, group.targets.Select(row => row.AnchoredPosition.Y));
    }

    [Fact]
    public void Rows_that_are_switched_off_take_no_space_and_stay_as_they_are()
    {
        var group = MakeGroup<DYNAMIC_LAYOUT_GROUP>(rows: 3);
        (group.fillWithChildren, group.resize, group.middleSpacingOnly, group.gaps) = (true, true, true, 10);
        var hidden = group.Node.Children[1];
        hidden.SetActive(false);

        group.force_update();

        // Two visible rows and one gap make 210, and the third row moves up to the place after the
        // first.
        Assert.Equal(210, group.Placement.Height);
        Assert.Equal(-110, group.Node.Children[2].Placement.AnchoredPosition.Y);
        Assert.Equal(Vector2.Zero, hidden.Placement.AnchoredPosition);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 100)]
    public void A_column_of_little_or_nothing_has_a_sound_size(int rows, float height)
    {
        var group = MakeGroup<DYNAMIC_LAYOUT_GROUP>(rows);
        (group.fillWithChildren, group.resize, group.middleSpacingOnly, group.gaps) = (true, true, true, 50);

        group.apply_layout();

        // No rows give a height of 0, not minus one gap, and a single row adds no gap.
        Assert.Equal(new Vector2(200, height), group.Placement.Size);
    }

    [Fact]
    public void A_group_is_a_row_on_a_wide_screen()
    {
        // A threshold just below the width of the root turns the column into a row of 200 + 10 +
        // 200.
        var group = MakeGroup<DYNAMIC_LAYOUT_GROUP>(rows: 2);
        (group.threshold, group.resize, group.middleSpacingOnly, group.gaps) = (group.Node.Root.Placement.Width - 1, true, true, 10);

        group.apply_layout();

        Assert.Equal([0f, 210], group.targets.Select(item => item.AnchoredPosition.X));
        Assert.Equal(410, group.Placement.Width);
    }

    [Fact]
    public void Targets_that_hang_on_their_lower_edge_lie_below_each_other_too()
    {
        var group = MakeGroup<DYNAMIC_LAYOUT_GROUP_FLIP_PIVOT>(rows: 2);
        (group.resize, group.middleSpacingOnly, group.gaps) = (true, true, 10);

        group.apply_layout();

        // The positions are those of lower edges: 100 down, then 10 + 100 further.
        Assert.Equal([-100f, -210], group.targets.Select(row => row.AnchoredPosition.Y));
    }

    // Nothing here belongs to a scene: a screen is laid out before it is shown.
    T MakeGroup<T>(int rows) where T : STACKING_LAYOUT_GROUP, new()
    {
        var group = new Node(World, "group", new Node(World, "screen")) { Placement = { Size = new Vector2(200, 400) } }.Add<T>();
        // Rows are children as well as targets, so a test can use fillWithChildren or leave it.
        for (var i = 0; i < rows; i++)
            group.targets.Add(new Node(World, $"row {i}", group.Node) { Placement = { Size = new Vector2(200, 100) } }.Placement);
        return group;
    }
}
