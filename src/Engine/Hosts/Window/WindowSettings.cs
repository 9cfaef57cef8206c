using SkiaSharp;

namespace Kelvo.Engine.Hosts.Window;

public enum WindowDrawing
{
    /// <summary>With the graphics card if there is one.</summary>
    Best,
    OpenGl,
    Software,
}

/// <param name="Size">In the system's own units; if not given, what suits the screen.</param>
/// <param name="Background">What is seen for the moment in which the window has grown and its picture has not.</param>
public sealed record WindowSettings(
    string Title, (int Width, int Height)? Size = null, WindowDrawing Drawing = WindowDrawing.Best, SKColor Background = default);
