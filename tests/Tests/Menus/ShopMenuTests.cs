/*
 * Buys gold, cash and energy through the shop's tabs and popups and compares the outcome with the
 * balances that Owned reads from BACKEND_MANAGER. Several tests set Backend.LostReplies just
 * before a purchase and click twice, to prove that a payment is taken once and rewarded once. Tabs
 * are found by position, tiles by the id of their listing. WaitUntilShopIsOpen, OpenEnergy and
 * WatchAdvert do the waiting that has to come before the next click. One theory needs no menus and
 * calls the choice of offers directly.
 */
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Content;
using static Kelvo.Game.MENUS_SCENE;

namespace Kelvo.Tests.Menus;

/// <summary>The shop, and the popups that sell something wherever it is missing.</summary>
public class ShopMenuTests : PlayedMenus
{
    /// <summary>
    /// What a new account starts with. The sums build on it: a test that wants 1,000 gold gives
    /// only the 900 that are missing.
    /// </summary>
    const int NewcomersGold = 100;
    const int NewcomersCash = 5_000;
    /// <summary>
    /// Paid in cash for the 50 gold of listings.gold_for_cash_A. The 5,000 of a newcomer fall 4,000
    /// short of it.
    /// </summary>
    const int PriceOfGold = 9_000;
    const int GoldForCash = 50;

    static SHOP_MENU Shop => Menus.shop_menu.obj;

    /// <summary>
    /// Shop.tabs and Shop.tab_buttons have the same order, so index 0 means the cases in both.
    /// </summary>
    static SHOP_TAB Cases => Shop.tabs[0];

    static SHOP_TAB Bank => Shop.tabs[1];

    static BUY_ENERGY_POPUP Energy => Menus.buy_energy_popup.obj;

    static long Owned(string currency) => BACKEND_MANAGER.get().get_currency_amount(currency);

    [Fact]
    public void Each_way_into_the_shop_leads_to_what_was_meant_and_news_leave_the_page_where_it_is()
    {
        OpenMenusAsOldHand();
        Click(Menus.top_bar.obj.gold_plus_button.obj.Node);
        WaitUntilShopIsOpen();
        Assert.True(Bank.Node.IsActive && !Cases.Node.IsActive);

        Click(Shop.tab_buttons[0].Node);
        Step(10);
        Assert.True(Cases.Node.IsActive && !Bank.Node.IsActive);
        // Scrolls away from the start, because a list that jumped back when it is refreshed could
        // not be noticed at offset zero.
        Cases.scroll_rect.NormalisedPosition = default;
        var (offset, tile) = (Cases.scroll_rect.Offset.Y, TileOf(Cases, "cash_case_gold"));
        Assert.True(offset > 0);

        // These coins bring a new listing into the tab. The tile noted before must still be the
        // same node and the offset unchanged, so the tab has to be updated in place.
        Give(account => account.Wallet.Add(CURRENCIES.HIGH_ROLLER_CASE_ID, 1_000));
        WaitUntil(() => SoldIn(Cases).Contains("listings.high_roller_case_coin"));
        Assert.Equal((offset, tile), (Cases.scroll_rect.Offset.Y, TileOf(Cases, "cash_case_gold")));
        Assert.Equal(1, Cases.get_breadcrumb_count());

        // No case stands alone in its row.
        var tiles = Cases.content.Children.Where(node => node.Get<SHOP_TILE_CASE>() != null);
        // Tiles with the same Y form a row, and a row must have two or three of them.
        Assert.All(tiles.GroupBy(tile => tile.Placement.AnchoredPosition.Y), row => Assert.InRange(row.Count(), 2, 3));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_reaches_the_level_of_red_stars_finds_their_case_at_once()
    {
        const int XpOfThatLevel = 114_960;
        const string RedStarCase = "listings.red_star_case_gold";

        OpenMenusAsOldHand(() => Give(account =>
        {
            var prowler = account.Items.Add("items.prowlers.Drusk");
            prowler.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
            prowler.Set(PROWLER_CONTENT.STARS_KEY, 1);
            // One XP short of the level, so that the single point given later makes the
            // difference.
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfThatLevel - 1);
        }));
        Assert.DoesNotContain(RedStarCase, SoldIn(Cases));

        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, 1));
        // The shop has not been opened in this test; its tab has to follow the account all the
        // same.
        WaitUntil(() => SoldIn(Cases).Contains(RedStarCase));
    }

    [Fact]
    public void Who_is_shown_a_case_that_the_coins_are_enough_for_can_keep_them()
    {
        // Marks this one lesson as not yet shown, so that it comes up in the shop.
        OpenMenusAsOldHand(() => Document.tutorial_shown_array[(int)TUTORIAL_ID.TUT43_CLAIM_CASE] = false);
        Give(account => account.Wallet.Add(CURRENCIES.PREMIUM_CASE_ID, 1_000));
        Step(10);
        // Read after the gift has arrived, as this is the balance that has to survive the visit.
        var coins = Owned(CURRENCIES.PREMIUM_CASE_ID);
        Click(Menus.bottom_bar.obj.find_button(STATE.SHOP)!.Node);
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT43_CLAIM_CASE));
        Step(60);

        // Two presses lead past the lesson and back to the main menu, and neither may spend the
        // coins.
        Press(Key.Escape);
        Press(Key.Escape);

        WaitUntil(() => current_state == STATE.MAIN_MENU);
        Assert.Equal(coins, Owned(CURRENCIES.PREMIUM_CASE_ID));
    }

    /// <summary>The answer can get lost, and the store tells what is left before it comes.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void Gold_for_cash_is_paid_once_for_each_purchase_until_the_day_is_over(int lostReplies)
    {
        OpenMenusAsOldHand();
        // Enough for two purchases, so that a second charge would go through and be noticed. After
        // one, 5,000 + 18,000 − 9,000 = 14,000 are left.
        Give(account => account.Wallet.Add(CURRENCIES.CASH_ID, 2 * PriceOfGold));
        Click(Menus.top_bar.obj.gold_plus_button.obj.Node);
        WaitUntilShopIsOpen();

        var button = TileOf(Bank, "gold_for_cash_A").GetBelow<BASE_BUTTON>()!;
        WaitUntil(() => button.Interactable);
        Backend.LostReplies = lostReplies;
        Click(button.Node);
        Click(button.Node);
        Step(60);
        // Both clicks together have only brought up the question; nothing is granted before its
        // left button is clicked.
        Assert.Equal(NewcomersGold, Owned(CURRENCIES.GOLD_ID));
        Click(Menus.generic_popup.obj.left_button!.Node);
        Click(button.Node);
        WaitUntil(() => Owned(CURRENCIES.GOLD_ID) >= NewcomersGold + GoldForCash);
        // Gives a second grant, whether from a lost reply or from the extra click, the time to
        // arrive before the balances are compared.
        Step(120);
        Assert.Equal(
            (NewcomersGold + GoldForCash, NewcomersCash + PriceOfGold),
            (Owned(CURRENCIES.GOLD_ID), Owned(CURRENCIES.CASH_ID)));

        Assert.DoesNotContain("listings.gold_for_cash_A", SoldIn(Bank));

        // Nobody is led there for nothing.
        Click(Menus.bottom_bar.obj.Node.Find("home")!);
        WaitUntil(() => current_state == STATE.MAIN_MENU && Menus.interaction_is_enabled());
        KELVO_SHOP_MORE_POPUP.show_popup(new(CURRENCIES.GOLD_ID), "a wish", 500, () => { });
        Step(60);
        // The listing is gone from the bank, so the popup has just its ok button and does not
        // point the way there.
        Assert.Equal((false, true), (GetMore.bank_button.IsActive, GetMore.ok_button.IsActive));
    }

    [Fact]
    public void Who_lacks_cash_gets_it_and_is_back_and_who_lacks_gold_for_it_is_led_to_the_bank()
    {
        OpenMenusAsOldHand();
        var ended = 0;

        KELVO_SHOP_MORE_POPUP.show_popup(new(CURRENCIES.CASH_ID), "a wish", 7_000, () => ended++);
        Step(60);
        Assert.Equal(["9,000", "66,000", "24,000"], Offered().Select(tile => tile.amount_labels[0].ShownText));

        // The 100 gold of a newcomer are not enough for this one. The popup stays open, explains
        // itself with 500 in the text, and offers the bank.
        Click(Offered()[1].button!.Node);
        WaitUntil(() => GetMore.info_visibility_parent.IsActive);
        Step(60);
        Assert.Contains("500", GetMore.body.ShownText);
        Assert.Equal(0, ended);
        Click(GetMore.bank_button);
        WaitUntil(() => SHOP_MENU.is_showing(new("shop_sections.gold")));
        // The callback runs when the player goes on to the bank and not when the offer turns out
        // too dear. No gold has been spent.
        Assert.Equal((1, NewcomersGold), (ended, Owned(CURRENCIES.GOLD_ID)));

        KELVO_SHOP_MORE_POPUP.show_popup(new(CURRENCIES.CASH_ID), "a wish", 7_000, () => ended++);
        Step(60);
        Backend.LostReplies = 2;
        var smallest = Offered()[0].button!.Node;
        Click(smallest);
        Click(smallest);

        // Nobody who has paid can go before they have got it.
        Click(GetMore.Node.Find("close")!);
        Step(60);
        // Still 1, so the click on close had no effect while the purchase was under way. The popup
        // ends by itself once the cash is there: 100 gold are gone and 5,000 has become 14,000.
        Assert.Equal(1, ended);
        WaitUntil(() => !KELVO_SHOP_MORE_POPUP.is_showing);
        Assert.Equal((2, 0, NewcomersCash + 9_000), (ended, Owned(CURRENCIES.GOLD_ID), Owned(CURRENCIES.CASH_ID)));
        Assert.Equal(STATE.SHOP, current_state);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_lacks_cash_for_gold_is_not_offered_cash_for_gold()
    {
        OpenMenusAsOldHand();
        Click(Menus.top_bar.obj.gold_plus_button.obj.Node);
        WaitUntilShopIsOpen();

        Click(TileOf(Bank, "gold_for_cash_A").GetBelow<BASE_BUTTON>()!.Node);
        WaitUntil(() => KELVO_SHOP_MORE_POPUP.is_showing);

        // Cash for gold would lead in a circle for somebody who wants gold. The text names what is
        // missing instead, 9,000 − 5,000 = 4,000.
        Assert.Empty(Offered());
        Assert.Contains($"{PriceOfGold - NewcomersCash:N0}", GetMore.body.ShownText);
    }

    [Fact]
    public void In_the_bank_more_cash_is_a_case_and_whoever_closes_it_is_in_the_bank_again()
    {
        OpenMenusAsOldHand();
        var plus = Menus.top_bar.obj.cash_plus_button.obj.Node;
        Click(plus);
        WaitUntilShopIsOpen();
        // The same button that opened the shop leads on to a case when it is clicked inside the
        // shop.
        Click(plus);
        var caseScreen = Menus.lootbox_open.obj;
        WaitUntil(() => current_state == STATE.LOOTBOX_OPEN && caseScreen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Step(60);
        Assert.Contains("200", caseScreen.lootbox_buy_button.button_label.ShownText);

        Click(caseScreen.close_button.Node);
        WaitUntilShopIsOpen();

        Assert.True(Bank.Node.IsActive && !Cases.Node.IsActive);
        Assert.Empty(Errors);
    }

    /// <summary>Amounts and prices, the smallest first; the best value has a star, the first that is enough a tick.</summary>
    [Theory]
    [InlineData(600, "500/5 1000/9 2500/20 6000/45", "5000/30", "1000/9✓ 5000/30★ 2500/20")]
    [InlineData(7_000, "500/5 1000/9 2500/20 6000/45", "", "6000/45")]
    [InlineData(600, "1000/9", "5000/60", "1000/9✓")]
    [InlineData(600, "1000/9", "5000/30", "1000/9✓ 5000/30★")]
    [InlineData(600, "", "", "")]
    public void Whoever_lacks_something_is_offered_what_is_enough(long missing, string normal, string offers, string expected)
    {
        // With 600 missing, 500/5 is too little and drops out. With 7,000 missing nothing is
        // enough, and the largest, 6000/45, comes alone and unmarked. In the third case the offer
        // 5000/60 gives 83 for each unit of price against 111 for 1000/9 and is left out; in the
        // fourth 5000/30 gives 167 and gets the star. The first case returns three listings and
        // leaves out 6000/45.
        var choice = KELVO_SHOP_MORE_POPUP.choose(Read(normal), Read(offers), missing);

        Assert.Equal(expected, string.Join(' ', choice.listings.Select(each =>
            $"{each.listing!.offer.obtainCurrency[0].amount}/{each.listing.price.amount}{(each == choice.best_value ? "★" : "")}{(each == choice.first_enough ? "✓" : "")}")));

        // Turns "1000/9" into a listing of 1,000 cash at a price of 9. An empty text gives an
        // empty list.
        static List<SHOP_LISTING> Read(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part =>
        {
            var listing = new PROWLE_LISTING_CONTENT { price = new() { amount = int.Parse(part.Split('/')[1]) } };
            listing.offer.obtainCurrency.Add(new(new(CURRENCIES.CASH_ID), int.Parse(part.Split('/')[0])));
            return new SHOP_LISTING(default, new() { ListingId = part }) { listing = listing };
        })];
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Energy_comes_once_for_each_payment_or_advert_until_there_is_none_left_for_today(int lostReplies)
    {
        OpenMenusAsOldHand();
        Give(account => account.Wallet.Add(CURRENCIES.GOLD_ID, 1_000 - NewcomersGold));
        var energy = Owned(CURRENCIES.ENERGY_ID);

        // The price rises with each purchase: 100, 200 and 300 gold bring 1,000 down to 900, 700
        // and 400, for 10 energy a time. The losses are set anew in each pass, and the second
        // click must not buy again.
        foreach (var (bought, gold) in new[] { (1, 900), (2, 700), (3, 400) })
        {
            OpenEnergy();
            WaitUntil(() => Energy.buy_button.button!.Interactable);
            Backend.LostReplies = lostReplies;
            Click(Energy.buy_button.button!.Node);
            Click(Energy.buy_button.button!.Node);
            WaitUntil(() => !Energy.is_popup_active);
            Assert.Equal((gold, energy + 10 * bought), (Owned(CURRENCIES.GOLD_ID), Owned(CURRENCIES.ENERGY_ID)));
        }

        foreach (var watched in new[] { 1, 2 })
        {
            OpenEnergy();
            // After three purchases the day's limit is reached and only adverts are left.
            Assert.False(Energy.buy_button.button!.Interactable);
            Backend.LostReplies = lostReplies;
            WatchAdvert();
            // Escape is pressed only once the advert has a button of its own. Leaving too early
            // brings no reward, as the next test shows.
            WaitUntil(() => Advert!.Node.GetBelow<BASE_BUTTON>() != null);
            Press(Key.Escape);
            WaitUntil(() => !Energy.is_popup_active);
            // The 30 are the energy bought before; an advert adds 5 and costs no gold.
            Assert.Equal((400, energy + 30 + 5 * watched), (Owned(CURRENCIES.GOLD_ID), Owned(CURRENCIES.ENERGY_ID)));
        }

        OpenEnergy();
        Assert.False(Energy.rewarded_ad_button.button!.Interactable);
        Assert.Contains("no more to take today", Energy.body_label.ShownText);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_leaves_an_advert_early_gets_nothing_and_may_watch_another()
    {
        OpenMenusAsOldHand();
        var energy = Owned(CURRENCIES.ENERGY_ID);

        OpenEnergy();
        WatchAdvert();
        Step(150);
        Press(Key.Escape);
        // The first press does not end the advert, only the second does.
        Assert.NotNull(Advert);
        Press(Key.Escape);
        WaitUntil(() => Advert == null);
        Step(200);
        Assert.True(Energy.is_popup_active);
        Assert.Equal(energy, Owned(CURRENCIES.ENERGY_ID));

        // This one is watched by nobody any more when it ends, and closes by itself.
        WatchAdvert();
        Step(1_200);
        WaitUntil(() => !Energy.is_popup_active);
        // The advert that was left early has paid nothing, so 5 is the gain from both together.
        Assert.Equal(energy + 5, Owned(CURRENCIES.ENERGY_ID));
    }

    /// <summary>
    /// Searches the roots of the active scene at each use, so it follows adverts as they come and
    /// go. Null means that there is none.
    /// </summary>
    static ADVERT? Advert => ENGINE.world.Scenes.Active.Roots.Select(root => root.GetBelow<ADVERT>()).FirstOrDefault(advert => advert != null);

    void WatchAdvert()
    {
        // The button can be locked when the popup opens, or right after another advert, and a
        // click would then be lost.
        WaitUntil(() => Energy.rewarded_ad_button.button!.Interactable);
        Click(Energy.rewarded_ad_button.button!.Node);
        WaitUntil(() => Advert != null);
    }

    static IReadOnlyList<PURCHASE_LISTING_BUTTON> Offered() => [.. GetMore.tiles_parent.Node.GetAllBelow<PURCHASE_LISTING_BUTTON>()];

    /// <summary>
    /// Rows that are no tile or have no listing give null, which OfType drops.
    /// </summary>
    static IEnumerable<string> SoldIn(SHOP_TAB tab) => tab.content.Children.Select(row => row.Get<ISHOP_TILE>()?.get_listing()?.listing?.Id).OfType<string>();

    /// <summary>
    /// Expects the id without its prefix, as in "gold_for_cash_A". Throws unless exactly one row
    /// sells it.
    /// </summary>
    static Node TileOf(SHOP_TAB tab, string listing) =>
        tab.content.Children.Single(row => row.Get<ISHOP_TILE>()?.get_listing()?.listing?.Id == "listings." + listing);

    void OpenEnergy()
    {
        Click(Menus.top_bar.obj.energy_plus_button.obj.Node);
        WaitUntil(() => Energy.is_popup_active);
        Step(30);
    }

    /// <summary>
    /// Waits for the scene and for the menu itself, since the scene can already be at SHOP before
    /// the menu has come to rest.
    /// </summary>
    void WaitUntilShopIsOpen() => WaitUntil(() => current_state == STATE.SHOP && Shop.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
}
