using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>Tints the images on the object and below it from one colour towards another, which the last one doesn't quite reach.</summary>
public class CHILD_COLOUR_RANGE : Component
{
    public SKColor colour1 = SKColors.White;
    public SKColor colour2 = SKColors.White;

    protected override void OnStep()
    {
        var images = Node.GetAllBelow<Image>().ToArray();

        for (var i = 0; i < images.Length; i++)
            images[i].Tint = UTILITIES.mix(colour1, colour2, (float)i / images.Length);
    }
}
