/*
 * Tests the components that read a measure of the screen, such as width, aspect, inches or
 * orientation, and turn it into a size, scale, position, text or field of view, mostly by
 * interpolating in a table. The constructor builds a screen node with a target and four children.
 * Most tests then set the measure, add a component to the target and call force_update, so the
 * result is there without a frame being run. The last two step the world instead and so check that
 * the components update by themselves.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class BreakpointTests : GameTest
{
    readonly Node screen;
    readonly Node target;
    readonly Node[] group;

    public BreakpointTests()
    {
        // Puts the limit out of reach, so that it can't interfere with the widths under test,
        // which go up to 3000.
        World.Screen.WidestCanvas = float.MaxValue;
        screen = AddRoot("screen");
        target = new Node(World, "target", screen) { Placement = { Size = new Vector2(300, 200) } };
        group = [.. Enumerable.Range(0, 4).Select(i => new Node(World, $"child {i}", screen))];
    }

    /// <summary>
    /// 832 is halfway from 640 to 1024, so it gets 15, halfway from 10 to 20. Widths outside the
    /// table keep its first or last value. Two active children add 7, the second of
    /// portraitActiveChildOffsets, and 1.5, read from offsetValues2 at the same width: 15 + 7 + 1.5
    /// = 23.5. For none or three active there is no entry, and neither offset is added.
    /// </summary>
    [Theory]
    [InlineData(500, 0, 10)]
    [InlineData(640, 0, 10)]
    [InlineData(832, 0, 15)]
    [InlineData(1024, 0, 20)]
    [InlineData(1536, 0, 30)]
    [InlineData(2048, 0, 40)]
    [InlineData(3000, 0, 40)]
    [InlineData(832, 2, 23.5f)]
    [InlineData(832, 3, 15)]
    public void A_width_between_two_breakpoints_gets_a_value_between_theirs(float width, int numActive, float wanted)
    {
        screen.Placement.Size = new Vector2(width, 4000);
        Activate(numActive);
        var tool = target.Add(new DYNAMIC_LAYOUT_TOOL
        {
            baseWidths = [640, 1024, 2048],
            newReferenceValues = [10, 20, 40],
            childGroup = [.. group],
            offsetValues2 = [1, 2, 3],
            portraitActiveChildOffsets = [5, 7],
            heightTool = true,
        });

        tool.force_update();

        // The width of 300 has to survive, since only heightTool is on.
        Assert.Equal(new Vector2(300, wanted), target.Placement.Size);
    }

    /// <summary>
    /// The first table has too few entries, although its lengths agree; the second has three widths
    /// but only two values. Both must leave the target as the constructor made it.
    /// </summary>
    [Theory]
    [InlineData(new float[] { 640, 1024 }, new float[] { 10, 20 })]
    [InlineData(new float[] { 640, 1024, 2048 }, new float[] { 10, 20 })]
    public void A_table_that_makes_no_sense_changes_nothing(float[] widths, float[] values)
    {
        target.Add(new DYNAMIC_LAYOUT_TOOL { baseWidths = [.. widths], newReferenceValues = [.. values], scaleTool = true, xTool = true }).force_update();
        target.Add(new DYNAMIC_HEIGHT { baseWidths = [.. widths], newReferenceValues = [.. values], enablePortraitNarrowValues = true }).force_update();

        Assert.Equal((Vector2.One, new Vector2(300, 200)), (target.Placement.Scale, target.Placement.Size));
    }

    /// <summary>
    /// The measure is width divided by height: 1080 / 1920 = .5625 gives 5.625, and 2048 / 1536 =
    /// 1.333 gives 13.333. Inverted, that landscape screen counts as .75 and gives 7.5. The bias
    /// blends towards animatedValues: halfway from 7.5 to 100 is 53.75.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, false, 0, 5.625f)]
    [InlineData(1536, 2048, false, 0, 7.5f)]
    [InlineData(2048, 1536, false, 0, 13.333f)]
    [InlineData(2048, 1536, true, 0, 7.5f)]
    [InlineData(1536, 2048, false, .5f, 53.75f)]
    [InlineData(1536, 2048, false, 1, 100)]
    public void A_shape_of_the_screen_has_a_value_that_animations_can_replace(int width, int height, bool invert, float bias, float wanted)
    {
        World.Screen.Resize(width, height);
        target.Add(new DYNAMIC_LAYOUT_TOOL_ASPECTS
        {
            baseValues = [0, 1, 2],
            newReferenceValues = [0, 10, 20],
            animatedValues = [100, 100, 100],
            animatedBias = bias,
            invertForLandscape = invert,
            pivotX = true,
            scaleTool = true,
        }).force_update();

        Assert.Equal(wanted, target.Placement.Scale.X, .01f);
        Assert.Equal((wanted, .5f), (MathF.Round(target.Placement.Pivot.X, 3), target.Placement.Pivot.Y));
    }

    /// <summary>
    /// 1080 by 2340 dots at 400 an inch are 2.7 by 5.85 inches, a diagonal of 6.44. The table makes
    /// .644 of that, which is above a half. The override of 5 makes exactly .5, which is not enough
    /// to show the image.
    /// </summary>
    [Fact]
    public void A_size_in_inches_is_told_and_shows_an_image_above_a_half()
    {
        World.Screen.DotsPerInch = 400;
        World.Screen.Resize(1080, 2340);
        var (label, image) = (target.Add<Label>(), target.Add<Image>());
        var tool = target.Add(new DYNAMIC_LAYOUT_TOOL_PHYSICAL_SIZE
        {
            baseValues = [0, 10, 20], newReferenceValues = [0, 1, 2], imageEnabled = true, physicalSizeText = label,
        });

        tool.force_update();
        Assert.Equal(("6", true), (label.Text, image.Enabled));
        Assert.Equal(6.44f, tool.rootPhysicalSize, .01f);

        tool.physicalSizeOverride = 5;
        tool.force_update();
        Assert.Equal(("5", false), (label.Text, image.Enabled));
    }

    /// <summary>
    /// newRef01 and newRef02 take the place of the zeros in the table. 150 lies halfway between the
    /// first two widths, so the result is the mean of both: 20 for 10 and 30, then 30 for 10 and
    /// 50.
    /// </summary>
    [Fact]
    public void A_table_whose_values_an_animation_moves_follows_it()
    {
        screen.Placement.Width = 150;
        var tool = target.Add(new DYNAMIC_LAYOUT_TOOL_INTS { baseWidths = [100, 200, 300], newReferenceValues = [0, 0, 0], newRef01 = 10, newRef02 = 30, yTool = true });
        tool.force_update();
        Assert.Equal(20, target.Placement.AnchoredPosition.Y);

        tool.newRef02 = 50;
        tool.force_update();
        Assert.Equal(30, target.Placement.AnchoredPosition.Y);
    }

    /// <summary>
    /// A square screen counts as portrait.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, false)]
    [InlineData(1000, 1000, false)]
    [InlineData(2048, 1536, true)]
    public void What_depends_on_the_orientation_has_a_value_for_each(float width, float height, bool isLandscape)
    {
        screen.Placement.Size = new Vector2(width, height);
        var label = target.Add<Label>();
        target.Add(new DYNAMIC_ORIENTATION_ENABLED { targets = [group[0]], landscape = true }).force_update();
        target.Add(new DYNAMIC_ORIENTATION_RICH_TEXT { portraitValues = "stands", landscapeValues = "lies" }).force_update();
        target.Add(new DYNAMIC_ORIENTATION_VALUES { portraitValues = new(1, 2), landscapeValues = new(3, 4), position = true, anchorMax = true }).force_update();

        Assert.Equal((isLandscape, isLandscape ? "lies" : "stands"), (group[0].ActiveSelf, label.Text));
        Assert.Equal(isLandscape ? new Vector2(3, 4) : new(1, 2), target.Placement.AnchoredPosition);
        // Both flags write the same pair, and moving the anchor must not shift the anchored
        // position.
        Assert.Equal(target.Placement.AnchoredPosition, target.Placement.AnchorMax);
    }

    /// <summary>
    /// The target is 300 wide and the screen 1000. Hung on the left edge it has to move by 350 to
    /// bring its centre to 500, on the right edge by -350, and in the middle not at all.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(.5f)]
    [InlineData(1)]
    public void A_rectangle_is_centred_over_another_one_whichever_edge_it_hangs_on(float edge)
    {
        screen.Placement.Size = new Vector2(1000);
        target.Add(new DYNAMIC_LAYOUT_TOOL_POSITION_CENTER { targetRect = target.Placement, refRect = screen.Placement, x = true, anchorsPivot = edge }).force_update();

        Assert.Equal(screen.Placement.SceneCentre.X, target.Placement.SceneCentre.X, .001f);
    }

    /// <summary>
    /// 1080 by 1920 is the shape at which nothing changes. A wider upright screen narrows the view:
    /// 60 * .5625 / .75 = 45. Inverted, only a slimmer one is changed, and its view widens: 60 *
    /// 1920 / 1080 * ... gives 73.125 for 1080 by 2340, as 2340 / 1920 is 1.21875. Landscape keeps
    /// 60 either way.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 60, 60, 60)]
    [InlineData(1536, 2048, 60, 45, 60)]
    [InlineData(1080, 2340, 60, 60, 73.125f)]
    [InlineData(2048, 1536, 60, 60, 60)]
    public void A_camera_sees_more_or_less_on_upright_screens(int width, int height, float fov, float wanted, float inverted)
    {
        World.Screen.Resize(width, height);
        var camera = target.Add<Camera>();
        var match = target.Add(new CAMERA_MATCH_MODE { targetCamera = camera, FOV = fov });
        match.force_update();
        Assert.Equal(wanted, camera.FieldOfView, .2f);

        match.invert = true;
        match.force_update();
        Assert.Equal(inverted, camera.FieldOfView, .2f);
    }

    [Fact]
    public void A_camera_has_its_own_table()
    {
        World.Screen.Resize(1536, 2048);
        var camera = target.Add<Camera>();
        target.Add(new DYNAMIC_CAMERA_PROPERTIES { baseValues = [0, 1, 2], newReferenceValues = [0, 100, 100], FOV = true, positionY = true });
        World.Step();

        // The aspect of .75 lies three quarters of the way from 0 to 100; x stays 0 because only
        // positionY is on.
        Assert.Equal((75, new Vector2(0, 75)), (camera.FieldOfView, target.Placement.LocalPosition));
    }

    /// <summary>
    /// The table makes the scale a thousandth of the canvas width, so the scale tells that width:
    /// 1152 units at first, 2048 after the resize. The target's own size never changes, so the
    /// component has to notice that of the screen.
    /// </summary>
    [Fact]
    public void A_window_of_another_shape_is_noticed_by_an_object_that_keeps_its_size()
    {
        World.Screen.Resize(1080, 1920);
        screen.Add<Canvas>();
        target.Add(new DYNAMIC_LAYOUT_TOOL { baseWidths = [0, 1000, 4000], newReferenceValues = [0, 1, 4], scaleTool = true });
        World.Step();
        Assert.Equal(1.152f, target.Placement.Scale.X, .001f);

        World.Screen.Resize(2048, 2048);
        World.Step();
        Assert.Equal(2.048f, target.Placement.Scale.X, .001f);
    }

    /// <summary>
    /// Turns on the first children up to the count and turns off the rest, so earlier states don't
    /// matter.
    /// </summary>
    void Activate(int count)
    {
        for (var i = 0; i < group.Length; i++)
            group[i].SetActive(i < count);
    }
}
