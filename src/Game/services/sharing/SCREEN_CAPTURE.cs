using System.Drawing;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public static class SCREEN_CAPTURE
{
    /// <summary>What the player sees, or the part of it that an object fills, as a JPEG file. None where nothing is drawn.</summary>
    /// <param name="camera">What it alone draws instead, seen or not.</param>
    public static async Task<byte[]?> capture(Placement? rect_transform = null, Camera? camera = null)
    {
        var screen = ENGINE.world.Screen;
        var area = new Rectangle(0, 0, screen.Width, screen.Height);

        if (rect_transform != null)
        {
            area = Rectangle.Round(UTILITIES.rect_transform_to_screen_space(rect_transform));
            area.Y = screen.Height - area.Bottom;
        }

        if (ENGINE.world.TakePicture(camera) is not { } picture)
            return null;

        // To pack it takes longer than a frame may.
        var file = await Task.Run(() => picture.ToJpeg(area));
        picture.Destroy();
        return file;
    }
}
