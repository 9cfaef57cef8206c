/*
 * Reports gained energy to the shared analytics: one static method puts the source and the amount
 * into a dictionary, under the parameter names declared here, and passes it to log_event.
 */
namespace Kelvo.Game;

/// <summary>The events of this game.</summary>
public class ANALYTICS_MANAGER : F2P_ANALYTICS_MANAGER
{
    public const string ENERGY_GAINED_EVENT = "energyGained";
    public const string ENERGY_SOURCE_TYPE_PARAM = "energySource";
    public const string AMOUNT_PARAMETER = "amount";

    public const string ENERGY_SOURCE_UNKNOWN = "Unknown";
    public const string ENERGY_SOURCE_TIMED = "Timed";

    public static void log_energy_gained_event(string source, long amount) =>
        log_event(ENERGY_GAINED_EVENT, new() { [ENERGY_SOURCE_TYPE_PARAM] = source, [AMOUNT_PARAMETER] = amount });
}
