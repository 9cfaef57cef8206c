namespace Kelvo.Game;

/// <summary>Keeps the goal of reaching a player level in step with the player's experience.</summary>
public static class PLAYER_LEVEL_ACHIEVEMENT_UPDATER
{
    public static void init()
    {
        BACKEND_MANAGER.unsubscribe_to_inventory_change(on_inventory_updated);
        BACKEND_MANAGER.subscribe_to_inventory_change(on_inventory_updated);
    }

    static void on_inventory_updated(InventoryView view) => ACHIEVEMENT_MANAGER.get()
        .get_achievement(ACHIEVEMENT_ID.ACH9_REACH_PLAYER_LEVEL)
        .set_progress(STAGE_DATA.get_player_level_from_player_xp(view.Currencies.GetValueOrDefault(CURRENCIES.PLAYER_XP_ID)));
}
