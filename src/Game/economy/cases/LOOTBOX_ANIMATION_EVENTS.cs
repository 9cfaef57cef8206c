using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Tells the case screen what the animation beside it has done.</summary>
public class LOOTBOX_ANIMATION_EVENTS : Component
{
    public LOOTBOX_OPEN lootbox_open = null!;

    [CalledByAnimation]
    public void case_arrived() => lootbox_open.case_arrived();

    [CalledByAnimation]
    public void rotate_finished() => lootbox_open.rotate_finished();
}
