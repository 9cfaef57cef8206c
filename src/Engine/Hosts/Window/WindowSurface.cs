using SkiaSharp;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>Where the pictures of a window are drawn, and how they come onto the screen.</summary>
abstract class WindowSurface : IDisposable
{
    public abstract SKSurface Make(SKImageInfo info);

    /// <param name="picture">Made by <see cref="Make"/>.</param>
    /// <param name="changed">Only there it differs from what was shown last.</param>
    public abstract void Show(SKSurface picture, ReadOnlySpan<SKRectI> changed);

    public abstract void Dispose();
}
