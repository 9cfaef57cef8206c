/*
 * Checks the columns and sizes that DYNAMIC_LAYOUT_GRID works out, by filling a grid through
 * MakeGrid and calling apply_layout directly, without a world step.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class GridTests : GameTest
{
    [Fact]
    public void Targets_flow_into_rows_that_they_fill()
    {
        var grid = MakeGrid(width: 1000, items: 4, itemSize: new Vector2(250, 100));
        (grid.targetWidth, grid.gaps, grid.setTargetWidths, grid.resizeHeight) = (300, 20, true, true);

        grid.apply_layout();

        // Three columns of 300 with gaps of 20 fit in 1000, a fourth does not. Sharing the 960
        // without gaps gives 320, and the targets get a tenth less than that.
        Assert.All(grid.targets, item => Assert.Equal(319.9, item.Width, .01));
        Assert.Equal([0f, 339.9f, 679.8f, 0], grid.targets.Select(item => item.AnchoredPosition.X), CloseTo);
        Assert.Equal([0f, 0, 0, -120], grid.targets.Select(item => item.AnchoredPosition.Y));
        Assert.Equal(220, grid.Placement.Height, .01);
    }

    [Theory]
    [InlineData(2, 320)]
    [InlineData(4, 900)]
    public void A_grid_of_few_targets_is_only_as_wide_as_they_are(int items, float width)
    {
        var grid = MakeGrid(width: 1000, items, itemSize: new Vector2(150, 100));
        (grid.gaps, grid.resizeWidthIfLessThan, grid.ifLessThan, grid.normalWidth) = (20, true, 4, 900);

        grid.apply_layout();

        // Two targets are fewer than ifLessThan, so the width is 2 * 150 + 20. Four are not fewer,
        // and normalWidth applies.
        Assert.Equal(width, grid.Placement.Width);
    }

    static bool CloseTo(float expected, float actual) => Math.Abs(expected - actual) < .01;

    DYNAMIC_LAYOUT_GRID MakeGrid(float width, int items, Vector2 itemSize)
    {
        var grid = new Node(World, "grid") { Placement = { Size = new Vector2(width, 500) } }.Add<DYNAMIC_LAYOUT_GRID>();
        for (var i = 0; i < items; i++)
            grid.targets.Add(new Node(World, $"item {i}", grid.Node) { Placement = { Size = itemSize } }.Placement);
        return grid;
    }
}
