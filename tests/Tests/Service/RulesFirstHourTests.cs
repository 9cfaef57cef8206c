/*
 * Walks a new player through the first steps and checks cash, energy and xp after each of them.
 * The order is the substance of the test: every step is paid with what the earlier ones brought,
 * so a changed price or reward shows at the first balance that no longer fits. Two shorter tests
 * cover starting over and a long series of defeats.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>The way that every new player goes, with no right answer at all.</summary>
public class RulesFirstHourTests
{
    [Theory]
    [InlineData("uk", "Drusk", "Brammock", "ACH2_WIN_PROWLES_UK_STARTER")]
    [InlineData("us", "Tazzel", "Ombrine", "ACH2_WIN_PROWLES_US_STARTER")]
    [InlineData("au", "Ulmira", "Zesska", "ACH2_WIN_PROWLES_AUS_STARTER")]
    public void Whoever_answers_nothing_right_can_still_pay_for_every_next_step(
        string region, string firstProwler, string secondProwler, string firstGoal)
    {
        using var player = new RulesPlayer();
        AssertHas(player, cash: 5_000, energy: 30, xp: 0);

        Assert.Equal(default, player.StartCashBuilder());
        player.SettleCashBuilder(right: 0);
        AssertHas(player, cash: 5_000, energy: 29, xp: 60);
        Assert.True(player.Claim("DAILY1_IN_THE_MONEY"));
        // The claimed goal adds 1,500 cash and 40 xp.
        AssertHas(player, cash: 6_500, energy: 29, xp: 100);

        // Without a prowler nothing is taken. The game shows the choice of the first one.
        Assert.Equal(default, player.StartHeadToHead());
        AssertHas(player, cash: 6_500, energy: 29, xp: 100);
        Assert.Equal(default, player.ChooseFirstCase(region));
        Assert.Single(player.OpenCases());
        AssertHas(player, cash: 9_500, energy: 29, xp: 100);
        Assert.Equal(300, player[PROWLER_XP_ID]);
        Assert.True(player.Claim("DAILY4_GET_LUCKY"));

        Assert.Equal(default, player.Unlock(firstProwler));
        // The daily goal and the unlocking together leave 1,000 cash less and 40 xp more.
        AssertHas(player, cash: 8_500, energy: 29, xp: 140);

        Assert.Equal(default, player.StartHeadToHead());
        // A round at the first stage costs 3,000 cash and 1 energy.
        AssertHas(player, cash: 5_500, energy: 28, xp: 140);
        var card = Assert.Single(player.Cards);
        Assert.InRange(int.Parse(card.Properties["starting_offer"]), 5_000, 6_000);
        Assert.InRange(int.Parse(card.Properties["low_offer"]), 4_000, 5_000);
        Assert.InRange(int.Parse(card.Properties["high_offer"]), 6_000, 8_000);
        player.Choose();
        player.SettleHeadToHead(won: true);
        AssertHas(player, cash: 5_500, energy: 28, xp: 230);
        // A won round pays into the jackpot and not into cash, which is why cash is still 5,500
        // above.
        Assert.Equal(int.Parse(card.Properties["starting_offer"]), player[JACKPOT_ID]);
        Assert.Equal(1, player[HEADSTARTS_ID]);
        Assert.InRange(player[PROWLER_XP_ID], 600, long.MaxValue);

        Assert.True(player.Claim(firstGoal));
        Assert.Equal(default, player.Unlock(secondProwler));
        AssertHas(player, cash: 7_500, energy: 28, xp: 230);

        // Any round brings the second level now, and with it the price of the first prowler's.
        Assert.Equal(default, player.StartHeadToHead());
        player.Choose();
        player.SettleHeadToHead(won: false);
        // Cash is 7,500 - 3,000 for the round + 6,000 for the level. Energy is 28 - 1 + 3, and the
        // lost round still teaches 60 xp.
        AssertHas(player, cash: 10_500, energy: 30, xp: 290);
        Assert.Equal(default, player.LevelUp(firstProwler, 2));
        Assert.Equal(7_500, player.Cash);

        var final = player.StartFinal();
        // The headstart won earlier goes into the final, which is of the lowest difficulty here.
        Assert.Equal((1, (int)PROWLER_QUESTION_ODDS_CONTENT.DIFF_INDEX.XEASY), ((int)final.headstarts, final.game_difficulty));
        player.SettleFinal(won: false);
        // A lost final uses up jackpot and headstarts but takes no cash.
        Assert.Equal((7_500, 0, 0), (player.Cash, player[JACKPOT_ID], player[HEADSTARTS_ID]));
    }

    [Fact]
    public void Nobody_begins_anew_who_has_finished_a_round()
    {
        using var player = new RulesPlayer();
        player.StartCashBuilder();
        // A round that was only started does not count: starting over is allowed and brings energy
        // back to 30.
        Assert.True(BeginAnew());
        AssertHas(player, cash: 5_000, energy: 30, xp: 0);

        player.StartCashBuilder();
        player.SettleCashBuilder(right: 0);
        player.ChooseFirstCase("uk");
        Assert.False(BeginAnew());
        AssertHas(player, cash: 5_000, energy: 29, xp: 60);
        // The refused reset must also leave the chosen case in place, so it can still be opened.
        Assert.Single(player.OpenCases());

        bool BeginAnew() => player.Call<RESET_FTUX_USER_RESPONSE>("reset_ftux_user", ("arg", new VOID_PARAMETER())).success;
    }

    [Fact]
    public void When_every_further_round_is_lost_the_next_one_can_still_be_started()
    {
        using var player = RulesPlayer.WithDrusk();

        for (var round = 0; round < 12; round++)
        {
            // If the head-to-head is refused, a cash builder has to be possible. The clock stands
            // still, so energy can only come from levels and not from waiting.
            if (player.StartHeadToHead() == INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.SUCCESS)
            {
                player.Choose();
                player.SettleHeadToHead(won: false);
                continue;
            }
            Assert.Equal(default, player.StartCashBuilder());
            player.SettleCashBuilder(right: 0);
        }
    }

    static void AssertHas(RulesPlayer player, long cash, long energy, long xp) =>
        Assert.Equal((cash, energy, xp), (player.Cash, player.Energy, player.Xp));
}
