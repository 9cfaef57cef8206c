namespace Kelvo.Game;

/// <summary>Follows the content of a scroll view when the view tells that it has moved.</summary>
public class MATCH_SCROLL : Component
{
    public Placement scroll_content_rect = null!;

    public void match_scroll_position() => Placement.ScenePosition = scroll_content_rect.ScenePosition;
}
