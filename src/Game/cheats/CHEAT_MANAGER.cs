using System.Text.Json.Nodes;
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
        init();
        return cheats_enabled ? cheat_manager.value : null;
    }

    public static void init()
    {
        if (cheats_enabled && !cheat_manager.is_valid)
            set_cheat_manager(new CHEAT_MANAGER(), "Cheat_Manager");
    }

    /// <summary>Of two only the later one stays, or both would answer the same keys.</summary>
    protected static void set_cheat_manager(CHEAT_MANAGER manager, string name)
    {
        if (cheat_manager.is_valid)
        {
            GLOBAL.DEBUG_ERROR($"Creating CHEAT_MANAGER before {name} can create 2 manager objects");
            cheat_manager.obj.Node.Destroy();
        }

        cheat_manager.value = manager;
        var node = new Node(ENGINE.world, name);
        UTILITIES.set_dont_destroy_on_load(node);
        node.Add(manager);
    }

    protected override void OnCreated()
    {
        foreach (var component in World.Scenes.Kept.Roots.Concat(World.Scenes.Active.Roots).SelectMany(root => root.GetAllBelow<Component>(alsoInactive: true)))
            update_cheat_keys(component);

        apply_default_cheats();
    }

    /// <summary>Sets public fields of this manager as the developers' configuration has them.</summary>
    void apply_default_cheats()
    {
        foreach (var (name, value) in read_default_cheats())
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

    static JsonObject read_default_cheats()
    {
        try
        {
            return UTILITIES.get_config_value(CHEAT_CONFIG_NAME);
        }
        catch (InvalidOperationException error)
        {
            GLOBAL.DEBUG_ERROR($"Error reading default cheat file:{error.Message}");
            return [];
        }
    }
}
