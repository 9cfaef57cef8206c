/*
 * Builds sample values by reflection and recursion: Of picks simple values itself and otherwise
 * lets Make construct an object, which it then fills. Collections get one element, other objects
 * have their public members set, again through Of. The recursion ends only at simple types, so a
 * type must not contain itself, directly or through its members.
 */
using System.Collections;
using System.Reflection;

namespace Kelvo.Tests.Model;

/// <summary>Makes a value of any record with no member left at its default, so that a lost member shows.</summary>
static class SampleValues
{
    public static object Of(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;

        if (type == typeof(string) || type == typeof(object))
            return "text";
        if (type == typeof(bool))
            return true;
        if (type == typeof(DateTime))
            return new DateTime(2031, 2, 3, 4, 5, 6, DateTimeKind.Utc);
        if (type.IsPrimitive)
            return Convert.ChangeType(3, type);
        // Takes the second value in ascending order, as the first is usually zero and thus the
        // default. An enum needs at least two members.
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(1)!;

        // An interface cannot be constructed, so an array stands in for the list.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IReadOnlyList<>))
            return Of(type.GetGenericArguments()[0].MakeArrayType());

        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 1);
            array.SetValue(Of(type.GetElementType()!), 0);
            return array;
        }

        var value = Make(type);
        // Expects string keys, and the type itself must be generic, because the type of the value
        // is its second type argument.
        if (value is IDictionary dictionary)
            dictionary.Add("name", Of(type.GetGenericArguments()[1]));
        else if (value is IList list)
            list.Add(Of(type.GetGenericArguments()[0]));
        else
            Fill(value);
        return value;
    }

    static object Make(Type type)
    {
        if (type.GetConstructor([]) is { } withoutArguments)
            return withoutArguments.Invoke([]);

        // Records with positional parameters have no empty constructor; the longest one takes in
        // the most members.
        var constructor = type.GetConstructors().MaxBy(candidate => candidate.GetParameters().Length)!;
        return constructor.Invoke([.. constructor.GetParameters().Select(parameter => Of(parameter.ParameterType))]);
    }

    /// <summary>
    /// Init-only properties count as writable for reflection and are set too, whereas readonly
    /// fields are left out. A struct arrives boxed, so the changes remain in the caller's object.
    /// </summary>
    static void Fill(object value)
    {
        foreach (var field in value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).Where(f => !f.IsInitOnly))
            field.SetValue(value, Of(field.FieldType));
        foreach (var property in value.GetType().GetProperties().Where(property => property.CanWrite))
            property.SetValue(value, Of(property.PropertyType));
    }
}
