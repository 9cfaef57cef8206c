/*
 * Cuts marked text into clusters for letters, spaces, new lines and pictures, in the order of the
 * text. Shape hands each span to ShapeSpan, which sends words on to ShapeWord; that splits them
 * where the font changes, and AddWord shapes each piece. The clusters gather in a field that is
 * not emptied, so one instance serves one text.
 */
using System.Globalization;
using System.Text;

namespace Kelvo.Engine.Text;

/// <summary>Turns a marked text into clusters of glyphs. These hold for every size, so a text is shaped once.</summary>
sealed class TextShaper(Typesetting typesetting, string family, FontWeight weight)
{
    /// <summary>A tab is as wide as so many spaces.</summary>
    const int TabSpaces = 4;

    readonly Fonts fonts = typesetting.Fonts;
    readonly FontFace plain = typesetting.Fonts.Find(family, weight);
    readonly List<TextCluster> clusters = [];
    FontFace? bold;

    public TextCluster[] Shape(MarkedText marked)
    {
        for (var i = 0; i < marked.Spans.Count; i++)
        {
            var start = marked.Spans[i].Start;
            // A span ends where the next begins: starts 0 and 5 in a text of 9 characters give 0
            // to 5 and 5 to 9. Spans must therefore be sorted by start.
            var end = i + 1 < marked.Spans.Count ? marked.Spans[i + 1].Start : marked.Text.Length;
            ShapeSpan(marked.Text, start, end, marked.Spans[i].Mark);
        }

        return [.. clusters];
    }

    void ShapeSpan(string text, int start, int end, TextMark mark)
    {
        var face = FaceOf(mark);
        while (start < end)
        {
            var next = start + 1;
            // The sprite is tested first, so each character of such a span becomes a picture,
            // whatever it is.
            if (mark.Sprite is { } sprite)
                Add(ClusterKind.Picture, start, typesetting.Sprites.Find(sprite).Scale, LineEnd.Never, mark, face);
            else if (text[start] == '\n')
                Add(ClusterKind.NewLine, start, 0, LineEnd.Anywhere, mark, face);
            else if (text[start] is ' ' or '\t')
                Add(ClusterKind.Space, start, face.Shape(" ").Clusters[0].Width * (text[start] == '\t' ? TabSpaces : 1), WordGaps.Judge(text, start), mark, face);
            else
                ShapeWord(text, start, next = EndOfWord(text, start, end), mark, face);
            start = next;
        }
    }

    FontFace FaceOf(TextMark mark)
    {
        if (!mark.IsBold)
            return plain;

        // Text that is bold already goes up to ExtraBold, so that marked words still stand out.
        return bold ??= fonts.Find(family, weight < FontWeight.Bold ? FontWeight.Bold : FontWeight.ExtraBold);
    }

    static int EndOfWord(string text, int start, int end)
    {
        // Only these three end a word; a no-break space stays inside it.
        while (start < end && text[start] is not (' ' or '\t' or '\n'))
            start++;
        return start;
    }

    // A word may need several fonts: a letter with its accents always comes from one.
    void ShapeWord(string text, int start, int end, TextMark mark, FontFace wanted)
    {
        var face = wanted;
        var from = start;
        for (var at = start; at < end;)
        {
            // Half a surrogate pair gives the default rune here instead of an exception.
            _ = Rune.TryGetRuneAt(text, at, out var character);
            var needed = fonts.FaceFor(character, wanted);
            if (needed != face)
            {
                // If only the star in "ab★c" needs another font, the pieces are "ab", "★" and "c".
                // When the first character already differs, the piece is empty and AddWord drops
                // it.
                AddWord(text, from, at, mark, face);
                (face, from) = (needed, at);
            }

            // Beyond plain ASCII a whole text element is stepped over, so an emoji of two chars
            // isn't split.
            at += text[at] < 127 ? 1 : StringInfo.GetNextTextElementLength(text.AsSpan(at, end - at));
        }

        AddWord(text, from, end, mark, face);
    }

    void AddWord(string text, int start, int end, TextMark mark, FontFace face)
    {
        if (start == end)
            return;

        var word = face.Shape(text.AsSpan(start, end - start));
        for (var i = 0; i < word.Clusters.Length; i++)
        {
            var cluster = word.Clusters[i];
            // Cluster starts count from the piece: 3 in a piece that begins at 12 is character 15
            // of the text.
            var first = start + cluster.Start;
            var lineEnd = !IsDashInWord(text, first) ? LineEnd.Never : text[first] == '-' ? LineEnd.InWord : LineEnd.Anywhere;
            clusters.Add(new TextCluster(ClusterKind.Letter, first, cluster.Length, cluster.Width, mark, lineEnd, face, word, i));
        }
    }

    void Add(ClusterKind kind, int start, float width, LineEnd lineEnd, TextMark mark, FontFace face) =>
        clusters.Add(new TextCluster(kind, start, 1, width, mark, lineEnd, face, null, 0));

    /// <summary>
    /// The dash needs a letter on both sides, as in "well-known"; "-5" and "a - b" don't count. The
    /// bounds are checked before the neighbours are read.
    /// </summary>
    static bool IsDashInWord(string text, int at) =>
        text[at] is '-' or '–' or '—' && at > 0 && at + 1 < text.Length && char.IsLetter(text[at - 1]) && char.IsLetter(text[at + 1]);
}
