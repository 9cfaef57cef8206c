/*
 * Tests components that set a measure of one rectangle from something else: whether watched
 * objects are on, the size of the parent, or a guide. The constructor puts the target and two
 * objects to watch under a parent of 1000 by 500. Check runs one DEPENDANT through the states of
 * the watched objects, and force_update applies each state at once.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class DependantTests : GameTest
{
    readonly Node parent;
    readonly Placement target;
    readonly Node first;
    readonly Node second;

    public DependantTests()
    {
        parent = new Node(World, "parent") { Placement = { Size = new Vector2(1000, 500) } };
        parent.MoveTo(World.Scenes.Active);
        target = new Node(World, "target", parent) { Placement = { Size = new Vector2(300, 200), AnchoredPosition = new Vector2(5, 7) } }.Placement;
        first = new Node(World, "first", parent);
        second = new Node(World, "second", parent);
    }

    [Fact]
    public void A_measure_follows_whether_anything_watched_is_on_and_all_others_stay()
    {
        Check(new DEPENDANT_HEIGHT { target = target, onHeight = 300, offHeight = 120 }, () => target.Height, 300, 120);
        Check(new DEPENDANT_WIDTH { target = target, onValue = 400, offValue = 90 }, () => target.Width, 400, 90);
        Check(new DEPENDANT_X_POS { target = target, onValue = -20, offValue = 30 }, () => target.AnchoredPosition.X, -20, 30);
        Check(new DEPENDANT_Y_POS { target = target, onY = 11, offY = 12 }, () => target.AnchoredPosition.Y, 11, 12);
        Check(new DEPENDANT_MIN_OFFSET_Y { target = target, onValue = -70, offValue = -60 }, () => target.OffsetMin.Y, -70, -60);
        Check(new DEPENDANT_MAX_OFFSET_Y { target = target, onValue = 70, offValue = 60 }, () => target.OffsetMax.Y, 70, 60);
        // Each Check ends with both watched objects off, so these are the off values of width and
        // x. They show that the later checks of y, height and offsets left them alone.
        Assert.Equal((90, 30), (target.Width, target.AnchoredPosition.X));

        // The values are reversed here: the target is on only while nothing watched is. The
        // measure turns that into 1 and 0.
        Check(new DEPENDANT_SETACTIVE { target = target.Node, anyActive = false, noneActive = true }, () => target.Node.ActiveSelf ? 1 : 0, 0, 1);
    }

    /// <summary>
    /// Between the limits the margins decide: 1000 - 20 - 30 = 950. A width outside is brought to
    /// the nearer limit, and one exactly on a limit stays there, so 600 doesn't become 950.
    /// </summary>
    [Theory]
    [InlineData(500, 600)]
    [InlineData(1300, 1200)]
    [InlineData(900, 950)]
    [InlineData(600, 600)]
    public void A_width_stays_within_its_limits_and_keeps_its_margins_between_them(float width, float wanted)
    {
        (target.AnchorMin, target.AnchorMax) = (new Vector2(0, .5f), new Vector2(1, .5f));
        target.Width = width;
        parent.Add(new MIN_MAX_ANCHORED_WIDTH { rt = target, minimumWidth = 600, maximumWidth = 1200, normalMinX = 20, normalMaxX = 30 }).force_update();

        Assert.Equal(wanted, target.Width, 3);
    }

    /// <summary>
    /// The scale of 2 halves what is needed to fill the parent: 500 by 250. Stretched anchors
    /// already give the full 1000, so the size delta is 500 - 1000 = -500; with anchors in one
    /// point it is the width itself.
    /// </summary>
    [Theory]
    [InlineData(0, 1, -500)]
    [InlineData(.5f, .5f, 500)]
    public void A_fill_takes_its_share_of_the_parent(float anchorMin, float anchorMax, float sizeDelta)
    {
        (target.AnchorMin, target.AnchorMax) = (new Vector2(anchorMin, 0), new Vector2(anchorMax, 0));
        target.Scale = new Vector2(2);
        target.Node.Add(new DYNAMIC_FILL_WIDTH { modifier = 1 }).force_update();
        target.Node.Add(new DYNAMIC_FILL_HEIGHT()).force_update();

        Assert.Equal(new Vector2(sizeDelta, 250), target.SizeDelta);
    }

    [Fact]
    public void Cells_of_a_grid_are_as_large_as_its_guide()
    {
        // Two cells of 300 and a gap of 20 fill 620 exactly, so the third cell begins a second
        // row, at -(200 + 10).
        var grid = new Node(World, "grid", parent) { Placement = { Size = new Vector2(620, 100) } };
        var cells = Enumerable.Range(0, 3).Select(i => new Node(World, $"cell {i}", grid)).ToArray();
        var group = grid.Add(new GRID_LAYOUT_GROUP { spacing = new Vector2(20, 10) });
        parent.Add(new ANCHORED_GRID_CELL_WIDTH_HEIGHT { grid = group, guide = target }).force_update();

        Assert.All(cells, cell => Assert.Equal(target.Size, cell.Placement.Size));
        Assert.Equal([new(0, 0), new(320, 0), new(0, -210)], cells.Select(cell => cell.Placement.AnchoredPosition));
    }

    void Check(DEPENDANT dependant, Func<float> measure, float on, float off)
    {
        dependant.watchedObjects = [first, second];
        parent.Add(dependant);

        // One watched object is enough for the on value, also when it is only the second; the off
        // value needs both off.
        foreach (var (firstIsOn, secondIsOn) in new[] { (true, true), (false, true), (false, false) })
        {
            first.SetActive(firstIsOn);
            second.SetActive(secondIsOn);
            dependant.force_update();
            Assert.Equal(firstIsOn || secondIsOn ? on : off, measure(), 3);
        }
    }
}
