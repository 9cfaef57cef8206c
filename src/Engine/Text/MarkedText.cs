namespace Kelvo.Engine.Text;

/// <summary>A text without its tags, and what these said. An inline picture counts as one character.</summary>
sealed record MarkedText(string Text, IReadOnlyList<MarkedSpan> Spans)
{
    public const char Picture = '\uFFFC';

    IReadOnlyList<TextWord>? words;

    public IReadOnlyList<TextWord> Words => words ??= TextWord.In(Text);

    public static MarkedText Plain(string text) => new(Clean(text), [new MarkedSpan(0, TextMark.None)]);

    /// <summary>Line ends of other machines become plain ones.</summary>
    public static string Clean(string text) => text.Contains('\r') ? text.Replace("\r\n", "\n").Replace('\r', '\n') : text;
}

/// <summary>From here to the start of the next one, the characters wear this mark.</summary>
readonly record struct MarkedSpan(int Start, TextMark Mark);
