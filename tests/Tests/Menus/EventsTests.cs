/*
 * Plays live events and milestones through the menus: preview, start, end, review, claims, ranks
 * and the links that lead there. The constructor puts the clock at noon on the Monday on which the
 * milestone for right answers begins, and the tests move it from there in whole days, minutes or
 * hours. Most of them enter through OpenAtLevel, which fills the account, and some go on with
 * OpenSteps to the list of steps. Time, experience and score should be set before opening, unless
 * the change in an open game is what is being tested.
 */
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Model.Rules;
using Kelvo.Service;
using Kelvo.Service.Rules.Events;
using static Kelvo.Game.EVENTS_BUTTON_FUNCTIONS;

namespace Kelvo.Tests.Menus;

/// <summary>The live events and milestones, from the way there to the last reward.</summary>
public class EventsTests : PlayedMenus
{
    /// <summary>
    /// Experience at which events open, and below it the larger amount at which milestones open
    /// too. At 800 the milestone button is still locked, so only plain events are listed.
    /// </summary>
    const int XpForEvents = 800;
    const int XpForMilestones = 1_640;

    /// <summary>Begins with the milestone that counts right answers.</summary>
    readonly DateTime monday;
    /// <summary>
    /// Key of the score record on the service, which ends in the number of the week. OpenAtLevel
    /// writes scores under it.
    /// </summary>
    readonly string milestone;

    public EventsTests()
    {
        // Picks the next week whose number divides by four, never the current one: week 10 gives
        // (10 / 4 + 1) * 4 = 12, and week 12 gives 16. The clock therefore only moves forward.
        var week = (ServiceClock.WeekOf(Host.Now.UtcDateTime) / 4 + 1) * 4;
        (monday, milestone) = (ServiceClock.StartOfWeek(week), $"events.milestone_answers.{week}");
        Host.Now = monday.AddHours(12);
    }

    static EVENTS Events => Menus.events.obj;

    static MILESTONE_DETAIL Steps => Menus.milestone_detail.obj;

    /// <summary>
    /// Read anew at each use, so a WaitUntil on it sees the statuses change as the clock moves.
    /// </summary>
    static IEnumerable<EVENT_STATUS> Shown => MILESTONE_MANAGER.get().calendar_events.Select(view => view.event_status);

    /// <summary>Without what the goals of the day add to it.</summary>
    static int HomeBadge =>
        Menus.bottom_bar.obj.find_button(MENUS_SCENE.STATE.MAIN_MENU)!.Node.GetBelow<HOME_BREADCRUMBS>(alsoInactive: true)!.indicator.get_count() - DAILY_GOALS_SCREEN.get_claimable_count();

    [Fact]
    public void An_event_is_announced_begins_and_ends_in_an_open_game()
    {
        // Two minutes before Wednesday, when the event that halves the price of a round begins.
        // With experience for events only, its preview is the one entry in the list.
        Host.Now = monday.AddDays(2).AddMinutes(-2);
        OpenAtLevel(XpForEvents);
        WaitUntil(() => HomeBadge == 1);
        Click(Home.events_button.Node.Find("open")!.Find("button")!);
        WaitUntil(() => Events.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.Equal([EVENT_STATUS.EVENT_PREVIEW], Shown);
        // Looking at the list is enough to clear the badge.
        Assert.Equal(0, HomeBadge);

        Click(RowButton("soon"));
        Assert.Contains("half its cash", Menus.generic_popup.obj.body_text!.Text);
        Menus.generic_popup.obj.dismiss();
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);
        // The preview promises half the price, but the divider stays 1 until the event is live.
        Assert.Equal(1, MILESTONE_MANAGER.prowle_cost_divider);

        Host.Now = monday.AddDays(2);
        WaitUntil(() => Shown.Contains(EVENT_STATUS.EVENT_LIVE));
        Step(2);
        Assert.Equal(2, MILESTONE_MANAGER.prowle_cost_divider);
        Click(RowButton("go"));
        // The button of a live event leads home and makes the button of the round it concerns
        // beckon.
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU && Home.prowle_button_animator.IsIn("Beckon", layer: 1));

        // The event lasts one day, so on Thursday the full price is back without the menus being
        // opened again.
        Host.Now = monday.AddDays(3);
        WaitUntil(() => MILESTONE_MANAGER.prowle_cost_divider == 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_was_reached_is_claimed_once_and_the_badges_vanish()
    {
        // A score of 67 reaches two of the six steps, and neither has been claimed yet.
        OpenAtLevel(XpForMilestones, score: 67);
        var (cash, gold) = (Owned(CURRENCIES.CASH_ID), Owned(CURRENCIES.GOLD_ID));
        WaitUntil(() => HomeBadge == 2);
        OpenSteps();
        Assert.Equal(("2/6", 2), (Steps.completed_value_label.Text, Steps.claim_breadcrumb.get_count()));

        Backend.LostReplies = 1;
        Click(Steps.claim_button.Node);
        // Called directly, so the second claim goes through even if the button no longer takes
        // presses. Together with the lost reply it gives the reward two chances to be paid twice.
        Steps.claim_button_pressed();
        // Both steps are claimed in one go and shown as two rewards, one of cash and one of gold.
        WaitUntil(() => Menus.purchased_popup.obj.Node.IsActive && Menus.purchased_popup.obj.reward_content.Children.Count == 2);
        Step(60);
        Menus.purchased_popup.obj.ok_button_pressed();
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);

        Assert.Equal((cash + 6_000, gold + 15), (Owned(CURRENCIES.CASH_ID), Owned(CURRENCIES.GOLD_ID)));
        Assert.Equal((1, false, true), (HomeBadge, Steps.claim_button.Node.IsActive, Steps.go_button.Node.IsActive));
        // Claimed steps no longer head the list, so it now begins with the third.
        Assert.Equal("MILESTONE 3", Steps.milestones_content_parent.Children[0].Get<MILESTONE_STEP>()!.header.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_step_that_is_reached_is_told_once_and_is_in_nobodys_way()
    {
        OpenAtLevel(XpForMilestones, score: 19);
        // The content has to be there before the listener is added and the score rises, so that
        // the game has a state to compare the new score with.
        WaitUntil(() => MILESTONE_MANAGER.get().qualified_milestone_content.Count > 0);
        var told = 0;
        MILESTONE_MANAGER.show_milestone_progress_popup_delegate.add(_ => told++);

        // Only one step lies between 19 and 53, so three changes of score may bring one message. A
        // message for each change would count to 3.
        foreach (var score in new[] { 51, 52, 53 })
            Give(account => account.Records.Get<EventScores>().Of(milestone).Score = score);

        WaitUntil(() => told == 1);
        Assert.False(F2P_POPUP.any_active_popup);
        // Long enough for a repeated message to turn up.
        Step(200);
        Assert.Equal(1, told);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_levels_that_open_events_and_milestones_may_be_reached_at_home()
    {
        OpenAtLevel(0);
        // Without the experience the press opens a popup that names the level needed, instead of
        // the list.
        Home.events_button_pressed();
        Assert.Contains("level 4", Menus.generic_popup.obj.body_text!.Text);
        Menus.generic_popup.obj.dismiss();
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);

        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpForEvents));
        WaitUntil(() => !Home.events_button.is_locked());
        Assert.True(Home.milestone_button.is_locked());

        // Add puts the amount on top of what is there, so only the missing 840 are given to reach
        // 1,640.
        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpForMilestones - XpForEvents));
        WaitUntil(() => !Home.milestone_button.is_locked() && Shown.Contains(EVENT_STATUS.EVENT_LIVE));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_milestone_that_is_over_can_be_looked_at_and_claimed_for_a_day()
    {
        // The last hour of the milestone's week. The game is opened while it runs and sees it end.
        Host.Now = monday.AddDays(7).AddHours(-1);
        OpenAtLevel(XpForMilestones, score: 30);
        Host.Now = monday.AddDays(7);
        WaitUntil(() => Shown.Contains(EVENT_STATUS.EVENT_REVIEW));
        // The new milestone comes first and the one that is over second.
        Assert.Equal([false, true], MILESTONE_MANAGER.get().qualified_milestone_content.Select(view => view.id == milestone));

        Home.events_button_pressed();
        WaitUntil(() => Events.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        // The review ends a day after the milestone, here while the list is open on the screen.
        Host.Now = monday.AddDays(8);
        WaitUntil(() => !Shown.Contains(EVENT_STATUS.EVENT_REVIEW));
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_event_may_be_listed_only_while_it_runs()
    {
        Host.Now = monday.AddDays(7).AddHours(1);
        OpenAtLevel(XpForMilestones, score: 30);
        WaitUntil(() => Shown.Contains(EVENT_STATUS.EVENT_REVIEW));

        foreach (var assets in MILESTONE_MANAGER.milestone_so.value.milestone_assets)
            assets.hide_event_if_inactive = true;

        // The flag is only read when the list is built, so an update is raised by hand. The ended
        // milestone then goes and the live one stays.
        EVENT_ITEM.event_item_update_events_delegate.raise!(true);
        Step();
        Assert.Equal([EVENT_STATUS.EVENT_LIVE], Shown);
    }

    [Fact]
    public void At_midnight_an_open_game_announces_what_comes_and_forgets_what_is_over()
    {
        // The last minute of the day of review. The score of 30 has left one reward unclaimed,
        // which is the 1 on the badge.
        Host.Now = monday.AddDays(8).AddMinutes(-1);
        OpenAtLevel(XpForMilestones, score: 30);
        WaitUntil(() => Home.milestone_button.Node.GetBelow<MILESTONES_BUTTON_FUNCTIONS>(alsoInactive: true)!.breadcrumbs.get_count() == 1);

        Host.Now = monday.AddDays(8);
        WaitUntil(() => Shown.Contains(EVENT_STATUS.EVENT_PREVIEW));
        // With the review over the reward can no longer be claimed, so the badge must not go on
        // pointing to it.
        Assert.Equal(0, Home.milestone_button.Node.GetBelow<MILESTONES_BUTTON_FUNCTIONS>(alsoInactive: true)!.breadcrumbs.get_count());
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_way_back_from_the_steps_leads_to_the_same_milestone()
    {
        // An hour into the following week there are two cards: the milestone that runs and the one
        // that is over.
        Host.Now = monday.AddDays(7).AddHours(1);
        OpenAtLevel(XpForMilestones, score: 30);
        Home.show_milestone_button_pressed();
        var cards = Menus.milestone_groups.obj;
        WaitUntil(() => cards.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.Equal(2, cards.page_dots.otherPageInstances.Count(dot => dot.ActiveSelf));
        // The second card is chosen because a way back that forgot the page would end on the
        // first, and page 0 would prove nothing.
        cards.ui_pages.SetScrollPos(1);
        Step(2);
        Assert.Equal(1, cards.page_dots.CurrentPos);
        Click(cards.milestone_pages[1].Node.Find("go")!);
        WaitUntil(() => Steps.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Press(Key.Escape);
        WaitUntil(() => cards.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.Equal(1, cards.ui_pages.curPage);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Each_milestone_has_its_own_card_however_many_there_are()
    {
        Host.Now = monday.AddDays(7).AddHours(1);
        OpenAtLevel(XpForMilestones);
        Home.show_milestone_button_pressed();
        var cards = Menus.milestone_groups.obj;
        WaitUntil(() => cards.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        var (milestones, first) = (MILESTONE_MANAGER.get().qualified_milestone_content, cards.milestone_pages[0]);

        // One gets a look of its own, and there are more than there were places for.
        MILESTONE_MANAGER.get_assets(milestones[1]).page_prefab = World.Files.Create("MilestoneCard").Get<MILESTONE_PAGE>();
        // Two milestones become five, some of them listed twice, so cards cannot be told apart by
        // their milestone alone.
        milestones.AddRange([milestones[0], milestones[1], milestones[0]]);
        cards.ui_pages.SetScrollPos(1);
        MILESTONE_MANAGER.milestone_manager_content_updated_delegate.raise!(true);
        // The update must add cards up to five, stay on page 1 and keep the first card as the same
        // object instead of building it again.
        Assert.Equal((5, 1, first), (cards.milestone_pages.Count, cards.ui_pages.curPage, cards.milestone_pages[0]));

        var middle = cards.milestone_pages[1].Placement.ScenePosition;
        cards.ui_pages.SetScrollPos(4);
        // When scrolled to, the fifth card must stand exactly where the second one stood, which
        // holds only if added cards keep the same spacing.
        Assert.Equal(middle, cards.milestone_pages[4].Placement.ScenePosition);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_event_without_looks_of_its_own_has_those_of_all()
    {
        OpenAtLevel(XpForMilestones);
        // Takes away everything the event has of its own. A null prefab, material or icon and a
        // default colour count as not set, and get_look then answers with the value from
        // default_assets.
        var (table, key) = (MILESTONE_MANAGER.milestone_so.value, "MILESTONE_ANSWERS");
        var assets = table.get_assets(key);
        (assets.event_visual_prefab, assets.header_variant_prefab, assets.footer_variant_prefab) = (null, null, null);
        (assets.event_header_material, assets.event_header_info_icon, assets.about_glow_colour) = (null, null, default);
        Assert.Equal(table.default_assets.about_glow_colour, table.get_look(key, look => look.about_glow_colour));

        Home.events_button_pressed();
        WaitUntil(() => Events.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.Equal(table.default_assets.event_header_material, Events.content_parent.Children[0].Get<EVENT_ITEM>()!.title_text.Style);

        Press(Key.Escape);
        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        OpenSteps();
        // The header still gets the event's own words, although its prefab is now the shared one.
        Assert.Equal("Right answers win prizes", Steps.header.GetBelow<MILESTONE_DETAIL_HEADER>()!.subtitle_label.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_event_that_ranks_its_players_shows_their_prizes_and_the_board()
    {
        OpenAtLevel(XpForMilestones, score: 67);
        var assets = MILESTONE_MANAGER.milestone_so.value.get_assets("MILESTONE_ANSWERS");
        assets.can_show_rankings = true;
        // Ranks 1 to 100 have scores from 999 down to 900. The player is at 312, so the row can
        // only come from the second list, the one around the player.
        Backend.FixedReplies["milestone_leaderboard"] = WireJson.Write(new MILESTONE_LEADERBOARD_RESPONSE
        {
            top_100_rankings = [.. Enumerable.Range(1, 100).Select(rank => new LEADERBOARD_SERVER_ENTRY { user_id = rank, rank = rank, score = 1_000 - rank, tier = 1 })],
            find_me_rankings = [new() { user_id = 7, rank = 311 }, new() { user_id = BACKEND_MANAGER.get().get_user_id()!.Value, rank = 312, score = 67 }],
        });
        Home.show_milestone_button_pressed();
        WaitUntil(() => Menus.milestone_groups.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        var view = MILESTONE_MANAGER.get().qualified_milestone_content[0];
        // The prizes are put straight into the view that the menus hold, so this has to happen
        // before the screen of steps is opened from it.
        view.rankRewards.Add(new() { Min = 1, Max = 3, Currencies = [new(CURRENCIES.GOLD_ID, 50)] });
        view.rankRewards.Add(new() { Min = 4, Max = 100, Currencies = [new(CURRENCIES.CASH_ID, 500), new(CURRENCIES.GOLD_ID, 5)] });
        view.scoreRewards[3] = new() { Min = 140, Currencies = [new(CURRENCIES.GOLD_ID, 5), new(CURRENCIES.CASH_ID, 900)] };

        // Something is claimed before the board has come.
        var isBoardHeldBack = true;
        // Asked anew for each reply, because the lambda reads the variable. Setting it to false
        // below lets the board through.
        Backend.IsReplyHeldBack = () => isBoardHeldBack;
        Menus.milestone_groups.obj.milestone_pages[0].go_button_pressed();
        WaitUntil(() => Steps.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        MILESTONE_MANAGER.update_event_after_claim.raise!(new EVENT_VIEW(view.event_view));
        isBoardHeldBack = false;
        Step();
        // There are three slots and two rewards, and they fill up from the end, so it is the first
        // slot that stays hidden.
        Assert.Equal([false, true, true], Steps.milestones_content_parent.Children[3].Get<MILESTONE_STEP>()!.reward_slots.Select(slot => slot.Node.ActiveSelf));

        Click(Steps.tab_buttons[(int)MILESTONE_DETAIL.TAB.RANKINGS].Node);
        Step(10);
        var prizes = Steps.ranking_content_parent.Children.Select(row => row.Get<MILESTONE_RANKING_ITEM>()!).ToArray();
        Assert.Equal(["1-3", "4-100"], prizes.Select(row => row.value_label.Text));
        Assert.Equal([false, true, true], prizes[1].reward_slots.Select(slot => slot.Node.ActiveSelf));

        Click(Steps.tab_buttons[(int)MILESTONE_DETAIL.TAB.LEADERBOARD].Node);
        Step(10);
        Assert.Equal("1", Steps.leaderboard.Node.GetAllBelow<LEADERBOARD_LIST_ENTRY>().First().rank_label.Text);
        Click(Steps.find_me_button.Node);
        Step(10);
        // Rank 312 is not among the first hundred, so the press must have changed the list to the
        // ranks around the player.
        Assert.Contains("312", Steps.leaderboard.Node.GetAllBelow<LEADERBOARD_LIST_ENTRY>().Select(row => row.rank_label.Text));

        Click(Steps.tab_buttons[(int)MILESTONE_DETAIL.TAB.MILESTONES].Node);
        Step(10);
        var reached = Steps.milestones_content_parent.Children[0].Get<MILESTONE_STEP>()!;
        // The score of 67 is past the first step and nothing was claimed, so the step stands ready
        // with a full bar.
        Assert.True(reached.animator.IsIn("Ready") && reached.progress_bar.fill_bar_animator.IsIn("Max"));

        // Where the board is a secret, so is the player's rank.
        (assets.can_show_rankings, assets.can_show_leaderboard, assets.hide_leaderboard_if_active) = (false, true, true);
        // The flags are read when the screen is refreshed, so the event is raised again after
        // changing them. The count of completed steps then takes the place of the rank.
        MILESTONE_MANAGER.update_event_after_claim.raise!(view);
        Click(Steps.tab_buttons[(int)MILESTONE_DETAIL.TAB.RANKINGS].Node);
        Assert.Equal((true, false), (Steps.completed_label.IsActive, Steps.rank_label.IsActive));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_gallery_has_an_event_with_prizes_for_ranks_and_a_full_board()
    {
        SignIn();
        PrepareMenus();
        World.Scenes.Load("Assets/Scenes/RankedEvent");
        // The name is checked first, because Gallery() would find no gallery in the root of
        // another scene.
        WaitUntil(() => World.Scenes.Active.Name == "RankedEvent" && Gallery().finished_loading());
        var steps = Gallery().milestone_detail.obj;
        WaitUntil(() => steps.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Assert.NotEmpty(steps.ranking_content_parent.Children);

        Click(steps.tab_buttons[(int)MILESTONE_DETAIL.TAB.LEADERBOARD].Node);
        WaitUntil(() => steps.find_me_button.IsActiveAndEnabled);
        Click(steps.find_me_button.Node);
        Step(10);
        Assert.Contains(steps.rank_value_label.Text, steps.leaderboard.Node.GetAllBelow<LEADERBOARD_LIST_ENTRY>().Select(row => row.rank_label.Text));

        Click(steps.top100_button.Node);
        Step(10);
        Assert.Equal("1", steps.leaderboard.Node.GetAllBelow<LEADERBOARD_LIST_ENTRY>().First().rank_label.Text);
        Assert.Empty(Errors);

        static RANKED_EVENT_GALLERY Gallery() => ENGINE.world.Scenes.Active.Roots[0].Get<RANKED_EVENT_GALLERY>()!;
    }

    [Fact]
    public void An_event_may_offer_more_tokens_where_a_prowler_has_more_stars()
    {
        OpenAtLevel(XpForMilestones);
        Give(account =>
        {
            // The second prowler, with two stars. OpenAtLevel has already given one with a single
            // star.
            var prowler = account.Items.Add("items.prowlers.Vorrak");
            prowler.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
            prowler.Set(PROWLER_CONTENT.STARS_KEY, 2);
        });
        var calendar = Finish(new KelvoMicroserviceClient().milestone_calendar());
        // Seven stars are out of reach, which leaves 4 and 3 tokens, and the larger counts. The
        // best offer stands in the middle and asks for fewer stars than the last, so neither the
        // order nor the highest demand may decide.
        calendar.running_events[0].currentPhase!.Rules.AddRange([Offer(minStars: 7, tokens: 9), Offer(minStars: 1, tokens: 4), Offer(minStars: 2, tokens: 3)]);
        Backend.FixedReplies["milestone_calendar"] = WireJson.Write(calendar);

        // Fetches the calendar again, as the one loaded at the opening lacks these offers.
        Finish(MILESTONE_MANAGER.get().force_get_latest_milestone_events_async());
        Step(10);

        Assert.Equal(4, MILESTONE_MANAGER.get().milestone_extra_offer_max_amount);
        Assert.Empty(Errors);

        static EventRule Offer(int minStars, int tokens) =>
            new($$"""{"type":"EXTRA_OFFER","currency":"event_token.pellomir","prowler_min_stars":{{minStars}},"token_freq":[[{{tokens}},100]]}""", "1");
    }

    [Fact]
    public void An_address_leads_to_the_events_and_another_one_to_the_pass()
    {
        // The address arrives before anybody has signed in, so it must be kept until the menus are
        // loaded and then lead to the events. Further down the same address comes while the menus
        // are already open.
        FIRST_START.on_deep_link_activated("kelvo://event");
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except();
        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpForEvents));
        PrepareMenus();
        LoadMenus();
        Assert.Equal((MENUS_SCENE.STATE.EVENTS, ""), (MENUS_SCENE.current_state, FIRST_START.deep_link.value));

        GoHome();
        FIRST_START.on_deep_link_activated("kelvo://event");
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.EVENTS);

        GoHome();
        FIRST_START.on_deep_link_activated("kelvo://travel_pass");
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.DAILY_GOALS);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Rounds to the nearest hundredth but stays at 99 until the goal is reached: 98.5 becomes 99,
    /// 98.4 becomes 98, and 99.5 is held at 99 instead of becoming 100. More than the objective is
    /// still 100%, and an objective of 0 gives 0% without a division.
    /// </summary>
    [Theory]
    [InlineData(995, 1_000, "99%")]
    [InlineData(985, 1_000, "99%")]
    [InlineData(984, 1_000, "98%")]
    [InlineData(1_500, 1_000, "100%")]
    [InlineData(5, 0, "0%")]
    public void The_last_hundredth_is_not_told_as_all(long progress, long objective, string text) =>
        Assert.Equal(text, MILESTONE_PAGE.to_string_as_percentage(progress, objective));

    /// <summary>
    /// Looks only at the first row of the list, so the event in question has to be at the top.
    /// </summary>
    static Node RowButton(string name) => Events.content_parent.Children[0].Find(name)!;

    static long Owned(string currency) => BACKEND_MANAGER.get().get_currency_amount(currency);

    /// <summary>
    /// Gives the experience and one prowler with one star while the menus are being opened. A score
    /// of 0 writes nothing, so the account then has no score set from here.
    /// </summary>
    void OpenAtLevel(int xp, int score = 0) => OpenMenusAsOldHand(() => Give(account =>
    {
        account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, xp);
        var prowler = account.Items.Add("items.prowlers.Drusk");
        prowler.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
        prowler.Set(PROWLER_CONTENT.STARS_KEY, 1);

        if (score > 0)
            account.Records.Get<EventScores>().Of(milestone).Score = score;
    }));

    /// <summary>
    /// Goes from home over the cards to the steps of the first card, which is the running
    /// milestone, and waits for each screen to come to rest before the next press.
    /// </summary>
    void OpenSteps()
    {
        Home.show_milestone_button_pressed();
        WaitUntil(() => Menus.milestone_groups.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Click(Menus.milestone_groups.obj.milestone_pages[0].Node.Find("go")!);
        WaitUntil(() => Steps.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }
}
