using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Engine.Controls;

/// <summary>The white line around the control that was reached by keyboard. It follows the corners of its node's box.</summary>
sealed class FocusOutline(Node control) : Visual
{
    const float Distance = 6;
    const float Width = 6;

    internal override Node InFrontWith => control;

    protected internal override float Overhang => Distance + Width;

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        var rectangle = SKRect.Create(size);
        rectangle.Inflate(Distance + Width / 2, Distance + Width / 2);
        var radius = (Node.Get<Box>()?.ShownRadius ?? MathF.Min(.34f * size.Height, 54)) + Distance + Width / 2;
        using var paint = new SKPaint { Color = SKColors.White, IsStroke = true, StrokeWidth = Width, IsAntialias = true };
        canvas.DrawRoundRect(rectangle, radius, radius, paint);
    }
}
