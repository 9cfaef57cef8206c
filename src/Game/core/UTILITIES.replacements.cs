using System.Text.RegularExpressions;

namespace Kelvo.Game;

public partial class UTILITIES
{
    public enum REPLACE_CASE
    {
        MATCH,
        IGNORE,

        /// <summary>What is put in has the capitals of what it takes the place of.</summary>
        PRESERVE,
    }

    /// <param name="whole_words">Leaves alone what is only a part of a longer word.</param>
    public static string replace_string(string text, string old_string, string new_string, REPLACE_CASE case_type, bool whole_words)
    {
        var pattern = Regex.Escape(old_string);
        return Regex.Replace(
            text,
            whole_words ? $@"\b{pattern}\b" : pattern,
            match => case_type == REPLACE_CASE.PRESERVE ? with_capitals_of(match.Value, new_string) : new_string,
            case_type == REPLACE_CASE.MATCH ? RegexOptions.None : RegexOptions.IgnoreCase);
    }

    static string with_capitals_of(string model, string text) => model switch
    {
        [var first, var second, ..] when char.IsUpper(first) && char.IsLower(second) => to_capital_first_word(to_lowercase(text)),
        [var first, ..] when char.IsUpper(first) => to_uppercase(text),
        _ => to_lowercase(text),
    };
}
