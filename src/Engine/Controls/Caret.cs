/*
 * Draws either a blinking line or a ground behind selected letters. Show turns the two ends of the
 * selection into a rectangle and restarts the blink. OnStep works out the lit state from the frame
 * count and repaints only when it flips; Paint reads both.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;
using SkiaSharp;

namespace Kelvo.Engine.Controls;

/// <summary>The blinking line where the next letter goes, and the ground behind selected letters. Lies on the label's node.</summary>
public sealed class Caret : Visual
{
    const float Width = 5;
    const int BlinkFrames = 32;

    SKRect selection;
    bool isShown;
    bool isLit;
    long shownAt;

    public SKColor Colour { get; set; } = new(0x35, 0xA6, 0xFF);

    internal void Show(Label label, int anchor, int position, bool show)
    {
        isShown = show;
        shownAt = World.Clock.FrameNumber;
        var from = label.BoxOf(Math.Min(anchor, position));
        var to = label.BoxOf(Math.Max(anchor, position));
        // Ends at the left side of the letter at the higher index, so equal ends give width 0,
        // which Paint takes as no selection.
        selection = new SKRect(from.Left, from.Top, to.Left, from.Bottom);
        isLit = show;
        Repaint();
    }

    protected internal override void OnStep()
    {
        // Frames 0 to 31 after Show are lit, 32 to 63 dark.
        var lit = isShown && (World.Clock.FrameNumber - shownAt) / BlinkFrames % 2 == 0;
        if (lit == isLit)
            return;

        isLit = lit;
        Repaint();
    }

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        if (!isShown)
            return;

        using var paint = new SKPaint { Color = Colour };
        if (selection.Width > 0)
        {
            paint.Color = Colour.WithAlpha(110);
            canvas.DrawRect(selection, paint);
        }
        else if (isLit)
        {
            canvas.DrawRect(selection.Left - Width / 2, selection.Top, Width, selection.Height, paint);
        }
    }
}
