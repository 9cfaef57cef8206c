using System.Reflection;

namespace Kelvo.Engine.Files;

/// <summary>The classes that files can name: all that are visible and can be made without arguments.</summary>
public sealed class ClassNames
{
    readonly Dictionary<string, Type> components = [];
    readonly Dictionary<string, Type> records = [];

    public ClassNames() => Add(typeof(ClassNames).Assembly);

    /// <summary>Makes the classes of an assembly known. Where two have one name, the first stays.</summary>
    public void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (type is { IsVisible: true, IsClass: true, IsAbstract: false, IsGenericType: false } && type.GetConstructor([]) != null)
                (type.IsSubclassOf(typeof(Component)) ? components : records).TryAdd(type.Name, type);
        }
    }

    public Type? FindComponent(string name) => components.GetValueOrDefault(name);

    /// <summary>A plain class, such as that of a data object.</summary>
    public Type? FindRecord(string name) => records.GetValueOrDefault(name);
}
