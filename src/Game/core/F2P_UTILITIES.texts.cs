using System.Text.Json;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>Texts by key, in the player's language.</remarks>
public partial class F2P_UTILITIES
{
    public const string DEFAULT_STRING_TABLE = Texts.General;

    public static string get_localized_string(string? id, string table = DEFAULT_STRING_TABLE) => ENGINE.world.Texts.Get(id, table: table);

    /// <summary>Most texts do for any number; the others have a second one for several.</summary>
    public static string get_text_id_for(long amount, string id) =>
        id + "_PLURAL" is var plural && amount > 1 && ENGINE.world.Texts.Has(plural) ? plural : id;

    /// <param name="arguments">They take the places of {0}, {1} and so on.</param>
    public static string get_localized_string(string id, IReadOnlyList<object?> arguments, string table = DEFAULT_STRING_TABLE) =>
        ENGINE.world.Texts.Get(id, arguments, table);

    /// <param name="id_and_arguments">A key and what goes into its text: further keys, or after a "/" texts as they stand.</param>
    public static string get_localized_string(string?[] id_and_arguments, string table = DEFAULT_STRING_TABLE) =>
        id_and_arguments is [var id, .. var arguments]
            ? get_localized_string(id ?? "", [.. arguments.Select(argument => get_argument(argument, table))], table)
            : "";

    /// <summary>
    /// The text of a message from the server: a finished one, or after "~!" the key and arguments of one, so that everybody
    /// reads it in their own language.
    /// </summary>
    public static string get_possibly_encoded_localized_string(string text, string table = DEFAULT_STRING_TABLE)
    {
        if (!text.StartsWith(GLOBAL.TEXT_ID_AND_ARGUMENTS_PREFIX, StringComparison.Ordinal))
            return text;

        try
        {
            return get_localized_string(WireJson.Read<string[]>(text[GLOBAL.TEXT_ID_AND_ARGUMENTS_PREFIX.Length..]) ?? [], table);
        }
        catch (JsonException error)
        {
            GLOBAL.DEBUG_ERROR($"Exception deserialising data {error.Message}");
            return "";
        }
    }

    /// <summary>One line of the text, so that designers can write several for the same occasion.</summary>
    public static string get_random_localized_string(LocalisedText localized_string_reference) =>
        ARRAY.get_random_item(localized_string_reference.Text.Split(GLOBAL.NEW_LINE_CHARACTER));

    static string get_argument(string? argument, string table) =>
        argument is ['/', .. var text] ? text : get_localized_string(argument, table);
}
