/*
 * Covers energy, the shop and refused requests, with exact balances as the measure. Each test
 * takes a fresh player, moves the clock or gives currency, makes the calls and compares code and
 * wallet. Time passes only where a test changes player.Now. Several helpers buy while they seem to
 * ask, so calling them twice is not the same as calling them once.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

public class RulesEconomyTests
{
    [Fact]
    public void Energy_comes_back_every_five_minutes_up_to_twenty()
    {
        using var player = new RulesPlayer();
        for (var i = 0; i < 8; i++)
        {
            player.StartCashBuilder();
            player.SettleCashBuilder(right: 0);
        }
        // The eight rounds cost 17 energy, rising from 1 to 4. Their 480 xp are enough for level
        // 2, which brings 3 energy, but not for level 3 at 490. That leaves 30 - 17 + 3 = 16.
        Assert.Equal(30 - (1 + 1 + 1 + 2 + 2 + 3 + 3 + 4) + 3, player.Energy);

        player.Now += TimeSpan.FromMinutes(12);
        player.Give(GOLD_ID, 0);
        // Twelve minutes give two points, 16 to 18, and the odd two minutes are kept.
        Assert.Equal(18, player.Energy);
        player.Now += TimeSpan.FromMinutes(3);
        player.Give(GOLD_ID, 0);
        // Those two minutes and three more make the next five. If the remainder were dropped at
        // each update, this would still be 18.
        Assert.Equal(19, player.Energy);
        player.Now += TimeSpan.FromDays(1);
        player.Give(GOLD_ID, 0);
        Assert.Equal(20, player.Energy);
    }

    [Fact]
    public void Energy_can_be_bought_three_times_a_day_and_costs_more_each_time()
    {
        using var player = new RulesPlayer();
        player.Give(GOLD_ID, 1_000);

        // The codes are compared as numbers: 0 is success, 3 refuses the fourth purchase with gold
        // and 4 the third advert. The two allowances are counted separately.
        Assert.Equal([0, 0, 0, 3], Enumerable.Range(0, 4).Select(_ => (int)Refill("energy_gold")));
        Assert.Equal([0, 0, 4], Enumerable.Range(0, 3).Select(_ => (int)Refill("energy_ad")));
        // Bought energy may pass the limit of 20 that holds for recovery: five purchases lift it
        // from 30 to 70.
        Assert.Equal((500, 70), (player[GOLD_ID], player.Energy));

        player.Now += TimeSpan.FromDays(1);
        Assert.Equal(default, Refill("energy_gold"));
        // The new day starts again at the lowest price, 100 gold.
        Assert.Equal(400, player[GOLD_ID]);

        BUY_ENERGY_RESPONSE_CODE Refill(string listing) =>
            player.Call<BUY_ENERGY_RESPONSE>("buy_energy", ("listing_ref", "listings." + listing)).code;
    }

    [Fact]
    public void Whatever_the_game_does_to_its_content_the_prices_stay()
    {
        using var player = new RulesPlayer();
        player.Give(GOLD_ID, 100);
        var listing = (ListingContent)player.Client.Content.Get("listings.cash_small_A").Answer(player.Client);
        // The client's copy now claims a price of 1 and no goods. The purchase must still pay out
        // 9,000 cash, so the service may not rely on an object that the game can reach.
        listing.price.amount = 1;
        listing.offer.obtainCurrency.Clear();

        Assert.Equal(default, player.Buy("shop", "cash_small_A").code);
        Assert.Equal((100, 5_000 + 9_000), (player[GOLD_ID], player.Cash));
    }

    [Fact]
    public void The_shop_sells_for_the_stage_of_the_player_only()
    {
        using var player = new RulesPlayer();
        player.Give(GOLD_ID, 1_000);
        Assert.Equal(default, player.Buy("shop", "cash_small_A").code);
        Assert.Equal(5_000 + 9_000, player.Cash);
        Assert.NotEqual(default, player.Buy("shop", "cash_small_B").code);

        player.Give(PLAYER_XP_ID, 790);
        // Cash is read only after the gift of xp, because reaching a level pays cash too and would
        // spoil the difference.
        var cash = player.Cash;
        Assert.NotEqual(default, player.Buy("shop", "cash_small_A").code);
        Assert.Equal(default, player.Buy("shop", "cash_small_B").code);
        Assert.Equal(cash + 18_000, player.Cash);
    }

    [Fact]
    public void An_offer_can_be_bought_once_while_it_is_there_and_comes_again()
    {
        using var player = new RulesPlayer();
        player.Give(PLAYER_XP_ID, 1_160);
        player.Give(GOLD_ID, 10_000);
        var bought = new List<string>();

        // The clock moves on by a day in the loop header, after the purchases of the day.
        for (var day = 0; day < 20; day++, player.Now += TimeSpan.FromDays(1))
        {
            // The filter itself buys: an offer stays in the list only if its purchase succeeded on
            // that day.
            bought.AddRange(new[] { "offer_mega", "offer_pushbacks", "offer_pellomir", "offer_energy", "offer_high_roller" }
                .Where(offer => player.Buy("shop", offer).code == PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.SUCCESS));
        }

        // Five offers in twenty days make a hundred attempts. About two each succeed, and the next
        // assertion proves that none of the five was left out.
        Assert.InRange(bought.Count, 10, 11);
        Assert.Equal(5, bought.Distinct().Count());
    }

    [Fact]
    public void The_first_days_have_one_offer()
    {
        using var player = RulesPlayer.WithDrusk();
        player.StartHeadToHead();
        player.Choose();
        player.SettleHeadToHead(won: true);
        player.Give(PLAYER_XP_ID, 20_000);
        player.Give(GOLD_ID, 10_000);
        player.StartFinal();

        // Sold buys whatever it lists, so the starter offer is already used up here.
        Assert.Equal(["starter"], Sold());
        player.Now += TimeSpan.FromDays(3);
        // After three days exactly one offer is on sale again, and it must be a different one.
        Assert.DoesNotContain("starter", Assert.Single(Sold()));

        List<string> Sold() =>
        [
            .. new[] { "starter", "mega", "pushbacks", "pellomir", "energy", "high_roller" }
                .Where(offer => player.Buy("shop", "offer_" + offer).code == default),
        ];
    }

    [Fact]
    public void Refusals_are_codes_and_change_nothing()
    {
        using var player = RulesPlayer.WithDrusk();
        // The five balances are taken once and compared after the last refusal, so a charge by any
        // call in between is found.
        var before = (player.Cash, player.Energy, player.Xp, player[GOLD_ID], player[PROWLER_XP_ID]);

        Assert.Equal(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.PLAYER_LEVEL_TOO_LOW, player.StartHeadToHead("B"));
        Assert.Equal(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.STAGE_LISTING_NOT_FOUND, player.StartHeadToHead("L"));
        Assert.Equal(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.ENERGY_LISTING_NOT_FOUND, player.StartHeadToHead(multiplier: -1));
        Assert.Equal(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.NOT_ENOUGH_CASH, player.StartHeadToHead(multiplier: 3));
        // The settlements below need an account with no open round. They depend on every start
        // above having been refused.
        Assert.Equal(INDIVIDUAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.NO_VALID_RESULTS_FOUND, player.SettleHeadToHead(won: true).code);
        Assert.Equal(CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE.CASH_BUILDER_NOT_STARTED, player.SettleCashBuilder(right: 9).code);
        Assert.Equal(FINAL_PROWLE_START_RESPONSE_CODE.ZERO_JACKPOT_CURRENCY, player.StartFinal().code);
        Assert.Equal(FINAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.NO_VALID_RESULTS_FOUND, player.SettleFinal(won: true).code);
        Assert.Equal(PROWLER_UNLOCK_RESPONSE_CODE.PROWLER_ALREADY_EXISTS, player.Unlock("Drusk"));
        Assert.Equal(PROWLER_UNLOCK_RESPONSE_CODE.NOT_ENOUGH_PIECES, player.Unlock("Vorrak"));
        Assert.Equal(PROWLER_LEVELUP_RESPONSE_CODE.BACKEND_UPDATE_INVENTORY_ERROR, player.LevelUp("Drusk", 2));
        Assert.Equal(ADD_FIRST_PROWLER_CASE_RESPONSE_CODE.ALREADY_HAVE_FIRST_PROWLER, player.ChooseFirstCase("us"));
        Assert.Equal(PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.ERROR_UNAFFORDABLE, player.Buy("shop", "mega_case_gold").code);
        // Stage and energy listings have calls of their own, the start of a round and buy_energy;
        // the general purchase must not sell them.
        Assert.Equal(PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.ERROR_LISTING_NOT_FOUND_IN_STORE, player.Buy("stage_store", "stage_A").code);
        Assert.Equal(PURCHASE_VIRTUAL_LISTING_RESPONSE_CODE.ERROR_LISTING_NOT_FOUND_IN_STORE, player.Buy("GameStore", "energy_ad").code);
        // A prowler's id is no case. The reply is not an error but contains only empty rewards, if
        // it contains any.
        Assert.All(
            player.Call<LOOTBOX_RESPONSE>("open_lootbox", ("open_case", new CASE_TO_OPEN("items.prowlers.Drusk", 1))).rewards,
            reward => Assert.True(reward.is_empty));

        Assert.Equal(before, (player.Cash, player.Energy, player.Xp, player[GOLD_ID], player[PROWLER_XP_ID]));
    }
}
