using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <summary>The shapes of screens, as width divided by height.</summary>
static class SCREEN_ASPECT
{
    public const float PORTRAIT_9_16 = 9 / 16f;
    public const float LANDSCAPE_16_9 = 16 / 9f;

    /// <param name="upright">Turn a screen that lies, so that it stands.</param>
    public static float get(Screen screen, bool upright = false)
    {
        var aspect = screen.Canvas.X / screen.Canvas.Y;
        return upright && aspect > 1 ? 1 / aspect : aspect;
    }
}
