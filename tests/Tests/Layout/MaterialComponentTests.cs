/*
 * Checks components that drive images and quads: tint, alpha, texture coordinates and choice of
 * picture. Each test adds the component, lets World.Step run it, and reads the result from the
 * image, the quad or the quad's material.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo.Tests.Layout;

public class MaterialComponentTests : GameTest
{
    [Fact]
    public void Images_go_from_one_colour_towards_another()
    {
        var row = AddRoot("row");
        var images = Enumerable.Range(0, 4).Select(i => new Node(World, $"{i}", row).Add<Image>()).ToArray();
        row.Add(new CHILD_COLOUR_RANGE { colour1 = SKColors.Black, colour2 = SKColors.White });
        World.Step();
        // Four images divide the range into quarters, so the last one stops short of white at 3 /
        // 4 * 255 = 191.
        Assert.Equal([0, 64, 128, 191], images.Select(image => (int)image.Tint.Red));
    }

    [Theory]
    [InlineData(50, false, 128)]
    [InlineData(250, false, 255)]
    [InlineData(-20, false, 0)]
    [InlineData(950, true, 128)]
    public void An_image_fades_in_with_the_way_that_a_list_has_gone(float y, bool invert, int alpha)
    {
        var list = AddRoot("list");
        list.Placement.Size = new Vector2(100, 1000);
        var content = new Node(World, "content", list) { Placement = { Size = new Vector2(100, 2000), AnchoredPosition = new Vector2(0, y) } };
        var view = new ScrollView { Content = content.Placement, Viewport = list.Placement };
        var image = list.Add<Image>();
        list.Add(new IMAGE_ALPHA_POSITION_RANGE { image = image, targetRect = content.Placement, Threshold = 100, invert = invert, scrollRect = view });
        World.Step();
        // Alpha is 255 * y / 100, held between 0 and 255. Inverted, it counts the way still to go:
        // 2000 - 1000 - 950 = 50, which again gives 128.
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
        // Tiles of 62 with one pixel between them start at pixel 1, 64 and so on, four to a row.
        // Tile 5 is thus the second in the second row, with its left at 64 / 256 and its top at
        // 192 / 256. The corners run lower left, upper right, lower right, upper left.
        Assert.Equal([new(left, top - size), new(left + size, top), new(left + size, top - size), new(left, top)], quad.Points);
    }

    [Fact]
    public void A_number_outside_its_pictures_shows_the_last_one_that_was_right()
    {
        var quad = AddQuad(1);
        Picture[] pictures = [Picture.FromPixels(1, 1, [SKColors.Red]), Picture.FromPixels(1, 1, [SKColors.Blue])];
        var setter = quad.Node.Add(new SET_MATERIAL_TEXTURE { mesh_renderer = quad, textures = pictures });

        // Frame 2 has no picture, so that of frame 1 stays until frame 0 is set.
        Assert.Equal([pictures[0], pictures[1], pictures[1], pictures[0]], new[] { 0, 1, 2, 0 }.Select(frame =>
        {
            setter.frame = frame;
            World.Step();
            return quad.Material!.Picture;
        }));
    }

    Quad AddQuad(int atlas)
    {
        var node = AddRoot("quad");
        var material = node.Add<Material>();
        material.Picture = Picture.FromPixels(atlas, atlas, new SKColor[atlas * atlas]);
        return node.Add(new Quad { Material = material });
    }
}
