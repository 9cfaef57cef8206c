using Kelvo.Game;
using Kelvo.Model.Cloud;

namespace Kelvo.Tests.Menus;

/// <summary>The present of the day, from the first look at the clock to the last day of the week.</summary>
public class DailyRewardsTests : PlayedMenus
{
    static DAILY_REWARDS_RESPONSE.CALENDAR Calendar => GAMEPLAY_DATA.daily_rewards_response.value!.calendars.Single();

    [Theory]
    [InlineData(0, false)]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    [InlineData(-300, true)]
    public void A_new_day_is_due_once_and_a_clock_that_was_wrong_keeps_nobody_waiting(int days, bool isDue)
    {
        OpenMenusAsOldHand();
        Assert.Equal((1, true), (Calendar.num_days_claimed, Calendar.just_claimed));

        Host.Now += TimeSpan.FromDays(days);
        Assert.Equal(isDue, DAILY_REWARDS_POPUP.should_claim_daily_rewards());
    }
}
