/*
 * Checks that the painter saves work without changing the picture. Some tests count: how many
 * draws return something and how often Paint runs. The others compare pixels, either with a fresh
 * FramePainter on the same world, which has no earlier picture to build on, or with a scene in
 * which nothing may be left out. The painter of DrawnWorld keeps its picture from draw to draw, so
 * the order of changes, Draw and TakePicture is part of what is tested.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Tests.Drawing;

public sealed class RedrawingTests : IDisposable
{
    readonly DrawnWorld drawn = new();

    public void Dispose() => drawn.Dispose();

    /// <summary>
    /// The first Draw paints the patch, and a second without a change returns nothing. Each of the
    /// 20 moves then has to return something, but Paint still ran only once, so what it painted is
    /// kept and put elsewhere.
    /// </summary>
    [Fact]
    public void A_still_screen_draws_nothing_and_a_moving_patch_is_painted_once()
    {
        var patch = drawn.AddPatch(drawn.AddScreen(), SKColors.Red);
        drawn.Painter.Draw();
        Assert.Equal(0, drawn.Painter.Draw().Length);

        for (var step = 0; step < 20; step++)
        {
            patch.Placement.AnchoredPosition += new Vector2(3.3f, 0);
            Assert.NotEqual(0, drawn.Painter.Draw().Length);
        }

        Assert.Equal(1, patch.Paintings);
    }

    /// <summary>
    /// The patch moves 4 units in 200 steps. Only 25 to 40 of them may give a picture, about one
    /// for each eighth of a pixel. The small moves must still add up: the edges end at -46 and 54,
    /// so 53 is red and -47 is black.
    /// </summary>
    [Fact]
    public void What_moves_too_slowly_to_be_seen_is_drawn_now_and_then_and_stays_on_its_way()
    {
        var patch = drawn.AddPatch(drawn.AddScreen(), SKColors.Red);
        drawn.Painter.Draw();
        var pictures = 0;
        for (var step = 0; step < 200; step++)
        {
            patch.Placement.AnchoredPosition += new Vector2(.02f, 0);
            pictures += drawn.Painter.Draw().IsEmpty ? 0 : 1;
        }

        Assert.InRange(pictures, 25, 40);
        Assert.Equal((SKColors.Red, SKColors.Black), (drawn.ColourAt(53, 0), drawn.ColourAt(-47, 0)));
    }

    /// <summary>
    /// Five boxes of equal size and equal SharedLook stand 100 apart. One call to Paint among them
    /// serves all five, wherever they stand.
    /// </summary>
    [Fact]
    public void Visuals_that_look_the_same_are_painted_once_for_all()
    {
        var screen = drawn.AddScreen();
        for (var i = 0; i < 5; i++)
            new Node(drawn.World, "box", screen) { Placement = { Size = new Vector2(80), AnchoredPosition = new Vector2(i * 100 - 200, 0) } }.Add<Twin>();
        drawn.Painter.TakePicture().Dispose();

        Assert.Equal(1, screen.GetAllBelow<Twin>().Sum(twin => twin.Paintings));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Drawing_only_what_changed_gives_the_same_picture_as_drawing_everything(int seed)
    {
        // A small window keeps the comparison of all its values in 40 rounds short.
        drawn.World.Screen.Resize(432, 768);
        // All choices come from this one seeded source, so a failing seed can be repeated. Adding,
        // removing or reordering a call to it changes the whole run of every seed.
        var chance = new Random(seed);
        var screens = new[] { drawn.AddScreen(), drawn.AddScreen(), drawn.AddScreen() };
        screens[2].Add<CanvasGroup>();
        var frame = new Node(drawn.World, "frame", screens[1]) { Placement = { Size = new Vector2(600, 500) } };
        frame.Add<Mask>();
        Node[] parents = [.. screens, frame];
        var patches = Enumerable.Range(0, 24).Select(_ => drawn.AddPatch(
            Pick(parents), Colour(), Offset(), Offset(), chance.Next(20, 500), chance.Next(20, 500))).ToList();

        for (var round = 0; round < 40; round++)
        {
            // One to three changes come together, since the upper bound of Next is left out.
            for (var change = chance.Next(1, 4); change > 0; change--)
                Change(Pick(patches));

            // The picture between two changes counts too: things in motion are drawn in another way.
            if (round % 2 == 0)
                drawn.Painter.Draw();
            AssertSameAsNew(round);
        }

        // Most cases change the patch they are given; 9 and 10 ignore it and change the fading of
        // the third screen or the order of some screen. A new case needs a larger number in the
        // switch as well, or it is never reached.
        void Change(DrawnWorld.Patch patch)
        {
            switch (chance.Next(11))
            {
                case 0: patch.Placement.AnchoredPosition = new Vector2(Offset(), Offset()); break;
                case 1: patch.Placement.Rotation = chance.Next(4) * 30; break;
                case 2: patch.Placement.Scale = new Vector2(.5f + chance.NextSingle()); break;
                case 3: patch.Colour = Colour(); break;
                case 4: patch.Tint = Colour(); break;
                case 5: patch.Node.SetActive(!patch.Node.ActiveSelf); break;
                case 6: patch.Node.SiblingIndex = chance.Next(5); break;
                case 7: patch.Node.SetParent(Pick(parents)); break;
                case 8: patch.Placement.Size = new Vector2(chance.Next(20, 500)); break;
                case 9: screens[2].Get<CanvasGroup>()!.Alpha = chance.NextSingle(); break;
                case 10: Pick(screens).Get<Canvas>()!.SortingOrder = chance.Next(3); break;
            }
        }

        T Pick<T>(IReadOnlyList<T> of) => of[chance.Next(of.Count)];
        float Offset() => chance.Next(-500, 500);
        // Next never sets the highest bit, so alone it gives an alpha of at most 127. Half of the
        // colours are made opaque, which gives the painter things that fully hide others.
        SKColor Colour() => new((uint)chance.Next() | (chance.Next(2) == 0 ? 0xFF000000 : 0));
    }

    /// <summary>
    /// The first comparison leaves the painter with a finished picture. The red patch in front then
    /// moves over the blurred blue one, and redrawing only the places it left and reached must give
    /// the same blur as drawing it all.
    /// </summary>
    [Fact]
    public void What_moves_in_front_of_a_blurred_picture_leaves_it_as_it_was()
    {
        var behind = drawn.AddScreen();
        drawn.AddPatch(behind, SKColors.Blue, x: 200, y: 150, width: 500, height: 900);
        behind.Get<Canvas>()!.Camera = new Node(drawn.World, "camera", behind).Add(new Camera { Blur = 30 });
        var patch = drawn.AddPatch(drawn.AddScreen(), SKColors.Red);
        AssertSameAsNew(0);

        patch.Placement.AnchoredPosition += new Vector2(300, 200);
        AssertSameAsNew(1);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(.4f, 1)]
    [InlineData(.4f, 1.07f)]
    public void Round_corners_show_what_lies_behind_them(float offset, float scale)
    {
        // Nothing is left out behind what fades, however little.
        var all = Draw(alpha: .999f);
        var withoutHidden = Draw(alpha: 1);
        // Red must be seen somewhere, or two pictures without any background would pass as equal.
        Assert.Contains(SKColors.Red, withoutHidden);
        // Green tells the red background, which has none, from the white window, which is full of
        // it. Fading by .001 shifts a value by less than 1, so 2 is enough tolerance.
        Assert.DoesNotContain(all.Zip(withoutHidden), pair => Math.Abs(pair.First.Green - pair.Second.Green) > 2);

        SKColor[] Draw(float alpha)
        {
            using var one = new DrawnWorld();
            var screen = one.AddScreen();
            one.AddPatch(screen, SKColors.Red, width: 700, height: 900);
            var group = new Node(one.World, "group", screen) { Placement = { Size = new Vector2(600, 800) } };
            group.Add(new CanvasGroup { Alpha = alpha });
            new Node(one.World, "box", group) { Placement = { Size = new Vector2(400, 300), AnchoredPosition = new Vector2(0, 200) } }.Add<Box>();
            var window = new Node(one.World, "window", group) { Placement = { Size = new Vector2(400, 300), AnchoredPosition = new Vector2(0, -200) } };
            window.Add(new Mask { Radius = new Vector2(80, 40) });
            one.AddPatch(window, SKColors.White, width: 500, height: 500);
            // The first draw gives the second something to build on. The group then moves or grows
            // by a fraction, so that its edges no longer fall on whole pixels.
            one.Painter.Draw();
            group.Placement.AnchoredPosition += new Vector2(offset);
            group.Placement.Scale = new Vector2(scale);
            one.Painter.Draw();
            // Read from the painter's own surface, as the two draws left it. The pixels are copied
            // out before the world is disposed, because the span only points into that surface.
            using var pixels = one.Painter.Surface.PeekPixels();
            return pixels.GetPixelSpan<SKColor>().ToArray();
        }
    }

    /// <summary>
    /// Compares the kept picture with one drawn from nothing, value by value. A difference up to 2
    /// is not counted; none may reach 40, and fewer than one in a thousand may be larger than 2. At
    /// 432 by 768 with four values a pixel that allows 1326.
    /// </summary>
    void AssertSameAsNew(int round)
    {
        using var anew = new FramePainter(drawn.World);
        using var expected = anew.TakePicture();
        using var actual = drawn.Painter.TakePicture();
        using var expectedPixels = expected.PeekPixels();
        using var actualPixels = actual.PeekPixels();
        var a = expectedPixels.GetPixelSpan();
        var b = actualPixels.GetPixelSpan();

        // Where a changed region cuts through a slanted edge, the pixels there are smoothed a little differently.
        var (uneven, worst) = (0, 0);
        for (var i = 0; i < a.Length; i++)
        {
            var difference = Math.Abs(a[i] - b[i]);
            worst = Math.Max(worst, difference);
            uneven += difference > 2 ? 1 : 0;
        }

        Assert.True(worst < 40 && uneven < a.Length / 1000, $"Round {round}: {uneven} values differ, by up to {worst}");
    }

    sealed class Twin : Visual
    {
        public int Paintings { get; private set; }

        /// <summary>
        /// An equal value here tells the painter that one painting may serve for several visuals.
        /// </summary>
        protected override object SharedLook => "twin";

        protected override void Paint(SKCanvas canvas, SKSize size)
        {
            Paintings++;
            canvas.Clear(SKColors.Green);
        }
    }
}
