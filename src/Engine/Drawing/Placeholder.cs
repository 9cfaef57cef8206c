/*
 * Marks an area with a see-through pink fill, an outline and two diagonals; the override passes
 * its whole size to the static method, which needs no instance and takes any rectangle.
 */
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Stands where something is missing, in colours that nobody overlooks.</summary>
public sealed class Placeholder : Visual
{
    protected internal override void Paint(SKCanvas canvas, SKSize size) => Paint(canvas, SKRect.Create(size));

    internal static void Paint(SKCanvas canvas, SKRect area)
    {
        // Alpha 96 of 255 covers about 38%, so what was drawn before still shows through.
        using var fill = new SKPaint { Color = new SKColor(255, 0, 200, 96) };
        using var line = new SKPaint { Color = new SKColor(255, 0, 200), IsStroke = true, StrokeWidth = 6, IsAntialias = true };
        canvas.DrawRect(area, fill);
        canvas.DrawRect(area, line);
        canvas.DrawLine(area.Left, area.Top, area.Right, area.Bottom, line);
        canvas.DrawLine(area.Left, area.Bottom, area.Right, area.Top, line);
    }
}
