/*
 * Shares a card twice from a scene with cameras and checks both the pictures written and the
 * screen meanwhile. A picture taken beforehand is the measure: one pixel of it must stay the same
 * in every frame until the host has opened another address.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo.Tests.App;

public class CameraTests() : GameTest(withAssets: true)
{
    [Fact]
    public void A_card_can_be_shared_again_and_again_without_ever_being_on_the_screen()
    {
        World.Screen.Resize(576, 1024);
        World.Scenes.Load("Assets/Scenes/Cameras");
        World.Run(seconds: 1);
        using var painter = new FramePainter(World);
        using var before = painter.TakePicture();
        var trial = World.Scenes.Active.Roots.Select(root => root.GetBelow<CARD_TRIAL>()).First(found => found != null)!;

        for (var times = 1; times <= 2; times++)
        {
            trial.share_pressed();
            Assert.True(SpinWait.SpinUntil(
                () =>
                {
                    World.Step();
                    using var now = painter.TakePicture();
                    // Compared within the wait, so that a card shown for a single frame fails the
                    // test.
                    Assert.Equal(before.PeekPixels().GetPixelColor(288, 460), now.PeekPixels().GetPixelColor(288, 460));
                    return Host.OpenedAddresses.Count == times;
                },
                TimeSpan.FromSeconds(20)));
        }

        var files = Directory.GetFiles(Host.PictureFolder);
        Assert.Equal(2, files.Length);
        using var card = SKBitmap.Decode(files[0]);
        Assert.Equal(new SKSizeI(450, 450), card.Info.Size);
        // The card must differ from the screen at the compared points, or the check above could
        // not notice it.
        Assert.NotEqual(before.PeekPixels().GetPixelColor(288, 460), card.GetPixel(225, 225 - 52));
    }
}
