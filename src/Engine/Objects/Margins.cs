/*
 * Reads margins from one, two or four numbers separated by spaces; Parse leaves the work to
 * TryParse and turns its false into a FormatException.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Kelvo.Engine;

/// <summary>Distances from the four sides of a rectangle. Written as "24" (all), "24 8" (sides, then above and below) or "10 20 30 40" (left, top, right, bottom).</summary>
public record struct Margins(float Left, float Top, float Right, float Bottom) : IParsable<Margins>
{
    public static Margins Parse(string text, IFormatProvider? provider) =>
        TryParse(text, provider, out var margins) ? margins : throw new FormatException($"\"{text}\" are no margins such as \"10 20 30 40\"");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out Margins margins)
    {
        // Assigned before any return, so null, empty or unreadable text leaves all four sides zero
        // beside the false result.
        margins = default;
        var parts = (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var sides = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            // The provider decides the decimal sign, null meaning the current culture; negative
            // numbers and exponents pass, thousands separators don't.
            if (!float.TryParse(parts[i], NumberStyles.Float, provider, out sides[i]))
                return false;
        }

        switch (sides)
        {
            case [var all]:
                margins = new Margins(all, all, all, all);
                return true;
            // "24 8" becomes left 24, top 8, right 24, bottom 8.
            case [var side, var end]:
                margins = new Margins(side, end, side, end);
                return true;
            case [var left, var top, var right, var bottom]:
                margins = new Margins(left, top, right, bottom);
                return true;
            // No number at all, three, or more than four.
            default:
                return false;
        }
    }
}
