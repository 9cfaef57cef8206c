using Kelvo.Game;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Utilities;

public sealed class DaysPlayedTests : SessionTest
{
    readonly Progress days = new();
    readonly Progress daysInARow = new();

    [Fact]
    public void Days_of_play_are_counted_and_a_gap_starts_the_row_anew()
    {
        SignIn();

        Assert.Equal((1, 1), PlayAfter(days: 0));
        Assert.Equal((1, 1), PlayAfter(days: 0));
        Assert.Equal((2, 2), PlayAfter(days: 1));
        Assert.Equal((3, 3), PlayAfter(days: 1));
        Assert.Equal((4, 1), PlayAfter(days: 3));
        Assert.Equal((5, 2), PlayAfter(days: 1));

        Document.local_time_utc_offset_hours = 9;
        Assert.Equal((5, 1), PlayAfter(days: 1));
        Assert.Empty(Errors);
    }

    (int Days, int DaysInARow) PlayAfter(int days)
    {
        Host.Now += TimeSpan.FromDays(days);
        F2P_UTILITIES.update_days_played_achievements(this.days, daysInARow);
        Step(3);
        return (this.days.Made, daysInARow.Made);
    }

    sealed class Progress : I_PROGRESS
    {
        public int Made { get; private set; }

        public void set_progress(ulong progress) => Made = (int)progress;

        public void increment_progress() => Made++;
    }
}
