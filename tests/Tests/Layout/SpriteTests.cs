/*
 * Checks what sprites take over from the nodes around them: alpha, visibility, sorting order and
 * size. The constructor puts one sprite under a sheet that is already in the scene, and the tests
 * add the inheriting component to the sheet or the sprite. Some effects are there at once, while
 * others are read after a step of the world.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo.Tests.Layout;

public class SpriteTests : GameTest
{
    readonly Node sheet;
    readonly Sprite sprite;

    public SpriteTests()
    {
        sheet = new Node(World, "sheet") { Placement = { Size = new Vector2(300, 200) } };
        // An alpha of 204, not full, shows whether a fade is multiplied with the sprite's own
        // alpha or replaces it.
        sprite = new Node(World, "sprite", sheet).Add(new Sprite { Tint = SKColors.White.WithAlpha(204) });
        sheet.MoveTo(World.Scenes.Active);
    }

    [Fact]
    public void Sprites_fade_with_the_group_above_them_unless_they_came_later()
    {
        var group = sheet.Add<CanvasGroup>();
        sheet.Add<SR_INHERIT_CANVAS_GROUP_ALPHA>();
        var late = new Node(World, "late", sheet).Add<Sprite>();

        // Half of 204 is 102, and at 1 the full 204 must return, so the fade is worked out from
        // the first alpha and not from the last result. The late sprite stays at 255.
        Assert.Equal([(102, 255), (204, 255)], new[] { .5f, 1 }.Select(alpha =>
        {
            group.Alpha = alpha;
            World.Step();
            return ((int)sprite.Tint.Alpha, (int)late.Tint.Alpha);
        }));
    }

    [Fact]
    public void Sprites_are_switched_together_also_those_that_are_hidden()
    {
        // Hidden before the switcher is added, so the switcher has to find sprites on inactive
        // nodes as well.
        sprite.Node.SetActive(false);
        var switcher = sheet.Add<SPRITE_RENDERER_CANVAS>();
        Assert.True(sprite.Enabled);
        switcher.rendering = false;
        World.Step();
        Assert.False(sprite.Enabled);
    }

    [Fact]
    public void A_sprite_takes_the_order_of_its_canvas_and_another_lies_in_front_of_it_by_its_own()
    {
        var canvas = sheet.Add(new Canvas { SortingOrder = 7, SortingLayer = "Front" });
        sheet.Add<SR_INHERIT_CANVAS_SORTING_ORDER>();
        Assert.Equal(7, sprite.SortingOrder);

        var other = new Node(World, "other");
        var before = other.Add(new Sprite { SortingOrder = 2 });
        other.Add(new PARENT_SORTING_ORDER { parent_canvas = canvas, order_modifier = 10 });
        other.MoveTo(World.Scenes.Active);
        // The canvas gives 7, the modifier 10 and the sprite's own order 2, together 19. The
        // layer's name comes from the canvas too.
        Assert.Equal((19, "Front"), (before.SortingOrder, before.SortingLayer));

        // Its own order was taken once.
        other.SetActive(false);
        // Were the order read afresh here, the 19 would count as the sprite's own and grow to 36.
        other.SetActive(true);
        Assert.Equal(19, before.SortingOrder);
    }

    [Fact]
    public void A_sprite_follows_the_size_of_its_rectangle()
    {
        // Stretching ties the rectangle to the sheet, so widening the sheet alone must reach the
        // drawn size.
        sprite.Placement.Stretch();
        sprite.Node.Add<SR_INHERIT_RECT_TRANSFORM>();
        World.Step();
        Assert.Equal(new Vector2(300, 200), sprite.DrawnSize);
        sheet.Placement.Width = 500;
        World.Step();
        Assert.Equal(new Vector2(500, 200), sprite.DrawnSize);
    }
}
