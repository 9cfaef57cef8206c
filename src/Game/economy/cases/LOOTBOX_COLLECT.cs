namespace Kelvo.Game;

/// <summary>Tells the case screen that the button beside it has come.</summary>
public class LOOTBOX_COLLECT : Component
{
    public LOOTBOX_OPEN lootbox_open = null!;

    protected override void OnEnabled() => lootbox_open.collect_made_visible();
}
