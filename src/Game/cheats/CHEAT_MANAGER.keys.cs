using System.Reflection;
using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>Cheats with a key of their own, run while the right Alt key is held.</remarks>
public partial class CHEAT_MANAGER
{
    const Key cheat_key_modifier = Key.RightAlt;

    const BindingFlags DECLARED =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly Dictionary<Key, CHEAT_KEY_INFO> cheat_keys = [];

    /// <summary>For screens that have just come. A key belongs to whoever took it last.</summary>
    public static void update_cheat_keys(Component component)
    {
        // A manager that comes later looks for all that is there by itself.
        if (!cheats_enabled || cheat_manager.value is not { } manager)
            return;

        foreach (var (cheat, operation) in get_cheats_with_keys(component))
            manager.cheat_keys[cheat.cheat_key] = new CHEAT_KEY_INFO(operation, component);
    }

    public static void remove_cheat_keys(Component component)
    {
        if (!GLOBAL.PTR_IS_VALID(cheat_manager.value))
            return;

        foreach (var (cheat, _) in get_cheats_with_keys(component))
            cheat_manager.value.cheat_keys.Remove(cheat.cheat_key);
    }

    /// <summary>All cheats of a component, those of its own class first.</summary>
    public static IEnumerable<(CheatAttribute cheat, MethodInfo operation)> get_cheats(Component component)
    {
        for (var type = component.GetType(); type != null; type = type.BaseType)
        {
            foreach (var operation in type.GetMethods(DECLARED))
            {
                if (operation.GetCustomAttribute<CheatAttribute>(inherit: false) is { } cheat)
                    yield return (cheat, operation);
            }
        }
    }

    protected override void OnStep()
    {
        var keyboard = World.Input.Keyboard;

        if (!keyboard.IsHeld(cheat_key_modifier))
            return;

        // Chosen before the first one runs, since cheats open and close screens.
        foreach (var (_, info) in cheat_keys.Where(cheat => keyboard.WasPressed(cheat.Key)).ToArray())
        {
            if (info.component.IsAlive)
                info.operation.Invoke(info.component, null);
        }
    }

    static IEnumerable<(CheatAttribute cheat, MethodInfo operation)> get_cheats_with_keys(Component component) =>
        get_cheats(component).Where(found => found.cheat.cheat_key != Key.Unknown);

    static bool decrement_modifier_held()
    {
        var keyboard = ENGINE.world.Input.Keyboard;
        return keyboard.IsHeld(Key.LeftShift) || keyboard.IsHeld(Key.RightShift) || keyboard.IsHeld(Key.Minus);
    }

    record CHEAT_KEY_INFO(MethodInfo operation, Component component);
}
