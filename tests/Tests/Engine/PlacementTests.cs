/*
 * Checks the numbers of the layout: what stretched children measure after their parent is resized,
 * and where a node stands after it changes its parent, both without stepping the world.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests.Engine;

public class PlacementTests
{
    readonly World world = new(new HeadlessHost("unused"), new AssetFolder("none"));

    [Fact]
    public void Children_are_measured_in_the_call_that_resizes_their_parent()
    {
        var parent = new Node(world, "parent") { Placement = { Size = new Vector2(400, 200) } };
        var child = new Node(world, "child", parent);
        // The margins come off the parent's new size: 1000 - 10 - 30 = 960 and 200 - 20 - 40 =
        // 140. The parent reaches from (-500, -100), so the child's lower left corner is at (-490,
        // -80).
        child.Placement.Stretch(left: 10, bottom: 20, right: 30, top: 40);

        parent.Placement.Width = 1000;

        Assert.Equal(new Vector2(960, 140), child.Placement.Size);
        Assert.Equal(new Vector2(-490, -80), child.Placement.ScenePosition + child.Placement.Min);
    }

    [Fact]
    public void A_node_can_change_its_parent_and_stay_where_it_is()
    {
        var left = new Node(world, "left") { Placement = { LocalPosition = new Vector2(-300, 50), Scale = new Vector2(2) } };
        var right = new Node(world, "right") { Placement = { LocalPosition = new Vector2(300, 0), Rotation = 90 } };
        var child = new Node(world, "child", left) { Placement = { AnchoredPosition = new Vector2(10, 10) } };

        // Under left the child stands at -300 + 2 * 10 = -280 and 50 + 2 * 10 = 70. Keeping that
        // under a parent turned by 90 degrees takes floating-point conversion, hence the
        // tolerance.
        child.SetParent(right, keepScenePosition: true);

        Assert.Equal(-280, child.Placement.ScenePosition.X, .001);
        Assert.Equal(70, child.Placement.ScenePosition.Y, .001);
    }
}
