/*
 * Pins the number helpers: shortening amounts for display, rounding to multiples or leading
 * digits, reading amounts and comparing versions. They are static functions of their arguments, so
 * this class needs no game around it.
 */
using System.Globalization;
using Kelvo.Model;

namespace Kelvo.Tests.Core;

public class NumberTests
{
    /// <summary>
    /// Digits are cut off, not rounded: 999,999 with one place is 999.9K, and 1,999,999 with none
    /// is 1M. Trailing zeros are dropped, and INVALID_LONG gives no text.
    /// </summary>
    [Theory]
    [InlineData(999, 2, "999")]
    [InlineData(1_000, 2, "1K")]
    [InlineData(1_500, 1, "1.5K")]
    [InlineData(999_999, 1, "999.9K")]
    [InlineData(1_000_000, 1, "1M")]
    [InlineData(1_999_999, 0, "1M")]
    [InlineData(1_234_567, 2, "1.23M")]
    [InlineData(1_234_567_890_123_456, 2, "1,234.56T")]
    [InlineData(-2_500, 1, "-2.5K")]
    [InlineData(GLOBAL.INVALID_LONG, 2, "")]
    public void Compact_amounts_never_promise_more_than_there_is(long amount, int places, string text)
    {
        // German swaps the point and the comma, so the expected texts hold only if the helper
        // ignores the current culture.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");

        Assert.Equal(text, BASE_UTILITIES.get_divided_amount_with_commas_and_suffix(amount, places));
    }

    [Theory]
    [InlineData(149, 100, 100)]
    [InlineData(150, 100, 200)]
    [InlineData(-150, 100, -200)]
    public void Halves_are_rounded_away_from_zero(long number, long multiple, long rounded) =>
        Assert.Equal(rounded, BASE_UTILITIES.round_to_nearest(number, multiple));

    /// <summary>
    /// With two digits 12,567 is rounded to 13,000 but cut down to 12,000. For long.MaxValue with
    /// one digit, adding half a step of 10^18 before dividing would overflow.
    /// </summary>
    [Theory]
    [InlineData(12, 2, 12, 12)]
    [InlineData(12_345, 2, 12_000, 12_000)]
    [InlineData(12_567, 2, 13_000, 12_000)]
    [InlineData(99_500, 2, 100_000, 99_000)]
    [InlineData(-12_567, 2, -13_000, -12_000)]
    [InlineData(long.MaxValue, 1, 9_000_000_000_000_000_000, 9_000_000_000_000_000_000)]
    [InlineData(long.MaxValue, 2, 9_200_000_000_000_000_000, 9_200_000_000_000_000_000)]
    public void Only_the_leading_digits_are_kept(long number, int digits, long rounded, long rounded_down)
    {
        Assert.Equal(rounded, BASE_UTILITIES.get_value_rounded_to_max_leading_non_zero_digits(number, digits));
        Assert.Equal(rounded_down, BASE_UTILITIES.get_value_rounded_down_to_max_leading_non_zero_digits(number, digits));
    }

    [Theory]
    [InlineData("1,234", 1_234)]
    [InlineData("-5", 0)]
    [InlineData(" 5", 0)]
    [InlineData("five", 0)]
    public void What_is_no_plain_amount_reads_as_nothing(string text, long number) =>
        Assert.Equal(number, BASE_UTILITIES.get_string_as_long(text));

    /// <summary>
    /// Parts compare as numbers, so 10 is above 9; a pre-release comes before its release, and an
    /// unreadable version ranks below a readable one.
    /// </summary>
    [Theory]
    [InlineData("1.10.0", "1.9.0", true)]
    [InlineData("1.0.0-beta", "1.0.0", false)]
    [InlineData("V2", "1.9.9", true)]
    [InlineData("1.4.0", "no version", true)]
    [InlineData("no version", "1.4.0", false)]
    public void Versions_are_compared_by_precedence(string version, string minimum, bool satisfied) =>
        Assert.Equal(satisfied, BASE_UTILITIES.version_at_least(version, minimum));
}
