using SkiaSharp;
using Svg.Skia.TypefaceProviders;

namespace Kelvo.Engine.Text;

/// <summary>Gives texts inside drawings the fonts of the game; others come from the machine.</summary>
sealed class FontsOfArt(Typesetting typesetting) : ITypefaceProvider
{
    public SKTypeface? FromFamilyName(string fontFamily, SKFontStyleWeight fontWeight, SKFontStyleWidth fontWidth, SKFontStyleSlant fontStyle)
    {
        var fonts = typesetting.Fonts;
        return fonts.Has(fontFamily) ? fonts.Find(fontFamily, (FontWeight)(int)fontWeight).Typeface : null;
    }
}
