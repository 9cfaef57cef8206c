/*
 * Checks how layouts answer to the shape of the screen: content kept within the safe area, bar
 * grounds stretched beyond it, and objects scaled down on narrow screens. The tests set the sizes
 * or the safe area first, then call force_update and read the placements, so no frame has to pass
 * in between.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class SafeAreaTests : GameTest
{
    [Theory]
    [InlineData(0, 1, 0, 0)]
    [InlineData(0.021, 0.99, -28, 17.81)]
    [InlineData(0.042, 0.945, -56, 34)]
    [InlineData(0.084, 0.96, 0, 28.6)]
    [InlineData(0.1, 1, 21.33, 0)]
    public void Content_keeps_out_of_what_is_covered_and_reaches_snugly_to_its_edge(float min, float max, float bottom, float top)
    {
        World.Screen.SafeArea = (new Vector2(0, min), new Vector2(1, max));
        var content = AddRoot("content");
        var safeArea = new Node(World, "safe area", content).Add(new SAFE_AREA { parentLayoutRect = content.Placement });

        safeArea.force_update();

        // The safe fractions come back unchanged as anchors. The offsets do the fine work: a
        // negative bottom or a positive top lets content reach past its anchor.
        Assert.Equal((min, max), (content.Placement.AnchorMin.Y, content.Placement.AnchorMax.Y));
        Assert.Equal(bottom, content.Placement.OffsetMin.Y, .01f);
        Assert.Equal(top, content.Placement.OffsetMax.Y, .01f);
    }

    [Fact]
    public void The_ground_of_a_bar_reaches_the_edge_of_the_screen()
    {
        var (screen, content, ground) = (AddRoot("screen"), AddRoot("content"), AddRoot("ground"));
        screen.Placement.Height = 2340;
        (content.Placement.AnchorMin, content.Placement.AnchorMax) = (new(0, .04f), new(1, .95f));
        (content.Placement.OffsetMin, content.Placement.OffsetMax) = (new(0, -20), new(0, 30));

        // Both fills share one ground, and the checks come after both have run, so neither may
        // undo the offset the other has set.
        foreach (var fill in new BAR_BG_FILL_HEIGHT[] { new TOP_BAR_BG_FILL_HEIGHT(), new BOTTOM_BAR_BG_FILL_HEIGHT() })
        {
            (fill.rootCanvas, fill.safeAreaRect, fill.targetRects) = (screen.Placement, content.Placement, [ground.Placement]);
            ground.Add(fill).force_update();
        }

        // Above the anchor at .95 lie 117 of 2340, and the content's own offset takes 30 of them,
        // which leaves 87. Below, .04 gives 93.6, less 20 is 73.6.
        Assert.Equal(87, ground.Placement.OffsetMax.Y, .01f);
        Assert.Equal(-73.6f, ground.Placement.OffsetMin.Y, .01f);
    }

    [Theory]
    [InlineData(1080, 2340, .9103)]
    [InlineData(1536, 2048, 1)]
    public void Objects_shrink_only_on_screens_that_are_very_narrow(float width, float height, float scale)
    {
        var screen = AddRoot("screen");
        screen.Placement.Size = new Vector2(width, height);
        var shown = new Node(World, "shown", screen).Add(new IPHONEX_SCALE { offset = .5f });

        shown.force_update();

        Assert.Equal(scale, shown.Placement.Scale.X, .0001f);
    }
}
