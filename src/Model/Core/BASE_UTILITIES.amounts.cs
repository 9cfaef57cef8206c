using System.Globalization;
using System.Text.RegularExpressions;

namespace Kelvo.Model;

public partial class BASE_UTILITIES
{
    public const int NUM_ZEROS_K = 3;
    public const int NUM_ZEROS_M = 6;
    public const int NUM_ZEROS_B = 9;
    public const int NUM_ZEROS_T = 12;
    public const string K_SUFFIX = "K";
    public const string M_SUFFIX = "M";
    public const string B_SUFFIX = "B";
    public const string T_SUFFIX = "T";

    // Fifteen digits, a sign, a point and, for amounts out of all proportion, an exponent.
    const int LONGEST_GENERAL_NUMBER = 32;

    public readonly record struct AMOUNT_WITH_DECIMALS_AND_SUFFIX(double divided_amount, string suffix)
    {
        public override string ToString() => $"{divided_amount:G15}{suffix}";
    }

    public static AMOUNT_WITH_DECIMALS_AND_SUFFIX get_amount_with_decimals_and_suffix(long amount) =>
        get_num_digits(amount) switch
        {
            > NUM_ZEROS_T => new(amount / 1e12, T_SUFFIX),
            > NUM_ZEROS_B => new(amount / 1e9, B_SUFFIX),
            > NUM_ZEROS_M => new(amount / 1e6, M_SUFFIX),
            > NUM_ZEROS_K => new(amount / 1e3, K_SUFFIX),
            _ => new(amount, ""),
        };

    /// <summary>
    /// The compact text of money and counts: 1234567 with 2 places is "1.23M". It never rounds up, so that nobody reads
    /// of more than they have, and looks the same in every country.
    /// </summary>
    public static string get_divided_amount_with_commas_and_suffix(long amount, int decimal_places)
    {
        if (amount == GLOBAL.INVALID_LONG)
            return "";

        var (divided_amount, suffix) = get_amount_with_decimals_and_suffix(amount);
        Span<char> number = stackalloc char[LONGEST_GENERAL_NUMBER];
        number = write_truncated(divided_amount, decimal_places, number);

        // Amounts are counted up on the screen in each frame, so nothing is allocated but the text itself.
        var whole = number.IndexOf('.') is >= 0 and var point ? number[..point] : number;
        return string.Create(CultureInfo.InvariantCulture, stackalloc char[LONGEST_GENERAL_NUMBER * 2],
            $"{long.Parse(whole, provider: CultureInfo.InvariantCulture):N0}{number[whole.Length..]}{suffix}");
    }

    public static string truncate_decimal_places_without_rounding(double amount, int decimal_places) =>
        new(write_truncated(amount, decimal_places, stackalloc char[LONGEST_GENERAL_NUMBER]));

    /// <summary>Puts <paramref name="delimiter"/> between the thousands and <paramref name="separator"/> in place of the point.</summary>
    public static string get_number_string_with_delimiter(string number_string, string delimiter, string separator)
    {
        var parts = number_string.Split('.');
        parts[0] = end_of_thousands().Replace(parts[0], _ => delimiter);
        return string.Join(separator, parts);
    }

    [GeneratedRegex(@"(?<=\d)(?=(\d\d\d)+(?!\d))")]
    private static partial Regex end_of_thousands();

    static Span<char> write_truncated(double amount, int decimal_places, Span<char> number)
    {
        amount.TryFormat(number, out var length, "G15", CultureInfo.InvariantCulture);
        var point = number[..length].IndexOf('.');

        if (point < 0)
            return number[..length];

        return number[..(decimal_places == 0 ? point : Math.Min(length, point + 1 + decimal_places))];
    }

    static int get_num_digits(long number)
    {
        var num_digits = 1;

        while ((number /= 10) != 0)
            num_digits++;

        return num_digits;
    }
}
