using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>Tints all images on the object and below it.</summary>
public class CHILD_COLOUR : Component
{
    public SKColor colour = SKColors.White;

    protected override void OnStep()
    {
        foreach (var image in Node.GetAllBelow<Image>())
            image.Tint = colour;
    }
}
