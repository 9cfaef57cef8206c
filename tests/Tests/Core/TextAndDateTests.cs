/*
 * Pins the text and date helpers at their edges: closing punctuation, splitting names at the last
 * delimiter, epochs in seconds and the search for a weekday.
 */
using Kelvo.Model;

namespace Kelvo.Tests.Core;

public class TextAndDateTests
{
    /// <summary>
    /// Trailing spaces go before the mark is considered; a single letter or blank text gets none.
    /// </summary>
    [Theory]
    [InlineData("Well done  ", "Well done.")]
    [InlineData("Ready?", "Ready?")]
    [InlineData("a", "a")]
    [InlineData("   ", "")]
    public void A_sentence_ends_with_one_mark(string text, string sentence) =>
        Assert.Equal(sentence, BASE_UTILITIES.add_full_stop_if_needed(text));

    /// <summary>
    /// A leading delimiter still yields a suffix, but removing that would leave nothing, so the
    /// name stays whole.
    /// </summary>
    [Theory]
    [InlineData("a.b.c", "a.b", "c")]
    [InlineData(".abc", ".abc", "abc")]
    [InlineData("a.b.", "a.b", "")]
    [InlineData("abc", "abc", "")]
    public void A_name_is_split_at_its_last_delimiter(string name, string rest, string suffix)
    {
        Assert.Equal(rest, BASE_UTILITIES.remove_suffix(name, "."));
        Assert.Equal(suffix, BASE_UTILITIES.get_suffix(name, "."));
    }

    [Fact]
    public void Epochs_and_ticks_name_the_same_moment_and_unset_dates_are_long_ago()
    {
        // This is 4,102,444,799 seconds after 1970, more than a signed 32-bit number can hold.
        var moment = new DateTime(2099, 12, 31, 23, 59, 59, DateTimeKind.Utc);
        var epoch = BASE_UTILITIES.get_epoch_from_date_time(moment);

        Assert.Equal(moment.Ticks, BASE_UTILITIES.get_ticks_from_epoch(epoch));
        Assert.Equal(0u, BASE_UTILITIES.get_epoch_from_date_time(default));
    }

    [Fact]
    public void The_next_weekday_may_be_today()
    {
        // The hour is dropped, and Tuesday lies six days on, across the new year.
        var wednesday = new DateTime(2026, 12, 30, 18, 0, 0, DateTimeKind.Utc);

        Assert.Equal(wednesday.Date, BASE_UTILITIES.get_date_of_next_day_of_week(wednesday, DayOfWeek.Wednesday));
        Assert.Equal(new DateTime(2027, 1, 5), BASE_UTILITIES.get_date_of_next_day_of_week(wednesday, DayOfWeek.Tuesday));
    }
}
