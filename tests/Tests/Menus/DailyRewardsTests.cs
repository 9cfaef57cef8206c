/*
 * Plays the present of the day through the menus: when a day is due, what it pays, and what
 * happens when the popup is collected, closed, torn away or left open past midnight. The tests
 * move Host.Now, open the menus, wait with WaitForPopup and compare Wallet before and after. A day
 * is counted as soon as the menus open, but the wallet shows its pay only at the press or when the
 * popup goes, so Wallet has to be read in between.
 */
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Service.Rules.Rounds;
using static Kelvo.Model.Cloud.DAILY_REWARDS_RESPONSE;

namespace Kelvo.Tests.Menus;

/// <summary>The present of the day, from the first look at the clock to the last day of the week.</summary>
public class DailyRewardsTests : PlayedMenus
{
    public DailyRewardsTests() => PresentOfTheDayWaits = true;

    static DAILY_REWARDS_POPUP Popup => Menus.daily_rewards_popup.obj;

    /// <summary>
    /// Single fails unless the response holds exactly one calendar, so the test with three
    /// calendars cannot use this.
    /// </summary>
    static CALENDAR Calendar => GAMEPLAY_DATA.daily_rewards_response.value!.calendars.Single();

    static (long Cash, long Gold) Wallet => (SaveManager.player_cash, SaveManager.player_gold);

    /// <summary>
    /// One day back is not due, but 300 days back is: a clock that had run far ahead would
    /// otherwise keep the player waiting until that date came round again.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    [InlineData(-300, true)]
    public void A_new_day_is_due_once_and_a_clock_that_was_wrong_keeps_nobody_waiting(int days, bool isDue)
    {
        OpenMenusAsOldHand();
        // Opening the menus has already counted the first day, before any press.
        Assert.Equal((1, true), (Calendar.num_days_claimed, Calendar.just_claimed));

        Host.Now += TimeSpan.FromDays(days);
        Assert.Equal(isDue, DAILY_REWARDS_POPUP.should_claim_daily_rewards());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_day_is_paid_once_and_counted_at_the_press_or_when_the_popup_is_left(int lostReplies)
    {
        OpenMenusAsOldHand();
        WaitForPopup();
        var (cash, gold) = Wallet;
        Backend.LostReplies = lostReplies;
        Click(Popup.collect_button.Node);
        Click(Popup.collect_button.Node);
        // Two presses, one payment: day one pays 9,000 cash and no gold.
        Assert.Equal((cash + 9_000, gold), Wallet);
        WaitUntil(() => !Popup.is_popup_active);
        // A late reply gets sixty more steps in which a second payment would show.
        Step(60);
        Assert.Equal((cash + 9_000, gold), Wallet);

        GoHome();
        Step(60);
        Assert.False(Popup.is_popup_active);

        // Day two pays 100 gold, and closing the popup without collecting must pay it just the
        // same.
        Host.Now += TimeSpan.FromDays(1);
        GoHome();
        WaitForPopup();
        Click(Popup.close_button.Node);
        WaitUntil(() => !Popup.is_popup_active);
        Step(60);
        Assert.Equal((cash + 9_000, gold + 100), Wallet);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_day_that_was_collected_shows_what_it_paid_whatever_the_stage()
    {
        OpenMenusAsOldHand();
        WaitForPopup();
        Click(Popup.collect_button.Node);
        WaitUntil(() => !Popup.is_popup_active);

        const int XpForSecondStage = 1_160;
        // The experience comes after day one was paid, so the calendar must go on showing the
        // 9,000 that were paid then.
        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpForSecondStage));
        Popup.show(done: null);
        Step(60);
        Assert.Equal("9,000", FirstAmount());
        Click(Popup.close_button.Node);
        WaitUntil(() => !Popup.is_popup_active);

        // The service tells it after a night, too.
        Host.Now += TimeSpan.FromDays(1);
        GoHome();
        WaitForPopup();
        Step(60);
        Assert.Equal("9,000", FirstAmount());

        static string FirstAmount() => Popup.days_content.Children[0].Get<DAILY_REWARDS_DAY>()!.describe.amount_tmp!.Text;
    }

    [Fact]
    public void A_calendar_that_is_torn_away_has_been_paid_and_the_wallet_stays_up_to_date()
    {
        OpenMenusAsOldHand();
        WaitForPopup();
        var (cash, gold) = Wallet;
        // Neither button is pressed before the popup goes, and the 9,000 still arrive. The one
        // gold piece given afterwards shows that the wallet still follows the account.
        GoHome();
        Step(60);
        Assert.False(Popup.is_popup_active);
        Give(account => account.Wallet.Add(CURRENCIES.GOLD_ID, 1));
        Step(60);
        Assert.Equal((cash + 9_000, gold + 1), Wallet);
        Assert.Empty(Errors);
    }

    /// <summary>The offer for newcomers lasts three days. Some of them never play for more than they must.</summary>
    [Fact]
    public void An_offer_follows_the_present_also_for_who_never_raised_a_stake()
    {
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME);
        Give(account => account.Records.Get<Finals>().FirstStarted = Host.Now.UtcDateTime);
        OpenSignedIn();
        WaitForPopup();
        Click(Popup.collect_button.Node);
        WaitUntil(() => Menus.special_offer_popup.obj.is_popup_active);
        Assert.Equal("Starter pack", Menus.special_offer_popup.obj.title_label.Text);
    }

    [Fact]
    public void At_midnight_an_open_calendar_goes_on_to_the_next_day()
    {
        // Ten seconds before midnight. The clock is not set again, so the waiting below has to
        // carry it into day two.
        Host.Now = new(2026, 12, 31, 23, 59, 50, TimeSpan.Zero);
        OpenMenusAsOldHand();
        WaitForPopup();
        var (cash, gold) = Wallet;

        WaitUntil(() => Calendar.num_days_claimed == 2 && Popup.collect_button.Interactable);
        Click(Popup.collect_button.Node);
        WaitUntil(() => !Popup.is_popup_active);
        Step(60);
        // One press, two payments: day one was still uncollected when day two came, and its 9,000
        // are not lost.
        Assert.Equal((cash + 9_000, gold + 100), Wallet);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Of_several_calendars_those_with_something_to_collect_come_one_after_the_other()
    {
        PresentOfTheDayWaits = false;
        OpenMenusAsOldHand();
        var isDone = false;
        // The middle calendar has nothing new, so the popup goes from Today straight to Collect
        // and calls back only after the last one.
        GAMEPLAY_DATA.daily_rewards_response.value = new() { calendars = [Make("CALENDAR_TODAY", true), Make("GOAL_GO", false), Make("CALENDAR_COLLECT", true)] };
        Popup.show(() => isDone = true);
        Step(60);
        Assert.True(Popup.tabs_container.IsActive);
        Assert.Equal("Today", Popup.calendar_title_label.Text);

        Click(Popup.collect_button.Node);
        WaitUntil(() => Popup.calendar_title_label.Text == "Collect");
        Assert.False(isDone);
        Click(Popup.collect_button.Node);
        WaitUntil(() => isDone);
        Assert.False(Popup.is_popup_active);

        static CALENDAR Make(string title, bool isNew) => new()
        {
            title_text_id_and_args = [title],
            tab_text_id_and_args = [title],
            description_text_id_and_args = [title],
            num_days_claimed = 1,
            just_claimed = isNew,
            days = [new(CURRENCIES.CASH_ID, 1, CALENDAR.DAY.RARITY.COMMON)],
        };
    }

    /// <summary>
    /// An active popup is not enough: the button must take presses and home must have come to rest.
    /// </summary>
    void WaitForPopup() => WaitUntil(() => Popup.is_popup_active && Popup.collect_button.Interactable && Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
}
