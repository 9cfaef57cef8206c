using System.Collections.Concurrent;
using System.Reflection;

namespace Kelvo.Game;

/// <summary>
/// How a record class stands in a saved file: under its bare name, with the fields in the order of declaration. Only the
/// classes that a field of another one names can be read, so a file never decides what is made.
/// </summary>
sealed class SAVED_CLASS
{
    // Worlds that run side by side share it.
    static readonly ConcurrentDictionary<Type, SAVED_CLASS> known = [];

    SAVED_CLASS(Type type)
    {
        name = get_name(type);
        library = get_library(type);
        fields = [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public).OrderBy(field => field.MetadataToken)];
    }

    public string name { get; }
    public string library { get; }
    public FieldInfo[] fields { get; }

    public static SAVED_CLASS of(Type type) => known.GetOrAdd(type, type => new SAVED_CLASS(type));

    /// <summary>Nested classes are written OUTER+INNER, arrays with brackets.</summary>
    public static string get_name(Type type) => type.FullName![(type.Namespace!.Length + 1)..];

    public static string get_library(Type type) => type.Assembly.GetName().Name!;

    public static bool is_list(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    public static bool is_secret(FieldInfo field) => field.IsDefined(typeof(SECRET));
}

/// <summary>Marks a text that nobody may read out of the file.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class SECRET : Attribute;
