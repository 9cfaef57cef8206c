/*
 * Gives energy and stage events their names and parameters and hands them to the inherited
 * log_event, which queues or forwards them.
 */
namespace Kelvo.Game;

/// <summary>The events of this game.</summary>
public partial class ANALYTICS_MANAGER : F2P_ANALYTICS_MANAGER
{
    /// <summary>
    /// Has to match the white list of F2P_ENGINE_ANALYTICS_MANAGER letter for letter, or the event
    /// is dropped there.
    /// </summary>
    public const string ENERGY_GAINED_EVENT = "energyGained";
    public const string ENERGY_SOURCE_TYPE_PARAM = "energySource";
    public const string ENERGY_SPENT_EVENT = "energySpent";
    public const string ENERGY_SINK_TYPE_PARAM = "energySink";
    public const string AMOUNT_PARAMETER = "amount";

    public const string ENERGY_SOURCE_UNKNOWN = "Unknown";
    public const string ENERGY_SOURCE_TIMED = "Timed";

    public static void log_energy_gained_event(string source, long amount) =>
        log_event(ENERGY_GAINED_EVENT, new() { [ENERGY_SOURCE_TYPE_PARAM] = source, [AMOUNT_PARAMETER] = amount });

    public static void log_energy_spent_event(string sink, long amount) =>
        log_event(ENERGY_SPENT_EVENT, new() { [ENERGY_SINK_TYPE_PARAM] = sink, [AMOUNT_PARAMETER] = amount });

    /// <summary>
    /// The stage is recorded by the name of its enum member, so renaming a member changes what is
    /// recorded.
    /// </summary>
    public static void log_stage_unlocked_event(STAGE_ID stage_id, int player_level) =>
        log_event("stageUnlocked", new() { ["stageName"] = stage_id.ToString(), ["playerLevel"] = player_level });
}
