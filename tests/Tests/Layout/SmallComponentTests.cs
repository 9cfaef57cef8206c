/*
 * Holds short tests for components that have little to do with one another: canvas scaling and
 * cameras, layouts run by animations, badges, rotation, timed moves and a clear button. They share
 * no state of their own; each test builds its nodes and then either steps the world or reads the
 * result at once where the component acts directly. CountingLayout at the end stands in for a real
 * layout and counts how often it is run.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class SmallComponentTests : GameTest
{
    [Theory]
    [InlineData(true, 500, 1)]
    [InlineData(false, 1152, 3)]
    public void A_screen_says_for_which_size_it_was_laid_out_if_its_canvas_can_be_scaled(bool canBeScaled, float width, float scale)
    {
        var root = AddRoot("root");
        root.Add<Canvas>();
        if (canBeScaled)
            root.Add<CanvasScaler>();
        // The scale of 3 is a mark: it turns to 1 if the component has laid the screen out, and
        // stays if the canvas has no scaler and the component leaves it alone.
        var screen = new Node(World, "screen", root) { Placement = { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Scale = new Vector2(3) } };
        screen.Add(new CANVAS_SCALER_INIT { refRes = new Vector2(500, 1000), setMatch = true, matchValue = 0 });

        Assert.Equal(width, screen.Placement.Width, .1f);
        Assert.Equal(scale, screen.Placement.Scale.X);
    }

    [Fact]
    public void Layouts_run_in_each_frame_between_two_calls_of_an_animation()
    {
        var bar = AddRoot("bar");
        var layout = new Node(World, "row", bar).Add<CountingLayout>();
        var updates = bar.Add<UPDATE_EVERY_FRAME_BY_ANIM>();
        // Lets the layouts that follow from building the nodes pass before counting starts.
        World.Step(frames: 3);

        // The empty call comes first to show that nothing runs without an animation. The counter
        // is reset after the call and before the ten frames, so a layout run by the call itself
        // isn't counted.
        Assert.Equal([0, 10, 0], new Action[] { () => { }, updates.anim_starts, updates.anim_ends }.Select(call =>
        {
            call();
            layout.Times = 0;
            World.Step(frames: 10);
            return layout.Times;
        }));
    }

    [Fact]
    public void A_canvas_is_drawn_by_the_main_camera_or_by_the_one_that_draws_last()
    {
        var (main, extra) = (AddRoot("main").Add<Camera>(), AddRoot("extra").Add(new Camera { IsExtra = true }));
        var (first, second) = (AddRoot("first").Add<Canvas>(), AddRoot("second").Add<Canvas>());
        first.Node.Add(new SET_CANVAS_CAMERA { canvas = first });
        second.Node.Add(new SET_CANVAS_CAMERA_CURRENT { canvas = second });
        World.Step();
        Assert.Equal((main, extra), (first.Camera, second.Camera));
    }

    [Fact]
    public void A_badge_counts_what_a_group_elsewhere_adds_up_to()
    {
        var group = AddRoot("shop");
        group.Add(new INDICATOR_GROUP { group_id = INDICATOR_GROUP.GROUP_IDS.OWNED_SHOP_ITEMS });
        var owned = new Node(World, "owned", group).Add<INDICATOR>();
        owned.setup(3);
        var tab = AddRoot("tab");
        var badge = new Node(World, "badge", tab).Add<INDICATOR>();
        // Group and tab are separate roots, so the shared group_id is what links the badge to the
        // count.
        tab.Add(new GROUP_BREADCRUMB { indicator = badge, group_id = INDICATOR_GROUP.GROUP_IDS.OWNED_SHOP_ITEMS });

        // Zero must hide the badge and a later 2 must show it again, so a hidden badge still has
        // to hear of changes. No frame passes between setting and reading.
        Assert.Equal([(3, true), (0, false), (2, true)], new[] { 3, 0, 2 }.Select(count =>
        {
            owned.setup(count);
            return (badge.get_count(), badge.Node.ActiveSelf);
        }));
    }

    [Fact]
    public void Targets_stand_in_a_full_circle()
    {
        var targets = Enumerable.Range(0, 4).Select(i => AddRoot($"{i}").Placement).ToList();
        AddRoot("fan").Add(new ROTATE_CHILDREN_PLUS { targets = targets, totalAngleX = 90, totalAngleZ = 360 }).force_update();
        // The 360 degrees are divided by the four targets, not by the three gaps between them,
        // since the last would otherwise stand on the first. The angle for X doesn't show in these
        // rotations.
        Assert.Equal([0, 90, 180, 270], targets.Select(target => target.Rotation));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void What_moves_to_a_place_arrives_there_exactly_and_says_so_once(float duration, int told)
    {
        var parent = AddRoot("parent");
        parent.Placement.Scale = new Vector2(2);
        // The parent's scale of 2 puts the local 50 at 100 in the scene, so a target taken for a
        // local position would be missed.
        var moved = new Node(World, "moved", parent) { Placement = { AnchoredPosition = new Vector2(50, 0) } };
        var move = moved.Add(new MOVE_TO_WORLD_TARGET { move_duration = duration, move_target_world_pos = new Vector2(300, 80) });
        var times = 0;
        // The .5 is a delay: after half a second nothing has moved, and after one second a move of
        // 1 second is halfway from 100 to 300, near 200. With a duration of 0 it neither moves nor
        // calls back.
        move.start_move(() => times++, .5f);

        World.Run(seconds: .5);
        Assert.Equal(new Vector2(100, 0), moved.Placement.ScenePosition);
        World.Run(seconds: .5);
        Assert.Equal(duration > 0 ? 200 : 100, moved.Placement.ScenePosition.X, 5f);
        World.Run(seconds: 2);
        Assert.Equal(told == 1 ? new Vector2(300, 80) : new Vector2(100, 0), moved.Placement.ScenePosition);
        Assert.Equal(told, times);
    }

    [Fact]
    public void A_field_shows_the_button_that_empties_it_only_with_something_in_it()
    {
        var (field, button) = (AddRoot("field"), AddRoot("button"));
        var text = field.Add(new TextField { Label = field.Add<Label>() });
        var check = field.Add(new RICH_TEXT_INPUT_CLEAR_BUTTON { input_field = text, clear_button = button });
        text.TextChanged.Add(_ => check.check_clear_button());
        // The button must be hidden after a frame although no text has changed yet, so the first
        // check can't come from the TextChanged handler.
        World.Step();
        Assert.False(button.ActiveSelf);
        text.Text = "moth";
        Assert.True(button.ActiveSelf);
    }

    /// <summary>
    /// Sits below the animated bar, so its count shows whether the layouts under that node are run.
    /// </summary>
    sealed class CountingLayout : BASE_EDITOR_SCRIPT
    {
        public int Times { get; set; }

        public override void update_body() => Times++;
    }
}
