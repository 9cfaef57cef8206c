/*
 * Splits a text at white space into words, each held by inclusive indices.
 */
namespace Kelvo.Engine.Text;

/// <summary>A word by its first and last character.</summary>
public readonly record struct TextWord(int First, int Last)
{
    public int Length => Last - First + 1;

    internal static List<TextWord> In(string text)
    {
        var words = new List<TextWord>();
        var first = 0;
        // The extra step past the end closes a last word: "a bc" gives (0, 0) and (2, 3).
        for (var i = 0; i <= text.Length; i++)
        {
            if (i < text.Length && !char.IsWhiteSpace(text[i]))
                continue;
            if (i > first)
                words.Add(new TextWord(first, i - 1));

            first = i + 1;
        }

        return words;
    }
}
