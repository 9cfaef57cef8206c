using System.Collections.Concurrent;
using System.Reflection;

namespace Kelvo.Engine.Files;

/// <summary>
/// What designers can reach: the public fields, properties and operations of a class, by name. Files may write "text"
/// for "Text": where no name fits exactly, capitals and small letters are alike. Classes stay as they are, so all worlds
/// share what was found out about them.
/// </summary>
public sealed class Members
{
    const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    readonly ConcurrentDictionary<Type, MemberInfo[]> all = [];
    readonly ConcurrentDictionary<(Type, string), Member?> found = [];
    readonly ConcurrentDictionary<(Type, string, int), Operation?> operations = [];

    Members()
    {
    }

    internal static Members OfProgram { get; } = new();

    /// <param name="path">A name, or several joined by dots: "Tint", "Placement.Scale".</param>
    public Member? Find(Type type, string path) => found.GetOrAdd((type, path), key => Search(key.Item1, key.Item2));

    /// <summary>All that can be written, in the order in which they are declared, those of base classes last.</summary>
    public IEnumerable<Member> Of(Type type) => InfosOf(type).Select(info => Find(type, info.Name)!).Where(member => member.CanWrite);

    /// <summary>The operation of that name that can be called with so many arguments.</summary>
    public Operation? FindOperation(Type type, string name, int arguments = 0) =>
        operations.GetOrAdd((type, name, arguments), key => SearchOperation(key.Item1, key.Item2, key.Item3));

    static Operation? SearchOperation(Type type, string name, int arguments) => type.GetMethods(Public)
        .Where(method => method.Name.Equals(name, StringComparison.OrdinalIgnoreCase) && !method.IsGenericMethod)
        .OrderBy(method => method.Name == name ? 0 : 1)
        .ThenBy(method => method.GetParameters().Length)
        .Select(method => new Operation(method))
        .FirstOrDefault(operation => operation.Takes(arguments));

    Member? Search(Type type, string path)
    {
        var names = path.Split('.');
        var steps = new MemberInfo[names.Length];
        for (var i = 0; i < names.Length; i++)
        {
            if (SearchOne(type, names[i]) is not { } info)
                return null;

            steps[i] = info;
            type = Member.TypeOf(info);
        }

        return new Member(string.Join('.', steps.Select(step => step.Name)), steps);
    }

    MemberInfo? SearchOne(Type type, string name)
    {
        var infos = InfosOf(type);
        return Array.Find(infos, info => info.Name == name)
            ?? Array.Find(infos, info => info.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
    }

    MemberInfo[] InfosOf(Type type) => all.GetOrAdd(type, type =>
    [
        .. type.GetFields(Public),
        .. type.GetProperties(Public).Where(property => property.CanRead && property.GetIndexParameters().Length == 0),
    ]);
}
