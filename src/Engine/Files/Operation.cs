using System.Reflection;

namespace Kelvo.Engine.Files;

/// <summary>A public operation of a component, found by name: what designers bind to clicks and animation events.</summary>
public sealed class Operation
{
    readonly MethodInfo method;
    readonly ParameterInfo[] parameters;

    internal Operation(MethodInfo method)
    {
        this.method = method;
        parameters = method.GetParameters();
    }

    public string Name => method.Name;

    /// <summary>What its first argument is; none if it takes none.</summary>
    public Type? ArgumentType => parameters.Length > 0 ? parameters[0].ParameterType : null;

    /// <summary>Parameters beyond the given arguments have their defaults. A task that it returns is watched.</summary>
    public void Call(Component target, params object?[] arguments)
    {
        var all = new object?[parameters.Length];
        for (var i = 0; i < all.Length; i++)
            all[i] = i < arguments.Length ? arguments[i] : parameters[i].DefaultValue;

        if (method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, all, null) is Task task)
            target.World.MainThread.Forget(task);
    }

    internal bool Takes(int arguments) =>
        arguments <= parameters.Length && parameters.Count(parameter => !parameter.IsOptional) <= arguments;
}
