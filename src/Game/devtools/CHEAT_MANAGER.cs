using Kelvo.Engine.Files;

namespace Kelvo.Game;

/// <summary>
/// Runs what developers try out while they play. Players' builds have none, and nothing can bring one back there.
/// </summary>
public partial class CHEAT_MANAGER : Component
{
    public const string CHEAT_CONFIG_NAME = "CHEATS";

    static readonly SHARED<CHEAT_MANAGER?> cheat_manager = new();

    static readonly SHARED<bool> is_switched_off = new();

    public static bool cheats_enabled => GLOBAL.IS_DEVELOPMENT_BUILD && !is_switched_off.value;

    /// <summary>For somebody who plays a developers' build as a player would.</summary>
    public static void switch_off() => is_switched_off.value = true;

    /// <summary>Made when it is first needed.</summary>
    public static CHEAT_MANAGER? get()
    {
        init<CHEAT_MANAGER>();
        return cheat_manager.value;
    }

    /// <summary>Steps to the next member, or with Shift or Minus held to the previous one.</summary>
    public static void next_enum<T>(ref T value) where T : struct, Enum =>
        UTILITIES.next_enum(ref value, first_non_valid_value: default, backwards: decrement_modifier_held());

    /// <summary>The first one stays, so a game with more cheats makes its own at the start.</summary>
    protected static void init<T>() where T : CHEAT_MANAGER, new()
    {
        if (!cheats_enabled || GLOBAL.PTR_IS_VALID(cheat_manager.value))
            return;

        var node = new Node(ENGINE.world, "Cheat_Manager");
        node.MoveTo(ENGINE.world.Scenes.Kept);
        cheat_manager.value = new T();
        node.Add(cheat_manager.value);
    }

    protected override void OnCreated()
    {
        foreach (var component in World.Scenes.Active.Roots.SelectMany(root => root.GetAllBelow<Component>(alsoInactive: true)))
            update_cheat_keys(component);

        apply_default_cheats();
    }

    /// <summary>Sets public fields of this manager as the developers' configuration has them.</summary>
    void apply_default_cheats()
    {
        foreach (var (name, value) in UTILITIES.get_config_value(CHEAT_CONFIG_NAME))
        {
            if (World.Members.Find(GetType(), name) is not { CanWrite: true } member)
                continue;

            try
            {
                member.Write(this, TextValues.Read(member.Type, $"{value}"));
            }
            catch (FormatException error)
            {
                GLOBAL.DEBUG_ERROR($"{CHEAT_CONFIG_NAME}.{name}: {error.Message}");
            }
        }
    }
}
