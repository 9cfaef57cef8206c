using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Gives the sprite on the object the size of its rectangle.</summary>
public class SR_INHERIT_RECT_TRANSFORM : BASE_EDITOR_SCRIPT
{
    public override void update_body() => Node.Get<Sprite>()?.DrawnSize = Placement.Size;
}
