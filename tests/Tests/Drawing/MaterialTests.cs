/*
 * Checks how materials, quads, films and sprites decide the colour of single pixels. xUnit makes a
 * new instance for each test, so each has its own DrawnWorld, in which one canvas unit is one
 * pixel and unpainted places are black. A test builds nodes, reads colours with ColourAt, changes
 * one property and reads again, so later steps rest on the state that earlier ones left.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Text;
using SkiaSharp;
using static SkiaSharp.SKColors;

namespace Kelvo.Tests.Drawing;

public sealed class MaterialTests : IDisposable
{
    readonly DrawnWorld drawn = new();

    public void Dispose() => drawn.Dispose();

    /// <summary>
    /// At first the material has neither picture nor colour set, so both images show their own.
    /// Then yellow times red gives red on both sides; had the right image kept its blue picture,
    /// blue times red would be black. Without the material the right image is blue again, while
    /// yellow times lime gives lime on the left.
    /// </summary>
    [Fact]
    public void What_shares_a_material_changes_its_colour_and_picture_together()
    {
        var screen = drawn.AddScreen();
        var material = screen.Add<Material>();
        var (left, right) = (AddImage(screen, -200, White), AddImage(screen, 200, Blue));
        (left.Material, right.Material) = (material, material);
        Assert.Equal((White, Blue), (drawn.ColourAt(-200, 0), drawn.ColourAt(200, 0)));

        material.Picture = Patch(Yellow);
        material.Set(Material.Colour, Red);
        Assert.Equal((Red, Red), (drawn.ColourAt(-200, 0), drawn.ColourAt(200, 0)));

        right.Material = null;
        material.Set(Material.Colour, Lime);
        Assert.Equal((Lime, Blue), (drawn.ColourAt(-200, 0), drawn.ColourAt(200, 0)));
    }

    [Fact]
    public void A_blurred_image_reaches_beyond_its_edges()
    {
        var screen = drawn.AddScreen();
        var image = AddImage(screen, 0, Red);
        image.Material = screen.Add<Material>();
        // The image ends at 50, so 60 lies ten units outside and stays black until the blur
        // spreads red that far.
        Assert.Equal(Black, drawn.ColourAt(60, 0));

        image.Material.Set(Material.Blur, 20f);
        Assert.InRange(drawn.ColourAt(60, 0).Red, 20, 200);
    }

    /// <summary>
    /// The label keeps its own blue underneath: Face overrides it once it is set, and taking the
    /// material away brings the blue back.
    /// </summary>
    [Fact]
    public void A_text_takes_its_colours_from_its_material()
    {
        var label = new Label { Text = "Night", Colour = Blue };
        new Node(drawn.World, "text", drawn.AddScreen()).Add(label);
        label.Material = label.Node.Add<Material>();
        Assert.Equal(Blue, label.Colour);

        label.Material.Set(Material.Face, Red);
        label.Material.Set(Material.Outline, Lime);
        Assert.Equal((Red, Lime), (label.Colour, label.OutlineColour));

        label.Material = null;
        Assert.Equal(Blue, label.Colour);
    }

    [Fact]
    public void Each_corner_of_a_quad_has_a_colour_and_a_point_of_the_picture()
    {
        var screen = drawn.AddScreen();
        var node = new Node(drawn.World, "quad", screen) { Placement = { Size = new Vector2(200, 200) } };
        var quad = node.Add(new Quad { Material = screen.Add<Material>() });
        quad.Material!.Picture = SideBySide(Red, White);
        Assert.Equal((Red, White), (drawn.ColourAt(-90, 0), drawn.ColourAt(90, 0)));

        // The first and fourth corners are on the left. Starting at .9, the left edge takes pixel
        // 36 of 40, which lies in the white half.
        quad.Points = [new(.9f, 0), new(1, 1), new(1, 0), new(.9f, 1)];
        Assert.Equal(White, drawn.ColourAt(-90, 0));

        quad.Colours = [Red, Blue, Blue, Red];
        // At -90 of a quad from -100 to 100 the blend has gone 5 percent of the way, so red is
        // about 242 and blue about 13.
        var (left, right) = (drawn.ColourAt(-90, 0), drawn.ColourAt(90, 0));
        Assert.True(left.Red > 200 && left.Blue < 50 && right.Blue > 200 && right.Red < 50, $"{left} {right}");
    }

    [Fact]
    public void A_film_plays_at_its_rate_and_rests_on_its_last_frame()
    {
        var film = new Node(drawn.World, "film", drawn.AddScreen()) { Placement = { Size = new Vector2(100, 100) } }
            .Add(new Film { Strip = SideBySide(Red, Blue, Lime), FrameCount = 3, FrameRate = 2 });
        Assert.Equal((0, Red), (film.Frame, drawn.ColourAt(0, 0)));

        film.Play();
        // At 2 frames a second, .75 seconds make 1.5 frames, which shows frame 1. Later, 5 seconds
        // run far past the third frame, and the film stays on frame 2 instead of starting again.
        drawn.World.Run(seconds: .75);
        Assert.Equal((1, Blue), (film.Frame, drawn.ColourAt(0, 0)));

        film.Speed = 0;
        drawn.World.Run(seconds: 1);
        Assert.Equal(1, film.Frame);

        film.Speed = 1;
        drawn.World.Run(seconds: 5);
        Assert.Equal((2, Lime), (film.Frame, drawn.ColourAt(0, 0)));
    }

    /// <summary>
    /// DrawnSize gives the sprite edges at -150 and 150 whatever its node's size. With equal order
    /// it covers the blue patch that comes later in the tree; at -1 it goes behind the canvas and
    /// is seen only beside the patch.
    /// </summary>
    [Fact]
    public void A_sprite_has_a_size_and_an_order_of_its_own_and_no_group_fades_it()
    {
        var screen = drawn.AddScreen();
        var group = new Node(drawn.World, "group", screen);
        group.Add(new CanvasGroup { Alpha = 0 });
        var sprite = new Node(drawn.World, "sprite", group).Add(new Sprite { Picture = Patch(Red), DrawnSize = new Vector2(300, 100), Fit = ImageFit.Stretch });
        drawn.AddPatch(screen, Blue);
        Assert.Equal((Red, Red, Black), (drawn.ColourAt(0, 0), drawn.ColourAt(140, 0), drawn.ColourAt(160, 0)));

        sprite.SortingOrder = -1;
        Assert.Equal((Blue, Red), (drawn.ColourAt(0, 0), drawn.ColourAt(140, 0)));
    }

    Image AddImage(Node parent, float x, SKColor colour) =>
        new Node(drawn.World, "image", parent) { Placement = { Size = new Vector2(100, 100), AnchoredPosition = new Vector2(x, 0) } }
            .Add(new Image { Picture = Patch(colour) });

    /// <summary>
    /// Twenty pixels for each colour, one high: three colours make a strip 60 wide, whose middle
    /// frame covers pixels 20 to 39.
    /// </summary>
    static Picture SideBySide(params SKColor[] colours) =>
        Picture.FromPixels(20 * colours.Length, 1, [.. colours.SelectMany(colour => Enumerable.Repeat(colour, 20))]);

    static Picture Patch(SKColor colour) => Picture.FromPixels(1, 1, [colour]);
}
