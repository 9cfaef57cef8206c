namespace Kelvo.Engine.Text;

/// <summary>The letters of one word as a font draws them. All measures are shares of the font size.</summary>
sealed record ShapedWord(Glyph[] Glyphs, GlyphCluster[] Clusters);

/// <summary>One letter's shape, and where it lies from its cluster's left edge on the baseline, y downwards.</summary>
readonly record struct Glyph(ushort Id, float X, float Y)
{
    public bool IsMissing => Id == 0;
}

/// <summary>Characters that are drawn as one and can't be parted: a letter with its accents, an emoji.</summary>
readonly record struct GlyphCluster(int Start, int Length, int FirstGlyph, int GlyphCount, float Width);
