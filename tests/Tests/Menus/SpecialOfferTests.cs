/*
 * Plays the offers against a clock that the tests move: their rotation in the shop, their end, a
 * purchase up to the opened case, and the button on the home screen. OpenOnFirstDay puts the clock
 * at the start of a rotation and fills the wallet before the menus open; only the newcomer's test
 * sets up its own start. WaitUntil waits for a state of the game, while Step lets a fixed number
 * of steps pass.
 */
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Service.Rules.Rounds;
using static Kelvo.Game.MENUS_SCENE;

namespace Kelvo.Tests.Menus;

/// <summary>Offers come and go, each is bought once, and what came with it is shown when its case has been opened.</summary>
public class SpecialOfferTests : PlayedMenus
{
    const int PriceOfMegaOffer = 500;
    /// <summary>
    /// Counted as already in the wallet: OpenOnFirstDay adds only 500 - 100 = 400 gold to reach the
    /// price.
    /// </summary>
    const int NewcomersGold = 100;

    /// <summary>
    /// The order is that of the rotation. With two days for each offer, the length also gives the
    /// round of 10 days in OpenOnFirstDay.
    /// </summary>
    static readonly string[] inTurn = ["offer_mega", "offer_pushbacks", "offer_pellomir", "offer_energy", "offer_high_roller"];

    static SPECIAL_OFFER_POPUP Offer => Menus.special_offer_popup.obj;

    static LOOTBOX_OPEN CaseScreen => Menus.lootbox_open.obj;

    static Kelvo.Engine.Node OfferButton => Home.special_offer_button_functions.button;

    /// <summary>
    /// Rows without an offer tile or a listing give null, which OfType drops, so a shop without
    /// offers gives an empty sequence.
    /// </summary>
    IEnumerable<string> Offers => Menus.shop_menu.obj.tabs[0].content.Children
        .Select(row => row.Get<SHOP_TILE_SPECIAL>()?.get_listing()?.listing?.Id).OfType<string>();

    [Fact]
    public void For_twelve_days_another_offer_stands_in_the_shop_every_other_day()
    {
        OpenOnFirstDay();
        Click(Menus.bottom_bar.obj.find_button(STATE.SHOP)!.Node);

        for (var day = 0; day < 12; day++)
        {
            // Days 0 and 1 give index 0, days 8 and 9 index 4, and days 10 and 11 index 0 again,
            // so the restart is tested too.
            WaitUntil(() => Offers.SequenceEqual(["listings." + inTurn[day / 2 % inTurn.Length]]));
            Host.Now += TimeSpan.FromDays(1);
        }

        Assert.Empty(Errors);
    }

    /// <summary>It has hours of its own, so nothing else happens at that moment.</summary>
    [Fact]
    public void A_newcomers_offer_is_gone_as_soon_as_its_time_is_over()
    {
        // An offer that lasts 72 hours has 12.5 seconds left from here: time to open the shop and
        // see it before it goes.
        OpenMenusAsOldHand(() => Give(account => account.Records.Get<Finals>().FirstStarted = Host.Now.UtcDateTime.AddHours(-72).AddSeconds(12.5)));
        Click(Menus.bottom_bar.obj.find_button(STATE.SHOP)!.Node);
        WaitUntil(() => Offers.SequenceEqual(["listings.offer_starter"]));
        WaitUntil(() => !Offers.Any());
    }

    [Fact]
    public void An_offer_does_not_stay_before_the_player_when_its_time_is_over()
    {
        OpenOnFirstDay(finalsPlayed: 1);
        WaitUntil(() => Offer.is_popup_active);
        // Two days are one whole turn, so the next offer is due and the one on display has ended.
        Host.Now += TimeSpan.FromDays(2);
        WaitUntil(() => !Offer.is_popup_active);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void An_offer_comes_to_who_knows_the_daily_goals_and_is_bought_once(int lostReplies)
    {
        OpenOnFirstDay(finalsPlayed: 1);
        WaitUntil(() => Offer.is_popup_active);
        var buy = Offer.tiles_parent.GetBelow<PURCHASE_LISTING_BUTTON>()!.button!;
        Step(60);
        Click(buy.Node);
        Step(60);
        // One click alone must not bring up a popup; it is expected only after the further clicks
        // below.
        Assert.False(GENERIC_POPUP.any_active_popup);

        Backend.LostReplies = lostReplies;
        Click(buy.Node);
        Click(buy.Node);
        WaitUntil(() => GENERIC_POPUP.any_active_popup);
        Step(60);
        Assert.Contains("Mega case", Menus.generic_popup.obj.body_text!.Text);
        Click(Menus.generic_popup.obj.left_button!.Node);

        WaitUntil(() => CaseScreen.lootbox_buy_button.Node.IsActive && CaseScreen.lootbox_buy_button.buy_button!.Interactable && CaseScreen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.False(GENERIC_POPUP.any_active_popup);
        Click(CaseScreen.lootbox_buy_button.Node);
        WaitUntil(() => CaseScreen.collect_button is { Node.IsActive: true, Interactable: true });
        Click(CaseScreen.collect_button.Node);

        WaitUntil(() =>
        {
            // This popup may come before the rewards, depending on what the case held. It is
            // closed inside the wait, which goes on until the rewards are listed.
            if (Menus.prowler_ready_popup.obj.is_popup_active)
                Menus.prowler_ready_popup.obj.close_button_pressed();

            return Menus.purchased_popup.obj.reward_content.Children.Count > 0;
        });
        Step(30);
        Assert.Equal("Mega case", Menus.purchased_popup.obj.reward_content.GetBelow<DESCRIBE>()!.name_tmp!.ShownText);
        // Distinct folds equal calls into one, so a call sent again after a lost reply does not
        // count as a second purchase, but a differing one does.
        Assert.Single(Backend.Requests.Where(call => call.Endpoint == "purchase_virtual_listing_tracked").Distinct());
        Assert.Empty(Offers);
    }

    [Fact]
    public void Home_leads_to_an_offer_as_long_as_it_is_news()
    {
        OpenOnFirstDay(finalsPlayed: 1);
        WaitUntil(() => Offer.is_popup_active);
        Step(60);
        Click(Offer.tiles_parent.GetBelow<DESCRIBABLE_INFO_BUTTON>()!.Node);
        WaitUntil(() => GENERIC_POPUP.any_active_popup);
        Step(30);
        Assert.Equal(("Mega case", "You have 0"), (Menus.describable_info_popup.obj.title_text[0].Text, Menus.describable_info_popup.obj.sub_title_text!.Text));
        Click(Menus.describable_info_popup.obj.close_button!.Node);
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);

        Click(Offer.close_button.Node);
        WaitUntil(() => !Offer.is_popup_active && OfferButton.IsActive);

        Click(OfferButton);
        WaitUntil(() => current_state == STATE.SHOP && Menus.shop_menu.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.True(Menus.shop_menu.obj.tabs[0].scroll_rect.Offset.Y > 0);

        Click(Menus.bottom_bar.obj.find_button(STATE.MAIN_MENU)!.Node);
        WaitUntil(() => current_state == STATE.MAIN_MENU && Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        // Following the button once is enough to hide it, though the offer has not been bought.
        Assert.False(OfferButton.IsActive);
    }

    /// <summary>The first of the days on which the first offer can be bought.</summary>
    void OpenOnFirstDay(int finalsPlayed = 0)
    {
        // Rounds down to a multiple of 10 days and adds a round, so the clock moves forward by 1
        // to 10 days: day 20,003 becomes 20,010.
        var days = (Host.Now.UtcDateTime.Date - DateTime.UnixEpoch).Days;
        var round = 2 * inTurn.Length;
        Host.Now = new(DateTime.UnixEpoch.AddDays(days - days % round + round).AddHours(12), TimeSpan.Zero);

        // Comes after the clock is set; tutorials, games played and wallet follow before
        // OpenSignedIn, so the menus find them in place when they open.
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except();
        Document.final_prowle_game_results_data.all_time_num_games_played = finalsPlayed;
        Give(account =>
        {
            account.Wallet.Add(CURRENCIES.GOLD_ID, PriceOfMegaOffer - NewcomersGold);
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, 20_000);
        });
        OpenSignedIn();
    }
}
