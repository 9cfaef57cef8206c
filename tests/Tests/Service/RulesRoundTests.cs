/*
 * Plays rounds through a RulesPlayer and checks what they do to cash, gold, jackpot, head starts
 * and energy. A head-to-head goes through StartHeadToHead, Choose and SettleHeadToHead, and its
 * winnings gather in the jackpot. StartFinal empties that jackpot and SettleFinal pays it out as
 * cash. Several tests settle twice, because a repeated request has to return the first result
 * without paying again. The static helpers at the end wrap the longer calls, and most of them
 * return only the response code, where the default value stands for acceptance.
 */
using Kelvo.Model;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

public class RulesRoundTests
{
    [Fact]
    public void A_cash_builder_that_is_settled_twice_is_paid_once()
    {
        using var player = new RulesPlayer();
        player.StartCashBuilder();

        // Each right answer is worth 600, so 7 give 4,200. The second settlement claims 20, which
        // would be 12,000, and has to get the first result back.
        var first = player.SettleCashBuilder(right: 7);
        var second = player.SettleCashBuilder(right: 20);

        Assert.Equal((4_200, 4_200), (first.winnings, second.winnings));
        Assert.Equal(5_000 + 4_200, player.Cash);
    }

    [Fact]
    public void A_head_to_head_that_is_settled_twice_is_paid_once()
    {
        using var player = RulesPlayer.WithDrusk();
        player.StartHeadToHead();
        player.Choose("high_offer");

        var first = player.SettleHeadToHead(won: true);
        // Read after the first settlement, so that any change seen later can only come from the
        // second one.
        var xp = player.Xp;
        var second = player.SettleHeadToHead(won: true);

        Assert.Equal(first.winnings, second.winnings);
        // With the round settled there is nothing left to choose, so this call has to be refused.
        Assert.NotEqual(default, player.Choose());
        Assert.Equal((first.winnings, 1, xp), (player[JACKPOT_ID], player[HEADSTARTS_ID], player.Xp));
    }

    [Theory]
    [InlineData(POWERUP_TYPE.FINAL_PROWLE_HEADSTART, 50, "headstarts", "2")]
    [InlineData(POWERUP_TYPE.FINAL_PROWLE_PUSHBACK, 100, "pushbacks", "1")]
    public void A_final_that_is_cut_short_knows_what_was_bought_in_it(POWERUP_TYPE help, int price, string property, string count)
    {
        using var player = RulesPlayer.WithDrusk();
        Win(player);
        // Gold is given before the final, and the balance is read after its start, so the
        // difference below is the price of the purchase alone.
        player.Give(GOLD_ID, price);
        player.StartFinal();
        var gold = player[GOLD_ID];
        player.Call<BUY_POWERUP_RESPONSE>("buy_powerup", ("parameters", new BUY_POWERUP_PARAMS((int)help, 1, 1, GOLD_ID)));

        // The win before the final brought one head start, so buying another makes "2". It brought
        // no push-back, so there the purchase makes "1".
        Assert.Equal((gold - price, count), (player[GOLD_ID], player.Items("items.final_prowle.final_prowle").Single().Properties[property]));
    }

    [Fact]
    public void A_final_that_is_settled_twice_is_paid_once_and_takes_the_jackpot_off_the_table()
    {
        using var player = RulesPlayer.WithDrusk();
        Win(player);
        var jackpot = player[JACKPOT_ID];

        // The final carries the jackpot from here on: the start reports it and takes it and the
        // head starts out of the wallet, so a second final has nothing to play for.
        Assert.Equal(jackpot, player.StartFinal().jackpot);
        Assert.Equal((0, 0), (player[JACKPOT_ID], player[HEADSTARTS_ID]));
        Assert.Equal(jackpot, player.SettleFinal(won: true).winnings);
        var cash = player.Cash;
        Assert.Equal(jackpot, player.SettleFinal(won: true).winnings);

        Assert.Equal(cash, player.Cash);
        // The jackpot was taken by the first start and not refilled, so a new final is refused.
        Assert.Equal(FINAL_PROWLE_START_RESPONSE_CODE.ZERO_JACKPOT_CURRENCY, player.StartFinal().code);
    }

    [Fact]
    public void A_round_that_was_left_can_be_finished_later_at_no_new_price()
    {
        using var player = new RulesPlayer();
        player.StartCashBuilder();
        // Read after the start, when the price of the round has been paid, so equality below shows
        // that settling costs nothing more.
        var energy = player.Energy;

        player.Now += TimeSpan.FromHours(1);

        Assert.Equal(600, player.SettleCashBuilder(right: 1).winnings);
        Assert.Equal(energy, player.Energy);
    }

    [Fact]
    public void Finals_get_harder_with_every_second_win_in_a_row_and_easier_with_a_loss()
    {
        using var player = RulesPlayer.WithDrusk();
        player.Give(GOLD_ID, 10_000);
        var difficulties = new List<int>();

        foreach (var won in new[] { true, true, true, true, true, false, false, false })
        {
            // Each lap pays for another head-to-head, so energy and cash are topped up lest the
            // series end in a refused start.
            player.Give(ENERGY_ID, 20);
            player.Give(CASH_ID, 10_000);
            Win(player);
            // Taken before this final is settled, so each entry reflects only the finals before
            // it.
            difficulties.Add(player.StartFinal().game_difficulty);
            player.SettleFinal(won);
        }

        // After 0, 1, 2, 3, 4 and 5 wins the difficulty is 0, 1, 1, 2, 2 and 3. The first two
        // losses then take it to 2 and 1; the last loss comes too late to be seen.
        Assert.Equal([0, 1, 1, 2, 2, 3, 2, 1], difficulties);
    }

    [Fact]
    public void High_stakes_multiply_price_and_prize_and_need_saved_energy()
    {
        using var player = RulesPlayer.WithDrusk();
        player.Give(CASH_ID, 100_000);
        // Read before the refused attempt, so the check of the price below also shows that the
        // refusal cost nothing.
        var cash = player.Cash;
        Assert.Equal(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.NOT_ENOUGH_ENERGY, player.StartHeadToHead(multiplier: 5));

        player.Give(ENERGY_ID, 20);
        Assert.Equal(default, player.StartHeadToHead(multiplier: 5));
        // Five times the single price of 3,000.
        Assert.Equal(cash - 15_000, player.Cash);
        // The card shows amounts for a single stake, and the reply has to be five times as high.
        // The comparison relies on the round being played against this first card.
        var card = player.Cards[0].Properties;
        player.Choose("low_offer");
        var reply = player.SettleHeadToHead(won: true);

        Assert.Equal(5 * long.Parse(card["low_offer"]), reply.winnings);
        Assert.Equal(5 * int.Parse(card["prowler_xp"]), reply.prowler_xp);
        // Player XP grows with the stake, 5 * 90 = 450, but the head start stays at one.
        Assert.Equal((5 * 90, 1), (reply.player_xp, reply.headstarts));
    }

    [Fact]
    public void The_jackpot_and_the_head_starts_have_a_limit()
    {
        using var player = RulesPlayer.WithDrusk();
        player.Give(JACKPOT_ID, 97_000);
        player.Give(HEADSTARTS_ID, 3);

        var reply = Win(player);

        // The reply names what was really added: from 97,000 only 3,000 fit below the limit of
        // 100,000, and with three head starts there is room for none.
        Assert.Equal((3_000, 0), (reply.winnings, reply.headstarts));
        Assert.Equal((100_000, 3), (player[JACKPOT_ID], player[HEADSTARTS_ID]));
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(100_000, 4)]
    public void Levels_are_offered_before_a_round_to_who_is_not_far_from_them(int prowlerXp, int cards)
    {
        using var player = RulesPlayer.WithDrusk();
        // Pieces and cash pay for unlocking Tazzel. With Drusk that makes two prowlers, hence two
        // ordinary cards; the other two of the four are the offered levels.
        player.Give(PROWLER_PIECES_PREFIX + "Tazzel", 30);
        player.Give(CASH_ID, 10_000_000);
        player.Unlock("Tazzel");
        player.Give(PLAYER_XP_ID, 20_000);
        player.Give(PROWLER_XP_ID, prowlerXp);

        player.StartHeadToHead();
        Assert.Equal(cards, player.Cards.Count);

        // Once a day.
        player.Choose();
        player.SettleHeadToHead(won: false);
        player.StartHeadToHead();
        Assert.Equal(2, player.Cards.Count);

        // The round started before this still has its two cards. It must be settled first, and
        // only the next start can show the levels again.
        player.Now += TimeSpan.FromDays(1);
        player.Choose();
        player.SettleHeadToHead(won: false);
        player.StartHeadToHead();
        Assert.Equal(cards, player.Cards.Count);
    }

    [Fact]
    public void Other_prowlers_come_for_gold_at_a_rising_price_or_for_two_adverts()
    {
        using var player = RulesPlayer.WithDrusk();
        // With Drusk these make four prowlers. Two are on offer at a time, so a change can show
        // two entirely different ones.
        foreach (var prowler in new[] { "Tazzel", "Ulmira", "Brammock" })
        {
            player.Give(PROWLER_PIECES_PREFIX + prowler, 30);
            player.Give(CASH_ID, 3_000);
            player.Unlock(prowler);
        }
        player.Give(GOLD_ID, 100);
        player.StartHeadToHead();
        var offered = Offered(player);

        Assert.Equal(default, Change(player, advert: false));
        Assert.Empty(offered.Intersect(Offered(player)));
        Assert.Equal(default, Change(player, advert: false));
        // The player starts with 100 gold and was given 100 more. Two changes cost 150 together,
        // and the 50 left do not pay for a third.
        Assert.Equal(50, player[GOLD_ID]);
        Assert.Equal(INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.NOT_ENOUGH_GOLD, Change(player, advert: false));

        // Adverts are counted apart from gold: two are accepted although gold has run short, and
        // the third is refused with code 3.
        Assert.Equal([0, 0, 3], Enumerable.Range(0, 3).Select(_ => (int)Change(player, advert: true)));
        Assert.Equal(2, player.Cards.Count);
    }

    [Fact]
    public void A_third_push_back_costs_three_times_as_much_and_there_is_no_fourth()
    {
        using var player = RulesPlayer.WithDrusk();
        player.Give(GOLD_ID, 1_000);
        // A push-back needs a running round, so before the start even a player with enough gold is
        // turned down.
        Assert.Equal(BUY_POWERUP_RESPONSE_CODE.FAILED, PushBack(player));
        player.StartHeadToHead();
        player.Choose();

        Assert.Equal([0, 0, 0, 2], Enumerable.Range(0, 4).Select(_ => (int)PushBack(player)));
        // The player's own 100 and the given 1,000 make 1,100. Three purchases leave 800, and the
        // refused fourth takes nothing.
        Assert.Equal(1_100 - 50 - 100 - 150, player[GOLD_ID]);
    }

    [Fact]
    public void The_prowler_of_the_day_can_be_challenged_once()
    {
        using var player = RulesPlayer.WithDrusk();

        // Drusk's day is Monday.
        player.Now = new DateTimeOffset(2026, 3, 9, 10, 0, 0, TimeSpan.Zero);
        Assert.Equal(default, Challenge(player));
        Settle();
        Settle();
        // Settling twice has to leave exactly 100 here and the second level of the achievement out
        // of reach.
        Assert.Equal(100, player[COUNTRY_CASE_ID]);
        Assert.True(player.Claim("ACH2_WIN_PROWLES"));
        Assert.False(player.Claim("ACH2_WIN_PROWLES", level: 2));
        Assert.Equal(OQS_GAME_START_RESPONSE_CODE.PROWLER_ALREADY_CHALLENGED, Challenge(player));

        // Six days on it is Sunday, when only a development build accepts Drusk. One more day
        // makes it Monday again, and the challenge is open anew.
        player.Now += TimeSpan.FromDays(6);
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD ? default : OQS_GAME_START_RESPONSE_CODE.PROWLER_NOT_FOUND, Challenge(player));
        player.Now += TimeSpan.FromDays(1);
        Assert.Equal(default, Challenge(player));

        void Settle() => player.Call<OQS_APPLY_RESULTS_RESPONSE>("oqs_apply_results_1_1_4",
            ("oqs_parameters", new OQS_RESULTS_PARAMETERS("items.prowlers.Drusk", true, 1)));
    }

    /// <summary>
    /// Checks the start itself, so that a lack of cash or energy shows up here and not as a wrong
    /// amount later in the test.
    /// </summary>
    static INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE Win(RulesPlayer player)
    {
        Assert.Equal(default, player.StartHeadToHead());
        player.Choose();
        return player.SettleHeadToHead(won: true);
    }

    /// <summary>
    /// Copies the ids into a list of its own, so an offer read before a change can be compared with
    /// the one after it.
    /// </summary>
    static List<string> Offered(RulesPlayer player) => [.. player.Cards.Select(card => card.Properties["prowler_id"])];

    static INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE Change(RulesPlayer player, bool advert) =>
        player.Call<INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE>("energy_individual_prowle_change_prowlers",
            ("change_prowler_params", new CHANGE_PROWLERS_AND_PURCHASE_PARAMETERS(
                "", "", "", 0, new(default, default, advert, "", "")))).code;

    /// <summary>
    /// Uses the same endpoint as a purchase in the final, but with zeros for all three numbers.
    /// </summary>
    static BUY_POWERUP_RESPONSE_CODE PushBack(RulesPlayer player) =>
        player.Call<BUY_POWERUP_RESPONSE>("buy_powerup", ("parameters", new BUY_POWERUP_PARAMS(0, 0, 0, GOLD_ID))).code;

    /// <summary>
    /// Names Drusk whatever the day is, so the clock and earlier challenges decide the code.
    /// </summary>
    static OQS_GAME_START_RESPONSE_CODE Challenge(RulesPlayer player) =>
        player.Call<OQS_GAME_START_RESPONSE>("oqs_game_start_1_1_4",
            ("oqs_parameters", new OQS_ENDPOINT_PARAMETERS("items.prowlers.Drusk", "HISTORY", [], "", 1_000_000, ""))).code;
}
