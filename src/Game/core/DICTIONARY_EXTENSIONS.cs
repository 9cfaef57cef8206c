namespace Kelvo.Game;

public static class DICTIONARY_EXTENSIONS
{
    /// <summary>Whether there is something of that name. It must be of the type that is asked for.</summary>
    public static bool TryGetValueAs<T>(this IReadOnlyDictionary<string, object?> dictionary, string key, out T? value)
    {
        var is_present = dictionary.TryGetValue(key, out var present);
        value = is_present ? (T?)present : default;
        return is_present;
    }

    public static string ToCommaSeparateList(this IEnumerable<string>? texts) => string.Join(',', texts ?? []);
}
