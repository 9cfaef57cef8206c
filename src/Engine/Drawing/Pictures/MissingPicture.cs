/*
 * Gives PictureStore its substitute in two forms: a whole picture when the lookup fails, bare art
 * when a drawing fails later, on first use.
 */
using SkiaSharp;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>What is shown where a picture is missing.</summary>
static class MissingPicture
{
    public static Picture Make(string name) => new(name, new Lazy<Art>(MakeArt));

    public static Art MakeArt()
    {
        var frame = SKRect.Create(128, 128);
        using var recorder = new SKPictureRecorder();
        Placeholder.Paint(recorder.BeginRecording(frame), frame);
        return new Art(recorder.EndRecording(), frame, frame);
    }
}
