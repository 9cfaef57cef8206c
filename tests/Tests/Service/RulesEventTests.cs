/*
 * Checks the events that follow the calendar: discounts and bonuses on single days, and milestones
 * that change by the week. Tests place the clock relative to a fixed Wednesday, play or spend, and
 * then read prices, scores, claims or mail. Rewards of a milestone can be claimed while it is open
 * to the player and otherwise arrive by mail, so the tests also watch that the two ways never pay
 * the same step twice.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Service.Rules.Events;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>Events run by the clock: what they change, what they count and what they pay.</summary>
public class RulesEventTests
{
    const int XpForLevel4 = 790;
    const int XpForLevel6 = 1_620;

    /// <summary>
    /// The weekday matters more than the date: offsets of 0 to 3 days reach Wednesday to Saturday,
    /// and multiples of 7 keep the weekday.
    /// </summary>
    static readonly DateTimeOffset wednesday = new(2026, 3, 4, 10, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Thursday is the plain day at this level: 6,000 cash, 5 energy, 66 xp. Wednesday halves the
    /// first, Friday doubles the second and Saturday the third. The last row shows a beginner on
    /// Saturday, for whom nothing changes.
    /// </summary>
    [Theory]
    [InlineData(0, XpForLevel4, 3_000, 5, 66)]
    [InlineData(1, XpForLevel4, 6_000, 5, 66)]
    [InlineData(2, XpForLevel4, 6_000, 10, 66)]
    [InlineData(3, XpForLevel4, 6_000, 5, 132)]
    [InlineData(3, 0, 3_000, 5, 60)]
    public void On_some_days_stages_cost_half_bought_energy_is_double_or_rounds_teach_twice(
        int daysAfterWednesday, int xp, int stagePrice, int boughtEnergy, int xpOfARound)
    {
        using var player = RulesPlayer.WithDrusk();
        player.Now = wednesday.AddDays(daysAfterWednesday);
        player.Give(PLAYER_XP_ID, xp);
        player.Give(CASH_ID, 10_000);

        // Read after the gifts, since levels gained by the xp pay cash as well.
        var cash = player.Cash;
        Assert.Equal(default, player.StartHeadToHead(xp == 0 ? "A" : "B"));
        Assert.Equal(stagePrice, cash - player.Cash);

        var energy = player.Energy;
        player.Call<BUY_ENERGY_RESPONSE>("buy_energy", ("listing_ref", "listings.energy_ad"));
        Assert.Equal(boughtEnergy, player.Energy - energy);

        player.Choose();
        var lost = player.SettleHeadToHead(won: false);
        Assert.Equal((xpOfARound, xpOfARound > 100 ? 2 : 1), (lost.player_xp, lost.player_xp_multiplier));
        player.StartCashBuilder();
        Assert.Equal(xpOfARound, player.SettleCashBuilder(right: 0).player_xp);
    }

    [Fact]
    public void The_game_hears_at_midnight_that_an_event_has_ended_without_asking()
    {
        using var player = new RulesPlayer();
        player.Give(PLAYER_XP_ID, XpForLevel6);
        var heard = new List<string>();
        player.Client.Events.Subscribe(events => heard.Add(string.Join(" ", events.Select(each => each.Id))));

        ShowFrameAt(new(2026, 12, 30, 23, 59, 59, TimeSpan.Zero));
        // The number at the end of the id stays the same from Wednesday over the new year to
        // Friday, and rises by one on Monday, 4 January.
        Assert.Equal("events.half_price.2973 events.milestone_trail.2973", heard[^1]);
        ShowFrameAt(new(2026, 12, 31, 0, 0, 0, TimeSpan.Zero));
        Assert.Equal("events.milestone_trail.2973", heard[^1]);
        ShowFrameAt(new(2027, 1, 1, 0, 0, 0, TimeSpan.Zero));
        Assert.Equal("events.energy_boost.2973 events.milestone_trail.2973", heard[^1]);
        ShowFrameAt(new(2027, 1, 4, 0, 0, 0, TimeSpan.Zero));
        Assert.Equal("events.milestone_energy.2974", heard[^1]);

        void ShowFrameAt(DateTimeOffset now)
        {
            player.Now = now;
            // No request is made here, only frames are shown. The final Pump comes after the last
            // wait, so that whatever became ready meanwhile reaches the subscriber before the
            // assertion.
            for (var frame = 0; frame < 2; frame++)
            {
                player.Client.Pump();
                player.Client.WaitUntilIdle();
            }
            player.Client.Pump();
        }
    }

    /// <summary>
    /// The scores come from the same three rounds: 7 and 4 right answers, 1 + 2 + 2 energy, or one
    /// final. For the trail the 0 is not used, as its score is compared with the tokens won.
    /// </summary>
    [Theory]
    [InlineData("milestone_answers", 2, 7 + 4)]
    [InlineData("milestone_trail", 3, 0)]
    [InlineData("milestone_energy", 0, 1 + 2 + 2)]
    [InlineData("milestone_finals", 1, 1)]
    public void Each_week_something_else_counts(string milestone, int weeksLater, int score)
    {
        using var player = RulesPlayer.WithDrusk();
        // The additional day makes it Thursday, when no daily event changes the costs.
        player.Now = wednesday.AddDays(weeksLater * 7 + 1);
        player.Give(PLAYER_XP_ID, XpForLevel6);
        player.Give(CASH_ID, 50_000);

        player.StartCashBuilder();
        player.SettleCashBuilder(right: 7);
        player.StartHeadToHead(multiplier: 2);
        var tokens = player.Cards[0].Properties["event_tokens"];
        player.Choose();
        var won = player.SettleHeadToHead(won: true, right: 4);
        player.StartFinal();
        player.SettleFinal(won: true);

        var shown = Find(player, $"events.{milestone}");
        Assert.Equal(milestone == "milestone_trail" ? won.event_tokens : score, shown.score);
        // The card shows the tokens for a single stake and the round was played at double. In
        // weeks without the trail both sides are 0.
        Assert.Equal(int.Parse(tokens) * 2, won.event_tokens);
        Assert.Equal(milestone == "milestone_trail", won.event_tokens > 0);
    }

    [Fact]
    public void A_reached_step_is_paid_once_by_the_claim_or_after_its_day_of_review_by_mail()
    {
        using var player = new RulesPlayer();
        player.Give(PLAYER_XP_ID, XpForLevel6);
        player.Give(ENERGY_ID, 100);
        var milestone = Find(player, "events.milestone_energy").id;
        Assert.Empty(Claim().claimed_reward_ids);

        Spend(12);
        var (cash, gold) = (player.Cash, player[GOLD_ID]);
        Assert.Equal([3_000, 15], Claim().claimed_reward_quantities);
        Assert.Empty(Claim().claimed_reward_quantities);
        // The reply names 3,000 where the wallet gains 6,000 cash, while the gold is the same in
        // both.
        Assert.Equal((cash + 6_000, gold + 15), (player.Cash, player[GOLD_ID]));

        // This reaches further steps that are deliberately not claimed, so that they are left for
        // the mail.
        Spend(20);
        // The milestone's week ended on Sunday. Monday is the day of review, and its last minute
        // must still bring no mail.
        player.Now = new(2026, 3, 9, 23, 59, 0, TimeSpan.Zero);
        player.Give(GOLD_ID, 0);
        Assert.Empty(Mail());
        player.Now = player.Now.AddMinutes(1);
        player.Give(GOLD_ID, 0);
        Assert.Equal([BASIC_CASE_ID, PROWLER_XP_ID], Mail().Select(reward => reward.Symbol));

        // The clock is turned back into the week, and forwards again.
        player.Now = wednesday;
        // Steps paid by mail stay paid, even when the clock says that the week is still running.
        Assert.Empty(Claim().claimed_reward_quantities);
        player.Now = wednesday.AddDays(7);
        player.Give(GOLD_ID, 0);
        Assert.Equal(2, Mail().Count);

        MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE Claim() =>
            player.Call<MILESTONE_CLAIM_SCORE_REWARDS_RESPONSE>("milestone_claim_score_rewards", ("event_id", milestone));

        List<MailCurrency> Mail() =>
            [.. player.Client.Mail.Search().Answer(player.Client).SelectMany(message => message.Rewards.Currencies)];

        void Spend(int energy)
        {
            // It counts energy instead of rounds, because a round's price rises; the last one may
            // go a little beyond the amount asked for.
            for (var before = player.Energy; before - player.Energy < energy;)
                player.StartCashBuilder();
        }
    }

    [Fact]
    public void A_later_stage_opens_no_steps_of_milestones_that_are_over()
    {
        using var player = new RulesPlayer();
        player.Give(PLAYER_XP_ID, XpForLevel6);
        var milestone = Find(player, "events.milestone_energy").id;
        // The score is written straight into the record, which saves playing for it.
        player.Account.Records.Get<EventScores>().Of(milestone).Score = 170;
        player.Now += TimeSpan.FromDays(30);
        player.Give(GOLD_ID, 0);
        // Counted after the milestone was settled, so the mail for steps already reached is
        // included and any further one would come from the new level.
        var mail = player.Account.Mail.Messages.Count;

        player.Give(PLAYER_XP_ID, 100_000);
        player.Give(GOLD_ID, 0);
        Assert.Equal(mail, player.Account.Mail.Messages.Count);
    }

    /// <summary>
    /// Ids end in a changing number, so the beginning is compared. Single fails if the event is not
    /// running or runs twice.
    /// </summary>
    static Kelvo.Model.Rules.EVENT_VIEW Find(RulesPlayer player, string id) =>
        player.Call<MILESTONE_CALENDAR_RESPONSE>("milestone_calendar").running_events.Single(each => each.id.StartsWith(id));
}
