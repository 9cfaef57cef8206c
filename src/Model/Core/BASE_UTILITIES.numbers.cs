/*
 * Reads numbers from texts, writes them for display, and scales and rounds amounts. Text that
 * can't be read becomes 0 instead of an exception, and the methods that add thousand separators
 * turn the invalid values of GLOBAL into an empty text. Some methods follow the current culture
 * and others the invariant one, so check both sides before feeding the text of one into another.
 * The roundings treat a negative number as the mirror image of its positive one.
 */
using System.Globalization;

namespace Kelvo.Model;

public partial class BASE_UTILITIES
{
    // What a win is worth on each stage, in units of the first stage's.
    static readonly float[] stage_cash_factors =
        [1, 2, 5, 20 / 3f, 40 / 3f, 100 / 3f, 50, 100, 250, 1000 / 3f, 2000 / 3f, 5000 / 3f];

    public static string to_string(long number) => number.ToString(CultureInfo.InvariantCulture);

    public static int get_string_as_int(string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out var number) ? number : 0;

    /// <summary>
    /// Accepts digits and commas only: "1,234" is 1234, while a sign, a space or an overflow gives
    /// 0.
    /// </summary>
    public static long get_string_as_long(string? text) =>
        long.TryParse(text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static float get_string_as_float(string? text) =>
        float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static string get_string_with_thousand_separators(long number) =>
        number == GLOBAL.INVALID_LONG ? "" : number.ToString("N0", CultureInfo.CurrentCulture);

    public static string get_string_with_thousand_separators(string? text) =>
        get_string_with_thousand_separators(get_string_as_long(text));

    public static string get_string_with_thousand_separators(float number) =>
        number == GLOBAL.INVALID_FLOAT ? "" : number.ToString("N2", CultureInfo.CurrentCulture);

    public static string get_currency_symbol() => GLOBAL.GBP_SYMBOL;

    public static string get_string_with_thousand_separators_and_currency_symbol(long number)
    {
        if (number == GLOBAL.INVALID_LONG)
            return "";

        // The sign is taken off the number and written first, so that it stands before the
        // currency symbol and not between symbol and digits.
        var sign = number < 0 ? "-" : "";
        return $"{sign}{get_currency_symbol()}{Math.Abs(number):N0}";
    }

    public static string get_string_with_multiplier_prefix(int number) => $"{GLOBAL.TIMES_STRING}{number:N0}";

    public static string get_string_with_multiplier_prefix(string text) => GLOBAL.TIMES_STRING + text;

    public static string to_string_as_percentage(int operand_1, int operand_2)
    {
        // A total of 0 or less gives 0% instead of a division by zero. The cast in the next step
        // cuts the fraction off: 2 of 3 is 66%.
        var percentage = operand_2 > 0 && operand_1 != GLOBAL.INVALID_INT ? (float)operand_1 / operand_2 * 100 : 0;
        return to_string((long)percentage) + "%";
    }

    /// <summary>Reads a price as a shop writes it, with or without the symbol of its currency in front.</summary>
    public static float price_with_symbol_as_number(string? text)
    {
        // Cutting off the first character below would throw on an empty text.
        if (string.IsNullOrEmpty(text))
            return 0;

        // The whole text is tried first, so that a price without a symbol keeps its first digit.
        // Only if that fails is one character skipped. Both attempts read the number by the
        // current culture.
        return float.TryParse(text, out var price) || float.TryParse(text.AsSpan(1), out price) ? price : 0;
    }

    /// <summary>
    /// The index counts from 0 for the first stage: 300 at index 2 is 5 * 300 = 1500. An index
    /// outside the table throws.
    /// </summary>
    public static float scale_cash_by_stage(long cash, int stage_index) => stage_cash_factors[stage_index] * cash;

    /// <summary>The nearest multiple, halves away from zero.</summary>
    public static long round_to_nearest(long number_to_round, long multiple)
    {
        // Works on the size alone and puts the sign back afterwards: -1250 to multiples of 500 is
        // (1250 + 250) / 500 = 3, hence -1500.
        var num_multiples = (long)((Math.Abs((float)number_to_round) + multiple * 0.5f) / multiple);
        return Math.Sign(number_to_round) * num_multiples * multiple;
    }

    /// <summary>
    /// Takes the remainder away, which moves towards 0 on both sides: with 100, 1299 gives 1200 and
    /// -1299 gives -1200. A multiple of 0 throws.
    /// </summary>
    public static long round_down_to_multiple(long number_to_round, long multiple) =>
        number_to_round - number_to_round % multiple;

    /// <summary>Keeps the first digits and makes the others 0: 12567 with 2 digits is 13000, or 12000 when not rounding up.</summary>
    public static long get_value_rounded_to_max_leading_non_zero_digits(
        long value, int max_leading_non_zero_digits, bool round_up = true)
    {
        // Grows to the power of ten at the last digit to keep. It stays 1 for a number that is
        // short enough, which then comes back unchanged.
        Int128 unit = 1;

        for (var num_digits = get_num_digits(value); num_digits > max_leading_non_zero_digits; num_digits--)
            unit *= 10;

        // The widest numbers can round up to more than 64 bits hold.
        var half = round_up ? unit / 2 * Math.Sign(value) : 0;
        // The integer division drops the other digits. Rounding may carry into a new digit: 9960
        // with 2 digits is (9960 + 50) / 100 * 100 = 10000.
        return long.CreateSaturating((value + half) / unit * unit);
    }

    public static long get_value_rounded_down_to_max_leading_non_zero_digits(long value, int max_leading_non_zero_digits) =>
        get_value_rounded_to_max_leading_non_zero_digits(value, max_leading_non_zero_digits, round_up: false);
}
