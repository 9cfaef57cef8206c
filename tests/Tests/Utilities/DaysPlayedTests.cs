/*
 * Moves the host's clock by days and compares two achievements: days played in total and days in a
 * row. The player is signed in first, then the achievement data and the manager are set up, before
 * play is counted.
 */
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Utilities;

public sealed class DaysPlayedTests : SessionTest
{
    [Fact]
    public void Days_of_play_are_counted_and_a_gap_starts_the_row_anew()
    {
        SignIn();
        Finish(ACHIEVEMENTS_DATA.init());
        Finish(ACHIEVEMENT_MANAGER.init());

        Assert.Equal((1, 1), PlayAfter(days: 0));
        Assert.Equal((1, 1), PlayAfter(days: 0));
        Assert.Equal((2, 2), PlayAfter(days: 1));
        Assert.Equal((3, 3), PlayAfter(days: 1));
        // A gap of three days adds one to the total but sets the row back to 1.
        Assert.Equal((4, 1), PlayAfter(days: 3));
        Assert.Equal((5, 2), PlayAfter(days: 1));

        // With a changed offset from UTC the next day leaves the total at 5 and starts the row
        // again.
        Document.local_time_utc_offset_hours = 9;
        Assert.Equal((5, 1), PlayAfter(days: 1));
        Assert.Empty(Errors);
    }

    (long Days, long DaysInARow) PlayAfter(int days)
    {
        Host.Now += TimeSpan.FromDays(days);
        F2P_UTILITIES.update_days_played_achievements();
        // The steps let the update arrive before progress is read.
        Step(3);
        return (ProgressOf(ACHIEVEMENT_ID.ACH5_PLAY_FOR_DAYS), ProgressOf(ACHIEVEMENT_ID.ACH10_PLAY_CONSECUTIVE_DAYS));
    }

    static long ProgressOf(ACHIEVEMENT_ID goal) => ACHIEVEMENT_MANAGER.get().get_achievement(goal).get_progress();
}
