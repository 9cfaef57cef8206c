/*
 * Checks what the home screen brings up by itself on a visit: a waiting case, the next unseen
 * lesson, the count on the home tab, or a failed save. Most tests mark all lessons as seen except
 * those under test, shape the account, and open the menus or go home again, since a visit is what
 * triggers the next step. The set of unseen lessons and the account have to be ready before that
 * visit. The results are read from the tutorial manager, the current menu state and the record of
 * seen lessons.
 */
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

/// <summary>What meets the player at home, one thing for each visit.</summary>
public class HomeStepsTests : PlayedMenus
{
    /// <summary>Else the case would come over the place to which the lesson leads.</summary>
    [Fact]
    public void A_case_that_waits_is_opened_before_anything_is_explained()
    {
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT32_DAILY_GOALS_BUTTON, TUTORIAL_ID.TUT33_DAILY_GOALS);
        Give(account => account.Items.Add("items.describable_items.lootboxes.basic_case"));
        OpenSignedIn();
        WaitUntil(() =>
        {
            // Checked at every look while waiting, so that a lesson which shows up briefly before
            // the case fails the test too.
            Assert.False(TUTORIAL_MANAGER.any_active_popup);
            return Menus.lootbox_open.obj.Node.IsActive;
        });
    }

    [Fact]
    public void Each_visit_brings_the_next_lesson_until_all_have_been_given_once()
    {
        var lessons = new[] { TUTORIAL_ID.TUT8_THE_PROWLE, TUTORIAL_ID.TUT70_WAYS_TO_PLAY, TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER };
        // TUT68 stays unseen as well, because TUT67 is left out for a player who has already been
        // through TUT68.
        OpenMenusWithProwler([.. lessons, TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME]);

        foreach (var lesson in lessons)
        {
            WaitUntil(() => TUTORIAL_MANAGER.any_active_popup);
            var popup = Home.Node.GetAllBelow<TUTORIAL_POPUP>().Single();
            Assert.Equal(lesson, (TUTORIAL_ID)popup.tutorial_id);
            // Closing the popup is not enough to get the next lesson; it takes the new visit that
            // follows.
            popup.hide_popup_immediately();
            GoHome();
        }

        // A quiet stretch after the last visit shows that no lesson comes a second time.
        Step(60);
        Assert.False(TUTORIAL_MANAGER.any_active_popup);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_goes_another_way_than_a_lesson_gets_there_with_one_press_and_is_not_told_again()
    {
        OpenMenusWithProwler(TUTORIAL_ID.TUT70_WAYS_TO_PLAY);
        WaitUntil(() => TUTORIAL_MANAGER.any_active_popup);
        Step(60);

        // This single click must both end the lesson and lead to the shop, so there is no second
        // click to help it.
        Click(Menus.bottom_bar.obj.Node.Find("shop")!);
        Step(60);

        Assert.Equal((MENUS_SCENE.STATE.SHOP, false), (MENUS_SCENE.current_state, TUTORIAL_MANAGER.any_active_popup));
        Assert.True(TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT70_WAYS_TO_PLAY));
    }

    [Fact]
    public void Nobody_is_told_of_what_they_have_found_and_tried()
    {
        // TUT32 is unseen, but OpenMenusWithProwler has marked the full house as claimed. TUT67 is
        // unseen, but TUT68 counts as seen. Both lessons are therefore pointless and must be
        // skipped.
        OpenMenusWithProwler(TUTORIAL_ID.TUT32_DAILY_GOALS_BUTTON, TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER);

        Step(60);

        Assert.False(TUTORIAL_MANAGER.any_active_popup);
    }

    /// <summary>Else each round would be played as the first one, with push-backs for nothing.</summary>
    [Theory]
    [InlineData(true, 1, true)]
    [InlineData(true, 0, false)]
    [InlineData(false, 1, false)]
    public void The_first_steps_are_over_with_a_won_round_and_a_second_prowler(bool hasSecondProwler, int won, bool areOver)
    {
        // The account already holds one prowler after this, so the one added below is the second.
        OpenMenusWithProwler(TUTORIAL_ID.TUT15_ACHIEVEMENTS);
        if (hasSecondProwler)
            Give(account =>
            {
                var prowler = account.Items.Add("items.prowlers.Zesska");
                prowler.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
                prowler.Set(PROWLER_CONTENT.STARS_KEY, 1);
            });
        // With 0 nothing is added, which stands for a player who has not won yet.
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH2_WIN_PROWLES).add_progress(won);

        GoHome();
        Step(60);

        // With a second prowler and one win the lesson is ticked off without being shown. With the
        // win alone it is shown and not yet ticked off. With the second prowler alone neither
        // happens.
        Assert.Equal(areOver, TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT15_ACHIEVEMENTS));
        Assert.Equal(won > 0 && !areOver, TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT15_ACHIEVEMENTS));
    }

    /// <summary>The lesson about red stars belongs to the first of them, and can have been missed.</summary>
    [Fact]
    public void Who_has_used_their_red_stars_already_is_told_what_comes_after_them()
    {
        const int XpOfLevelForRedStars = 114_960;

        SignIn();
        // TUT62 is left unseen on purpose: its occasion has passed, and it must not hold up TUT70,
        // which comes after it.
        TUTORIAL_DATA.set_all_tutorials_shown_except(TUTORIAL_ID.TUT62_RED_STAR_PROMOTE_POPUP, TUTORIAL_ID.TUT70_WAYS_TO_PLAY);
        Give(account =>
        {
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfLevelForRedStars);
            var prowler = account.Items.Add("items.prowlers.Drusk");
            prowler.Set(PROWLER_CONTENT.LEVEL_KEY, 1);
            prowler.Set(PROWLER_CONTENT.STARS_KEY, 1);
            // Both red star values are 1, so no red star is left to be filled and nothing remains
            // for TUT62 to explain.
            prowler.Set(PROWLER_CONTENT.EMPTY_RED_STARS_KEY, 1);
            prowler.Set(PROWLER_CONTENT.RED_STARS_KEY, 1);
        });
        OpenSignedIn();

        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT70_WAYS_TO_PLAY));
    }

    [Fact]
    public void Who_has_tried_another_stake_can_start_the_round_with_it()
    {
        OpenMenusWithProwler(TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER, TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME);
        WaitUntil(() => TUTORIAL_MANAGER.any_active_popup);
        Step(60);
        // Picks another stake while the lesson about it is open. TUT68 is still unseen and must
        // not swallow the press on the round button that follows.
        Click(Home.individual_prowle_button.optional_child_cost_button!.energy_multiplier_displays[0].Node);
        Step(60);
        Click(Home.individual_prowle_button.Node);
        WaitUntil(() => Round != "");
        // The cost is 6,000, twice 3,000, so the round has really started with the picked stake.
        Assert.Equal(2 * 3_000, GAMEPLAY_DATA.get().game_cost);
    }

    [Fact]
    public void Who_has_tried_another_stake_and_leaves_takes_no_lesson_along()
    {
        OpenMenusWithProwler(TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER, TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME);
        WaitUntil(() => TUTORIAL_MANAGER.any_active_popup);
        Step(60);
        Click(Home.individual_prowle_button.optional_child_cost_button!.energy_multiplier_displays[0].Node);
        Step(60);

        Click(Menus.bottom_bar.obj.Node.Find("shop")!);
        Step(60);

        // The pick makes TUT68 due, but it belongs to the home screen and must not be open over
        // the shop.
        Assert.Equal((MENUS_SCENE.STATE.SHOP, false), (MENUS_SCENE.current_state, TUTORIAL_MANAGER.any_active_popup));
    }

    [Fact]
    public void The_tab_of_the_home_screen_tells_how_much_new_there_is()
    {
        OpenMenusAsOldHand();
        var badge = Menus.bottom_bar.obj.Node.GetBelow<HOME_BREADCRUMBS>()!.indicator;
        var goals = ACHIEVEMENT_MANAGER.get();

        // The energy of the morning waits.
        Assert.Equal("1", badge.text!.Text);
        // One goal reached adds 1 to the waiting energy, then come 3 events and 1 milestone: 1 + 1
        // + 3 + 1 = 6.
        goals.get_achievement(ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY).increment_progress();
        HOME_BREADCRUMBS.set_events_indicator(3);
        HOME_BREADCRUMBS.set_milestones_indicator(1);
        Assert.Equal(("6", true), (badge.text!.Text, badge.Node.IsActive));

        // Also for a bar that was away meanwhile.
        Menus.bottom_bar.obj.Node.SetActive(false);
        // The setter replaces the old number and does not add to it: 1 + 1 + 3 + 2 = 7. The bar is
        // switched off at this moment, so it has to catch up when it returns.
        HOME_BREADCRUMBS.set_milestones_indicator(2);
        Menus.bottom_bar.obj.Node.SetActive(true);
        Assert.Equal(7, badge.get_count());

        HOME_BREADCRUMBS.set_events_indicator(0);
        HOME_BREADCRUMBS.set_milestones_indicator(0);
        // With events and milestones at 0, the two rewards still count 2. Claiming both brings the
        // badge to 0, where it hides instead of showing a zero.
        goals.get_achievement(ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY).on_reward_claimed();
        goals.get_achievement(ACHIEVEMENT_ID.ENERGY1_TIMED_REWARD).on_reward_claimed();
        Assert.False(badge.Node.IsActive);
    }

    [Fact]
    public void Who_has_no_room_left_on_the_disk_is_told_at_home_until_there_is_some()
    {
        var told = new List<string>();
        // Stands in for the player: it notes the title and answers at once, so that the game is
        // not left waiting for a reply.
        CALL_FAILURE.tell_delegate.add((title, _, _, answered) =>
        {
            told.Add(title);
            answered();
        });
        OpenMenusAsOldHand();
        // Both ways of saving fail alike, so the change of name below cannot reach the backend by
        // either of them.
        var full = new BackendException(507, BackendException.CannotSave, "");
        foreach (var save in new[] { nameof(KelvoMicroserviceClient.update_user_data_1_4_0), nameof(KelvoMicroserviceClient.store_user_data_1_4_0) })
            Backend.Faults[save] = full;

        PLAYER_STATS_POPUP.save_changed_name("Ada");
        Step(60);
        GoHome();
        Assert.Equal(["No room left"], told);

        // From here on saving works again. The unsaved name must go out by itself, with nothing
        // more said about it.
        Backend.Faults.Clear();
        Step(600);
        GoHome();
        Assert.Single(told);
        Assert.False(SaveManager.have_pending_user_data_to_send());
    }

    /// <summary>
    /// Opens home for a player with one prowler, for whom just the given lessons are unseen. The
    /// full house is marked as claimed so that the daily goals do not push in. Going home comes
    /// last, because the visit has to find the prowler already there.
    /// </summary>
    void OpenMenusWithProwler(params TUTORIAL_ID[] lessons)
    {
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except(lessons);
        DAILY_GOALS_SCREEN.have_claimed_full_house.value = true;
        PrepareMenus();
        Finish(SingleScene.GetProwler());
        GoHome();
    }
}
