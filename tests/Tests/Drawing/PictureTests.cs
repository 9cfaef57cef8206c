/*
 * Checks what the painter puts on the screen: the order of canvases, focus outlines, masks, fades,
 * slices, cameras, scalers and cross-fades, and also how broken visuals and foreign picture files
 * are handled. Each test gets a DrawnWorld of its own, adds screens and patches and reads pixels
 * with ColourAt, measured from the middle of the screen with y upwards. A patch of the default
 * size therefore ends at 50 on each side, and the sample points lie close to such edges on
 * purpose. AddScreen makes root canvases of equal order, so the later one lies on top until a test
 * changes that.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using Kelvo.Engine.Hosts;
using SkiaSharp;
using static SkiaSharp.SKColors;

namespace Kelvo.Tests.Drawing;

public sealed class PictureTests : IDisposable
{
    readonly DrawnWorld drawn = new();

    public void Dispose() => drawn.Dispose();

    /// <summary>
    /// With equal order the later root wins. A higher SortingOrder lifts the first one, but the
    /// Popups layer counts before the order, so 0 in that layer beats 1 outside it. A disabled
    /// canvas is not drawn.
    /// </summary>
    [Fact]
    public void Canvases_lie_in_their_own_order_whatever_the_tree_says()
    {
        var front = drawn.AddScreen();
        var back = drawn.AddScreen();
        drawn.AddPatch(front, Red);
        drawn.AddPatch(back, Blue);
        Assert.Equal(Blue, drawn.ColourAt(0, 0));

        front.Get<Canvas>()!.SortingOrder = 1;
        Assert.Equal(Red, drawn.ColourAt(0, 0));

        back.Get<Canvas>()!.SortingLayer = "Popups";
        Assert.Equal(Blue, drawn.ColourAt(0, 0));

        back.Get<Canvas>()!.Enabled = false;
        Assert.Equal(Red, drawn.ColourAt(0, 0));
    }

    [Fact]
    public void A_part_of_a_screen_can_be_lifted_above_what_covers_the_screen()
    {
        var screen = drawn.AddScreen();
        var lifted = drawn.AddPatch(screen, Red).Node.Add<Canvas>();
        drawn.AddPatch(drawn.AddScreen(), Blue, width: 1000, height: 1000);
        Assert.Equal(Blue, drawn.ColourAt(0, 0));

        lifted.SortingOrder = 5;
        lifted.OverridesSorting = true;
        Assert.Equal(Red, drawn.ColourAt(0, 0));
        // A canvas inside another keeps the size of its node and is not stretched to the screen.
        Assert.Equal(new Vector2(100), lifted.Placement.Size);
    }

    /// <summary>
    /// The button ends at 50 and its outline is seen at 59, where the green neighbour, painted
    /// later in the same screen, would otherwise cover it. The popup lies on a later screen and
    /// hides the outline.
    /// </summary>
    [Fact]
    public void The_outline_of_the_focus_is_seen_over_its_neighbours_but_not_through_a_popup()
    {
        var screen = drawn.AddScreen();
        var button = drawn.AddPatch(screen, Red);
        button.IsHitTestable = true;
        button.Node.Add<Button>();
        drawn.AddPatch(screen, Green, x: 100);

        ((HeadlessHost)drawn.World.Host).Raise(new KeyPressed(Key.Tab));
        // The raised key takes effect in this step; without it nothing would have the focus.
        drawn.World.Step();
        Assert.Equal(White, drawn.ColourAt(59, 0));

        drawn.AddPatch(drawn.AddScreen("popup"), Blue, width: 400).IsHitTestable = true;
        Assert.Equal(Blue, drawn.ColourAt(59, 0));
    }

    [Fact]
    public void A_control_without_a_shape_lends_the_outline_to_what_stands_for_it()
    {
        var screen = drawn.AddScreen();
        var everywhere = drawn.AddPatch(screen, Blue, width: 800, height: 800);
        everywhere.IsHitTestable = true;
        // The outline goes round the red patch, which ends at 250, so 259 is white, while 390,
        // just inside the button's own patch, stays blue. The green patch over the button's middle
        // does not keep Tab from reaching it.
        everywhere.Node.Add<Button>().Outlined = drawn.AddPatch(screen, Red, x: 200).Node;
        drawn.AddPatch(screen, Green).IsHitTestable = true;

        ((HeadlessHost)drawn.World.Host).Raise(new KeyPressed(Key.Tab));
        drawn.World.Step();

        Assert.Equal((White, Blue), (drawn.ColourAt(259, 0), drawn.ColourAt(390, 0)));
    }

    [Fact]
    public void Beside_the_game_a_wide_window_shows_only_what_fills_the_window()
    {
        var sides = drawn.AddScreen();
        sides.Get<Canvas>()!.FillsWindow = true;
        drawn.AddPatch(sides, Blue, width: 5000, height: 5000);
        drawn.AddPatch(drawn.AddScreen(), Red, width: 5000, height: 50);
        // The canvas that fills the window is not seen within the area of the game, so black
        // remains above the red strip.
        Assert.Equal(Black, drawn.ColourAt(0, 200));

        drawn.World.Screen.Resize(3000, 2048);
        drawn.World.MarkChanged();
        // In a window 3000 wide the game ends between 760 and 776 from the middle; the red patch
        // is cut there although it is 5000 wide.
        Assert.Equal(Red, drawn.ColourAt(760, 0));
        Assert.Equal(Blue, drawn.ColourAt(776, 0));

        // A visual that fills the window ignores its own width of 10 and the edge of the game: the
        // window reaches 1500 to the side and 1024 up.
        drawn.AddPatch(drawn.AddScreen("dim"), Green, width: 10).FillsWindow = true;
        Assert.Equal(Green, drawn.ColourAt(1490, 1000));
    }

    /// <summary>
    /// The size and place of the parent panel, 100 by 100 in the middle, do not limit the visual
    /// below it.
    /// </summary>
    [Fact]
    public void What_fills_the_window_does_so_from_a_small_part_of_a_screen()
    {
        var panel = drawn.AddPatch(drawn.AddScreen(), Red, width: 100, height: 100).Node;

        drawn.AddPatch(panel, Green, width: 10).FillsWindow = true;

        Assert.Equal(Green, drawn.ColourAt(500, 900));
    }

    [Fact]
    public void Only_the_active_scene_and_kept_objects_are_seen()
    {
        // Builder fills the scene while it loads. The root must be moved into that scene, or it
        // would not be found among the scene's roots below.
        drawn.World.Scenes.Builder = scene =>
        {
            var root = new Node(drawn.World, "root");
            drawn.AddPatch(root, Red);
            root.MoveTo(scene);
        };
        drawn.World.Scenes.LoadAdditive("Assets/Scenes/Part");
        // Loading needs a step before the scene can be found, under the last part of its path.
        drawn.World.Step();
        var part = drawn.World.Scenes.Find("Part")!;
        Assert.Equal(Black, drawn.ColourAt(0, 0));

        part.Roots[0].MoveTo(drawn.World.Scenes.Active);
        Assert.Equal(Red, drawn.ColourAt(0, 0));
    }

    /// <summary>
    /// White at half strength over black gives about 127. The tint multiplies first, to 200 green,
    /// and the group then halves that to 100.
    /// </summary>
    [Fact]
    public void Groups_fade_and_tints_multiply()
    {
        var screen = drawn.AddScreen();
        var patch = drawn.AddPatch(screen, White);
        screen.Add<CanvasGroup>().Alpha = .5f;
        Assert.InRange(drawn.ColourAt(0, 0).Red, 127, 129);

        patch.Tint = new SKColor(0, 200, 0);
        var colour = drawn.ColourAt(0, 0);
        Assert.Equal(0, colour.Red);
        Assert.InRange(colour.Green, 99, 101);
    }

    /// <summary>
    /// The group is put together first and faded as a whole. Where lime covers red, half lime over
    /// blue leaves no red at all; fading the patches one by one would leave about 64. At 40, beyond
    /// the lime that ends at 25, red and blue mix evenly.
    /// </summary>
    [Fact]
    public void What_a_fading_group_hides_does_not_shine_through()
    {
        var back = drawn.AddScreen();
        drawn.AddPatch(back, Blue);
        var group = drawn.AddScreen();
        drawn.AddPatch(group, Red);
        drawn.AddPatch(group, Lime, width: 50);
        group.Add<CanvasGroup>().Alpha = .5f;

        var (covered, free) = (drawn.ColourAt(0, 0), drawn.ColourAt(40, 0));
        Assert.Equal(0, covered.Red);
        Assert.InRange(covered.Green, 127, 129);
        Assert.InRange(free.Red, 127, 129);
        Assert.InRange(covered.Blue, 126, 128);
    }

    /// <summary>
    /// Each row names a point in the half that is seen and one in the half that is not. The two
    /// round fills begin at the top: half a turn clockwise shows the right side, half a turn the
    /// other way the left.
    /// </summary>
    [Theory]
    [InlineData(FillFrom.Left, -40, 0, 40, 0)]
    [InlineData(FillFrom.Right, 40, 0, -40, 0)]
    [InlineData(FillFrom.Bottom, 0, -40, 0, 40)]
    [InlineData(FillFrom.Top, 0, 40, 0, -40)]
    [InlineData(FillFrom.Clockwise, 40, 10, -40, 10)]
    [InlineData(FillFrom.Anticlockwise, -40, 10, 40, 10)]
    public void A_half_filled_visual_shows_the_half_where_it_begins(FillFrom from, float seenX, float seenY, float hiddenX, float hiddenY)
    {
        var patch = drawn.AddPatch(drawn.AddScreen(), Red);
        patch.FillFrom = from;
        patch.FillAmount = .5f;

        Assert.Equal(Red, drawn.ColourAt(seenX, seenY));
        Assert.Equal(Black, drawn.ColourAt(hiddenX, hiddenY));
    }

    [Fact]
    public void Masks_cut_what_lies_below_them_hard_softly_or_by_a_shape()
    {
        var screen = drawn.AddScreen();
        var frame = new Node(drawn.World, "frame", screen) { Placement = { Size = new Vector2(200) } };
        var mask = frame.Add<Mask>();
        drawn.AddPatch(frame, Red, width: 1000, height: 1000);
        Assert.Equal(Red, drawn.ColourAt(95, 0));
        Assert.Equal(Black, drawn.ColourAt(105, 0));

        mask.Softness = new Vector2(50, 0);
        // The soft band runs from 50 to the edge at 100, so 75 is half way and gives about half
        // the red. Softness is zero upwards, so red is still full at 95 there.
        Assert.InRange(drawn.ColourAt(75, 0).Red, 115, 140);
        Assert.Equal(Red, drawn.ColourAt(0, 95));

        mask.Softness = Vector2.Zero;
        // The shape is stretched over the frame: its opaque left pixel lets the left half through
        // and its transparent right pixel hides the other.
        mask.Shape = Picture.FromPixels(2, 1, [White, Transparent]);
        Assert.Equal(Red, drawn.ColourAt(-90, 0));
        Assert.Equal(Black, drawn.ColourAt(90, 0));

        mask.Enabled = false;
        Assert.Equal(Red, drawn.ColourAt(300, 0));
    }

    /// <summary>
    /// The picture is 300 wide and shown at 600. The slice keeps 100 at each end, so red gives way
    /// to blue at -200, between the two points read. Plain stretching would move that border to
    /// -100 and make -185 red.
    /// </summary>
    [Fact]
    public void The_edges_of_a_sliced_picture_keep_their_width()
    {
        var image = new Node(drawn.World, "image", drawn.AddScreen()) { Placement = { Size = new Vector2(600, 100) } }.Add<Image>();
        var pixels = new SKColor[300 * 10];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = i % 300 is < 100 or >= 200 ? Red : Blue;
        image.Picture = Picture.FromPixels(300, 10, pixels);
        image.Slice = new Vector2(100, 0);

        Assert.Equal(Red, drawn.ColourAt(-215, 0));
        Assert.Equal(Blue, drawn.ColourAt(-185, 0));
        Assert.Equal(Blue, drawn.ColourAt(185, 0));
        Assert.Equal(Red, drawn.ColourAt(215, 0));
    }

    /// <summary>
    /// The blue patch has no camera and lies in front of the canvas that has one, although its
    /// screen was added first. The red edge at -200 is smeared to about half, while the blue edge
    /// at 250 stays sharp.
    /// </summary>
    [Fact]
    public void A_blurred_camera_leaves_what_lies_in_front_of_it_sharp()
    {
        drawn.AddPatch(drawn.AddScreen(), Blue, x: 200, y: 150);
        var screen = drawn.AddScreen();
        drawn.AddPatch(screen, Red, width: 400, height: 400);
        screen.Get<Canvas>()!.Camera = new Node(drawn.World, "camera", screen).Add(new Camera { Blur = 30 });

        Assert.InRange(drawn.ColourAt(-200, 0).Red, 90, 165);
        Assert.Equal(Blue, drawn.ColourAt(248, 150));
        Assert.NotEqual(Blue, drawn.ColourAt(252, 150));
    }

    /// <summary>
    /// An inactive camera hides the canvas that uses it, but once the camera is destroyed the
    /// canvas is drawn as if it had none.
    /// </summary>
    [Fact]
    public void A_camera_that_is_switched_off_hides_its_canvases()
    {
        var screen = drawn.AddScreen();
        drawn.AddPatch(screen, Red);
        var camera = new Node(drawn.World, "camera", drawn.AddScreen()).Add<Camera>();
        screen.Get<Canvas>()!.Camera = camera;
        Assert.Equal(Red, drawn.ColourAt(0, 0));

        camera.Node.SetActive(false);
        Assert.Equal(Black, drawn.ColourAt(0, 0));

        camera.Destroy();
        Assert.Equal(Red, drawn.ColourAt(0, 0));
    }

    /// <summary>
    /// Two pictures are taken with no change between them. Destroying the first must leave the
    /// second readable, even if nothing had to be drawn for it. JPEG does not keep colours exactly,
    /// hence the range.
    /// </summary>
    [Fact]
    public void Each_picture_of_a_still_game_is_there_until_it_is_destroyed_itself()
    {
        drawn.AddPatch(drawn.AddScreen(), Red);
        drawn.Painter.Draw();
        var (first, second) = (drawn.World.TakePicture()!, drawn.World.TakePicture()!);

        first.Destroy();

        using var file = SKBitmap.Decode(second.ToJpeg(new(576, 1024, 8, 8)));
        Assert.InRange(file.GetPixel(4, 4).Red, 250, 255);
    }

    [Fact]
    public void A_camera_that_sees_more_shows_all_smaller_and_one_that_moves_shows_it_elsewhere()
    {
        var screen = drawn.AddScreen();
        drawn.AddPatch(screen, Red, width: 400);
        var camera = new Node(drawn.World, "camera", drawn.AddScreen()).Add<Camera>();
        screen.Get<Canvas>()!.Camera = camera;
        Assert.Equal(Red, drawn.ColourAt(190, 0));

        // Half of this angle has a tangent of about 1.155, twice that of 30 degrees, so compared
        // with a view of 60 degrees all is half as large and the edge at 200 comes to 100.
        camera.FieldOfView = 98.2f;
        Assert.Equal((Red, Black), (drawn.ColourAt(95, 0), drawn.ColourAt(105, 0)));

        // Moving the camera 200 to the right moves the halved picture 100 to the left, so the
        // patch now reaches from -200 to 0.
        camera.Placement.AnchoredPosition = new Vector2(200, 0);
        Assert.Equal((Red, Black), (drawn.ColourAt(-195, 0), drawn.ColourAt(5, 0)));
    }

    /// <summary>
    /// Match 0 scales by the width, 1 by the height, and values between by the geometric mean. At
    /// 2048 by 1152 the factors are 1 and .5625; for .5 that gives .75, and 2048 / .75 is 2730.7
    /// and 1152 / .75 is 1536.
    /// </summary>
    [Theory]
    [InlineData(1152, 2048, 0, 2048, 3640.9f)]
    [InlineData(1152, 2048, 1, 1152, 2048)]
    [InlineData(2048, 1152, 1, 3640.9f, 2048)]
    [InlineData(2048, 1152, .5f, 2730.7f, 1536)]
    public void A_scaler_gives_its_canvas_other_units_on_the_same_place(int width, int height, float match, float unitsWide, float unitsHigh)
    {
        // Lets the canvas grow as wide as the wide window needs; otherwise it would be cut at the
        // sides and the expected widths would not hold.
        drawn.World.Screen.WidestCanvas = 10_000;
        drawn.World.Screen.Resize(width, height);
        var screen = drawn.AddScreen();
        drawn.AddPatch(screen, Red, x: 0).Node.Placement.Stretch();
        screen.Add(new CanvasScaler { ReferenceResolution = new Vector2(2048), Match = match });

        Assert.Equal(unitsWide, screen.Placement.Width, .1f);
        Assert.Equal(unitsHigh, screen.Placement.Height, .1f);
        // Two units inside the corner in the screen's units: the stretched patch must still cover
        // the same place, whatever units its own canvas counts in.
        var corner = drawn.World.Screen.Canvas / 2 - new Vector2(2);
        Assert.Equal((Red, Red), (drawn.ColourAt(-corner.X, -corner.Y), drawn.ColourAt(corner.X, corner.Y)));
    }

    /// <summary>
    /// The pictures are not mixed at these points: .45 still shows pure red and .55 already pure
    /// blue.
    /// </summary>
    [Fact]
    public void A_cross_fade_blends_two_pictures_and_a_black_tint_makes_a_silhouette()
    {
        var fader = new Node(drawn.World, "face", drawn.AddScreen()) { Placement = { Size = new Vector2(100) } }.Add<CrossFade>();
        fader.From = Picture.FromPixels(1, 1, [Red]);
        fader.To = Picture.FromPixels(1, 1, [Blue]);
        fader.IsBlending = true;
        fader.Fade = .45f;
        Assert.Equal(Red, drawn.ColourAt(0, 0));
        fader.Fade = .55f;
        Assert.Equal(Blue, drawn.ColourAt(0, 0));

        // White behind the face shows that the black comes from a painted silhouette and not from
        // an empty place.
        drawn.AddPatch(drawn.AddScreen(), White).Node.Root.Get<Canvas>()!.SortingOrder = -1;
        fader.BlendTint = Black;
        Assert.Equal(Black, drawn.ColourAt(0, 0));
    }

    /// <summary>
    /// The first picture is opaque only on the left and the second only on the right. At .4 only
    /// the left is seen and at .6 only the right, so the other side stays black instead of showing
    /// both shapes faintly.
    /// </summary>
    [Theory]
    [InlineData(.4f, -40)]
    [InlineData(.6f, 40)]
    public void A_cross_fade_shows_one_outline_at_a_time(float fade, int x)
    {
        var fader = new Node(drawn.World, "face", drawn.AddScreen()) { Placement = { Size = new Vector2(100) } }.Add<CrossFade>();
        fader.From = Picture.FromPixels(2, 2, [Red, SKColors.Transparent, Red, SKColors.Transparent]);
        fader.To = Picture.FromPixels(2, 2, [SKColors.Transparent, Blue, SKColors.Transparent, Blue]);
        fader.IsBlending = true;
        fader.Fade = fade;

        Assert.Equal(x < 0 ? Red : Blue, drawn.ColourAt(x, 0));
        Assert.Equal(Black, drawn.ColourAt(-x, 0));
    }

    /// <summary>
    /// Painting is tried again after ShowAgain, yet the log holds a single line with the path of
    /// the node, whether or not the visual asks to be painted anew each time. The patch after it is
    /// still drawn.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_visual_that_cannot_be_painted_is_reported_once_and_the_others_are_drawn(bool anew)
    {
        var screen = drawn.AddScreen();
        new Node(drawn.World, "broken", screen) { Placement = { Size = new Vector2(100) } }.Add(new Broken(anew));
        drawn.AddPatch(screen, Red);

        Assert.Equal(Red, drawn.ColourAt(0, 0));
        drawn.Painter.ShowAgain();
        drawn.Painter.Draw();
        Assert.Single(((HeadlessHost)drawn.World.Host).Lines, line => line.Message.Contains("screen/broken"));
    }

    /// <summary>
    /// The longest side may be exactly 64 but not 65. WebP is refused although its size fits, and
    /// so is text that is no bitmap; both give null instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(SKEncodedImageFormat.Png, 64, true)]
    [InlineData(SKEncodedImageFormat.Jpeg, 64, true)]
    [InlineData(SKEncodedImageFormat.Png, 65, false)]
    [InlineData(SKEncodedImageFormat.Webp, 64, false)]
    public void A_picture_of_a_stranger_has_a_known_format_and_a_fitting_size(SKEncodedImageFormat format, int height, bool isTaken)
    {
        using var bitmap = new SKBitmap(8, height);
        using var file = bitmap.Encode(format, 90);
        Assert.Equal(isTaken, Picture.FromStranger(file.ToArray(), longestSide: 64) != null);
        Assert.Null(Picture.FromStranger("<svg/>"u8.ToArray(), longestSide: 64));
    }

    sealed class Broken(bool anew) : Visual
    {
        protected override bool IsPaintedAnew => anew;

        protected override void Paint(SKCanvas canvas, SKSize size) => throw new InvalidOperationException("no paint");
    }
}
