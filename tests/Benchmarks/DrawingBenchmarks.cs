/*
 * Times frames drawn in memory at 607 by 1080: the home screen in motion, plain bitmap copies to
 * compare it with, a screen at rest, and the level-up screen. Moving screens are stepped and then
 * drawn within the timed action, while loading happens before it. At the end it checks how long
 * the game takes to show its first picture, using processes that FirstPicture starts.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using SkiaSharp;

namespace Kelvo.Benchmarks;

/// <summary>What pictures cost without a graphics card.</summary>
static class DrawingBenchmarks
{
    static readonly SKImageInfo picture = new(607, 1080, SKColorType.Bgra8888, SKAlphaType.Premul);

    public static void Run()
    {
        using var world = GameWorld.Make(new HeadlessHost("unused"), AssetFolder.OfProgram());
        world.Screen.Resize(picture.Width, picture.Height);
        HomeScreen.Load(world);
        using var painter = new FramePainter(world);

        var home = Measure.Run("A frame of the home screen with its idle motion", 8, () =>
        {
            world.Step();
            painter.Draw();
        });
        var copying = Measure.Run("A frame that copies one full-screen bitmap and 30 parts", 8, MakeCopying());
        Measure.CompareTime("The home screen", home, "that", copying, 10);

        painter.TakePicture().Dispose();
        // The world isn't stepped here, so nothing can have changed since the last picture and
        // Draw must return something of length 0. Anything else throws and ends the run.
        Measure.Run("A still screen", .01, () =>
        {
            if (painter.Draw().Length > 0)
                throw new InvalidOperationException("A still screen was drawn again");
        });
        MeasureVictory();
        MeasureStart();
    }

    // The one picture that changes everywhere in every frame, for as long as it is shown.
    static void MeasureVictory()
    {
        using var world = GameWorld.Make(new HeadlessHost("unused"), AssetFolder.OfProgram());
        world.Screen.Resize(picture.Width, picture.Height);
        HomeScreen.Load(world, "LevelUp");
        using var painter = new FramePainter(world);
        Measure.Run("A frame of the level-up with its turning rays", 5, () =>
        {
            world.Step();
            painter.Draw();
        });
    }

    static void MeasureStart()
    {
        // The empty window's time appears only in the text and isn't subtracted: the game's whole
        // time is held against the 500 ms.
        var empty = FirstPicture.Measure(FirstPicture.Empty);
        var game = FirstPicture.Measure(FirstPicture.Game);

        // Players notice how long they wait, not how much of that the system takes for any window.
        Measure.Within($"First picture of the game, where an empty window takes {empty:F0} ms", game, 500, "ms");
    }

    static Action MakeCopying()
    {
        // Surface and bitmaps are made once and kept by the returned action, so only the copying
        // is timed.
        var surface = SKSurface.Create(picture);
        var backdrop = MakeBitmap(picture.Width, picture.Height, SKColors.Purple);
        var part = MakeBitmap(picture.Width / 4, picture.Height / 10, SKColors.Gold.WithAlpha(200));
        return () =>
        {
            surface.Canvas.DrawImage(backdrop, 0, 0, SKSamplingOptions.Default);
            // Four parts to a row: part 29 lands in column 1 of row 7, and the last row ends at 8
            // * 108 = 864, still inside the picture.
            for (var i = 0; i < 30; i++)
                surface.Canvas.DrawImage(part, i % 4 * part.Width, i / 4 * part.Height, SKSamplingOptions.Default);
        };
    }

    static SKImage MakeBitmap(int width, int height, SKColor colour)
    {
        using var surface = SKSurface.Create(picture with { Width = width, Height = height });
        surface.Canvas.Clear(colour);
        return surface.Snapshot();
    }
}
