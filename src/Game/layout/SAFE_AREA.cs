using System.Numerics;

namespace Kelvo.Game;

/// <summary>
/// Keeps a screen's content out from under a notch and round corners. The bars may reach a little into them, so that they
/// lie snugly against the edge.
/// </summary>
public class SAFE_AREA : BASE_EDITOR_SCRIPT
{
    const float TOP_BAR_SNUG = 34;
    const float BOTTOM_BAR_SNUG = 56;

    // Where the safe area begins and ends on the phone for which the bars were drawn. There they reach out furthest.
    const float BOTTOM_GAP_THRESHOLD = 0.042f;
    const float TOP_GAP_THRESHOLD = 0.945f;
    const float TOP_PADDING_SCALE = 10 * TOP_BAR_SNUG;

    /// <summary>Fills the safe area; normally the parent.</summary>
    public Placement? parentLayoutRect;
    public float parentScale = 1;

    public float bottomPadding { get; private set; }

    public float topPadding { get; private set; }

    public override void update_body()
    {
        if (parentLayoutRect != null)
            fit(parentLayoutRect);

        Placement.Scale = new Vector2(parentScale);
        Placement.OffsetMin = Placement.OffsetMax = Vector2.Zero;
    }

    void fit(Placement rect)
    {
        var (min, max) = World.Screen.SafeArea;
        (rect.AnchorMin, rect.AnchorMax) = (min, max);

        bottomPadding = min.Y > 0 ? BOTTOM_BAR_SNUG * MathF.Abs(1 - min.Y / BOTTOM_GAP_THRESHOLD) : 0;
        topPadding = max.Y < 1 ? -TOP_PADDING_SCALE * MathF.Abs(1 - max.Y / TOP_GAP_THRESHOLD) : 0;

        rect.OffsetMin = rect.OffsetMin with { Y = min.Y > 0 ? bottomPadding - BOTTOM_BAR_SNUG : 0 };
        rect.OffsetMax = rect.OffsetMax with { Y = max.Y < 1 ? topPadding + TOP_BAR_SNUG : 0 };
    }
}
