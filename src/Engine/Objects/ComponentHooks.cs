using System.Collections.Concurrent;
using System.Reflection;

namespace Kelvo.Engine;

/// <summary>Which of the hooks that are called very often a component class really has, so that only those are called.</summary>
sealed class ComponentHooks
{
    readonly ConcurrentDictionary<Type, Hooks> known = new();

    public Hooks Of(Component component) => known.GetOrAdd(component.GetType(), Read);

    static Hooks Read(Type type) => new(
        Steps: IsOverridden(type, nameof(Component.OnStep)) || IsOverridden(type, nameof(Component.OnStarted)),
        LateSteps: IsOverridden(type, nameof(Component.OnLateStep)),
        Pauses: IsOverridden(type, nameof(Component.OnPaused)));

    static bool IsOverridden(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);

    public readonly record struct Hooks(bool Steps, bool LateSteps, bool Pauses);
}
