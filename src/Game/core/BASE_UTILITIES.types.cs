using System.Reflection;

namespace Kelvo.Game;

/// <summary>Looks into classes, for the developers' tools and checks.</summary>
public static class BASE_UTILITIES_TYPES
{
    const BindingFlags ALL_OF_INSTANCE = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    extension(BASE_UTILITIES)
    {
        public static MethodInfo? GetMethodByName(object obj, string method_name, BindingFlags binding_flags) =>
            Array.Find(obj.GetType().GetMethods(binding_flags), method => method.Name == method_name);

        public static FieldInfo[] GetFieldsWithAttribute<T>(object obj, BindingFlags binding_flags) where T : Attribute =>
            Array.FindAll(obj.GetType().GetFields(binding_flags), field => field.IsDefined(typeof(T)));

        public static MethodInfo[] GetMethodsWithAttribute<T>(object obj, BindingFlags binding_flags) where T : Attribute =>
            Array.FindAll(obj.GetType().GetMethods(binding_flags), method => method.IsDefined(typeof(T)));

        /// <summary>The game's own classes are named in capitals.</summary>
        public static bool is_probably_our_type(Type type) => type.Name == type.Name.ToUpperInvariant();

        /// <summary>
        /// Whether a record of the player's data, with all that it holds, can be made empty and then be filled from a file.
        /// </summary>
        public static bool is_default_constructable(Type type) => is_constructable(type, []);

        /// <summary>The type at the end of a path such as "prowlers.2.level", whose steps may be indices or keys.</summary>
        public static Type get_field_or_property_type(Type document_type, string field_or_property_path) =>
            DocumentPath.Split(field_or_property_path).Aggregate(document_type, get_step_type);
    }

    static bool is_constructable(Type type, HashSet<Type> visited)
    {
        if (type.IsArray)
            return is_constructable(type.GetElementType()!, visited);

        // A record may hold others of its own kind.
        if (type.IsEnum || type.IsGenericParameter || !visited.Add(type))
            return true;

        if (!Array.TrueForAll(type.GetGenericArguments(), argument => is_constructable(argument, visited)))
            return false;

        if (!BASE_UTILITIES.is_probably_our_type(type))
            return true;

        if (!type.IsValueType && type.GetConstructor(ALL_OF_INSTANCE, []) == null)
        {
            GLOBAL.DEBUG_ERROR($"'{type.FullName}' has no default constructor");
            return false;
        }

        var faulty_field = Array.Find(type.GetFields(ALL_OF_INSTANCE), field => !is_constructable(field.FieldType, visited));

        if (faulty_field != null)
            GLOBAL.DEBUG_ERROR($"Field '{faulty_field.Name}' in '{type.FullName}' has no default constructor");

        return faulty_field == null;
    }

    static Type get_step_type(Type type, string step) =>
        get_item_type(type)
        ?? type.GetField(step, ALL_OF_INSTANCE)?.FieldType
        ?? type.GetProperty(step, ALL_OF_INSTANCE)?.PropertyType
        ?? throw new ArgumentException($"{type.FullName} has no member \"{step}\"");

    static Type? get_item_type(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();

        // A dictionary is no list, and its values come last.
        var collection = type.GetInterfaces().FirstOrDefault(face =>
            face.IsGenericType && (face.GetGenericTypeDefinition() == typeof(IList<>) || face.GetGenericTypeDefinition() == typeof(IDictionary<,>)));

        return collection?.GetGenericArguments()[^1];
    }
}
