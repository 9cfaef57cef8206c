using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class CaseTests : PlayedMenus
{
    const string Shop = "stores.shop";
    const string PremiumCase = LOOTBOX_CONTENT.ID_PREFIX + ".premium_case";
    const string MegaCase = LOOTBOX_CONTENT.ID_PREFIX + ".mega_case";
    const int NewcomersGold = 100;
    const int PriceInGold = 175;
    const int PriceInCoins = 1_000;

    static LOOTBOX_OPEN Screen => Menus.lootbox_open.obj;

    static LOOTBOX_BUY_BUTTON Button => Screen.lootbox_buy_button;

    static bool CanBuy => Button.Node.IsActive && Button.buy_button!.Interactable;

    int NumOpened => Backend.Requests.Where(call => call.Endpoint == "open_lootbox").Distinct().Count();

    [Fact]
    public void Cases_wait_for_their_turn_and_each_is_opened_once_however_often_one_presses()
    {
        OpenMenusAsOldHand();
        Menus.generic_popup.obj.show_popup_with_callback(new() { body = "Wait a moment", ok_text = "Good" });

        Give(account =>
        {
            account.Items.Add(PremiumCase);
            account.Items.Add(MegaCase);
        });
        Step(120);
        Assert.Equal(MENUS_SCENE.STATE.MAIN_MENU, MENUS_SCENE.current_state);

        Menus.generic_popup.obj.dismiss();
        foreach (var name in new[] { "Premium case", "Mega case" })
        {
            WaitUntil(() => CanBuy && Screen.title.Text == name && Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
            PressTwice(Button.Node);
            Collect();
        }

        GoOnUntil(() => MENUS_SCENE.current_state != MENUS_SCENE.STATE.LOOTBOX_OPEN);
        Assert.Equal(2, NumOpened);
        Assert.Null(LOOTBOX_SUBSCRIPTION.get_case_id_to_open());
        Assert.Empty(Errors);
    }

    /// <summary>The answers to the purchase and to the opening can get lost, each of them several times.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    public void A_case_is_paid_once_and_comes_once_and_then_the_next_can_be_bought(int lostReplies)
    {
        OpenShopWith(gold: 2 * PriceInGold);

        for (var bought = 1; bought <= 2; bought++)
        {
            Backend.LostReplies = lostReplies;
            PressTwice(Button.Node);
            Collect();
            GoOnUntil(() => CanBuy);
            Assert.Equal((2 * PriceInGold - bought * PriceInGold, bought), (SaveManager.player_gold, NumOpened));
        }
    }

    [Fact]
    public void The_key_that_buys_and_collects_never_buys_a_second_case()
    {
        OpenShopWith(gold: 2 * PriceInGold);

        Press(Key.Enter);
        Assert.Equal(0, NumOpened);
        Click(Button.Node);
        WaitUntil(() => Screen.collect_button is { Node.IsActive: true, Interactable: true });
        Step(60);
        Press(Key.Enter);
        GoOnUntil(() => CanBuy && Screen.close_button.Interactable);
        Step(60);
        Press(Key.Enter);

        Assert.Equal((PriceInGold, 1), (SaveManager.player_gold, NumOpened));
    }

    [Fact]
    public void Whoever_presses_on_after_collecting_buys_no_second_case()
    {
        OpenShopWith(gold: 2 * PriceInGold);
        Click(Button.Node);
        Collect();

        for (var press = 0; press < 3; press++)
        {
            Step(18);
            Click(Button.Node);
        }

        GoOnUntil(() => Screen.close_button.Interactable);
        Assert.Equal((PriceInGold, 1), (SaveManager.player_gold, NumOpened));
    }

    [Fact]
    public void A_case_that_comes_while_another_is_being_sold_waits_until_that_one_is_open()
    {
        OpenShopWith(gold: PriceInGold);
        Give(account => account.Items.Add(MegaCase));

        Click(Button.Node);
        Collect();
        GoOnUntil(() => Screen.close_button.Interactable);
        Click(Screen.close_button.Node);

        WaitUntil(() => CanBuy && Screen.title.Text == "Mega case");
        Assert.Equal(1, NumOpened);
    }

    [Fact]
    public void Whoever_leaves_while_the_case_comes_buys_nothing_in_the_dark()
    {
        OpenShopWith(gold: PriceInGold);
        Press(Key.Escape);
        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        LOOTBOX_OPEN.confirm_purchase(new ContentRef<ListingContent>("listings.premium_case_gold"));
        WaitUntil(() => CanBuy);
        Assert.Equal(MENU_SCREEN_WITH_OUR_BUTTONS.STATE.APPEARING, Screen.current_state);

        Host.Raise(new KeyPressed(Key.Escape));
        Step();
        while (Screen.Node.IsActive)
            Click(Button.Node);

        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.Equal(PriceInGold, SaveManager.player_gold);
    }

    [Fact]
    public void Who_hears_too_late_that_a_purchase_failed_cannot_leave_the_case_that_came_all_the_same()
    {
        OpenShopWith(gold: PriceInGold);
        Click(Button.Node);
        WaitUntil(() => !Button.Node.IsActive);

        Button.failed_callback!();

        Assert.False(Screen.close_button.Interactable);
        Collect();
        GoOnUntil(() => CanBuy && Screen.close_button.Interactable);
    }

    [Fact]
    public void Who_has_too_little_pays_nothing_and_can_leave()
    {
        OpenShopWith(gold: PriceInGold - 1);

        Click(Button.Node);
        WaitUntil(() => KELVO_SHOP_MORE_POPUP.is_showing);
        Step(30);
        Menus.shop_more_popup.obj.close_button_pressed();
        WaitUntil(() => !KELVO_SHOP_MORE_POPUP.is_showing && CanBuy && Screen.close_button.Interactable);
        Click(Screen.close_button.Node);

        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.Equal((PriceInGold - 1, 0), (SaveManager.player_gold, NumOpened));
    }

    [Fact]
    public void Before_gold_takes_the_place_of_coins_the_player_is_asked()
    {
        OpenShopWith(gold: PriceInGold, coins: PriceInCoins, level: 3);
        PressTwice(Button.Node);
        Collect();
        GoOnUntil(() => CanBuy);

        Click(Button.Node);
        WaitUntil(() => GENERIC_POPUP.any_active_popup);
        Step(30);
        Click(Menus.generic_popup.obj.right_button!.Node);
        WaitUntil(() => CanBuy);

        Assert.Equal(1, NumOpened);
        Assert.True(SaveManager.player_gold >= PriceInGold);
    }

    [Fact]
    public void After_the_last_coins_have_been_spent_on_a_case_a_case_that_was_won_can_be_opened()
    {
        OpenShopWith(NewcomersGold, coins: PriceInCoins);
        Click(Button.Node);
        Collect();
        GoOnUntil(() => MENUS_SCENE.current_state != MENUS_SCENE.STATE.LOOTBOX_OPEN);

        Give(account => account.Items.Add(MegaCase));
        GoOnUntil(() => CanBuy && Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Click(Button.Node);
        Collect();
    }

    [Fact]
    public void A_case_that_the_service_refuses_to_open_stays_closed()
    {
        OpenMenusAsOldHand();
        Backend.FixedReplies["open_lootbox"] = WireJson.Write(new LOOTBOX_RESPONSE { rewards = [new(), new(), new()] });
        Give(account => account.Items.Add(PremiumCase));
        WaitUntil(() => CanBuy && Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

        Click(Button.Node);
        WaitUntil(() => !CanBuy);
        WaitUntil(() => CanBuy);
        Assert.False(Screen.collect_button.Node.ActiveSelf);

        Backend.FixedReplies.Clear();
        Click(Button.Node);
        Collect();
        GoOnUntil(() => MENUS_SCENE.current_state != MENUS_SCENE.STATE.LOOTBOX_OPEN);
    }

    [Fact]
    public void Pieces_tell_how_many_there_are_now()
    {
        OpenMenusAsOldHand();
        Give(account => account.Items.Add(PremiumCase));
        WaitUntil(() => CanBuy && Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Click(Button.Node);
        WaitUntil(() => Screen.collect_button.Node.ActiveSelf);

        var progress = Assert.Single(Screen.reward_descriptions.Select(tile => tile.Node.GetBelow<PIECES_PROGRESS>()).OfType<PIECES_PROGRESS>());
        var pieces = BACKEND_MANAGER.get().inventory_view!.Currencies.Single(each => each.Key.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal) && each.Value > 0);
        Assert.StartsWith($"{pieces.Value} of ", progress.label.Text);
    }

    [Fact]
    public void The_best_of_a_case_comes_last()
    {
        OpenMenusAsOldHand();
        Give(account => account.Items.Add(PremiumCase));
        WaitUntil(() => CanBuy && Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Backend.FixedReplies["open_lootbox"] = WireJson.Write(new LOOTBOX_RESPONSE { rewards = [Gold(RARITY.Legendary), Gold(RARITY.Common), Gold(RARITY.Common)] });

        // The case itself can be pressed, too.
        Click(Screen.case_animator.Node);
        var seen = new List<int>();
        while (!Screen.collect_button.Node.ActiveSelf)
        {
            Step();
            seen.AddRange(Enumerable.Range(0, 3).Where(tile => !seen.Contains(tile) && Screen.reward_animators[tile].Node.Get<CanvasGroup>() is { Alpha: > 0 }));
        }

        Assert.Equal([1, 2, 0], seen);

        static REWARD Gold(RARITY rarity) => new() { currency_reward = new(CURRENCIES.GOLD_ID), amount = 10, rarity = rarity };
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void The_counter_tells_nothing_of_what_is_in_a_case_until_the_player_takes_it(int lostReplies)
    {
        OpenShopWith(gold: PriceInGold + 455);
        var seen = new List<int>();
        Click(Button.Node);
        WaitUntil(() => !Button.Node.IsActive);
        Give(account => account.Wallet.Add(CURRENCIES.GOLD_ID, 250));
        Backend.LostReplies = lostReplies;

        WaitUntil(() =>
        {
            seen.Add(ShownGold());
            return Screen.collect_button is { Node.IsActive: true, Interactable: true };
        });
        Assert.Equal(seen.OrderDescending(), seen);
        Assert.Equal(455, seen[^1]);

        Collect();
        GoOnUntil(() => CanBuy);
        Assert.Equal((455 + 250, SaveManager.player_gold), (ShownGold(), ShownGold()));

        static int ShownGold() => int.Parse(Button.gold_or_cash_cost!.amount_label.ShownText, System.Globalization.NumberStyles.AllowThousands);
    }

    [Fact]
    public void Before_a_case_is_opened_its_contents_can_be_looked_through()
    {
        OpenMenusAsOldHand();
        Give(account => account.Items.Add(PremiumCase));
        WaitUntil(() => CanBuy && Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        var popup = Menus.lootbox_info_popup.obj;

        Click(Screen.info_button.Node);
        WaitUntil(() => popup.is_popup_active && Rows().Count == 3);
        Step(30);
        Assert.Equal("1.8K - 15K", Rows()[0].frequency_tmp.ShownText);

        Click(Rows()[0].info_button!.Node);
        WaitUntil(() => Rows().Count == 4);
        Assert.Equal(["50.00%", "30.00%", "15.00%", "5.00%"], Rows().Select(row => row.frequency_tmp.ShownText));

        Click(popup.back_button.Node);
        WaitUntil(() => Rows().Count == 3);
        popup.on_back();
        WaitUntil(() => !popup.is_popup_active);
        Assert.Empty(Errors);

        List<LOOTBOX_DESCRIBE_REWARD> Rows() => [.. popup.content.Node.GetAllBelow<LOOTBOX_DESCRIBE_REWARD>()];
    }

    [Theory]
    [InlineData("premium_case_gold", 2_999, "1,000", 2, "Green", "")]
    [InlineData("premium_case_gold", 850, "175", 0, "Blue", "Nearly enough coins: 150 to go")]
    [InlineData("basic_case_coin", 0, "1,000", 0, "Blue", "")]
    public void A_case_costs_its_own_coins_as_soon_as_they_are_enough(string listing, int coins, string price, int cases, string colour, string hint)
    {
        OpenShopWith(NewcomersGold, coins, listing: listing);

        Assert.Equal((price, cases), (Button.button_label.ShownText.Split(' ')[^1], Button.get_breadcrumb_count()));
        Assert.True(Button.look!.IsIn(colour));
        Assert.Equal(hint, Screen.missing_coins_label.Text);
    }

    void OpenShopWith(int gold, int coins = 0, int level = 1, string listing = "premium_case_gold")
    {
        OpenMenusAsOldHand();
        Give(account =>
        {
            account.Wallet.Add(CURRENCIES.GOLD_ID, gold - NewcomersGold);
            account.Wallet.Add(CURRENCIES.PREMIUM_CASE_ID, coins);
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, level > 1 ? 1_160 : 0);
        });
        STORE_MANAGER.subscribe(Shop, () => { });
        WaitUntil(() => STORE_MANAGER.get_listings(Shop) != null);
        LOOTBOX_OPEN.confirm_purchase(new ContentRef<ListingContent>("listings." + listing));
        WaitUntil(() => CanBuy && Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Backend.Requests.Clear();
    }

    /// <summary>Meanwhile the player may hear that the pieces out of a case are enough for a prowler.</summary>
    void GoOnUntil(Func<bool> condition) => WaitUntil(() =>
    {
        if (Menus.prowler_ready_popup.obj.is_popup_active)
            Menus.prowler_ready_popup.obj.close_button_pressed();

        return condition();
    });

    void PressTwice(Kelvo.Engine.Node button)
    {
        Click(button);
        Click(button);
    }

    void Collect()
    {
        WaitUntil(() => Screen.collect_button is { Node.IsActive: true, Interactable: true });
        PressTwice(Screen.collect_button.Node);
        WaitUntil(() => !Screen.collect_button.Node.ActiveSelf);
    }
}
