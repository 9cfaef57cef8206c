/*
 * Checks what the service pays outside the rounds themselves: levels, goals, free cases, the
 * calendar, feasts, mail and red stars. The tests share a pattern: reach something, claim it,
 * claim it again, and compare the exact amounts, so that a reward paid twice or too early shows.
 * Many of them move the clock, since daily goals, cases and calendar days depend on the date.
 * Goals that were reached but not claimed are looked for in the mail through Forgotten.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Player;
using Kelvo.Service.Rules;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>
/// A new player starts with 5,000 cash, 100 gold and 30 energy, which are the first terms of the
/// sums below.
/// </summary>
public class RulesRewardTests
{
    [Fact]
    public void Each_level_gained_is_paid_at_the_worth_of_the_level_before()
    {
        using var player = new RulesPlayer();

        player.Give(PLAYER_XP_ID, 1_160);

        // From the first to the fifth level; Paris opens with the fourth and doubles what follows.
        Assert.Equal(5_000 + 3 * 6_000 + 12_000, player.Cash);
        // Four levels add 200 gold, 800 premium case coins and 12 energy, so the player has 300,
        // 800 and 42.
        Assert.Equal((100 + 4 * 50, 4 * 200, 30 + 4 * 3), (player[GOLD_ID], player[PREMIUM_CASE_ID], player.Energy));
    }

    [Fact]
    public void A_goal_is_paid_once_for_each_level_and_only_when_it_is_reached()
    {
        using var player = new RulesPlayer();
        Assert.False(player.Claim("ACH1_COMPLETE_CASH_BUILDERS"));

        player.StartCashBuilder();
        // A round without a right answer still counts as completed, and it adds no cash of its own
        // to the sum below.
        player.SettleCashBuilder(right: 0);
        Assert.True(player.Claim("ACH1_COMPLETE_CASH_BUILDERS"));
        Assert.False(player.Claim("ACH1_COMPLETE_CASH_BUILDERS"));
        // One completed round is enough for the first level of the goal, but not for the second.
        Assert.False(player.Claim("ACH1_COMPLETE_CASH_BUILDERS", level: 2));

        Assert.Equal((5_000 + 3_000, 100 + 20), (player.Cash, player[GOLD_ID]));
    }

    [Fact]
    public void Only_one_region_pays_for_the_first_win()
    {
        // This player has chosen the UK starter case, so the win counts for the UK goal and not
        // for the US one.
        using var player = RulesPlayer.WithDrusk();
        player.StartHeadToHead();
        player.Choose();
        player.SettleHeadToHead(won: true);

        Assert.True(player.Claim("ACH2_WIN_PROWLES_UK_STARTER"));
        Assert.False(player.Claim("ACH2_WIN_PROWLES_US_STARTER"));
    }

    [Fact]
    public void A_daily_goal_is_paid_again_when_it_is_reached_again_the_next_day()
    {
        using var player = RulesPlayer.WithDrusk();

        // Opening the starter case in WithDrusk has already reached this goal.
        Assert.True(player.Claim("DAILY4_GET_LUCKY"));
        Assert.False(player.Claim("DAILY4_GET_LUCKY"));

        player.Now += TimeSpan.FromDays(1);
        // The case of yesterday no longer counts. The free case below has to be opened before the
        // goal is reached anew.
        Assert.False(player.Claim("DAILY4_GET_LUCKY"));
        player.Claim("FREE_CASES_TIMED_REWARD1");
        player.OpenCases();
        Assert.True(player.Claim("DAILY4_GET_LUCKY"));
    }

    [Fact]
    public void A_round_that_was_paid_for_yesterday_counts_when_it_is_played()
    {
        using var player = RulesPlayer.WithDrusk();
        player.Give(CASH_ID, 9_000);
        player.StartHeadToHead();
        player.Choose();
        player.SettleHeadToHead(won: true);
        player.StartFinal();
        // This round and the final stay open overnight: the one has no offer chosen yet, the other
        // is not settled.
        player.StartHeadToHead();

        player.Now += TimeSpan.FromDays(1);
        // Choosing the offer counts yesterday's round for today. With the two rounds started next,
        // that makes the three that the goal asks for.
        player.Choose();
        player.StartHeadToHead();
        player.StartHeadToHead();
        // Settling the final counts it for today, although it was started yesterday. A loss is
        // enough.
        player.SettleFinal(won: false);

        Assert.True(player.Claim("DAILY2_THE_PROWLE_IS_ON"));
        Assert.True(player.Claim("DAILY3_FINAL_SHOWDOWN"));

        player.Now += TimeSpan.FromDays(1);
        Assert.False(player.Claim("DAILY3_FINAL_SHOWDOWN"));
    }

    [Fact]
    public void A_full_house_is_paid_when_the_four_goals_have_really_been_reached()
    {
        using var player = RulesPlayer.WithDrusk();
        player.Give(CASH_ID, 9_000);
        for (var round = 0; round < 3; round++)
        {
            // Asked before each round, with 0, 1 and 2 played, the goal is still refused. It takes
            // three.
            Assert.False(player.Claim("DAILY2_THE_PROWLE_IS_ON"));
            player.StartHeadToHead();
            player.Choose();
            player.SettleHeadToHead(won: true);
        }
        player.StartCashBuilder();
        player.SettleCashBuilder(right: 0);
        // Case, cash builder and head-to-heads are done, and only the final is missing. Starting
        // it below is enough, without settling it, and the other goals need not be claimed.
        Assert.False(player.Claim("DAILY5_FULL_HOUSE"));

        player.StartFinal();

        Assert.True(player.Claim("DAILY5_FULL_HOUSE"));
        Assert.False(player.Claim("DAILY5_FULL_HOUSE"));
    }

    [Fact]
    public void A_daily_goal_that_was_reached_and_not_claimed_comes_by_mail_once()
    {
        using var player = RulesPlayer.WithDrusk();
        player.StartCashBuilder();
        player.SettleCashBuilder(right: 0);
        Assert.True(player.Claim("DAILY1_IN_THE_MONEY"));
        Assert.Empty(player.Forgotten);

        var today = player.Now;
        // The mail has to come from what was saved, not from what the service still had in memory.
        player.Restart();
        // The clock jumps three days ahead, back to the first day, and ahead again. The mail is
        // sent at the first jump, and the later dates must neither send it again nor let the goal
        // be claimed.
        foreach (var days in new[] { 3, 0, 1, 4 })
        {
            player.Now = today.AddDays(days);
            Assert.False(player.Claim("DAILY4_GET_LUCKY"));
            Assert.Equal([new(PLAYER_XP_ID, 40), new(GOLD_ID, 10)], player.Forgotten);
        }
    }

    [Theory]
    [InlineData("DAILY5_FULL_HOUSE", "DAILY11_FULL_HOUSE2", PROWLER_PIECES_PREFIX + "Grindel")]
    [InlineData("DAILY11_FULL_HOUSE2", "DAILY5_FULL_HOUSE", PREMIUM_CASE_ID)]
    public void A_forgotten_full_house_is_the_one_that_the_game_showed_with_what_only_the_game_has_seen(string shown, string closed, string brings)
    {
        using var player = RulesPlayer.WithDrusk();
        // These deeds are written straight into the service's records: one cash builder, three
        // head-to-heads and one final. With the starter case, they cover the four goals of a full
        // house.
        var deeds = player.Account.Records.Get<Deeds>();
        (deeds.CashBuilders, deeds.HeadToHeadsStarted, deeds.FinalsStarted) = (1, 3, 1);
        // This is the game's own save. It says which of the two full houses was shown and holds
        // progress on a goal that the records above do not mention.
        player.Account.Document.Store(WireJson.Write(new USER_DATA
        {
            _id = player.Account.Id,
            achievements_save_data =
            [
                new("achievements." + shown) { progress = 4 },
                new("achievements." + closed) { level = 1 },
                new("achievements.DAILY10_GOING_PLACES") { progress = 1 },
            ],
        }));

        player.Now += TimeSpan.FromDays(1);
        Assert.False(player.Claim(shown));

        var rewards = player.Forgotten;
        Assert.Single(rewards, reward => reward.Symbol == brings);
        // Single also requires that all the gold comes in one entry, 90 in sum, and not as one
        // entry for each goal.
        Assert.Equal(10 + 50 + 30, rewards.Single(reward => reward.Symbol == GOLD_ID).Amount);
    }

    [Fact]
    public void Free_cases_come_every_four_hours_and_a_missed_one_comes_with_the_next()
    {
        using var player = new RulesPlayer();
        player.Now = new DateTimeOffset(2026, 3, 5, 1, 0, 0, TimeSpan.Zero);
        Assert.False(player.Claim("FREE_CASES_TIMED_REWARD2"));
        Assert.True(player.Claim("FREE_CASES_TIMED_REWARD1"));
        Assert.False(player.Claim("FREE_CASES_TIMED_REWARD1"));

        // It is now 09:00, eight hours after the first claim, so one case in between was missed.
        player.Now += TimeSpan.FromHours(8);
        Assert.True(player.Claim("FREE_CASES_TIMED_REWARD2"));

        // One case from the first claim and two from the second. No starter case was chosen, so it
        // can't be among them.
        Assert.Equal(3, player.OpenCases().Count);
    }

    [Fact]
    public void A_calendar_day_waits_until_it_is_given_and_an_ordinary_week_follows_the_first()
    {
        using var player = new RulesPlayer();
        Assert.True(Claim().just_claimed);
        Assert.Equal(1, Claim().num_days_claimed);
        // Claiming only marks the day. The cash comes with the award, and the second award adds
        // nothing.
        Assert.Equal(5_000, player.Cash);
        Award();
        Award();
        Assert.Equal(5_000 + 9_000, player.Cash);
        Assert.False(Claim().just_claimed);

        // Six more days are claimed without an award in between, so the single award after the
        // loop has to pay for all of them.
        for (var day = 2; day <= 7; day++)
        {
            player.Now += TimeSpan.FromDays(1);
            Assert.Equal(day, Claim().num_days_claimed);
        }
        Award();
        Assert.Equal((200, 500, 1_000), (player[GOLD_ID], player[PREMIUM_CASE_ID], player[MEGA_CASE_ID]));

        player.Now += TimeSpan.FromDays(1);
        var next = Claim();
        Assert.Equal(("calendars.week", 1), (next.id, next.num_days_claimed));

        // Single fails if the first calendar and the weekly one are ever running together.
        DAILY_REWARDS_RESPONSE.CALENDAR Claim() =>
            player.Call<DAILY_REWARDS_RESPONSE>("claim_daily_rewards", ("local_time_offset_minutes", 60)).calendars.Single();

        void Award() => player.Call<GENERIC_RESPONSE>("award_daily_rewards", ("not_used", new VOID_PARAMETER()));
    }

    [Fact]
    public void A_feast_brings_its_present_once_a_year_and_an_event_is_announced_on_its_day()
    {
        using var player = new RulesPlayer { Now = new DateTime(2026, 12, 2, 8, 0, 0, DateTimeKind.Utc) };
        Assert.Empty(Announced());

        // Nothing is announced to a new player on the same date; it takes this experience first.
        player.Give(PLAYER_XP_ID, 2_210);
        Assert.Equal(["event", "feast"], Announced().Select(each => each.Channel));
        var feast = Announced()[1].Id;
        var gold = player[GOLD_ID];
        player.Client.Announcements.Claim(feast).Answer(player.Client);
        player.Client.Announcements.Claim(feast).Answer(player.Client);
        player.Client.Announcements.MarkRead(feast).Answer(player.Client);
        // The event lasts one day and is gone now, while the feast is still announced, read and
        // claimed.
        player.Now = player.Now.AddDays(1);

        Assert.Equal((true, true), (Announced().Single().IsRead, Announced().Single().IsClaimed));
        Assert.Equal(gold + 100, player.Account.Wallet[GOLD_ID]);

        player.Now = player.Now.AddDays(5);
        Assert.Empty(Announced());
        // Six days after it began, the feast has left the list and can't be claimed by its id
        // either.
        Assert.Throws<BackendException>(() => player.Client.Announcements.Claim(feast).Answer(player.Client));

        IReadOnlyList<AnnouncementView> Announced()
        {
            IReadOnlyList<AnnouncementView> heard = [];
            // Each look subscribes anew. The handler runs while the client is pumped, so the
            // service has to be idle first and heard stays empty if nothing comes.
            using var subscription = player.Client.Announcements.Subscribe(response => heard = response.Announcements);
            player.Client.WaitUntilIdle();
            player.Client.Pump();
            return heard;
        }
    }

    [Fact]
    public void The_welcome_mail_pays_for_a_premium_case_once()
    {
        using var player = new RulesPlayer();
        player.Client.Call("player_signed_in_1_2_1", """{"welcome_mail_subject":"Hello","welcome_mail_body":"Have a case"}""");
        var mail = Assert.Single(player.Client.Mail.Search().Answer(player.Client));

        Assert.Equal(MESSAGE_CLAIM_RESPONSE.RESPONSE_CODE.SUCCESS, Claim());
        Assert.Equal(MESSAGE_CLAIM_RESPONSE.RESPONSE_CODE.ALREADY_CLAIMED, Claim());
        Assert.Equal(200, player[GOLD_ID]);
        Assert.Equal(default, player.Buy("shop", "premium_case_coin").code);
        // The mail brought exactly the price of one premium case, so no coins are left after
        // buying it.
        Assert.Equal(0, player[PREMIUM_CASE_ID]);
        Assert.Single(player.OpenCases());

        MESSAGE_CLAIM_RESPONSE.RESPONSE_CODE Claim() =>
            player.Call<MESSAGE_CLAIM_RESPONSE>("claim_mail_rewards", ("id", mail.Id)).result;
    }

    [Fact]
    public void A_red_star_that_a_prowler_has_already_is_paid_in_coins()
    {
        using var player = RulesPlayer.WithDrusk();
        var coins = 0L;
        for (var i = 0; i < 40; i++)
        {
            player.Give(RED_STAR_CASE_ID, 1_000);
            player.Buy("shop", "red_star_case_coin");
            var opened = player.OpenCases().Single();
            coins += opened.red_star_conversion_coins;
            // The stars of a prowler don't fall when a case brings fewer: with 4 before, the
            // result lies between 4 and 7.
            Assert.InRange(opened.new_red_stars, Math.Max(1, opened.old_red_stars), 7);
        }

        Assert.True(coins > 0);
        // Each 1,000 given pays for one case, so what is left over after 40 cases is exactly what
        // the conversions paid.
        Assert.Equal(coins, player[RED_STAR_CASE_ID]);
        Assert.Equal(PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE.SUCCESS, Promote());
        // The first promotion used what the prowler had, so the second is refused for want of
        // yellow stars, not of red ones.
        Assert.Equal(PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE.NOT_ENOUGH_YELLOW_STARS, Promote());

        PROWLER_RED_STAR_PROMOTE_RESPONSE_CODE Promote() => player.Call<PROWLER_RED_STAR_PROMOTE_RESPONSE>(
            "prowler_red_star_promote_1_4_0", ("parameters", new PROWLER_RED_STAR_PROMOTE_PARAMETERS("items.prowlers.Drusk"))).code;
    }
}
