/*
 * Sends the analytics events for upgrades and unlocks, and opens a record for a newly unlocked
 * prowler in the player's game stats. After a successful unlock, add_prowler_to_inventory sends
 * the event first and then adds the record.
 */
namespace Kelvo.Game;

/// <remarks>What is written down about a prowler: the player's record against it, and reports.</remarks>
public partial class PROWLER_DETAIL
{
    /// <param name="upgrade_type">"rank" or "level".</param>
    public static void send_prowler_upgrade_event(
        string prowler_id, string upgrade_type, int start_value, int new_value, long cost, long xp_cost, int new_power) =>
        F2P_ANALYTICS_MANAGER.log_event("prowlerUpgrade", new()
        {
            ["upgradeType"] = upgrade_type,
            ["startLevel"] = start_value,
            ["upgradedLevel"] = new_value,
            ["upgradeCost"] = cost,
            ["prowlerXpSpent"] = xp_cost,
            ["prowlerName"] = PROWLER_CONTENT_MANAGER.get().get_prowler_content(prowler_id).nickname,
            ["prowlerPower"] = new_power,
        });

    /// <summary>
    /// The item's name is the content's nickname, the same one that send_prowler_upgrade_event
    /// looks up by id, so both events name a prowler alike.
    /// </summary>
    static void send_prowler_unlocked_event(PROWLER_ITEM item, long unlock_cost) => F2P_ANALYTICS_MANAGER.log_event("prowlerUnlocked", new()
    {
        ["prowlerName"] = item.prowler_name,
        ["unlockCost"] = (int)unlock_cost,
        ["playerLevel"] = KELVO_SAVE_MANAGER.get().player_level,
    });

    /// <summary>
    /// A record that exists already is kept as it is and the repeat only logged, so an id never
    /// gets a second one here. The array is changed through the reference, and no save is asked
    /// for.
    /// </summary>
    static void add_prowler_to_prowler_stats(string prowler_id)
    {
        var player = F2P_SAVE_MANAGER.get().user_data;

        if (Array.Exists(player.prowler_game_stats, stats => stats.id == prowler_id))
            GLOBAL.DEBUG_ERROR($"There is a record against {prowler_id} already");
        else
            ARRAY.add_to(ref player.prowler_game_stats, new PROWLER_GAME_STATS { id = prowler_id, date_unlocked = BASE_UTILITIES.get_local_date_time(ENGINE.world.Clock.UtcNow.UtcDateTime) });
    }
}
