/*
 * Levels up the prowler Drusk through the real screens: its page, the levelling screen with slider
 * and buttons, and the celebration afterwards. OpenLevelling prepares an account that can pay and
 * stops at the idle levelling screen, while FollowLessonsToPrice gets there through the tutorial
 * lessons. Belongings gathers cash, prowler XP and level, so that one comparison before and after
 * tells whether something was paid. Faults are injected at the backend to show that repeated
 * presses and lost calls cannot charge twice.
 */
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Content;
using static Kelvo.Game.MENUS_SCENE;
using static Kelvo.Game.TUTORIAL_ID;

namespace Kelvo.Tests.Menus;

/// <summary>A prowler grows: one level or many at once, paid with cash and prowler XP.</summary>
public class LevellingTests : PlayedProwlers
{
    const string LevelUp = nameof(KelvoMicroserviceClient.prowler_levelup_1_0_2);

    static PROWLER_LEVELLING Screen => Menus.prowler_levelling.obj;

    /// <summary>
    /// Taken as one value, so a test can see at once that nothing has changed. Drusk has to be
    /// unlocked first, or there is no prowler to read the level from.
    /// </summary>
    static (long Cash, long Xp, int Level) Belongings =>
        (Cash, BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.PROWLER_XP_ID), PROWLER_COLLECTION_MANAGER.get().get_prowler(Drusk)!.level);

    /// <summary>
    /// A lost call never arrives, while after a lost reply the levels are already paid for. The
    /// second case is where a careless repetition would charge again.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    [InlineData(0, 2)]
    public void However_often_it_is_pressed_and_whatever_gets_lost_levels_are_paid_once_and_shown_everywhere(int lostCalls, int lostReplies)
    {
        OpenLevelling(playerLevel: 5);
        var before = Belongings;
        Click(Screen.plus_button.Node);
        Click(Screen.plus_button.Node);
        Click(Screen.plus_button.Node);
        Click(Screen.minus_button.Node);
        // Three times plus and once minus leads from level 1 to 3, so the price is that of the
        // steps 1 to 2 and 2 to 3.
        var (cashCost, xpCost) = (CostOf(1) + CostOf(2), XpOf(1) + XpOf(2));
        Assert.Equal(($"{cashCost:N0}", $"{xpCost:N0}"), (Screen.cash_cost_label.Text, Screen.xp_cost_label.Text));

        (Backend.Failures, Backend.LostReplies) = (lostCalls, lostReplies);
        Click(Screen.apply_button.Node);
        // The second press comes while the first one is under way and must have no effect.
        Click(Screen.apply_button.Node);
        WaitUntil(() => current_state == STATE.PROWLER_UNLOCK && Reveal.continue_button.Node.IsActive);
        Assert.Equal(("1", "3"), (Reveal.level.old_value.Text, Reveal.level.new_value.Text));
        Click(Reveal.continue_button.Node);
        WaitUntilIdle(Page);

        Assert.Equal((before.Cash - cashCost, before.Xp - xpCost, 3), Belongings);
        Assert.Equal("Level 3", Page.prowler_detail_level.Text);

        // The way back to the screen begins with the new level.
        Click(Page.prowler_level_button.Node);
        WaitUntilIdle(Screen);
        // The slider now begins at the new level 3 and ends at the player's level 5. As level 3 is
        // also the chosen one, there is nothing to apply.
        Assert.Equal(("3", "5", "3"), (Screen.slider_minimum_label.Text, Screen.slider_maximum_label.Text, Screen.slider_level_label.Text));
        Assert.False(Screen.apply_button.Interactable);
    }

    [Fact]
    public void A_refused_levelling_costs_nothing_and_can_be_tried_again()
    {
        OpenLevelling(playerLevel: 2);
        var before = Belongings;
        Click(Screen.plus_button.Node);
        // An answer with a code in place of a result counts as a refusal. The screen has to stay,
        // be usable again and leave the belongings as they were.
        Backend.FixedReplies[LevelUp] = """{ "code": 5 }""";
        Click(Screen.apply_button.Node);
        Step(30);
        Assert.Equal((STATE.PROWLER_LEVELLING, true, before), (current_state, Menus.interaction_is_enabled(), Belongings));

        Backend.FixedReplies.Clear();
        Click(Screen.apply_button.Node);
        WaitUntil(() => current_state == STATE.PROWLER_UNLOCK);
        Assert.Equal(2, Belongings.Level);
    }

    [Fact]
    public void The_slider_reaches_every_level_up_to_the_players_own()
    {
        OpenLevelling(playerLevel: 5);
        foreach (var level in new[] { 5, 2, 1, 4 })
        {
            // Four steps lie between levels 1 and 5, so level 2 is at .25 of the width and level 4
            // at .75. The order goes down and up again to try both directions.
            World.Click(Screen.slider.Node, share: (level - 1) / 4f);
            Assert.Equal($"{level}", Screen.slider_level_label.Text);
            // At level 1 there is nothing to take back or to pay for, and at 5 the player's own
            // level is the limit.
            Assert.Equal((level > 1, level < 5, level > 1), (Screen.minus_button.Interactable, Screen.plus_button.Interactable, Screen.apply_button.Interactable));
        }
    }

    [Fact]
    public void It_says_for_which_level_the_player_can_pay()
    {
        OpenLevelling(playerLevel: 5);

        foreach (var (levels, hint) in new[] { (0, "Level 2 costs more than you have"), (2, "You can pay for level 3"), (4, "You can pay for level 5") })
        {
            // Adds up the exact price of that many steps from level 1. Two steps pay for level 3,
            // and none gives the sum 0, for which even level 2 is too dear.
            var (cash, xp) = (Enumerable.Range(1, levels).Sum(CostOf), Enumerable.Range(1, levels).Sum(XpOf));
            ShowInventory(new() { [CURRENCIES.CASH_ID] = cash, [CURRENCIES.PROWLER_XP_ID] = xp }, []);
            Assert.Equal(hint, Screen.hint_label.Text);
        }
    }

    [Fact]
    public void Who_lacks_something_is_offered_what_is_missing_and_keeps_the_choice()
    {
        OpenLevelling(playerLevel: 5);
        Click(Screen.plus_button.Node);
        Click(Screen.plus_button.Node);

        // The first pair is short of cash as well, the second just of prowler XP. Either shortage
        // has to bring up the offer.
        foreach (var (cash, prowlerXp) in new[] { (100, 10), (1_000_000, 10) })
        {
            ShowInventory(new() { [CURRENCIES.CASH_ID] = cash, [CURRENCIES.PROWLER_XP_ID] = prowlerXp }, []);
            Click(Screen.apply_button.Node);
            WaitUntil(() => KELVO_SHOP_MORE_POPUP.is_showing);
            GetMore.close_button_pressed();
            WaitUntil(() => !KELVO_SHOP_MORE_POPUP.is_showing);
        }

        Assert.Equal(("3", true), (Screen.slider_level_label.Text, Screen.apply_button.Interactable));
        // The shortage is found before anything is sent, so the backend hears nothing of the
        // attempt.
        Assert.DoesNotContain(Backend.Requests, request => request.Endpoint == LevelUp);
    }

    [Fact]
    public void The_first_levelling_is_explained_from_home_to_its_celebration()
    {
        FollowLessonsToPrice();
        Follow(TUT28_LEVELLING_UP_PROWLER, () => Screen.apply_button.Node);
        Follow(TUT29_HIGHER_OFFERS, () => Reveal.explanation.dismiss_button!.Node);
        Follow(TUT30_CONTINUE_BUTTON, () => Reveal.continue_button.Node);
        WaitUntilIdle(Page);
        // The one step bought during the lessons is level 2, and no lesson is left open at the
        // end.
        Assert.Equal((2, false), (Belongings.Level, TUTORIAL_MANAGER.any_active_popup));
    }

    [Fact]
    public void Nobody_has_to_pay_for_a_lesson()
    {
        FollowLessonsToPrice();
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUT28_LEVELLING_UP_PROWLER));
        Step(60);
        var before = Belongings;

        // Enter must not press the button to which the lesson points, since that would spend cash.
        // Escape then leaves both the lesson and the screen.
        Press(Key.Enter);
        Press(Key.Escape);

        WaitUntilIdle(Page);
        Assert.Equal((before, false), (Belongings, TUTORIAL_MANAGER.any_active_popup));
    }

    /// <summary>
    /// The price of the step from this level to the next one, so CostOf(1) pays for level 2.
    /// </summary>
    static long CostOf(int level) => PROWLER_COLLECTION_MANAGER.get().get_cost_for_next_level(level);

    static long XpOf(int level) => PROWLER_COLLECTION_MANAGER.get().get_xp_for_next_level(level);

    /// <summary>
    /// The player's level sets the upper end of the slider, while Drusk begins at level 1.
    /// </summary>
    void OpenLevelling(int playerLevel)
    {
        OpenMenusAsOldHand();
        GiveDruskTo(playerLevel);
        OpenPage(Drusk);
        Click(Page.prowler_level_button.Node);
        WaitUntilIdle(Screen);
    }

    void FollowLessonsToPrice()
    {
        SignIn();

        // Who was led to a second prowler may level up the first one before it.
        TUTORIAL_DATA.set_all_tutorials_shown_except(
            TUT18B_TWO_STAR_PROWLER, TUT24_LEVELLING_UP, TUT25_FIRST_PROWLER, TUT26_LEVEL_UP_BUTTON, TUT27_PLUS_BUTTON, TUT28_LEVELLING_UP_PROWLER, TUT29_HIGHER_OFFERS, TUT30_CONTINUE_BUTTON);
        OpenSignedIn();
        // The prowler comes after the menus have opened, so it takes a new visit at home before
        // the first lesson can be due.
        GiveDruskTo(playerLevel: 5);
        GoHome();

        Follow(TUT24_LEVELLING_UP, () => Menus.bottom_bar.obj.Node.Find("prowlers")!);
        Follow(TUT25_FIRST_PROWLER, () => Cards.First(card => card.prowler_id == Drusk).Node);
        Follow(TUT26_LEVEL_UP_BUTTON, () => Page.prowler_level_button.Node);
        Follow(TUT27_PLUS_BUTTON, () => Screen.plus_button.Node);
    }

    /// <summary>
    /// Gives the pieces, unlocks Drusk with them, and adds plenty of cash and prowler XP. The
    /// player XP is the total for the wanted level, which suits an account that has none yet. The
    /// steps at the end let the game take in the change.
    /// </summary>
    void GiveDruskTo(int playerLevel)
    {
        Give(player =>
        {
            player.Wallet.Add(CURRENCIES.PROWLER_PIECES_PREFIX + "Drusk", 10);
            player.Wallet.Add(CURRENCIES.CASH_ID, 200_000);
            player.Wallet.Add(CURRENCIES.PROWLER_XP_ID, 20_000);
            player.Wallet.Add(CURRENCIES.PLAYER_XP_ID, STAGE_DATA.get_total_xp_earned_to_reach_level(playerLevel));
        });
        Finish(new KelvoMicroserviceClient().prowler_unlock_1_0_2(Drusk, "unlock"));
        Step(10);
    }

    /// <summary>
    /// Waits for one lesson and then presses what it points to. The target is a function because
    /// its node may not exist before the lesson is there. Presses count just while interaction is
    /// enabled, so that is waited for too.
    /// </summary>
    void Follow(TUTORIAL_ID lesson, Func<Node> target)
    {
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(lesson) && Menus.interaction_is_enabled());
        Step(30);
        Click(target());
    }
}
