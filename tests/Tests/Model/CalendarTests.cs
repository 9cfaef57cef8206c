/*
 * Checks which day index a calendar reports, given the days claimed and the time since it was
 * completed.
 */
using Kelvo.Model;
using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE;

namespace Kelvo.Tests.Model;

public class CalendarTests
{
    const uint Completed = 1_000_000;

    /// <summary>
    /// The index is the claimed days less one, so 0 gives -1. Exactly 86,400 seconds after
    /// completion it still holds; one second more makes it invalid.
    /// </summary>
    [Theory]
    [InlineData(3, CALENDAR.NO_COMPLETED_EPOCH, 0, 2)]
    [InlineData(0, CALENDAR.NO_COMPLETED_EPOCH, 0, -1)]
    [InlineData(3, Completed, 86_400, 2)]
    [InlineData(3, Completed, 86_401, GLOBAL.INVALID_INDEX)]
    public void The_last_claimed_day_is_todays_until_a_day_after_the_end(int claimed, uint completed, int secondsLater, int index)
    {
        var calendar = new CALENDAR { num_days_claimed = claimed, local_completed_epoch = completed };
        Assert.Equal(index, calendar.today_day_index(Completed + secondsLater));
    }
}
