using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Fades a list at its upper and lower edge only where there is more to scroll to.</summary>
public class SIMPLE_SIZE_FITTER_HELPER : Component
{
    public ScrollView? scrollRect;

    /// <summary>Has the mask with the soft edges; the viewport lies in it.</summary>
    public Placement? softnessLayoutRect;

    /// <summary>How much faster than the list a fade comes and goes.</summary>
    public float fadeOutMultiplier = 2;

    /// <summary>How deep a whole fade is.</summary>
    float softnessValue;
    float initialSoftnessTop;
    float initialSoftnessBottom;
    float initialViewportTop;
    float initialViewportBottom;

    protected override void OnStarted()
    {
        if (scrollRect == null || softnessLayoutRect?.Node.Get<Mask>() is not { } mask)
            return;

        softnessValue = mask.Softness.Y;
        var viewport = scrollRect.Viewport;
        initialSoftnessTop = softnessLayoutRect.OffsetMax.Y + softnessValue;
        initialSoftnessBottom = softnessLayoutRect.OffsetMin.Y - softnessValue;
        initialViewportTop = viewport.OffsetMax.Y - softnessValue;
        initialViewportBottom = viewport.OffsetMin.Y + softnessValue;
    }

    // Not only when it is scrolled: rows come and go.
    protected override void OnLateStep() => SoftnessUpdater();

    /// <summary>For whoever has moved the list and can't wait for the end of the frame.</summary>
    public void SoftnessUpdater()
    {
        if (softnessValue <= 0)
            return;

        var viewport = scrollRect!.Viewport;
        var scrolled = scrollRect.Content.AnchoredPosition.Y;
        var top = get_fade(scrolled);
        var bottom = get_fade(scrollRect.Content.SizeDelta.Y - viewport.Height - scrolled);

        move_edges(softnessLayoutRect!, initialSoftnessTop - top, initialSoftnessBottom + bottom);
        move_edges(viewport, initialViewportTop + top, initialViewportBottom - bottom);
    }

    float get_fade(float units_to_scroll) => Math.Clamp(fadeOutMultiplier * units_to_scroll, 0, softnessValue);

    static void move_edges(Placement rect, float top, float bottom)
    {
        rect.OffsetMax = rect.OffsetMax with { Y = top };
        rect.OffsetMin = rect.OffsetMin with { Y = bottom };
    }
}
