namespace Kelvo.Game;

public partial class ANALYTICS_MANAGER
{
    static readonly SHARED<ANALYTICS_MANAGER?> instance = new();

    /// <summary>To be called when the player's document is there, which says whether anything may be recorded.</summary>
    public static void init()
    {
        if (instance.is_valid)
            return;

        SESSION_MONITOR.init();
        F2P_ENGINE_ANALYTICS_MANAGER.service.value = new ANALYTICS_LOG(ENGINE.world);
        instance.value = UTILITIES.create_kept_component<ANALYTICS_MANAGER>();
    }

    /// <summary>Nothing of a deleted account is kept.</summary>
    public static void forget() => (F2P_ENGINE_ANALYTICS_MANAGER.service.value as ANALYTICS_LOG)?.delete();
}
