/*
 * Tests how grounds, windows and strips are fitted to a pattern of dots. MakeGround builds a
 * screen and a holder of 1000 by 500 whose first child is the pattern and whose second is the
 * normal dots; the tests reach them by index, so that order matters. Cells are 32 units large, or
 * 36 on screens wider than 4096.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class DotsTests : GameTest
{
    /// <summary>
    /// The scale grows by what is left after dividing the holder into cells. For 32 that is 8 of
    /// 1000 and 20 of 500, so 1.008 and 1.04; for 36 it is 28 and 32, so 1.028 and 1.064. A width
    /// of exactly 4096 still counts as normal.
    /// </summary>
    [Theory]
    [InlineData(1000, 32, true, 1.008f, 1.04f)]
    [InlineData(4096, 32, true, 1.008f, 1.04f)]
    [InlineData(4097, 36, false, 1.028f, 1.064f)]
    public void A_ground_ends_on_whole_dots(float screenWidth, int cell, bool isNormal, float x, float y)
    {
        var (holder, dots) = MakeGround(screenWidth);
        (dots.wideDots, dots.dotSize) = (new Node(World, "wide", holder.Node), 32);
        var window = holder.Node.Children[0].Add(new DIVIDE_SIZE_BY_SCALE());

        dots.force_update();

        Assert.Equal((cell, new Vector2(cell)), (window.dotSize, holder.Node.Children[0].Placement.Scale));
        Assert.Equal((isNormal, !isNormal), (holder.Node.Children[1].ActiveSelf, dots.wideDots.ActiveSelf));
        Assert.Equal((x, y), (dots.Placement.Scale.X, dots.Placement.Scale.Y));
    }

    [Fact]
    public void Without_other_dots_for_wide_screens_and_without_a_size_all_stays_normal()
    {
        var (holder, dots) = MakeGround(screenWidth: 5000);
        dots.force_update();
        Assert.Equal(Vector2.One, dots.Placement.Scale);

        dots.dotSize = 32;
        dots.force_update();
        // The screen is 5000 wide, but without wideDots the cell stays at 32.
        Assert.Equal(new Vector2(32), holder.Node.Children[0].Placement.Scale);
    }

    [Fact]
    public void A_window_lies_on_whole_cells_in_the_middle()
    {
        var (holder, _) = MakeGround(screenWidth: 1000);
        var target = new Node(World, "window", holder.Node).Placement;
        var window = holder.Node.Add(new DIVIDE_SIZE_BY_SCALE { referenceRect = holder, targetRect = target });

        window.force_update();

        // In cells of 32 these are whole numbers: -49 and -25 for the position, 4 by 2 for the
        // size.
        Assert.Equal((new Vector2(-1568, -800), new Vector2(128, 64)), (target.LocalPosition, target.Size));
    }

    /// <summary>
    /// The table gives 150 for a width of 1500, which is cut to four cells, 128. At 5000 its last
    /// value of 400 is cut to eleven cells of 36, 396. A screen height of 808 leaves 8 over, and
    /// the strip is stretched with it: 128 * 816 / 808 = 129.267.
    /// </summary>
    [Theory]
    [InlineData(500, 800, 96)]
    [InlineData(1500, 800, 128)]
    [InlineData(5000, 720, 396)]
    [InlineData(1500, 808, 129.267f)]
    public void A_strip_is_whole_dots_high(float screenWidth, float screenHeight, float height)
    {
        var screen = new Node(World, "screen") { Placement = { Size = new Vector2(screenWidth, screenHeight) } };
        var strip = new Node(World, "strip", screen).Add(new ULTRA_HEIGHT_DOTS { baseWidths = [1000, 2000, 3000], newValues = [100, 200, 400] });

        strip.force_update();

        // The strip is two units wider than the screen.
        Assert.Equal((screenWidth + 2, height), (strip.Placement.Width, MathF.Round(strip.Placement.Height, 3)));
    }

    (Placement Holder, WHOLE_DOTS Dots) MakeGround(float screenWidth)
    {
        var screen = new Node(World, "screen") { Placement = { Size = new Vector2(screenWidth, 800) } };
        var holder = new Node(World, "holder", screen) { Placement = { Size = new Vector2(1000, 500) } };
        _ = new Node(World, "pattern", holder);
        _ = new Node(World, "normal", holder);
        return (holder.Placement, holder.Add(new WHOLE_DOTS { referenceRect = holder.Placement }));
    }
}
