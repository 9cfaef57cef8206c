/*
 * Checks layout components that derive a position, size, scale or font size from a measured width,
 * the orientation and the number of active children. The constructor builds a shared tree: a root
 * called screen, and below it a rectangle to measure, a target of 300 by 200 and eight players. A
 * test sets the screen size, the measured or root width and the active players first, then adds a
 * component and usually calls force_update, because the result depends on the state at that
 * moment. Many expected values follow base + offset * (width / reference - 1).
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Layout;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class ProportionTests : GameTest
{
    readonly Node screen;
    readonly Placement measured;
    readonly Node target;
    readonly Node players;

    public ProportionTests()
    {
        // Lifting the limit lets tests resize the screen without the canvas being held to a widest
        // size.
        World.Screen.WidestCanvas = float.MaxValue;
        screen = AddRoot("screen");
        measured = new Node(World, "measured", screen).Placement;
        target = new Node(World, "target", screen) { Placement = { Size = new Vector2(300, 200) } };
        players = new Node(World, "players", screen);
        for (var i = 0; i < 8; i++)
            _ = new Node(World, $"player {i}", players);
        // Two players are on unless a test calls Activate itself.
        Activate(2);
    }

    [Theory]
    [InlineData(1080, 1920, 1152, 0, 100)]
    [InlineData(1080, 1920, 1728, 0, 125)]
    [InlineData(1536, 2048, 576, 0, 75)]
    [InlineData(1536, 2048, 1152, 3, 115)]
    [InlineData(2048, 1536, 2730.667f, 0, 200)]
    [InlineData(2048, 1536, 1365.333f, 0, 160)]
    [InlineData(2048, 1536, 2730.667f, 3, 210)]
    public void A_value_grows_with_a_width_and_with_players_who_are_missing(int width, int height, float measuredWidth, float perPlayer, float wanted)
    {
        World.Screen.Resize(width, height);
        measured.Width = measuredWidth;
        target.Add(new ORIENTATION_CONTROLS_Y
        {
            targetRect = measured,
            portraitReferenceY = 100, portraitProportionalYOffset = 50, portraitPerPlayerYOffset = perPlayer,
            landscapeReferenceY = 200, landscapeProportionalYOffset = 80, landscapePerPlayerYOffset = perPlayer + 2,
            playersGroup = perPlayer > 0 ? players : null, landscapePerPlayerMaxIterations = 1,
        }).force_update();

        // Upright, the reference is 1152, so 1728 gives 100 + 50 * .5 = 125 and 576 gives 75.
        // Lying, it is about 2730.667, and half of that gives 200 - 40 = 160. With players, 115 is
        // 100 plus five steps of 3, and 210 is 200 plus two steps of 5 under a limit of 1. Without
        // a players group the landscape step of 2 adds nothing.
        Assert.Equal(wanted, target.Placement.LocalPosition.Y, .01f);
    }

    [Fact]
    public void Each_control_writes_what_it_is_named_for()
    {
        World.Screen.Resize(1080, 1920);
        measured.Width = 1728;
        var label = target.Add<Label>();
        var other = new Node(World, "other", screen) { Placement = { Size = new Vector2(20, 10) } };
        target.Add(new ORIENTATION_CONTROLS_WIDTH_ANCHORED { targetRect = measured, portraitBaseWidth = 100, portraitProportionalOffset = 50 }).force_update();
        target.Add(new ORIENTATION_CONTROLS_FONT_SIZE { targetRect = measured, portraitBaseFontSize = 40, portraitProportionalOffset = 20 }).force_update();
        // 1728 is 1.5 times 1152, so half of each offset is added: 100 + 25 and 40 + 10. The
        // height of 200 is not touched.
        Assert.Equal((125, 200, 50), (target.Placement.Width, target.Placement.Height, label.Size));

        target.Add(new WIDTH_CONTROLS_Y { targetRect = measured, referenceY = 10, referenceWidth = 864 }).force_update();
        target.Add(new WIDTH_CONTROLS_SCALE { referenceRect = measured, scaleObject = other, referenceScale = 2, referenceWidth = 864 }).force_update();
        target.Add(new WIDTH_CONTROLS_FONT_SIZE { referenceRect = measured, targetText = [label], referenceFontSize = 30, referenceWidth = 864 });
        World.Step();
        // 1728 is twice the reference of 864, and each result is its reference value plus 1. The
        // font size control is not forced but runs with the world step.
        Assert.Equal((11, 3, 31), (target.Placement.LocalPosition.Y, other.Placement.Scale.X, label.Size));
    }

    [Theory]
    [InlineData(100, 96)]
    [InlineData(127.9f, 96)]
    [InlineData(128, 128)]
    public void A_height_is_rounded_down_to_whole_steps(float height, float wanted)
    {
        // With a proportional offset of 0 the measured width has no say, and the height is the
        // largest multiple of 32 that is not above the reference: 127.9 gives 3 * 32 = 96.
        target.Add(new WIDTH_CONTROLS_HEIGHT
        {
            targetRect = target.Placement, referenceRect = measured, referenceHeight = height, proportionalHeightOffset = 0, round_to_number = 32,
        }).force_update();

        Assert.Equal(new Vector2(300, wanted), target.Placement.Size);
    }

    [Fact]
    public void A_scale_is_told_only_when_it_changes_and_is_the_same_below_a_scaled_parent()
    {
        World.Screen.Resize(1080, 1920);
        measured.Width = 1728;
        var told = new List<Component>();
        // The delegate is static, so the listener is attached to the type, and before the first
        // update so that it hears that one too.
        ORIENTATION_CONTROLS_SCALE.orientation_controls_scale_finished_delegate.add(told.Add);
        var scale = target.Add(new ORIENTATION_CONTROLS_SCALE { referenceRect = measured, PortraitProportionalOffset = 1 });
        scale.force_update();
        scale.force_update();
        // The scale is 1 + 1 * .5, and the second run finds it unchanged and tells nobody.
        Assert.Equal((1.5f, 1), (target.Placement.Scale.X, told.Count));

        scale.update_reference_scale(2);
        scale.force_update();
        // A new reference of 2 gives 2 + .5, which is a change and is told once more.
        Assert.Equal((2.5f, 2), (target.Placement.Scale.X, told.Count));

        screen.Placement.Scale = new Vector2(2, 4);
        target.Add(new ORIENTATION_CONTROLS_WORLD_SCALE_3 { targetRect = measured, portraitBase = new(1, 2), portraitProportionalOffset = new(1, 0) }).force_update();
        // The wanted scale in the scene is (1 + .5, 2). Divided by the parent's (2, 4), that
        // leaves (.75, .5) for the target itself.
        Assert.Equal(new Vector2(.75f, .5f), target.Placement.Scale);
    }

    [Fact]
    public void A_grid_has_columns_and_cells_for_each_number_of_items()
    {
        World.Screen.Resize(1080, 1920);
        var items = players.Children.Take(6).ToList();
        items.ForEach(item => item.SetActive(item != items[5]));
        items[0].Add(new AspectRatio { Ratio = 2 });
        var group = players.Add<GRID_LAYOUT_GROUP>();
        var control = players.Add(new ORIENTATION_CONTROLS_GRID { gridItems = items, portraitColumns = [1, 1, 1, 2, 2], portraitWidths = [9, 9, 9, 9, 200] });
        control.force_update();
        // Five items are on, so the fifth entries count: two columns of 200, 2 * 200 + 20 = 420
        // wide. The first item's ratio of 2 makes cells 100 high. The height of 280 equals 2.5
        // rows of 100 and 1.5 gaps of 20.
        Assert.Equal((new Vector2(420, 280), new Vector2(200, 100), new Vector2(20)), (players.Placement.Size, group.cellSize, group.spacing));

        items[5].SetActive(true);
        control.force_update();
        // The lists have no sixth entry, so with six items on the size stays as it was.
        Assert.Equal(new Vector2(420, 280), players.Placement.Size);
    }

    [Theory]
    [InlineData(1080, 1920, 1000, 0, 1200)]
    [InlineData(1080, 1920, 1600, 0, 1600)]
    [InlineData(1080, 1920, 2500, 0, 2000)]
    [InlineData(1080, 1920, 1600, 1, 1605)]
    [InlineData(1080, 1920, 1600, 2, 1807)]
    [InlineData(1080, 1920, 1600, 3, 1600)]
    [InlineData(2048, 1536, 1000, 2, 1200)]
    public void The_width_of_the_screen_counts_between_two_limits_and_children_that_are_on_add_to_it(
        int width, int height, float rootWidth, int numActive, float wanted)
    {
        World.Screen.Resize(width, height);
        screen.Placement.Width = rootWidth;
        Activate(numActive);
        // Base, offset and reference are equal, so the height is just the root width held between
        // 1200 and 2000. The number of active children picks one entry and does not add them up:
        // two give 1600 + 207. Three are past the end and add nothing, and the landscape case has
        // no such offsets.
        target.Add(new ULTRA_HEIGHT_ANCHORED
        {
            minRefWidth = 1200, maxRefWidth = 2000, childGroup = [.. players.Children],
            portraitBaseValue = 1600, portraitProportionalOffset = 1600, portraitReferenceWidth = 1600,
            portraitActiveChildOffsets = [5, 207],
            landscapeBaseValue = 1200, landscapeProportionalOffest = 1200, landscapeReferenceWidth = 1200,
        }).force_update();

        Assert.Equal(new Vector2(300, wanted), target.Placement.Size);
    }

    [Theory]
    [InlineData(1080, 1920, 1024, 2)]
    [InlineData(1080, 1920, 1025, 1)]
    [InlineData(2048, 1536, 4096, 3)]
    [InlineData(2048, 1536, 4095, 1)]
    public void Very_narrow_and_very_wide_screens_have_values_of_their_own(int width, int height, float rootWidth, float scale)
    {
        World.Screen.Resize(width, height);
        screen.Placement.Width = rootWidth;
        target.Add(new ULTRA_SCALE
        {
            enablePortraitNarrowValues = true, portraitNarrowValue = 2, enableLandscapeNarrowValues = true, landscapeNarrowValue = 3,
        }).force_update();
        // The offsets for very narrow and very wide screens are 0, so X is 0 exactly where the
        // scale is 2 or 3. The limits themselves belong to those ranges: up to 1024 upright, from
        // 4096 lying.
        target.Add(new ULTRA_X_ANCHORED
        {
            childGroup = [players], portraitActiveChildProportionalOffsets = [1536], landscapeActiveChildProportionalOffsets = [2730.667f],
            NarrowPortraitActiveChildProportionalOffsets = [0], NarrowLandscapeActiveChildProportionalOffsets = [0],
        }).force_update();

        Assert.Equal(scale, target.Placement.Scale.X);
        Assert.Equal(scale > 1, target.Placement.AnchoredPosition.X == 0);
    }

    [Theory]
    [InlineData(500, 0, 100)]
    [InlineData(2500, 0, 300)]
    [InlineData(3500, 0, 400)]
    [InlineData(2500, 1, 307)]
    [InlineData(2500, 2, 50)]
    public void A_height_comes_from_a_table_until_something_is_on(float rootWidth, int numActive, float wanted)
    {
        World.Screen.Resize(1080, 1920);
        screen.Placement.Width = rootWidth;
        Activate(numActive);
        // Widths between two entries are interpolated, so 2500 gives 300, half way from 200 to
        // 400. Below the first and above the last entry the end values hold. One active child adds
        // its 7 to the table's value.
        var control = target.Add(new DYNAMIC_HEIGHT
        {
            baseWidths = [1000, 2000, 3000], newReferenceValues = [100, 200, 400], childGroup = [.. players.Children],
            portraitActiveChildOffsets = [7], portraitActiveChildProportionalOffsets = [], portraitReferenceWidth = 2500,
        });
        // With two on, the base of 50 takes the place of the table. The offset of 3 adds nothing,
        // because the root width equals the reference of 2500.
        if (numActive == 2)
            (control.portraitBaseValue, control.portraitActiveChildProportionalOffsets) = (50, [0, 3]);
        control.force_update();

        Assert.Equal(new Vector2(300, wanted), target.Placement.Size);
    }

    [Fact]
    public void The_only_child_that_is_on_adds_what_belongs_to_its_place()
    {
        World.Screen.Resize(1080, 1920);
        measured.Width = 1152;
        Activate(0);
        players.Children[3].SetActive(true);
        target.Add(new SUPER_Y_ANCHORED_EXTRA
        {
            referenceRect = measured, portraitBaseValue = 10, childGroup = [players.Children[3], players.Children[0]],
            portraitActiveChildOffsets = [200], portraitSpecificChildOffsets = [1, 2, 3, 4],
        }).force_update();

        // The base of 10 gains 200 for one active child and 4 for which child it is. That last
        // entry goes by its place among the players, 3, and not by its place in childGroup, which
        // would give 1.
        Assert.Equal(214, target.Placement.AnchoredPosition.Y);
    }

    [Fact]
    public void Scaled_targets_become_as_wide_as_their_object_or_as_the_screen()
    {
        screen.Placement.Width = 1000;
        var scaled = new Node(World, "scaled", target) { Placement = { Scale = new Vector2(2), AnchoredPosition = new Vector2(50, 5) } }.Placement;
        target.Placement.AnchoredPosition = new Vector2(40, 0);
        target.Add(new DYNAMIC_MATCH_WIDTH { targets = [scaled] }).force_update();
        // The target is 300 wide, and a scale of 2 halves that to 150. X is reset to 0 while Y is
        // kept.
        Assert.Equal((150, new Vector2(0, 5)), (scaled.Width, scaled.AnchoredPosition));

        target.Add(new ULTRA_MATCH_WIDTH { targets = [scaled], xOffset = 20 }).force_update();
        // The screen's 1000 plus 20 on either side is 1040, or 520 before scaling. X is now 0 in
        // the scene, although the parent stands at 40.
        Assert.Equal((520, new Vector2(0, 5)), (scaled.Width, scaled.ScenePosition));
    }

    /// <summary>
    /// Switches the first count players on and the others off, so an earlier choice leaves no
    /// trace.
    /// </summary>
    void Activate(int count)
    {
        for (var i = 0; i < players.Children.Count; i++)
            players.Children[i].SetActive(i < count);
    }
}
