using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Kelvo.Engine.Text;

/// <summary>One font of a family in one weight. It shapes words and remembers them.</summary>
public sealed class FontFace
{
    /// <summary>Countdowns and amounts bring new words all the time, so the memory starts afresh when it holds so many.</summary>
    const int MostWords = 8192;

    // Joined letters such as "ffi" look alike in this size but could neither fade nor be selected one by one.
    static readonly Feature[] features = [Feature.Parse("-liga"), Feature.Parse("-clig")];

    readonly Dictionary<string, ShapedWord> words = [];
    readonly Dictionary<string, ShapedWord>.AlternateLookup<ReadOnlySpan<char>> lookup;
    readonly Font font;
    readonly SKFont glyphs;
    readonly float unit;

    internal FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        glyphs = new SKFont(typeface);
        lookup = words.GetAlternateLookup<ReadOnlySpan<char>>();
        // A machine without any font offers one that has neither data nor letters.
        using var data = typeface.OpenStream(out var index)?.ToHarfBuzzBlob() ?? new Blob(0, 0, MemoryMode.ReadOnly);
        using var face = new Face(data, index);
        font = new Font(face);
        font.SetFunctionsOpenType();
        var units = Math.Max(1, typeface.UnitsPerEm);
        font.SetScale(units, units);
        unit = 1f / units;
    }

    public SKTypeface Typeface { get; }

    internal bool Has(int codepoint) => glyphs.ContainsGlyph(codepoint);

    internal ShapedWord Shape(ReadOnlySpan<char> word)
    {
        if (lookup.TryGetValue(word, out var known))
            return known;
        if (words.Count >= MostWords)
            words.Clear();

        using var buffer = new Buffer();
        buffer.AddUtf16(word);
        buffer.GuessSegmentProperties();
        font.Shape(buffer, features);
        return words[word.ToString()] = Read(buffer, word.Length);
    }

    ShapedWord Read(Buffer buffer, int length)
    {
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        var glyphs = new Glyph[infos.Length];
        var clusters = new List<GlyphCluster>(infos.Length);
        for (var first = 0; first < infos.Length;)
        {
            var start = (int)infos[first].Cluster;
            float width = 0;
            var next = first;
            for (; next < infos.Length && infos[next].Cluster == start; next++)
            {
                glyphs[next] = new Glyph((ushort)infos[next].Codepoint, (width + positions[next].XOffset) * unit, -positions[next].YOffset * unit);
                width += positions[next].XAdvance;
            }

            clusters.Add(new GlyphCluster(start, EndOf(start, infos, length) - start, first, next - first, width * unit));
            first = next;
        }

        return new ShapedWord(glyphs, [.. clusters]);
    }

    // Words that are read from right to left come last letter first.
    static int EndOf(int start, ReadOnlySpan<GlyphInfo> infos, int length)
    {
        foreach (var info in infos)
        {
            if (info.Cluster > start && info.Cluster < length)
                length = (int)info.Cluster;
        }

        return length;
    }
}
