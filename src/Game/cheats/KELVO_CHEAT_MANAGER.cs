namespace Kelvo.Game;

/// <summary>
/// The switches that rounds, menus and services obey. Those who do ask for the <see cref="active"/> manager each time, so
/// that nothing is left of a switch in players' builds.
/// </summary>
public partial class KELVO_CHEAT_MANAGER : F2P_CHEAT_MANAGER
{
    /// <summary>None when nobody may or wants to cheat.</summary>
    public static KELVO_CHEAT_MANAGER? active => get() is { Enabled: true } manager ? manager : null;

    public static new KELVO_CHEAT_MANAGER? get() => CHEAT_MANAGER.get() as KELVO_CHEAT_MANAGER;

    /// <summary>To be called before anything else asks for a manager.</summary>
    public static new void init()
    {
        if (cheats_enabled)
            set_cheat_manager(new KELVO_CHEAT_MANAGER(), nameof(KELVO_CHEAT_MANAGER));
    }
}
