/*
 * Buys from the shop and checks what is charged, given and written on the buttons. The purchase
 * tests sign in, show a button, step until its listing is known, press, and then compare Outcomes
 * with what SaveManager holds. The last test leaves buttons aside and follows STORE_MANAGER
 * itself: when subscribers are told, how listings are ordered and when a limited one disappears.
 * WinCash earns money by a round played through the service, so that the service accepts it as
 * payment.
 */
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Economy;

/// <remarks>What the game knows of a store lasts as long as the program, so each test goes to a store of its own.</remarks>
public class ShopTests : ButtonTest
{
    [Fact]
    public void A_purchase_takes_the_price_once_and_gives_what_was_shown()
    {
        SignInWithInventory();
        var button = Show<PURCHASE_LISTING_BUTTON>("shop", "xp_small_A", shown => shown.amount_labels = [shown.Node.Add<Label>()]);
        Step(5);

        button.button!.Press();
        // This call goes past the BASE_BUTTON straight to the purchase, while the first one is
        // still unanswered.
        button.purchase_button_pressed();
        Step(10);

        Assert.Equal(["succeeded"], Outcomes);
        Assert.Equal(0, SaveManager.player_gold);
        // The full 1,500 is credited, though the label shortens it to 1.5K.
        Assert.Equal((1500, "1.5K"), (SaveManager.prowler_xp, button.amount_labels[0].Text));
        Assert.True(button.button.Interactable);
    }

    [Fact]
    public void Cash_that_is_spent_in_the_shop_counts_for_its_goal()
    {
        SignInWithInventory();
        Finish(ACHIEVEMENTS_DATA.init());
        Finish(ACHIEVEMENT_MANAGER.init());
        WinCash(rightAnswers: 50);
        var cash = SaveManager.player_cash;
        var button = Show<PURCHASE_LISTING_BUTTON>("shop", "gold_for_cash_A");
        Step(5);

        button.button!.Press();
        Step(10);

        Assert.Equal(["succeeded"], Outcomes);
        Assert.True(cash > SaveManager.player_cash);
        // Progress must equal the drop in cash, so the price need not be known here, and the cash
        // won before must not count.
        Assert.Equal(cash - SaveManager.player_cash, ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH7_SPEND_CASH).get_progress());
    }

    [Fact]
    public void Who_has_too_little_is_told_how_much_is_missing_and_can_press_again()
    {
        SignInWithInventory();
        var button = Show<PURCHASE_LISTING_BUTTON>("shop", "xp_big_A");
        Step(5);
        var missing = new List<long>();
        PURCHASE_LISTING_BUTTON.show_shop_more_popup.add(offer);

        button.button!.Press();
        Step(5);
        button.button.Press();
        Step(5);

        PURCHASE_LISTING_BUTTON.show_shop_more_popup.remove(offer);
        // The same 150 twice shows that the first try has taken nothing.
        Assert.Equal([150, 150], missing);
        // The offer ends without any gold gained, so each try is reported as "failed" and not as
        // "unaffordable".
        Assert.Equal(["failed", "failed"], Outcomes);

        void offer(ContentRef<CurrencyContent> currency, string purchase, long min_required, Action on_done)
        {
            missing.Add(min_required);
            // Calling this at once plays a player who closes the offer without buying.
            on_done();
        }
    }

    /// <summary>
    /// 99,999 is the last price written in full; from 100,000 on it is shortened.
    /// </summary>
    [Theory]
    [InlineData(99_999, "99,999")]
    [InlineData(100_000, "100K")]
    public void Large_prices_are_written_short(int price, string expected)
    {
        SignInWithInventory();
        var button = Show<PURCHASE_LISTING_BUTTON>(
            "shop", "xp_big_A", shown => shown.display_type = PURCHASE_LISTING_BUTTON.DISPLAY_TYPE.DIVIDED_WITH_COMMAS_AND_SUFFIX);

        // The label is written during the call, so no step is needed before the check.
        button.show_price(price);

        Assert.Equal(expected, button.cost_label!.Text);
    }

    [Fact]
    public void A_discount_shows_both_prices_and_charges_the_lower_one()
    {
        SignInWithInventory();
        var button = Show<PURCHASE_LISTING_MICROSERVICE_BUTTON>("stage_store", "stage_A", shown => shown.discount_price_format = "{0} {1}");
        Step(5);

        // The listing costs 3,000: three times that is 9K, and half of it 4.5K. The format puts
        // the full price first and the lower one second.
        button.set_cost_multiplier(3);
        button.set_discounted_event_cost_divider(2);

        Assert.Equal("9K 4.5K", button.cost_label!.Text);
    }

    [Fact]
    public void A_store_is_known_in_the_order_of_its_sections_with_other_prices_below_their_listing()
    {
        SignInWithInventory();
        var updates = 0;
        // The store is not loaded yet, so nobody is told at once; the single update comes during
        // the steps below.
        STORE_MANAGER.subscribe("stores.shop", () => updates++);
        Assert.Equal(0, updates);
        Step(10);

        var listings = STORE_MANAGER.get_listings("stores.shop")!;
        Assert.Equal(1, updates);
        // Distinct keeps the first listing of each section, so this compares the order in which
        // the sections begin.
        Assert.Equal(["shop_sections.cases", "shop_sections.supplies", "shop_sections.cash", "shop_sections.prowler_xp", "shop_sections.gold"],
            listings.Select(listing => listing.section!.Id).Distinct());
        Assert.Equal("listings.premium_case_coin", listings.First(listing => listing.listing?.Id == "listings.premium_case_gold").child?.listing?.Id);

        // The store is known by now, so the new subscriber is told within the call. The first one
        // is not told again, or the count would be 3.
        STORE_MANAGER.subscribe("stores.shop", () => updates++);
        Assert.Equal(2, updates);

        // The same once more is no news.
        STORE_MANAGER.reload_content();
        Step(10);
        Assert.Equal(2, updates);

        var limited = STORE_MANAGER.get_listing(new("listings.gold_for_cash_A"))!;
        limited.player_listing_view.PurchasesRemain = 4;
        for (var left = 4; left > 0; left--)
        {
            // The second argument is the number left before the purchase, so a repeated call does
            // not count twice: 4 gives 3, and 4 once more still gives 3. At 0 the listing is no
            // longer found.
            STORE_MANAGER.update_after_purchase(limited, left);
            STORE_MANAGER.update_after_purchase(limited, left);
            Assert.Equal(left - 1, limited.player_listing_view.PurchasesRemain);
        }

        Assert.Null(STORE_MANAGER.get_listing(new("listings.gold_for_cash_A")));
    }

    void WinCash(int rightAnswers)
    {
        var client = new KelvoMicroserviceClient();
        // The round is started before its results are sent, and each call is finished before the
        // next.
        Finish(client.energy_start_cash_builder(new(PURCHASE_LISTING_MICROSERVICE_BUTTON.ENERGY_CASH_BUILDER_LISTING_REF_ID), "start"));
        Finish(client.energy_cash_builder_apply_results_with_params(new(0, rightAnswers), "end"));
        Step(5);
    }
}
