using System.Numerics;

namespace Kelvo.Game;

/// <summary>Covers the upper and the lower edge of a screen, as phones do and desktops don't.</summary>
public class COVERED_EDGES_TRIAL : Component
{
    const float LARGEST = 0.1f;

    public Placement upper_edge = null!;
    public Placement lower_edge = null!;

    /// <summary>0 for nothing, 1 for as much as any phone covers.</summary>
    public float share;

    public void cover_edges(float new_share)
    {
        var edge = new_share * LARGEST;
        World.Screen.SafeArea = (new Vector2(0, edge), new Vector2(1, 1 - edge));
        lower_edge.AnchorMax = new Vector2(1, edge);
        upper_edge.AnchorMin = new Vector2(0, 1 - edge);

        LAYOUT_UPDATES.force(LAYOUT_UPDATES.below(Node));
    }

    protected override void OnStarted() => cover_edges(share);

    protected override void OnDisabled() => World.Screen.SafeArea = (Vector2.Zero, Vector2.One);
}
