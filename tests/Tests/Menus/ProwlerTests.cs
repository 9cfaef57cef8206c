/*
 * Plays the way of a prowler through the menus: collection, page, unlocking with its celebration,
 * stars, levels, and the search for missing pieces. Most tests open the menus with enough pieces
 * for Drusk, go to a page and press its rank button, whose effect depends on the prowler: it
 * unlocks, or leads to where pieces are found. The false backend can lose, refuse or hold back
 * answers, while ShowInventory changes only what the game sees. The results are read from the
 * screens, the cash and the saved document.
 */
using Kelvo.Engine.Animation;
using Kelvo.Game;
using Kelvo.Model.Content;
using static Kelvo.Game.MENUS_SCENE;

namespace Kelvo.Tests.Menus;

/// <summary>The collection, the page of a prowler and its celebration, as a player uses them.</summary>
public class ProwlerTests : PlayedProwlers
{
    const string Unlock = nameof(KelvoMicroserviceClient.prowler_unlock_1_0_2);

    // Of a newcomer's 5,000.
    const long CashAfterUnlocking = 4_000;

    /// <summary>
    /// The losses are set only once the page is open, so they strike the calls that follow the
    /// press. The two clicks on each button add an impatient player to the bad connection.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    [InlineData(0, 2)]
    public void However_often_it_is_pressed_and_whatever_gets_lost_a_prowler_is_paid_once_and_celebrated_once(int lostCalls, int lostReplies)
    {
        OpenMenusWithPieces();
        OpenPage(Drusk);
        (Backend.Failures, Backend.LostReplies) = (lostCalls, lostReplies);

        Click(Page.prowler_detail_rank_button.Node);
        Click(Page.prowler_detail_rank_button.Node);
        WaitUntil(() => current_state == STATE.PROWLER_UNLOCK && Reveal.continue_button.Node.IsActive);
        Click(Reveal.continue_button.Node);
        Click(Reveal.continue_button.Node);
        WaitUntilIdle(Home);

        // Unlocking costs 1,000, so a second payment would leave 3,000 and not 4,000.
        Assert.Equal((CashAfterUnlocking, 1), (Cash, BACKEND_MANAGER.get().get_item_count(Drusk)));
        Assert.Equal(Drusk, Assert.Single(Document.prowler_game_stats).id);

        Click(Menus.bottom_bar.obj.Node.Find("prowlers")!);
        WaitUntilIdle(Collection);
        Assert.Equal($"1/{PROWLER_CONTENT_MANAGER.get().get_all_prowler_ids().Count}", Collection.num_found_label.Text);
    }

    [Fact]
    public void The_round_against_the_first_prowler_never_looks_too_dear_for_who_can_pay()
    {
        OpenMenusWithPieces();
        OpenPage(Drusk);
        Click(Page.prowler_detail_rank_button.Node);
        WaitUntil(() => current_state == STATE.PROWLER_UNLOCK && Reveal.continue_button.Node.IsActive);
        Click(Reveal.continue_button.Node);
        // The assertion sits inside the condition, so it is checked every time the wait looks and
        // not just at the end. A button that looks too dear for a moment fails the test, too.
        WaitUntil(() =>
        {
            Assert.False(Home.prowle_button_animator.Node.IsActive && Home.prowle_button_animator.IsIn(Home.game_mode_unaffordable_trigger));
            return Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE;
        });
    }

    [Theory]
    [InlineData("items.prowlers.Brammock", STATE.SHOP, "listings.basic_case_coin")]
    [InlineData("items.prowlers.Vorrak", STATE.SHOP, "listings.vorrak_case_gold")]
    [InlineData("items.prowlers.Grindel", STATE.DAILY_GOALS, null)]
    public void Whoever_looks_for_pieces_comes_to_where_there_are_some_and_sees_which_cases_hold_them(string prowler, STATE place, string? itsCase)
    {
        OpenMenusWithPieces();
        OpenPage(prowler);
        Click(Page.prowler_detail_rank_button.Node);

        WaitUntil(() => current_state == place && Menus.interaction_is_enabled());
        Step(10);

        // Other cases may be marked as well, so the comparison is limited to these two.
        // SingleOrDefault throws if both are marked and gives null if neither is, as expected for
        // Grindel.
        string[] ofOneKind = ["listings.basic_case_coin", "listings.vorrak_case_gold"];
        var marked = Menus.shop_menu.obj.Node.GetAllBelow<SHOP_TILE_CASE>().Where(tile => tile.wanted_mark!.Node.IsActive).Select(tile => tile.get_listing()!.listing!.Id);
        Assert.Equal(itsCase, marked.Intersect(ofOneKind).SingleOrDefault());
        // The banner is switched on exactly when the player was led to the daily goals, and stays
        // off for those sent to the shop.
        Assert.Equal(place == STATE.DAILY_GOALS, Menus.daily_goals_screen.obj.full_house_banner.Node.Get<BASE_TOGGLE>()!.IsOn);
    }

    [Fact]
    public void Who_has_had_the_pieces_of_the_day_is_led_to_those_in_cases()
    {
        OpenMenusWithPieces();
        // Grindel's button leads to the daily goals as long as this one is open. It is closed
        // before the page opens, so the shop is the only place left.
        DAILY_GOALS_SCREEN.get_full_house()!.set_disabled_persistent();
        OpenPage("items.prowlers.Grindel");
        Click(Page.prowler_detail_rank_button.Node);

        WaitUntil(() => current_state == STATE.SHOP && Menus.interaction_is_enabled());
        Step(10);
        Assert.Contains(Menus.shop_menu.obj.Node.GetAllBelow<SHOP_TILE_CASE>(), tile => tile.wanted_mark!.Node.IsActive);
    }

    [Fact]
    public void A_refused_unlocking_costs_nothing_and_can_be_tried_again()
    {
        OpenMenusWithPieces();
        OpenPage(Drusk);
        Backend.FixedReplies[Unlock] = """{ "code": 4 }""";
        Click(Page.prowler_detail_rank_button.Node);
        Step(30);
        // The refusal leaves the player on the page with the buttons working, which the second
        // attempt needs.
        Assert.Equal((STATE.PROWLER_DETAIL, true), (current_state, Menus.interaction_is_enabled()));

        Backend.FixedReplies.Clear();
        Click(Page.prowler_detail_rank_button.Node);
        WaitUntil(() => current_state == STATE.PROWLER_UNLOCK);
        Assert.Equal(CashAfterUnlocking, Cash);
    }

    [Fact]
    public void An_answer_that_comes_while_the_menus_begin_anew_does_no_harm()
    {
        OpenMenusWithPieces();
        OpenPage(Drusk);
        var menus = Menus;
        // The answer is held back as long as the old menus are the current ones. LoadMenus puts
        // others in their place and thereby lets it through in the middle of the change.
        Backend.IsReplyHeldBack = () => Menus == menus;
        Click(Page.prowler_detail_rank_button.Node);
        LoadMenus();

        // The prowler still arrives, although the page that asked for it is gone.
        Assert.Equal(1, BACKEND_MANAGER.get().get_item_count(Drusk));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_is_short_of_cash_is_offered_more_and_nothing_is_asked_for()
    {
        OpenMenusWithPieces();
        // 400 is less than the 1,000 that unlocking costs; the pieces are there, so cash is all
        // that is missing.
        ShowInventory(new() { [CURRENCIES.CASH_ID] = 400 }, []);
        OpenPage(Drusk);
        // Emptied after the page has opened, so that only requests caused by the press are
        // examined.
        Backend.Requests.Clear();

        Click(Page.prowler_detail_rank_button.Node);
        WaitUntil(() => KELVO_SHOP_MORE_POPUP.is_showing);

        Assert.DoesNotContain(Backend.Requests, request => request.Endpoint == Unlock);
    }

    [Fact]
    public void Cards_stand_in_the_order_in_which_the_player_needs_them()
    {
        OpenMenusWithPieces();
        // Chosen so that the rules of the order can be told apart. Zesska has level 3 but seven
        // stars and comes before Vorrak with level 7 and four stars, so stars count before level.
        // Tazzel has the fewest stars and can lead only as the favourite.
        ShowInventory([], new() { ["Vorrak"] = (7, 4), ["Quorrel"] = (6, 3), ["Tazzel"] = (3, 1), ["Zesska"] = (3, 7) });
        OpenPage("items.prowlers.Tazzel");
        Click(Page.favourite_toggle.Node);
        Click(Menus.top_bar.obj.back_button.obj.Node);
        WaitUntilIdle(Collection);

        // The favourite comes first, then Drusk, who can be unlocked, then the owned ones by
        // stars, and at last those still missing pieces.
        Assert.Equal(["Tazzel", "Drusk", "Zesska", "Vorrak", "Quorrel", "Brammock"], Cards.Select(card => card.prowler_name.Text).Take(6));
        Assert.Equal(["Found", "Unlock", "Found", "Found", "Found", "Missing"], Cards.Select(card => card.Node.Get<Animator>()!.Current().Name).Take(6));
        Assert.Equal([true, false], Cards.Select(card => card.favourite_prowler.ActiveSelf).Take(2));
        // Of the first three, only Drusk's card offers something to do.
        Assert.Equal([false, true, false], Cards.Select(card => card.unlock_or_powerup.Node.ActiveSelf).Take(3));

        // Its favourites are the player's own, wherever the game is played.
        Assert.Equal(["items.prowlers.Tazzel"], Document.favourite_prowler_id);
    }

    [Fact]
    public void The_newest_favourite_receives_the_player_at_home()
    {
        OpenMenusWithPieces();
        // Vorrak is ahead in level and stars, so Tazzel can only be chosen for being the
        // favourite.
        ShowInventory([], new() { ["Vorrak"] = (7, 4), ["Tazzel"] = (3, 1) });
        OpenPage("items.prowlers.Tazzel");
        Click(Page.favourite_toggle.Node);
        Click(Menus.bottom_bar.obj.Node.Find("home")!);
        WaitUntilIdle(Home);

        Assert.Equal("Prowlers/tazzel/tazzel_IDLE", Home.Node.GetBelow<HOST_FACE>()!.face.Picture!.Name);
    }

    [Fact]
    public void A_favourite_is_kept_also_when_the_game_is_closed_on_its_page()
    {
        OpenMenusAsOldHand();
        OpenPage("items.prowlers.Tazzel");
        Click(Page.favourite_toggle.Node);

        // The page is never left, so the favourite has to be stored by the closing itself.
        World.Application.Close();

        Assert.Equal(["items.prowlers.Tazzel"], Document.favourite_prowler_id);
    }

    [Fact]
    public void A_new_star_shows_at_once_what_it_is_worth()
    {
        OpenMenusWithPieces();
        Finish(new KelvoMicroserviceClient().prowler_unlock_1_0_2(Drusk, "unlock"));
        // Raised by hand, so the celebration is shown without a press of the button on the page.
        PROWLER_DETAIL.prowler_detail_rank_button_delegate.raise!(Drusk, 1, 1, 2, 0, 0);
        WaitUntil(() => Reveal.skip_button.Node.IsActive && Menus.interaction_is_enabled());

        Click(Reveal.skip_button.Node);

        // Checked without waiting: skipping has to bring the button and the final figures in the
        // same moment.
        Assert.True(Reveal.continue_button.Node.IsActive);
        Assert.Equal(("100", "127"), (Reveal.power.old_value.Text, Reveal.power.new_value.Text));
        Assert.NotEqual(Reveal.high_offer.old_value.Text, Reveal.high_offer.new_value.Text);
    }

    [Fact]
    public void The_lesson_about_stars_leads_from_the_card_to_the_button()
    {
        SignIn();
        // Stands between signing in and opening the menus, so that they start with just these two
        // lessons due.
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT46_PROWLER_THAT_CAN_BE_RANKED_UP, TUTORIAL_ID.TUT47_RANK_UP);
        OpenSignedIn();
        // Ten pieces are enough to unlock Drusk; the others are there for the next star, without
        // which the lesson would have no cause.
        Give(player => player.Wallet.Add(CURRENCIES.PROWLER_PIECES_PREFIX + "Drusk", 30));
        Finish(new KelvoMicroserviceClient().prowler_unlock_1_0_2(Drusk, "unlock"));
        Click(Menus.bottom_bar.obj.Node.Find("prowlers")!);
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT46_PROWLER_THAT_CAN_BE_RANKED_UP));

        Click(Cards.First(card => card.prowler_id == Drusk).Node);
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT47_RANK_UP));
        Click(Page.prowler_detail_rank_button.Node);
        WaitUntil(() => current_state == STATE.PROWLER_UNLOCK);
        Assert.False(TUTORIAL_MANAGER.any_active_popup);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_used_a_red_star_is_shown_once_where_others_are(bool wantsToSee)
    {
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT65_RED_STAR_SHOP);
        OpenSignedIn();
        // Only the game's view is changed; Drusk appears with level 1 and seven stars, and opening
        // the page brings up the popup.
        ShowInventory([], new() { ["Drusk"] = (1, 7) });
        OpenPage(Drusk);
        var popup = Menus.red_star_case_popup.obj;
        WaitUntil(() => popup.IsActiveAndEnabled);

        Click(popup.Node.Find("panel")!.Find(wantsToSee ? "ok" : "cancel")!);
        // Who agrees is led to the lesson and has to press the shop button to finish it; for who
        // declines it counts as seen without that.
        if (wantsToSee)
        {
            WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT65_RED_STAR_SHOP));
            Step(30);
            Click(Menus.bottom_bar.obj.Node.Find("shop")!);
        }

        WaitUntil(() => TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT65_RED_STAR_SHOP));
    }

    /// <summary>
    /// The result is the level that can be reached, not the number of steps: with a player on level
    /// 5, a prowler on level 3 gives 5. Zero means there is nothing to raise, as on level 5
    /// already, or on level 1 with a player who has no experience.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 5)]
    [InlineData(5, 0)]
    public void A_prowler_can_be_raised_to_the_level_of_its_player(int level, int expected)
    {
        OpenMenusWithPieces();
        ShowInventory(new() { [CURRENCIES.PLAYER_XP_ID] = level == 1 ? 0 : STAGE_DATA.get_total_xp_earned_to_reach_level(5) }, new() { ["Vorrak"] = (level, 4) });

        Assert.Equal(expected, PROWLER_LEVELLING.get_can_level_up("items.prowlers.Vorrak"));
        // Drusk has pieces but is not owned, and so cannot be raised at all.
        Assert.Equal(0, PROWLER_LEVELLING.get_can_level_up(Drusk));
    }
}
