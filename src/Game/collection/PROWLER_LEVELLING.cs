namespace Kelvo.Game;

/// <summary>Raises the level of a prowler.</summary>
public partial class PROWLER_LEVELLING
{
    /// <summary>The highest level to which the prowler can be raised now, whatever the player can pay; 0 when there is none.</summary>
    public static int get_can_level_up(string prowler_id)
    {
        if (PROWLER_COLLECTION_MANAGER.get().get_prowler(prowler_id) is not { } prowler)
            return 0;

        var cap = Math.Min(KELVO_SAVE_MANAGER.get().player_level, get_max_xp_level_can_afford(prowler_id));
        return prowler.level < cap ? cap : 0;
    }

    public static int get_max_xp_level_can_afford(string prowler_id)
    {
        var collection = PROWLER_COLLECTION_MANAGER.get();
        return collection.prowler_is_in_collection(prowler_id) ? collection.get_game_max_levels() : 0;
    }
}
