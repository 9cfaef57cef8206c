/*
 * Turns a place in a JSON document into one text and back. A path grows from the root downwards,
 * as Of adds one step to the parent's path; Split walks the text from left to right and takes the
 * steps apart again. Escape and Unescape are a pair: a change to one, or to the bracket form, must
 * be matched in the other, or names come back altered.
 */
using System.Text;

namespace Kelvo.Model;

/// <summary>
/// Where a value stands in a JSON document: "prowlers.2.level". Names that hold a special character stand in brackets:
/// "stats['a.b'].0".
/// </summary>
public static class DocumentPath
{
    public const string Root = "";

    /// <summary>
    /// The dot and the opening bracket matter most here, because Split ends a plain step at either
    /// of them.
    /// </summary>
    const string SpecialCharacters = ". '/\"[]()\t\n\r\f\b\\\u0085\u2028\u2029";

    public static string Of(string parent, int index) => $"{parent}.{index}";

    public static string Of(string parent, string property)
    {
        if (property.AsSpan().ContainsAny(SpecialCharacters))
            return $"{parent}['{Escape(property)}']";

        return parent == Root ? property : $"{parent}.{property}";
    }

    /// <summary>The names and indices on the way from the root.</summary>
    public static IReadOnlyList<string> Split(string path)
    {
        var steps = new List<string>();
        var position = 0;

        while (position < path.Length)
        {
            if (path[position] == '[')
            {
                steps.Add(Unescape(path, ref position));
                continue;
            }

            // Skipping a leading dot lets ".0", an element of an array at the root, give the step
            // "0".
            var start = path[position] == '.' ? position + 1 : position;
            var end = path.AsSpan(start).IndexOfAny('.', '[');
            position = end < 0 ? path.Length : start + end;
            steps.Add(path[start..position]);
        }

        return steps;
    }

    static string Escape(string name)
    {
        var text = new StringBuilder();

        foreach (var character in name)
        {
            text.Append(character switch
            {
                '\\' => @"\\",
                '\'' => @"\'",
                '\t' => @"\t",
                '\n' => @"\n",
                '\r' => @"\r",
                '\f' => @"\f",
                '\b' => @"\b",
                < ' ' or '\u0085' or '\u2028' or '\u2029' => $@"\u{(int)character:x4}",
                _ => character.ToString(),
            });
        }

        return text.ToString();
    }

    // Reads from an opening bracket to behind the closing one.
    static string Unescape(string path, ref int position)
    {
        var name = new StringBuilder();

        // Starts behind the bracket and the quote. An escaped quote doesn't end the loop, because
        // the escape branch steps over it.
        for (position += 2; path[position] != '\''; position++)
        {
            if (path[position] != '\\')
            {
                name.Append(path[position]);
                continue;
            }

            // With the u at 10, position moves to 14, the last digit, and the four digits are read
            // from 11; the loop then goes on at 15.
            name.Append(path[++position] switch
            {
                't' => '\t',
                'n' => '\n',
                'r' => '\r',
                'f' => '\f',
                'b' => '\b',
                'u' => (char)Convert.ToInt32(path.Substring((position += 4) - 3, 4), 16),
                var character => character,
            });
        }

        position += 2;
        return name.ToString();
    }
}
