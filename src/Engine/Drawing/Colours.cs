/*
 * Reads colours from text and does small sums on them. TryParse looks for a name first, then reads
 * hex digits into one number and lets the text's length decide how to cut it into channels. Times
 * and Faded return new colours and leave their arguments as they are.
 */
using System.Globalization;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Colours as people write them: "#fc3", "#fc38", "#ffcc33", "#ffcc3388" (alpha last, as in the art), or a name.</summary>
public static class Colours
{
    // Bright enough to be read on the dark boxes that texts stand on.
    static readonly Dictionary<string, SKColor> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = new(0xFFFFFFFF),
        ["black"] = new(0xFF000000),
        ["grey"] = new(0xFF9A93C0),
        ["red"] = new(0xFFFF6B5E),
        ["orange"] = new(0xFFFF9F45),
        ["yellow"] = new(0xFFFFDF4D),
        ["green"] = new(0xFF7BE86B),
        ["blue"] = new(0xFF5CBBFF),
        ["purple"] = new(0xFFB795FF),
        ["pink"] = new(0xFFFF8FC4),
    };

    public static bool TryParse(string text, out SKColor colour)
    {
        if (names.TryGetValue(text, out colour))
            return true;
        // AllowHexSpecifier admits digits only, no sign or spaces. On failure the colour stays at
        // the default that the name lookup left.
        if (!text.StartsWith('#') || !uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;

        // Short forms double each digit: #fc38 is #ffcc3388.
        switch (text.Length)
        {
            case 4:
                // For #fc3, the shifts bring f, c and 3 to the lowest four bits, giving 255, 204
                // and 51; alpha is full.
                colour = new SKColor(Doubled(value >> 8), Doubled(value >> 4), Doubled(value));
                return true;
            case 5:
                colour = new SKColor(Doubled(value >> 12), Doubled(value >> 8), Doubled(value >> 4), Doubled(value));
                return true;
            case 7:
                colour = new SKColor((byte)(value >> 16), (byte)(value >> 8), (byte)value);
                return true;
            case 9:
                colour = new SKColor((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
                return true;
            default:
                return false;
        }
    }

    public static SKColor Times(this SKColor one, SKColor other) => new(
        Product(one.Red, other.Red), Product(one.Green, other.Green), Product(one.Blue, other.Blue), Product(one.Alpha, other.Alpha));

    public static SKColor Faded(this SKColor colour, float opacity) => colour.WithAlpha((byte)MathF.Round(colour.Alpha * opacity));

    /// <summary>
    /// Adding 127 rounds to the nearest instead of down: 100 times 130 gives 51, not 50. 255 leaves
    /// the other value unchanged.
    /// </summary>
    static byte Product(byte one, byte other) => (byte)((one * other + 127) / 255);

    /// <summary>
    /// The mask drops the higher digits still left by the shift; times 17 repeats the digit, so c
    /// (12) becomes cc (204).
    /// </summary>
    static byte Doubled(uint digit) => (byte)((digit & 15) * 17);
}
