/*
 * Gathers the evidence when a played game can't go on. Fault saves the current frame as a PNG and
 * puts its path, what could be pressed or read, and the last 20 log lines into an exception. It
 * only returns that exception; WaitUntil and Watch throw it.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Tests.Play;

sealed partial class PlayedGame
{
    static readonly string pictureFolder = Path.Combine(AppContext.BaseDirectory, "Faults");

    /// <summary>Draws what the player sees.</summary>
    public void TakePicture(string file)
    {
        // GetFullPath comes first because a bare file name has no directory part, and
        // CreateDirectory rejects an empty path.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var painter = new FramePainter(World);
        using var picture = painter.TakePicture();
        using var stream = File.Create(file);
        picture.Encode(SKEncodedImageFormat.Png, 100).SaveTo(stream);
    }

    /// <summary>Says what was on the screen, and keeps a picture of it beside the test's output.</summary>
    PlayFaultException Fault(string what)
    {
        // The same seed failing at the same frame overwrites its earlier picture.
        var picture = Path.Combine(pictureFolder, $"seed-{host.Seed}-frame-{World.Clock.FrameNumber}.png");
        TakePicture(picture);
        return new PlayFaultException($"""
            {what}, {World.Clock.FrameNumber / Clock.StepsPerSecond} seconds after the start with seed {host.Seed}: {picture}
            Could be pressed:
              {string.Join("\n  ", eyes.Pressables)}
            Could be read:
              {string.Join("\n  ", eyes.Texts)}
            Last lines of the log:
              {string.Join("\n  ", host.Lines.TakeLast(20).Select(line => $"{line.Level}: {line.Message}"))}
            """);
    }
}

/// <summary>The game has stopped its player.</summary>
sealed class PlayFaultException(string message) : Exception(message);
