using SkiaSharp;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>What is shown where a picture is missing.</summary>
static class MissingPicture
{
    public static Picture Make(string name)
    {
        var frame = SKRect.Create(128, 128);
        using var recorder = new SKPictureRecorder();
        Placeholder.Paint(recorder.BeginRecording(frame), frame);
        return new Picture(name, new Art(recorder.EndRecording(), frame, frame));
    }
}
