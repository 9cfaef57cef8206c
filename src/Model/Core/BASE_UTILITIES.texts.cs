/*
 * Cuts, recases and tidies texts, and hashes them. Searches for delimiters and substrings are
 * ordinal, while changes of case follow the current culture, so recased text suits display better
 * than keys.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Kelvo.Model;

public partial class BASE_UTILITIES
{
    /// <summary>
    /// Read anew at each use, so a change of the current culture takes effect at once.
    /// </summary>
    static TextInfo casing => CultureInfo.CurrentCulture.TextInfo;

    public static string string_with_format(string format, params object?[] args) => string.Format(format, args);

    /// <summary>The part before the last delimiter; a text that begins with its only delimiter has no suffix to remove.</summary>
    public static string remove_suffix(string string_with_suffix, string delimiter)
    {
        var position = string_with_suffix.LastIndexOf(delimiter, StringComparison.Ordinal);
        return position > 0 ? string_with_suffix[..position] : string_with_suffix;
    }

    public static string get_suffix(string string_with_suffix, string delimiter)
    {
        // Unlike in remove_suffix, a delimiter at position 0 counts: ".abc" gives "abc". Without a
        // delimiter the result is empty.
        var position = string_with_suffix.LastIndexOf(delimiter, StringComparison.Ordinal);
        return position < 0 ? "" : string_with_suffix[(position + delimiter.Length)..];
    }

    public static string to_uppercase(string text) => casing.ToUpper(text);

    public static string to_lowercase(string text) => casing.ToLower(text);

    /// <summary>
    /// ToTitleCase leaves words in capitals as they are, so the text is lowered first: "BIG WIN"
    /// becomes "Big Win".
    /// </summary>
    public static string to_titlecase(string text) => casing.ToTitleCase(to_lowercase(text));

    public static string to_capital_first_word(string text) =>
        text.Length < 2 ? to_uppercase(text) : casing.ToUpper(text[0]) + text[1..];

    public static string remove_trailing_spaces(string text) => text.Length < 2 ? text : text.TrimEnd(' ');

    /// <summary>
    /// An empty substring counts as not contained, whereas Contains alone would say true.
    /// </summary>
    public static bool contains_substring(string source, string? substring) =>
        !string.IsNullOrEmpty(substring) && source.Contains(substring, StringComparison.Ordinal);

    public static string unquote_quotes(string quoted_string) =>
        quoted_string.Replace("\\\"", "\"").Replace("\\\\", "\\");

    public static string add_full_stop_if_needed(string text)
    {
        if (text.Length < 2)
            return text;

        // Trailing spaces go first, as they would hide a closing mark: "Done! " becomes "Done!"
        // and "Done " becomes "Done.". A text of nothing but spaces ends up empty, without a full
        // stop.
        var sentence = remove_trailing_spaces(text);
        return sentence is "" or [.., '.' or '!' or '?'] ? sentence : sentence + ".";
    }

    /// <summary>
    /// 32 lowercase hex digits, computed from the UTF-8 bytes of the text.
    /// </summary>
    public static string get_md5_sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
