namespace Kelvo.Engine.Text;

/// <summary>Tells from the words on both sides of a gap whether they belong together.</summary>
static class WordGaps
{
    const string Gaps = " \t\n";
    const string OpeningMarks = "‘“«(\"'";

    public static LineEnd Judge(ReadOnlySpan<char> text, int gap)
    {
        var before = text[(text[..gap].LastIndexOfAny(Gaps) + 1)..gap].TrimStart(OpeningMarks);
        var rest = text[(gap + 1)..];
        var behind = rest[..CountLettersAndDigits(rest)];

        // After a comma or a full stop something new begins, and so it does in quotation marks.
        if (before.IsEmpty || behind.IsEmpty || !char.IsLetterOrDigit(before[^1]))
            return LineEnd.Anywhere;

        // A number that counts something stands before it. One at the end belongs to the word before.
        if (!char.IsUpper(before[0]))
            return char.IsDigit(behind[0]) && (behind.Length == rest.Length || char.IsPunctuation(rest[behind.Length])) ? LineEnd.BeforeNumeral : LineEnd.Anywhere;

        return IsNumeral(behind) ? LineEnd.BeforeNumeral
            : char.IsUpper(behind[0]) ? LineEnd.InName
            : LineEnd.Anywhere;
    }

    static int CountLettersAndDigits(ReadOnlySpan<char> text)
    {
        var count = 0;
        while (count < text.Length && char.IsLetterOrDigit(text[count]))
            count++;
        return count;
    }

    static bool IsNumeral(ReadOnlySpan<char> word) => char.IsDigit(word[0]) || word.IndexOfAnyExcept("IVXLCDM") < 0;
}
