/*
 * Checks components that choose values by whether the screen is upright or lying, by its width, or
 * by how many objects are on. MakeOnScreen sets the screen size and returns a node below a root of
 * the canvas size; it must come before the layouts run, as they depend on that size. LayOut then
 * forces the layouts on the node, while the grid test lets a world step do it.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Layout;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class OrientationTests : GameTest
{
    [Theory]
    [InlineData(1080, 1920, 1)]
    [InlineData(1440, 1080, 2)]
    [InlineData(1920, 1080, 2)]
    public void Values_follow_the_way_the_screen_stands(int width, int height, float value)
    {
        var node = MakeOnScreen(width, height);
        var (label, element) = (node.Add<Label>(), node.Add<LayoutElement>());
        node.Add(new FONT_SIZE_BY_ORIENTATION { portrait = 1, landscape = 2 });
        node.Add(new PREFERRED_HEIGHT_BY_ORIENTATION { portrait = 1, landscape = 2 });
        node.Add(new PIVOT_BY_ORIENTATION { portrait = Vector2.One, landscape = new Vector2(2) });
        node.Add(new LEFT_RIGHT_TOP_BOTTOM_BY_ORIENTATION { portrait = new() { x = 1, width = 10 }, landscape = new() { x = 2, width = 10 } });

        LayOut(node);

        Assert.Equal((value, value, new Vector2(value)), (label.Size, element.PreferredHeight!.Value, node.Placement.Pivot));
        // The rectangle's x becomes the left offset and x + width the right one: 1 and 11, or 2
        // and 12.
        Assert.Equal((value, value + 10), (node.Placement.OffsetMin.X, node.Placement.OffsetMax.X));

        // On a television neither of the two pivots counts, and the centre is used.
        Host.IsTelevision = true;
        LayOut(node);
        Assert.Equal(new Vector2(.5f), node.Placement.Pivot);
    }

    [Fact]
    public void A_stretched_rectangle_keeps_its_width_however_often_its_height_is_set()
    {
        var node = MakeOnScreen(1080, 1920);
        node.Placement.Stretch(left: 30, right: 30);
        node.Add(new HEIGHT_BY_ORIENTATION { portrait = -40 });

        // A second run would show a width or height that is worked out from its own earlier
        // result. On this stretched node, -40 means 40 less than the height of the parent.
        LayOut(node);
        LayOut(node);

        Assert.Equal(node.Root.Placement.Size - new Vector2(60, 40), node.Placement.Size);
    }

    [Fact]
    public void The_number_of_visible_objects_chooses_the_corners()
    {
        var node = MakeOnScreen(1080, 1920);
        Node[] group = [new(World), new(World), new(World)];
        Vector2[] wide = [new(.1f), new(.2f)];
        Vector2[] narrow = [new(.3f), new(.4f)];
        var anchors = node.Add(new ANCHORS_BY_ORIENTATION_EXTRA
        {
            childGroup = [.. group],
            portraitMin = wide,
            portraitMax = wide,
            narrowPortraitMin = narrow,
            narrowPortraitMax = narrow,
            portraitNarrowReference = node.Root.Placement.Width,
        });

        // The entry used is the number of active objects less one, so one gives .1 and two give
        // .2. Three is past the end and takes the last entry, and with none the corners are left
        // alone.
        Assert.Equal(0, AnchorWith(active: 0));
        Assert.Equal(.1f, AnchorWith(active: 1));
        Assert.Equal(.2f, AnchorWith(active: 2));
        Assert.Equal(.2f, AnchorWith(active: 3));
        // The reference equals the width of the root, which is narrow enough, but the narrow
        // corners count only with this switch on.
        anchors.enablePortraitNarrowValues = true;
        Assert.Equal(.4f, AnchorWith(active: 2));

        float AnchorWith(int active)
        {
            // Known corners make it visible that nothing is written when no object is active.
            if (active == 0)
                node.Placement.AnchorMin = node.Placement.AnchorMax = Vector2.Zero;
            for (var i = 0; i < group.Length; i++)
                group[i].SetActive(i < active);
            LayOut(node);
            return node.Placement.AnchorMax.X;
        }
    }

    [Theory]
    [InlineData(1000, "A")]
    [InlineData(1536, "C")]
    [InlineData(2000, "B")]
    [InlineData(2731, "A")]
    [InlineData(3000, "C")]
    public void A_width_shows_one_of_three_objects_and_none_anew_at_a_threshold(float width, string shown)
    {
        var targets = new[] { "A", "B", "C" }.Select(name => new Node(World, name)).ToArray();
        var reference = new Node(World, "reference") { Placement = { Width = width } };
        var switcher = new Node(World).Add(new SETACTIVE_BY_THRESHOLD
        {
            referenceRect = reference.Placement, targetA = targets[0], targetB = targets[1], targetC = targets[2],
        });
        // The start differs from what 1000, 2000 and 3000 should show, so those widths must
        // switch. At exactly 1536 and 2731 the object that was on stays on, which is why C and A
        // are expected there.
        foreach (var target in targets)
            target.SetActive(target.Name == (width < 2000 ? "C" : "A"));

        switcher.force_update();

        Assert.Equal([shown], targets.Where(target => target.ActiveSelf).Select(target => target.Name));
    }

    [Theory]
    [InlineData(1080, 1920, 3000, 600, false)]
    [InlineData(1920, 1080, 2730, 290, true)]
    [InlineData(1920, 1080, 2731, 186.666f, false)]
    public void A_grid_has_as_many_columns_as_suit_the_screen(int width, int height, float reference, float cellWidth, bool isTablet)
    {
        var node = MakeOnScreen(width, height);
        node.MoveTo(World.Scenes.Active);
        node.Placement.Width = 600;
        var grid = node.Add(new GRID_LAYOUT_GROUP { spacing = new Vector2(20) });
        var threshold = node.Add(new GRID_LAYOUT_THRESHOLD_THREE
        {
            referenceRect = new Node(World) { Placement = { Width = reference } }.Placement, elementHeight = 50, ipadLandscapeColumns = 2,
        });

        World.Step();

        // Upright, one column takes all 600. Lying, a reference of 2730 still means tablet and
        // (600 - 20) / 2 = 290, while 2731 gives three columns of (600 - 40) / 3. Cutting to three
        // decimals lets that compare exactly with 186.666.
        Assert.Equal((cellWidth, 50, isTablet), (MathF.Floor(grid.cellSize.X * 1000) / 1000, grid.cellSize.Y, threshold.is_in_landscape_4_3_mode()));
    }

    [Fact]
    public void The_way_a_screen_is_to_stand_is_asked_for_only_where_that_is_allowed()
    {
        // The refusals have to come first, since the checks for null hold only until something has
        // been asked for. The permission is static, so it holds for the type and not for this
        // component.
        var asking = new Node(World).Add(new SET_ORIENTATION2 { Enabled = false, landscapeLeft = true });
        asking.set_orientations2();
        Assert.Null(World.Screen.AskedOrientation);

        asking.Enabled = true;
        SET_ORIENTATION.allow_orientation_change.value = false;
        asking.set_orientations2();
        Assert.Null(World.Screen.AskedOrientation);

        SET_ORIENTATION.allow_orientation_change.value = true;
        asking.set_orientations2();
        Assert.True(World.Screen.AskedOrientation!.LandscapeLeft);
    }

    Node MakeOnScreen(int width, int height)
    {
        // The limit is lifted before Resize, and the canvas is read after it, so that the root
        // gets the size that belongs to this screen.
        World.Screen.WidestCanvas = float.MaxValue;
        World.Screen.Resize(width, height);
        return new Node(World, "node", new Node(World, "screen") { Placement = { Size = World.Screen.Canvas } });
    }

    static void LayOut(Node node)
    {
        // The array is made first, so the loop does not depend on the list of components staying
        // the same while layouts run.
        foreach (var layout in node.Components.OfType<BASE_EDITOR_SCRIPT>().ToArray())
            layout.force_update();
    }
}
