/*
 * Records a filled square with a border and both diagonals as drawing orders, not pixels.
 */
using SkiaSharp;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>What stands where a picture is missing: nobody can overlook it, and the game goes on.</summary>
static class Placeholder
{
    public static Picture Make(string address)
    {
        var frame = SKRect.Create(128, 128);
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(frame);
        using var fill = new SKPaint { Color = new SKColor(0xFF, 0x2F, 0xD0) };
        using var cross = new SKPaint { Color = SKColors.White, StrokeWidth = 10, IsAntialias = true, Style = SKPaintStyle.Stroke };
        canvas.DrawRect(frame, fill);
        // Half of the 10 wide stroke falls on each side of its path, so drawing it 5 further in,
        // from 5 to 123, puts its outer edge exactly on the frame.
        canvas.DrawRect(SKRect.Inflate(frame, -5, -5), cross);
        canvas.DrawLine(0, 0, 128, 128, cross);
        canvas.DrawLine(0, 128, 128, 0, cross);
        return new Picture(address, recorder.EndRecording(), frame, frame);
    }
}
