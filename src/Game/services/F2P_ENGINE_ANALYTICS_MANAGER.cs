/*
 * Checks an event's name against a fixed list and hands it to the current service if it is on it.
 * Nothing is stored here: events with other names, and those that come while no service is set,
 * are gone.
 */
namespace Kelvo.Game;

/// <summary>Lets through what is worth recording. Everything else that features report goes no further.</summary>
public static class F2P_ENGINE_ANALYTICS_MANAGER
{
    /// <summary>
    /// A new event needs its name here to be recorded. The comparison is case-sensitive, so
    /// "energyGained" passes and "EnergyGained" doesn't.
    /// </summary>
    static readonly HashSet<string> ANALYTICS_WHITE_LIST =
    [
        "roundStart", "roundEnd", "tutorial", "playerStatus", "taskCompleted", "playerLevelUp", "prowlerUpgrade", "stageUnlocked",
        "prowlerUnlocked", "leagueResults", "caseOpening", "transaction", "settingsChanged", "signIn", "wifiDisconnect", "clientDevice",
        "newPlayer", "insufficientFunds", "repeatedQuestion", "rateMyApp", "mailedReward", "appStarted", "dailyReward",
        "excessPiecesConversion", "specialRoundStart", "specialRoundEnd", "oqsButtonUnlock", "mapStageButtonPressed", "virtualTransaction",
        "offerShown", "offerPurchased", "buttonPressed", "userToken", "syncError", "syncErrorGCRecover", "battlePassStarted",
        "battlePassProgress", "claimBattlePassReward", "claimAllBattlePassRewards", "energyGained", "energySpent", "GameAbandonedPopup",
        "GameAbandonedPopupAccept",
    ];

    /// <summary>What records them; nothing before the player is known.</summary>
    public static readonly SHARED<I_ANALYTICS_SERVICE?> service = new();

    public interface I_ANALYTICS_SERVICE
    {
        /// <param name="parameters">Not to be kept: they are the caller's.</param>
        void record(string event_name, IReadOnlyDictionary<string, object> parameters);
    }

    /// <summary>
    /// Tells whether a name is on the list, not whether a service is there to record it.
    /// </summary>
    public static bool analytics_valid_event(string event_name) => ANALYTICS_WHITE_LIST.Contains(event_name);

    public static void log_event(string event_name, IReadOnlyDictionary<string, object> parameters)
    {
        // The caller isn't told whether the event was recorded or dropped.
        if (analytics_valid_event(event_name))
            service.value?.record(event_name, parameters);
    }
}
