using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Kelvo.Engine.Text;

/// <summary>
/// The fonts that are shipped with the game, found by family and weight. Letters that they lack come from a font of the
/// machine; what no font has is drawn as a box.
/// </summary>
public sealed class Fonts
{
    // They come with the engine, whatever folder the other assets are read from.
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "Assets", "Fonts");

    const string Condensed = " Condensed";

    readonly Log log;
    readonly Dictionary<string, List<FontFace>> families = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<(string, FontWeight), FontFace> found = [];
    readonly Dictionary<int, FontFace?> substitutes = [];
    readonly FontFace fallback;

    public Fonts(Log log)
    {
        this.log = log;
        foreach (var file in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.ttf").Order() : Enumerable.Empty<string>())
        {
            if (SKTypeface.FromFile(file) is { } typeface)
                Add(typeface);
            else
                log.Error($"{file}: this is no font; texts that need it are drawn in another one");
        }

        fallback = families.Values.FirstOrDefault()?[0] ?? new FontFace(SKTypeface.Default);
    }

    public bool Has(string family) => families.ContainsKey(family);

    /// <summary>The font of this family whose weight is nearest. An unknown family gives one error line and any other font.</summary>
    public FontFace Find(string family, FontWeight weight)
    {
        if (found.TryGetValue((family, weight), out var face))
            return face;

        if (!families.TryGetValue(family, out var faces))
            log.Error($"There is no font \"{family}\" in {folder}; {fallback.Typeface.FamilyName} is used");
        face = faces?.MinBy(face => Math.Abs(face.Typeface.FontWeight - (int)weight)) ?? fallback;
        return found[(family, weight)] = face;
    }

    /// <summary>The font to draw a character with: the wanted one, if it has the character.</summary>
    internal FontFace FaceFor(Rune character, FontFace wanted)
    {
        if (character.Value < 127 || wanted.Has(character.Value) || IsInvisible(character))
            return wanted;

        if (!substitutes.TryGetValue(character.Value, out var face))
            substitutes[character.Value] = face = FindOnMachine(character.Value);
        return face ?? wanted;
    }

    static bool IsInvisible(Rune character) => Rune.IsWhiteSpace(character) || Rune.IsControl(character)
        || Rune.GetUnicodeCategory(character) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark;

    void Add(SKTypeface typeface)
    {
        // Windows counts condensed fonts among those of normal width.
        var family = typeface.FamilyName;
        if (typeface.FontWidth < (int)SKFontStyleWidth.Normal && !family.EndsWith(Condensed, StringComparison.Ordinal))
            family += Condensed;
        if (!families.TryGetValue(family, out var faces))
            families[family] = faces = [];
        faces.Add(new FontFace(typeface));
    }

    static FontFace? FindOnMachine(int codepoint)
    {
        var machine = SKFontManager.Default;
        if (machine.MatchCharacter(codepoint) is { } match)
            return new FontFace(match);

        // Not every system can be asked for a character; then the fonts are looked through.
        var known = machine.FontFamilies.Select(machine.MatchFamily).FirstOrDefault(typeface => Has(typeface, codepoint));
        return known == null ? null : new FontFace(known);
    }

    static bool Has(SKTypeface? typeface, int codepoint)
    {
        if (typeface == null)
            return false;

        using var font = new SKFont(typeface);
        return font.ContainsGlyph(codepoint);
    }
}
