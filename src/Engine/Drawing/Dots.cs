using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>A pattern of round dots, one in the middle of each square unit: scale its node to the size that a cell is to have.</summary>
public sealed class Dots : Visual
{
    float diameter = .4f;
    SKColor colour = SKColors.White;

    /// <summary>As a share of the cell.</summary>
    public float Diameter { get => diameter; set => RepaintIfNew(ref diameter, value); }

    public SKColor Colour { get => colour; set => RepaintIfNew(ref colour, value); }

    protected internal override object SharedLook => (diameter, colour);

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        for (var y = .5f; y < size.Height; y++)
        {
            for (var x = .5f; x < size.Width; x++)
                canvas.DrawCircle(x, y, diameter / 2, paint);
        }
    }
}
