using System.Numerics;
using Kelvo.Engine.Drawing;

namespace Kelvo.Engine.Controls;

/// <summary>
/// Shows which part of a scroll view's content is seen, and only while it moves. The handle is a child that covers the bar.
/// </summary>
public sealed class ScrollBar : Component
{
    const float StaySeconds = .5f;
    const float FadeSeconds = .3f;

    Vector2 lastOffset;
    float stillSeconds = StaySeconds + FadeSeconds;

    public ScrollView View { get; set; } = null!;

    public Placement Handle { get; set; } = null!;

    /// <summary>Fades bar and handle.</summary>
    public CanvasGroup Fading { get; set; } = null!;

    protected internal override void OnEnabled()
    {
        lastOffset = View.Offset;
        Show();
    }

    protected internal override void OnLateStep()
    {
        stillSeconds = lastOffset == View.Offset ? stillSeconds + World.Clock.UnscaledFrameSeconds : 0;
        lastOffset = View.Offset;
        Show();
    }

    void Show()
    {
        var range = View.Range.Y + View.HeightToCome;
        Fading.Alpha = range > 0 ? Math.Clamp(1 - (stillSeconds - StaySeconds) / FadeSeconds, 0, 1) : 0;
        if (range <= 0 || Fading.Alpha <= 0)
            return;

        var seen = View.Viewport.Height / (View.Viewport.Height + range);
        var above = Math.Clamp(lastOffset.Y / range, 0, 1) * (1 - seen);
        Handle.AnchorMin = new Vector2(0, 1 - above - seen);
        Handle.AnchorMax = new Vector2(1, 1 - above);
    }
}
