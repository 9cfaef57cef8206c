using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>One of the goals that make a full house. It stays in sight when it has been claimed, and is ticked off.</summary>
public class FULL_HOUSE_GOAL : Component
{
    public ACHIEVEMENTS_SO achievements_so = null!;
    public Image icon = null!;
    public Node tick = null!;

    public void init(ACHIEVEMENT goal)
    {
        icon.Picture = achievements_so.pictures.get_nullable_item(goal.id);
        tick.SetActive(goal.is_ready_to_claim() || !goal.is_active());
    }
}
