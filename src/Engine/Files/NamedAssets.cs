using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Engine.Files;

/// <summary>
/// What files can name besides objects and plain values: pictures, sounds, animations, looks of texts. Whoever keeps such
/// assets adds their class here. Fields of that class can then be set by name, and so can texts that are marked with
/// <see cref="NameOfAttribute"/>.
/// </summary>
public sealed class NamedAssets(FileFaults faults)
{
    readonly Dictionary<Type, Func<string, object?>> kinds = [];
    readonly Dictionary<(Type, string), FilePlace> named = [];

    /// <param name="get">
    /// The asset of that name. For a missing one it calls <see cref="Report"/> and gives a placeholder or none.
    /// </param>
    public void Add<T>(Func<string, T?> get) where T : class => kinds[typeof(T)] = get;

    /// <summary>One error line about an asset, at the first place in the files that names it.</summary>
    public void Report<T>(string name, string what, string now) =>
        faults.Report(named.GetValueOrDefault((typeof(T), name), new FilePlace(name)), what, now);

    internal bool TryFind(Type kind, [NotNullWhen(true)] out Func<string, object?>? get) => kinds.TryGetValue(kind, out get);

    internal void Remember(Type kind, string name, FilePlace place)
    {
        if (name != "")
            named.TryAdd((kind, name), place);
    }

    /// <summary>Asks for everything that files have named so far, so that what is missing is reported.</summary>
    internal void GetAll()
    {
        foreach (var (kind, name) in named.Keys.ToArray())
        {
            if (kinds.TryGetValue(kind, out var get))
                get(name);
        }
    }
}

/// <summary>The text is the name of an asset of this class, so that a wrong one is found.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NameOfAttribute(Type kind) : Attribute
{
    public Type Kind => kind;
}
