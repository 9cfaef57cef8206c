/*
 * Turns tagged text into its bare characters and a list of spans that tell from which index a mark
 * holds. Read makes a new instance for each text with tags, since builder, stacks and counters
 * serve a single pass. ReadTags goes through the matches from left to right, copies what lies
 * between them and hands each tag to Obey, which changes the open state and lets Mark record it.
 * So the spans begin at 0 and their starts only rise.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>
/// Reads the tags of texts: b, s (strike), color=red or #hex, size=40 or 75%, voffset=6, link=address, sprite=name (a small
/// picture), br (a new line). A tag holds until it is closed, in any order, or to the end of the text. What is no tag
/// stands as it is.
/// </summary>
public sealed partial class Markup
{
    const float LargestSize = 1000;

    readonly StringBuilder text = new();
    readonly List<MarkedSpan> spans = [new(0, TextMark.None)];
    /// <summary>
    /// The value on top holds; closing uncovers the one around it, so a text in blue within red
    /// turns red again.
    /// </summary>
    readonly Stack<SKColor> colours = [];
    readonly Stack<TextSize> sizes = [];
    readonly Stack<float> rises = [];
    readonly Stack<string> links = [];
    int bolds;
    int strikes;

    Markup() { }

    /// <summary>Makes a text that a player typed safe to stand in a marked one: its tags are shown, not obeyed.</summary>
    public static string Literal(string typed) => typed.Replace("<", "<lt>");

    internal static MarkedText Read(string source) => source.Contains('<') ? new Markup().ReadTags(MarkedText.Clean(source)) : MarkedText.Plain(source);

    MarkedText ReadTags(string source)
    {
        var end = 0;
        foreach (Match tag in Tag().Matches(source))
        {
            text.Append(source, end, tag.Index - end);
            end = tag.Index + tag.Length;
            // A refused tag, such as size=0, is copied whole and stays readable.
            if (!Obey(tag.Groups["name"].Value.ToLowerInvariant(), tag.Groups["value"].Value.Trim(), tag.Groups["close"].Success))
                text.Append(tag.ValueSpan);
        }

        text.Append(source, end, source.Length - end);
        return new MarkedText(text.ToString(), spans);
    }

    bool Obey(string name, string value, bool closes)
    {
        var known = (name, closes) switch
        {
            ("b", _) => Count(ref bolds, closes),
            ("s", _) => Count(ref strikes, closes),
            ("color", false) => Colours.TryParse(value, out var colour) && Open(colours, colour),
            ("color", true) => Close(colours),
            ("size", false) => TryReadSize(value, out var size) && Open(sizes, size),
            ("size", true) => Close(sizes),
            ("voffset", false) => TryReadNumber(value, out var rise) && Open(rises, rise),
            ("voffset", true) => Close(rises),
            ("link", false) => Open(links, value.Trim('"')),
            ("link", true) => Close(links),
            ("sprite", false) => AppendSprite(value),
            ("br", false) => Append('\n'),
            ("lt", false) => Append('<'),
            _ => false,
        };
        // Comes after the change, and after a picture's character, so that the new span leaves the
        // sprite out: "a<sprite=x>b" gives spans at 0, 1 and 2.
        if (known)
            Mark(Current());
        return known;
    }

    TextMark Current() => new()
    {
        IsBold = bolds > 0,
        IsStruck = strikes > 0,
        Colour = colours.TryPeek(out var colour) ? colour : null,
        Size = sizes.TryPeek(out var size) ? size : TextMark.None.Size,
        Rise = rises.TryPeek(out var rise) ? rise : 0,
        Link = links.TryPeek(out var link) ? link : null,
    };

    void Mark(TextMark mark)
    {
        // Tags with no character between them share one span: "<b><s>x" has just one, at 0, both
        // bold and struck.
        if (spans[^1].Start == text.Length)
            spans.RemoveAt(spans.Count - 1);
        spans.Add(new MarkedSpan(text.Length, mark));
    }

    bool AppendSprite(string value)
    {
        if (value == "")
            return false;

        Mark(Current() with { Sprite = value });
        return Append(MarkedText.Picture);
    }

    bool Append(char character)
    {
        text.Append(character);
        return true;
    }

    static bool Open<T>(Stack<T> open, T value)
    {
        open.Push(value);
        return true;
    }

    /// <summary>
    /// With nothing open it still counts as obeyed, so a stray closing tag vanishes from the text.
    /// </summary>
    static bool Close<T>(Stack<T> open)
    {
        open.TryPop(out _);
        return true;
    }

    static bool Count(ref int open, bool closes)
    {
        // Stopping at zero keeps a stray closing tag from cancelling the next opening one.
        open = Math.Max(0, open + (closes ? -1 : 1));
        return true;
    }

    static bool TryReadSize(string value, out TextSize size)
    {
        var isShare = value.EndsWith('%');
        var isNumber = TryReadNumber(isShare ? value[..^1] : value, out var number);
        size = new TextSize(isShare ? number / 100 : number, isShare);
        // The limit applies before the division: 75% becomes .75, and 1000% is the largest share.
        return isNumber && number is > 0 and <= LargestSize;
    }

    /// <summary>
    /// NaN and infinities fail the comparison, so they are refused too.
    /// </summary>
    static bool TryReadNumber(string value, out float number) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && Math.Abs(number) <= LargestSize;

    /// <summary>
    /// Only a quoted value may contain angle brackets.
    /// </summary>
    [GeneratedRegex("""<(?<close>/)?(?<name>[a-zA-Z]+)(?:=(?<value>"[^"]*"|[^<>]*))?\s*>""")]
    private static partial Regex Tag();
}
