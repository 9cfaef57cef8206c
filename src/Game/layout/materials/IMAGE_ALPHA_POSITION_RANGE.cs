using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Fades an image in while a list is scrolled away from its upper end, or towards its lower one.</summary>
public class IMAGE_ALPHA_POSITION_RANGE : Component
{
    public Image? image;

    /// <summary>What moves; mostly the content of the list.</summary>
    public Placement? targetRect;
    public float maxAlpha = 1;

    /// <summary>How far it moves until the image is seen in full.</summary>
    public float Threshold;

    /// <summary>The way that is left to the lower end counts.</summary>
    public bool invert;
    public ScrollView? scrollRect;

    protected override void OnStep()
    {
        if (image == null || targetRect == null || Threshold == 0)
            return;

        var y = targetRect.AnchoredPosition.Y;
        var way = invert && scrollRect != null ? scrollRect.Content.Height - scrollRect.Viewport.Height - y : y;
        image.Tint = UTILITIES.with_alpha(image.Tint, Math.Clamp(MathF.Min(way / Threshold, maxAlpha), 0, 1));
    }
}
