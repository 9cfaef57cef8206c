/*
 * Plays long stretches against the service to see that a player can go on and that the books
 * balance. One test plays eight rounds a day under each habit and fails at the first round that
 * cannot be started. The other sends calls twice and compares the wallet with the sum of the
 * logged changes. Both rely on PlayOne, which takes the first round that the service grants, and
 * on SpendAll, which buys until it is refused.
 */
using Kelvo.Model.Cloud;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>Ninety days of players who do everything wrong.</summary>
public class RulesLongRunTests
{
    const int Days = 90;
    const int RoundsADay = 8;

    [Theory]
    [InlineData("guesses")]
    [InlineData("spends everything")]
    [InlineData("leaves in the middle")]
    public void Nobody_is_ever_stuck(string habit)
    {
        // The length of the habit seeds both the service and the guesses, here 7, 17 and 20, so a
        // failure can be repeated.
        using var player = RulesPlayer.WithDrusk(seed: habit.Length);
        var chance = new Random(habit.Length);

        for (var day = 0; day < Days; day++)
        {
            for (var round = 0; round < RoundsADay; round++)
                Assert.True(PlayOne(player, chance, leaves: habit == "leaves in the middle"), $"no round could be started on day {day}");

            if (habit == "spends everything")
                SpendAll(player);
            player.Now += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void Money_is_conserved_when_every_call_is_sent_twice()
    {
        using var player = new RulesPlayer { LosesReplies = true };
        var chance = new Random(1);
        player.ChooseFirstCase("uk");
        player.OpenCases();
        player.Unlock("Drusk");
        // These are the amounts of a single start, so a starter case paid twice would already show
        // here.
        Assert.Equal((7_000, 300), (player.Cash, player[PROWLER_XP_ID]));

        for (var day = 0; day < 10; day++, player.Now += TimeSpan.FromDays(1))
        {
            for (var round = 0; round < RoundsADay; round++)
                PlayOne(player, chance, leaves: true);
            SpendAll(player);
        }

        var amounts = player.Amounts;
        // AddUpLog closes the game, so nothing can be played after it. Sums of zero are dropped
        // because Amounts leaves out empty currencies too.
        Assert.Equal(amounts, player.AddUpLog().Where(sum => sum.Value != 0).ToDictionary());
    }

    /// <summary>The first round that can be had: the final, a head-to-head on any stage, or a cash builder.</summary>
    static bool PlayOne(RulesPlayer player, Random chance, bool leaves)
    {
        // One guess in three is right, and a ladder takes five of them.
        var lucky = chance.NextDouble() < 0.1;
        var stays = !leaves || chance.NextDouble() < 0.5;

        if (player.StartFinal().code == FINAL_PROWLE_START_RESPONSE_CODE.SUCCESS)
        {
            if (stays)
                player.SettleFinal(lucky);
            return true;
        }

        foreach (var stage in "IHGFEDCBA")
        {
            if (player.StartHeadToHead(stage.ToString()) != INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.SUCCESS)
                continue;

            // An offer has to be chosen before the round can be settled. A player who leaves does
            // so after this choice.
            player.Choose();
            if (stays)
                player.SettleHeadToHead(lucky);
            return true;
        }

        // The last resort: false means that the final, all nine stages and the cash builder were
        // refused.
        if (player.StartCashBuilder() != CASH_BUILDER_START_RESPONSE_CODE.SUCCESS)
            return false;

        if (stays)
            player.SettleCashBuilder(right: chance.Next(6));
        return true;
    }

    static void SpendAll(RulesPlayer player)
    {
        foreach (var listing in new[] { "premium_case_gold", "country_case_gold", "pushback_case_gold" })
        {
            while (player.Buy("shop", listing).code == PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.SUCCESS)
                player.OpenCases();
        }
        foreach (var stage in "ABCDEFGHI")
        {
            while (player.Buy("shop", "city_case_cash_" + stage).code == PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.SUCCESS)
                player.OpenCases();
        }

        // LevelUp takes the level to reach, so a prowler of level 1 asks for 2 first.
        var level = 2;
        while (player.LevelUp("Drusk", level) == PROWLER_LEVELUP_RESPONSE_CODE.SUCCESS)
            level++;
    }
}
