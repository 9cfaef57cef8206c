/*
 * Checks helpers that turn device settings, times, words and enum values into what the game uses.
 * Tests that depend on the device set it through the host, which also records the addresses that
 * were opened.
 */
using Kelvo.Game;

namespace Kelvo.Tests.Utilities;

public sealed class DeviceAndLabelTests : GameTest
{
    public enum Colour { Red, Blue, Green, NUM_COLOURS }

    /// <summary>
    /// GB becomes UK in both results, and NZ is a region of its own; the others shown fall to ROW
    /// but keep their country. Case matters: "gb" is not taken for GB.
    /// </summary>
    [Theory]
    [InlineData("GB", "UK", "UK")]
    [InlineData("NZ", "NZ", "NZ")]
    [InlineData("DE", "ROW", "DE")]
    [InlineData("gb", "ROW", "gb")]
    [InlineData("", "ROW", "")]
    public void Players_get_the_questions_of_their_region(string device, string region, string country)
    {
        Host.PreferredLocale = ("en", device);

        Assert.Equal((region, country), (UTILITIES.get_region_string(), UTILITIES.get_country_string()));
    }

    /// <summary>
    /// The full form lets hours pass 24, so 90,061 seconds are 25:01:01, while the friendly form
    /// turns them into 1d 1h. Fractions of a second are dropped.
    /// </summary>
    [Theory]
    [InlineData(90_061, "25:01:01", "1d 1h")]
    [InlineData(3_725.9f, "01:02:05", "1h 2m")]
    [InlineData(61.2f, "00:01:01", "1m 2s")]
    [InlineData(0, "00:00:00", "0m 0s")]
    public void Time_that_is_left_is_shown_in_full_or_in_its_two_largest_units(float seconds, string full, string friendly) =>
        Assert.Equal((full, friendly), (UTILITIES.get_time_left_label(seconds), UTILITIES.get_friendly_time_left_label(seconds)));

    /// <summary>
    /// A region is used as it is written, even in small letters; an empty one is filled in from the
    /// language.
    /// </summary>
    [Theory]
    [InlineData("en", "NZ", "en-NZ")]
    [InlineData("de", "de", "de-de")]
    [InlineData("de", "", "de-DE")]
    public void Language_and_region_make_a_culture_that_exists(string language, string region, string culture)
    {
        Host.PreferredLocale = (language, region);

        Assert.Equal(culture, UTILITIES.get_culture_info_string());
    }

    /// <summary>
    /// MATCH finds the small "cat" alone, also inside "concat"; IGNORE with whole words spares
    /// "concat". The "$1" must come out as plain text and not as a group of a regular expression.
    /// </summary>
    [Theory]
    [InlineData(UTILITIES.REPLACE_CASE.MATCH, false, "Cat CAT con$1 A")]
    [InlineData(UTILITIES.REPLACE_CASE.IGNORE, true, "$1 $1 concat A")]
    [InlineData(UTILITIES.REPLACE_CASE.PRESERVE, false, "$1 $1 con$1 A")]
    public void A_word_is_replaced_as_it_stands(UTILITIES.REPLACE_CASE letters, bool whole_words, string text) =>
        Assert.Equal(text, UTILITIES.replace_string("Cat CAT concat A", "cat", "$1", letters, whole_words));

    /// <summary>
    /// The capitals come from the word found, so the odd "dOg" gives Dog, DOG and dog.
    /// </summary>
    [Fact]
    public void A_replacement_can_take_over_the_capitals() =>
        Assert.Equal("Dog DOG dog", UTILITIES.replace_string("Cat CAT cat", "cat", "dOg", UTILITIES.REPLACE_CASE.PRESERVE, whole_words: true));

    [Fact]
    public void Only_pages_of_the_web_are_opened()
    {
        UTILITIES.open_url("file:///etc/passwd");
        UTILITIES.open_url("https://example.org/help");

        // The file address is dropped without reaching the host.
        Assert.Equal(["https://example.org/help"], Host.OpenedAddresses);
    }

    /// <summary>
    /// Green is skipped and NUM_COLOURS is no colour, which leaves Red and Blue: forwards from Blue
    /// wraps to Red, backwards from Red wraps to Blue.
    /// </summary>
    [Theory]
    [InlineData(Colour.Red, false, Colour.Blue)]
    [InlineData(Colour.Blue, false, Colour.Red)]
    [InlineData(Colour.Red, true, Colour.Blue)]
    public void The_next_member_is_none_that_counts_the_others_or_is_to_be_skipped(Colour value, bool backwards, Colour next)
    {
        UTILITIES.next_enum(ref value, Colour.Red, [Colour.Green], backwards);

        Assert.Equal(next, value);
    }
}
