/*
 * Checks geometry on nodes without a scene: scrolling an item to the middle, overlap, relative
 * scale and conversion to screen pixels. Rect makes the rectangles, which lie at the default
 * position until a test moves them.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Game;

namespace Kelvo.Tests.Utilities;

public sealed class RectTests : GameTest
{
    /// <summary>
    /// The middle of the viewport is 200, so an item at 450 needs -250. An item at 100 would need
    /// +100 and is held at 0; one at 900 would need -700 and is held at 400 - 1000 = -600.
    /// Vertically the signs are reversed.
    /// </summary>
    [Theory]
    [InlineData(100, 0)]
    [InlineData(450, -250)]
    [InlineData(900, -600)]
    public void A_list_scrolls_its_item_into_the_middle_as_far_as_it_goes(float item, float scrolled)
    {
        var viewport = Rect(400, 400);
        var content = Rect(1000, 1000);

        UTILITIES.centre_item_in_viewport_horizontally(item, viewport, content);
        UTILITIES.centre_item_in_viewport_vertically(-item, viewport, content);

        Assert.Equal(new Vector2(scrolled, -scrolled), content.AnchoredPosition);
    }

    /// <summary>
    /// Both are 100 wide, so at a distance of 99 they share a strip of 1 and at 100 merely an edge.
    /// </summary>
    [Theory]
    [InlineData(99, true)]
    [InlineData(100, false)]
    public void Rectangles_that_only_touch_do_not_overlap(float distance, bool overlap)
    {
        var other = Rect(100, 100);
        other.AnchoredPosition = new Vector2(distance, 0);

        Assert.Equal(overlap, UTILITIES.rectOverlaps(Rect(100, 100), other));
    }

    [Fact]
    public void The_scale_between_two_objects_is_that_of_all_on_the_way()
    {
        var list = new Node(World, "list") { Placement = { Scale = new Vector2(5) } };
        var row = new Node(World, "row", list) { Placement = { Scale = new Vector2(2) } };
        var picture = new Node(World, "picture", row) { Placement = { Scale = new Vector2(3, .5f) } };

        // The scale of the list itself stays out: 3 × 2 = 6 and .5 × 2 = 1, without the 5.
        Assert.Equal(new Vector2(6, 1), UTILITIES.get_scale_relative_to(picture, list));
    }

    [Fact]
    public void The_rectangle_on_the_screen_is_measured_in_pixels_from_the_lower_left()
    {
        World.Screen.Resize(576, 1024);
        var rect = Rect(200, 100);
        // The centre is placed half the rectangle's size in from (-576, -1024), so its corner lies
        // exactly there and becomes pixel (0, 0). The size halves from 200 by 100 to 100 by 50.
        rect.AnchoredPosition = new Vector2(-576 + 100, -1024 + 50);

        Assert.Equal(new(0, 0, 100, 50), UTILITIES.rect_transform_to_screen_space(rect));
    }

    Placement Rect(float width, float height) => new Node(World, "rect") { Placement = { SizeDelta = new Vector2(width, height) } }.Placement;
}
