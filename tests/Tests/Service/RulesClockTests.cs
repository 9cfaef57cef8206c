/*
 * Moves the test player's clock forwards, backwards and into years long past, and checks that
 * presents, energy, mail and rounds neither stop for good nor pay twice. Each test sets player.Now
 * first and then makes calls that have to cope with it. TakeAll and SpendEnergy collect what time
 * has brought; both change the account, so their place in a test matters.
 */
using Kelvo.Model.Cloud;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>The machine's clock is wrong for a while, or is turned for the presents.</summary>
public class RulesClockTests
{
    [Theory]
    [InlineData(4 * 365, 14)]
    [InlineData(0.25, 6)]
    public void After_a_clock_that_was_ahead_everything_comes_again_within_a_day(double daysAhead, int hoursOfWaiting)
    {
        using var player = new RulesPlayer();
        var today = player.Now;
        player.Now = today.AddDays(daysAhead);
        Assert.Equal([true, true, true, true], TakeAll(player));
        SpendEnergy(player);
        // This is the remainder that was too small for another round, measured while the clock is
        // still ahead.
        var energy = player.Energy;

        player.Now = today;
        player.Give(GOLD_ID, 0);
        // One minute before the wait is over nothing may be given, neither a present nor a point
        // of energy.
        player.Now = today.AddHours(hoursOfWaiting).AddMinutes(-1);
        Assert.Equal([false, false, false, false], TakeAll(player));
        Assert.Equal(energy, player.Energy);

        player.Now = today.AddHours(24).AddMinutes(12);
        player.Give(GOLD_ID, 0);
        // Twelve minutes past the full day hold two steps of five minutes, so at least 2 points
        // must be back; 20 is where recovery stops.
        Assert.InRange(player.Energy, energy + 2, 20);
        Assert.Equal([true, true, true, true], TakeAll(player));
        energy = player.Energy;
        Assert.Equal(default, player.StartCashBuilder());
        // The many rounds started under the wrong clock no longer raise the price: the first round
        // costs 1 again.
        Assert.Equal(energy - 1, player.Energy);
    }

    [Fact]
    public void The_day_of_waiting_begins_as_soon_as_the_clock_is_right_and_not_with_the_next_wish()
    {
        using var player = new RulesPlayer();
        var today = player.Now;
        player.Now = today.AddYears(4);
        Assert.True(player.Claim("ENERGY1_TIMED_REWARD"));

        player.Now = today;
        // This call is the only one made at the right time before the day passes. It lets the wait
        // start here, so that exactly one day later the claim succeeds.
        player.Call<ON_INIT_RESPONSE>("on_init", ("user_id", player.Client.Session.User.Id));
        player.Now = today.AddDays(1);
        Assert.True(player.Claim("ENERGY1_TIMED_REWARD"));
    }

    [Theory]
    [InlineData(1970)]
    [InlineData(1960)]
    public void A_clock_that_has_forgotten_the_year_keeps_nobody_from_playing(int year)
    {
        using var player = new RulesPlayer();
        player.Give(PLAYER_XP_ID, 3_000);
        player.Now = new(year, 1, 1, 0, 30, 0, TimeSpan.Zero);

        Assert.Equal(default, player.StartCashBuilder());
        Assert.True(player.SettleCashBuilder(right: 3).winnings > 0);
        Assert.NotEmpty(player.Call<MILESTONE_CALENDAR_RESPONSE>("milestone_calendar").upcoming_events);
        Assert.Equal(default, player.Call<GET_BATTLE_PASS_RESPONSE>("get_battle_pass").code);
        Assert.Equal("", player.Call<LEADERBOARD_RESPONSE>("get_leaderboards_1_0_2").error);
    }

    [Fact]
    public void Even_before_1970_mail_pays_once()
    {
        // Noon on the last day of 1969 is -43,200 in Unix seconds, so a claim time stored that way
        // is negative and must still count as claimed.
        using var player = new RulesPlayer(start: new(1969, 12, 31, 12, 0, 0, TimeSpan.Zero));
        player.Client.Call("player_signed_in_1_2_1", """{"welcome_mail_subject":"Hello","welcome_mail_body":"Have a case"}""");
        var mail = Assert.Single(player.Account.Mail.Messages);

        Assert.Equal(
            [MESSAGE_CLAIM_RESPONSE.RESPONSE_CODE.SUCCESS, MESSAGE_CLAIM_RESPONSE.RESPONSE_CODE.ALREADY_CLAIMED],
            Enumerable.Range(0, 2).Select(_ => player.Call<MESSAGE_CLAIM_RESPONSE>("claim_mail_rewards", ("id", mail.Id)).result));
    }

    [Fact]
    public void Turning_the_clock_to_and_fro_gives_each_present_once()
    {
        using var player = new RulesPlayer();
        var taken = 0;
        for (var turn = 0; turn < 10; turn++)
        {
            player.Now += TimeSpan.FromDays(1);
            taken += TakeAll(player).Count(given => given);
            player.Now -= TimeSpan.FromDays(1);
            taken += TakeAll(player).Count(given => given);
        }

        // Four is one of each kind in TakeAll, all taken within twenty attempts.
        Assert.Equal(4, taken);
    }

    [Fact]
    public void Turning_the_clock_to_and_fro_gives_no_more_energy_than_the_time_itself()
    {
        using var player = new RulesPlayer();
        var spent = SpendEnergy(player);
        for (var turn = 0; turn < 30; turn++)
        {
            player.Now += TimeSpan.FromDays(1);
            spent += SpendEnergy(player);
            player.Now -= TimeSpan.FromDays(1);
            spent += SpendEnergy(player);
        }

        // At least the 30 points of the start and one refill to 20 are spent. At most it is those
        // 30 and one day's recovery, 24 hours with 12 points each, so 318, although the clock went
        // forward thirty times.
        Assert.InRange(spent, 30 + 20, 30 + 24 * 12);
    }

    /// <summary>Which of all that comes with time was given: two presents, the calendar, energy for adverts.</summary>
    static bool[] TakeAll(RulesPlayer player)
    {
        // The calls run in this order and the second half of an && is asked only if the first
        // succeeded. The advert counts as given only when it pays twice, which is the whole
        // allowance of a day.
        return
        [
            player.Claim("ENERGY1_TIMED_REWARD"),
            player.Claim("FREE_CASES_TIMED_REWARD1"),
            player.Call<DAILY_REWARDS_RESPONSE>("claim_daily_rewards", ("local_time_offset_minutes", 0)).calendars[0].just_claimed
                && player.Call<GENERIC_RESPONSE>("award_daily_rewards", ("not_used", new VOID_PARAMETER())).success,
            player.Call<BUY_ENERGY_RESPONSE>("buy_energy", ("listing_ref", "listings.energy_ad")).code == default
                && player.Call<BUY_ENERGY_RESPONSE>("buy_energy", ("listing_ref", "listings.energy_ad")).code == default,
        ];
    }

    static long SpendEnergy(RulesPlayer player)
    {
        // The gift of nothing is made for the call itself: it brings energy up to the current time
        // before it is read.
        player.Give(GOLD_ID, 0);
        var before = player.Energy;
        // The condition does the work: each successful start uses energy, and the first refusal
        // ends the loop.
        while (player.StartCashBuilder() == default)
        {
        }
        return before - player.Energy;
    }
}
