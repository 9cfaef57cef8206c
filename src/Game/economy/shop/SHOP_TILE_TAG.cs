namespace Kelvo.Game;

/// <summary>Holds a tile of the shop in a popup, and says what speaks for it.</summary>
public class SHOP_TILE_TAG : Component
{
    /// <summary>The best value.</summary>
    public Node? tag_visibility;

    /// <summary>The first one that is enough.</summary>
    public Node? tag2_visibility;

    /// <summary>The best value stands out.</summary>
    public float size_of_best = 1.06f;

    /// <summary>Where the tile goes. It takes the size of its place.</summary>
    public Node tile_parent = null!;

    public void setup(bool tag_visible, bool tag2_visible)
    {
        tag_visibility?.SetActive(tag_visible);
        Node.Placement.Scale = new(tag_visible ? size_of_best : 1);
        tag2_visibility?.SetActive(tag2_visible);
    }
}
