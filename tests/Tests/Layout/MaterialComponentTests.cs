using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo.Tests.Layout;

public class MaterialComponentTests : GameTest
{
    [Fact]
    public void Images_go_from_one_colour_towards_another()
    {
        var row = Make("row");
        var images = Enumerable.Range(0, 4).Select(i => new Node(World, $"{i}", row).Add<Image>()).ToArray();
        row.Add(new CHILD_COLOUR_RANGE { colour1 = SKColors.Black, colour2 = SKColors.White });
        World.Step();
        Assert.Equal([0, 64, 128, 191], images.Select(image => (int)image.Tint.Red));
    }

    [Theory]
    [InlineData(50, false, 128)]
    [InlineData(250, false, 255)]
    [InlineData(-20, false, 0)]
    [InlineData(950, true, 128)]
    public void An_image_fades_in_with_the_way_that_a_list_has_gone(float y, bool invert, int alpha)
    {
        var list = Make("list");
        list.Placement.Size = new Vector2(100, 1000);
        var content = new Node(World, "content", list) { Placement = { Size = new Vector2(100, 2000), AnchoredPosition = new Vector2(0, y) } };
        var view = new ScrollView { Content = content.Placement, Viewport = list.Placement };
        var image = list.Add<Image>();
        list.Add(new IMAGE_ALPHA_POSITION_RANGE { image = image, targetRect = content.Placement, Threshold = 100, invert = invert, scrollRect = view });
        World.Step();
        Assert.Equal(alpha, image.Tint.Alpha);
    }

    [Theory]
    [InlineData(0, 1 / 256f, 255 / 256f)]
    [InlineData(5, .25f, .75f)]
    public void A_quad_shows_one_tile_of_its_picture(int tile, float left, float top)
    {
        var quad = AddQuad(256);
        quad.Node.Add(new MESH_SET_UVS { update = true, texSize = new Vector2(62), texIndex = tile });
        World.Step();
        var size = 62 / 256f;
        Assert.Equal([new(left, top - size), new(left + size, top), new(left + size, top - size), new(left, top)], quad.Points);
    }

    [Fact]
    public void A_number_outside_its_pictures_shows_the_last_one_that_was_right()
    {
        var quad = AddQuad(1);
        Picture[] pictures = [Picture.FromPixels(1, 1, [SKColors.Red]), Picture.FromPixels(1, 1, [SKColors.Blue])];
        var setter = quad.Node.Add(new SET_MATERIAL_TEXTURE { mesh_renderer = quad, textures = pictures });

        Assert.Equal([pictures[0], pictures[1], pictures[1], pictures[0]], new[] { 0, 1, 2, 0 }.Select(frame =>
        {
            setter.frame = frame;
            World.Step();
            return quad.Material!.Picture;
        }));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void What_moves_to_a_place_arrives_there_exactly_and_says_so_once(float duration, int told)
    {
        var parent = Make("parent");
        parent.Placement.Scale = new Vector2(2);
        var moved = new Node(World, "moved", parent) { Placement = { AnchoredPosition = new Vector2(50, 0) } };
        var move = moved.Add(new MOVE_TO_WORLD_TARGET { move_duration = duration, move_target_world_pos = new Vector2(300, 80) });
        var times = 0;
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
        var (field, button) = (Make("field"), Make("button"));
        var text = field.Add(new TextField { Label = field.Add<Label>() });
        var check = field.Add(new RICH_TEXT_INPUT_CLEAR_BUTTON { input_field = text, clear_button = button });
        text.TextChanged.Add(_ => check.check_clear_button());
        World.Step();
        Assert.False(button.ActiveSelf);
        text.Text = "moth";
        Assert.True(button.ActiveSelf);
    }

    Quad AddQuad(int atlas)
    {
        var node = Make("quad");
        var material = node.Add<Material>();
        material.Picture = Picture.FromPixels(atlas, atlas, new SKColor[atlas * atlas]);
        return node.Add(new Quad { Material = material });
    }

    Node Make(string name)
    {
        var node = new Node(World, name);
        node.MoveTo(World.Scenes.Active);
        return node;
    }
}
