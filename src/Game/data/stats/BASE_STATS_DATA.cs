using System.Globalization;

namespace Kelvo.Game;

/// <summary>Figures about somebody, and how they are written.</summary>
public class BASE_STATS_DATA
{
    /// <summary>What each of them means, the derived class says.</summary>
    public float[] data = [];

    /// <returns>The whole number with what it counts, such as "1 win" and "2 wins".</returns>
    public static string as_value_string(float value, string singular_suffix, string plural_suffix) =>
        as_string(value) + ((long)value == 1 ? singular_suffix : plural_suffix);

    public static string as_string(float value) => BASE_UTILITIES.to_string((long)value);

    public static string as_cash_value_string(float value) => BASE_UTILITIES.get_string_with_thousand_separators((long)value);

    public static string as_percentage_string(float value) =>
        Math.Round(value, 2, MidpointRounding.ToEven).ToString(CultureInfo.CurrentCulture) + "%";
}
