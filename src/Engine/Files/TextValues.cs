using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Engine.Files;

/// <summary>
/// Values as designers write them, the same on every machine: "1.5", "true", "10 20" (a vector), "#ffcc00" or
/// "#ffcc0080" (a colour, alpha last), a member's name for an enum. The entries of a list are separated by commas,
/// those of a list of texts by "|".
/// </summary>
public static class TextValues
{
    // None for types without a parser. To look for one takes longer than to read the value.
    static readonly ConcurrentDictionary<Type, Func<string, object>?> parsers = [];

    /// <summary>Whether values of this type can be written as one text at all.</summary>
    public static bool Knows(Type type) =>
        type == typeof(string) || type == typeof(Vector2) || type == typeof(SKColor) || type.IsEnum || FindParser(type) != null
        || (Nullable.GetUnderlyingType(type) is { } inner && Knows(inner))
        || (ElementType(type) is { } element && Knows(element));

    /// <summary>What the entries of an array or list are; none for other types.</summary>
    public static Type? ElementType(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();

        var isList = type is { IsGenericType: true, GenericTypeArguments: [var element] }
            && (type.GetGenericTypeDefinition() == typeof(List<>) || (type.IsInterface && type.IsAssignableFrom(element.MakeArrayType())));
        return isList ? type.GenericTypeArguments[0] : null;
    }

    /// <exception cref="FormatException">The text is no such value; the message says what was expected.</exception>
    public static T Read<T>(string text) => (T)Read(typeof(T), text)!;

    /// <inheritdoc cref="Read{T}"/>
    public static object? Read(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return text == "" ? null : Read(inner, text);
        if (ElementType(type) is { } element)
            return ReadList(type, element, text);

        text = text.Trim();
        if (type == typeof(Vector2))
            return ReadVector(text);
        if (type == typeof(SKColor))
            return ReadColour(text);
        if (type.IsEnum)
            return ReadEnum(type, text);
        if (FindParser(type) is { } parse)
            return Parse(type, parse, text);

        throw new FormatException($"a {type.Name} cannot be written as text");
    }

    /// <summary>An array or a list of the given type.</summary>
    public static object MakeList(Type type, Type element, IReadOnlyList<object?> entries)
    {
        var array = Array.CreateInstance(element, entries.Count);
        for (var i = 0; i < entries.Count; i++)
            array.SetValue(entries[i], i);
        return type.IsInstanceOfType(array) ? array : Activator.CreateInstance(type, array)!;
    }

    /// <summary>The entries of a written list: texts are parted by bars, since they may have commas, all else by commas.</summary>
    public static string[] SplitList(Type element, string text) =>
        text == "" ? [] : text.Split(element == typeof(string) ? '|' : ',', StringSplitOptions.TrimEntries);

    static object ReadList(Type type, Type element, string text) =>
        MakeList(type, element, [.. SplitList(element, text).Select(entry => Read(element, entry))]);

    static Vector2 ReadVector(string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return parts.Length switch
        {
            1 => new Vector2(Read<float>(parts[0])),
            2 => new Vector2(Read<float>(parts[0]), Read<float>(parts[1])),
            _ => throw new FormatException($"\"{text}\" is no vector such as \"10 20\""),
        };
    }

    static SKColor ReadColour(string text) =>
        Colours.TryParse(text, out var colour)
            ? colour
            : throw new FormatException($"\"{text}\" is no colour such as \"#ffcc00\"");

    static object ReadEnum(Type type, string text)
    {
        // Numbers are refused: they would silently mean another member after the enum has changed.
        if (text != "" && !char.IsDigit(text[0]) && text[0] != '-' && Enum.TryParse(type, text, ignoreCase: true, out var value))
            return value;

        throw new FormatException($"{type.Name} has no member \"{text}\"");
    }

    static Func<string, object>? FindParser(Type type) => parsers.GetOrAdd(type, type =>
        Array.Exists(type.GetInterfaces(), face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IParsable<>))
            ? typeof(TextValues).GetMethod(nameof(ParseInvariant), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type).CreateDelegate<Func<string, object>>()
            : null);

    static object Parse(Type type, Func<string, object> parse, string text)
    {
        // The parsers of fractions would read "1,5" as 15.
        if (text.Contains(',') && (type == typeof(float) || type == typeof(double) || type == typeof(decimal)))
            throw new FormatException($"\"{text}\" is no number such as \"1.5\"");

        try
        {
            return parse(text);
        }
        catch (Exception error) when (error is FormatException or OverflowException && type.IsPrimitive)
        {
            throw new FormatException(type == typeof(bool) ? $"\"{text}\" is neither true nor false" : $"\"{text}\" is no number");
        }
    }

    static object ParseInvariant<T>(string text) where T : IParsable<T> => T.Parse(text, CultureInfo.InvariantCulture);
}
