/*
 * Keeps values of mixed kinds by name and carries them to JSON text and back. Parsing goes through
 * JsonElement first; the two read methods then call each other until nested objects and arrays are
 * plain dictionaries and lists. A successful from_json swaps in a new dictionary, so a view taken
 * earlier from get_dictionary keeps showing the old entries, whereas add_object and
 * remove_all_objects change the very one that the view shows.
 */
using System.Text.Json;

namespace Kelvo.Game;

/// <summary>Values of any kind by their names, as outside services hand them over.</summary>
public class GENERIC_DICTIONARY
{
    Dictionary<string, object?> dictionary = [];

    /// <summary>Takes the place of what had the same name.</summary>
    public void add_object(string key, object? value) => dictionary[key] = value;

    public void add_objects_from(IEnumerable<KeyValuePair<string, object?>> other)
    {
        foreach (var (key, value) in other)
            add_object(key, value);
    }

    /// <summary>None when there is nothing of that name.</summary>
    public object? get_object(string key)
    {
        // Only reports: the lookup below still runs and gives null. A name stored with a null
        // value counts as present and passes.
        GLOBAL.ASSERT_MESSAGE(has_object(key), "Key does not exist in GENERIC_DICTIONARY");
        return dictionary.GetValueOrDefault(key);
    }

    public bool has_object(string key) => dictionary.ContainsKey(key);

    public int get_num_values() => dictionary.Count;

    public void remove_all_objects() => dictionary.Clear();

    public IReadOnlyDictionary<string, object?> get_dictionary() => dictionary;

    /// <summary>
    /// A null value becomes an empty text here, so it can no longer be told from one.
    /// </summary>
    public Dictionary<string, string> get_string_dictionary() => dictionary.ToDictionary(entry => entry.Key, entry => $"{entry.Value}");

    public override string ToString() => string.Concat(dictionary.Select(entry => $"{entry.Key}: {entry.Value}\n"));

    public string as_json() => WireJson.Write(dictionary);

    /// <summary>Takes the place of all that is there. A text that can't be read changes nothing.</summary>
    public void from_json(string text)
    {
        try
        {
            // A null result is skipped, and read finishes before the assignment, so the present
            // entries stay until the new ones are complete.
            if (WireJson.Read<Dictionary<string, JsonElement>>(text) is { } entries)
                dictionary = read(entries);
        }
        catch (JsonException error)
        {
            GLOBAL.WARN_PRINT($"A dictionary can't be read: {error.Message}");
        }
    }

    static Dictionary<string, object?> read(Dictionary<string, JsonElement> entries) => entries.ToDictionary(entry => entry.Key, entry => read(entry.Value));

    /// <summary>
    /// The narrowest fit decides the type: 3 becomes an int, 3000000000 a long, 2.5 a double. Code
    /// that unboxes must expect each of these. A JSON null becomes a null value whose name is still
    /// kept.
    /// </summary>
    static object? read(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString(),
        JsonValueKind.True or JsonValueKind.False => value.GetBoolean(),
        JsonValueKind.Number when value.TryGetInt32(out var whole) => whole,
        JsonValueKind.Number when value.TryGetInt64(out var whole) => whole,
        JsonValueKind.Number => value.GetDouble(),
        JsonValueKind.Array => value.EnumerateArray().Select(read).ToList(),
        JsonValueKind.Object => read(value.Deserialize<Dictionary<string, JsonElement>>()!),
        _ => null,
    };
}
