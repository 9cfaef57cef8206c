using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Stands where something is missing, in colours that nobody overlooks.</summary>
public sealed class Placeholder : Visual
{
    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        using var fill = new SKPaint { Color = new SKColor(255, 0, 200, 96) };
        using var line = new SKPaint { Color = new SKColor(255, 0, 200), IsStroke = true, StrokeWidth = 6, IsAntialias = true };
        var rect = new SKRect(0, 0, size.Width, size.Height);
        canvas.DrawRect(rect, fill);
        canvas.DrawRect(rect, line);
        canvas.DrawLine(0, 0, size.Width, size.Height, line);
        canvas.DrawLine(0, size.Height, size.Width, 0, line);
    }
}
