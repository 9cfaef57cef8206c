/*
 * Plays the season pass from the goals screen to claimed and bought rewards. OpenPass puts XP,
 * gold and tokens on the account, opens the menus and clicks through to the pass; the tests then
 * compare slot states, balances and badge counts. A level takes 100 tokens and the first needs
 * none, so 250 tokens mean level 3 with 50 left over. SlotOf and LookOf read the slots on the
 * screen, while Badge and Owned ask the client's managers.
 */
using Kelvo.Game;
using Kelvo.Model.Content;
using static Kelvo.Game.BATTLE_PASS_REWARD_SLOT.STATE;

namespace Kelvo.Tests.Menus;

/// <summary>The season pass, from the way there to its last reward.</summary>
public class PassTests : PlayedMenus
{
    const int XpForLevel7 = 2_210;
    const int PremiumPrice = 1_500;

    static BATTLE_PASS_MENU Pass => Menus.battle_pass_menu.obj;

    static PREMIUM_BATTLE_PASS_POPUP Premium => Menus.premium_battle_pass_popup.obj;

    static BASE_BUTTON Buy => Premium.buy_button.button!;

    static int Badge => BATTLE_PASS_MANAGER.get().get_num_claimable_rewards(BATTLE_PASS_MANAGER.get().get_total_token_count());

    [Fact]
    public void Every_reward_that_is_reached_can_be_claimed_once_and_the_badges_count_what_is_left()
    {
        OpenPass(tokens: 250);
        Assert.Equal([CLAIMABLE, CLAIMABLE, CLAIMABLE, UNLOCKED], LookOf(premium: false));
        // Without the premium pass its row stays closed, but the three reached levels are told
        // apart from the fourth, which is not reached.
        Assert.Equal([LOCKED_EARNED, LOCKED_EARNED, LOCKED_EARNED, LOCKED], LookOf(premium: true));
        Assert.Equal(3, Pass.free_claim_button_indicator.get_count());
        var (cash, gold) = (Owned(CURRENCIES.CASH_ID), Owned(CURRENCIES.GOLD_ID));

        // Replies get lost, yet the claim must go through, pay once and leave no error.
        Backend.LostReplies = 2;
        Click(SlotOf(level: 1, premium: false).claim_button);
        // This click comes while the first claim is still under way and must have no effect: one
        // reward is paid, two stay claimable.
        Click(SlotOf(level: 2, premium: false).claim_button);
        WaitUntil(() => SlotOf(level: 1, premium: false).get_state() == CLAIMED && Menus.interaction_is_enabled());
        Assert.Equal((cash + 6_000, 2), (Owned(CURRENCIES.CASH_ID), Badge));

        Click(Pass.free_claim_button.Node);
        WaitUntil(() => Menus.purchased_popup.obj.Node.IsActive);
        Step(60);
        Assert.Equal(2, Menus.purchased_popup.obj.reward_content.Children.Count);
        Assert.Equal((cash + 6_000, gold + 20, 0), (Owned(CURRENCIES.CASH_ID), Owned(CURRENCIES.GOLD_ID), Badge));
        Assert.Equal([CLAIMED, CLAIMED, CLAIMED, UNLOCKED], LookOf(premium: false));
        Assert.False(Pass.free_claim_button.Interactable || Pass.free_claim_button_indicator.Node.IsActive);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Tokens_of_a_goal_are_seen_arriving()
    {
        OpenPass(tokens: 60);
        var display = Pass.Node.GetBelow<BATTLE_PASS_STATUS_DISPLAY>()!;
        Assert.Equal(("1", "60/100"), (display.level_label.Text, display.progress_bar.progress_indicator!.Text));

        Finish(REWARD_CLAIM.claim(ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY15_BATTLE_PASS_UNLOCKED)));
        WaitUntil(display.is_animating_bar);
        // One step into the animation the label must still have the old level and not run ahead of
        // the bar.
        Step();
        Assert.Equal("1", display.level_label.Text);
        WaitUntil(() => !display.is_animating_bar());

        // 60 + 100 tokens are 160: level 2 with 60 of 100 again, so only the level label tells the
        // difference. Levels 1 and 2 are now claimable, hence 2.
        Assert.Equal(("2", "60/100", 2), (display.level_label.Text, display.progress_bar.progress_indicator.Text, Badge));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(0, 1, 0, 100)]
    [InlineData(99, 1, 99, 100)]
    [InlineData(100, 2, 0, 100)]
    [InlineData(2_950, 30, 50, 0)]
    public void Tokens_lead_from_level_to_level_up_to_the_last(long tokens, int level, long onTheWay, long toTheNext)
    {
        // The tokens are passed to the manager directly, so the account may have none. 2,950 is 29
        // full hundreds, thus level 30 with 50 over; as the last level it has no next target,
        // hence 0.
        OpenPass(tokens: 0);
        var pass = BATTLE_PASS_MANAGER.get();
        Assert.Equal(
            (level, onTheWay, toTheNext, level == 30),
            (pass.get_level(tokens), pass.get_token_count_for_current_level(tokens), pass.get_next_level_token_target(tokens), pass.is_maxed(tokens)));
    }

    [Fact]
    public void The_premium_pass_opens_the_second_row_also_for_what_was_reached_before()
    {
        OpenPass(tokens: 100);
        Click(SlotOf(level: 1, premium: true).claim_button);
        WaitUntil(() => Buy.Interactable);
        Assert.Equal(30, Premium.rewards_content.Children.Count);

        var gold = Owned(CURRENCIES.GOLD_ID);
        Click(Buy.Node);
        // The account holds twice the price, so a second purchase could be paid for, and the
        // balance below would show it.
        Click(Buy.Node);
        WaitUntil(() => Menus.purchased_popup.obj.Node.IsActive);
        Step(60);
        Click(Menus.purchased_popup.obj.close_button!.Node);
        WaitUntil(() => !F2P_POPUP.any_active_popup && !GENERIC_POPUP.any_active_popup);

        Assert.Equal(gold - PremiumPrice, Owned(CURRENCIES.GOLD_ID));
        Assert.Equal([CLAIMABLE, CLAIMABLE, UNLOCKED, UNLOCKED], LookOf(premium: true));
        // 4 is two reached levels times two rows, as the free rewards haven't been claimed either.
        Assert.Equal((4, false), (Pass.premium_claim_button_indicator.get_count(), Pass.buy_premium_button.Node.IsActive));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_season_that_ends_on_the_screen_is_followed_by_the_next()
    {
        OpenPass(tokens: 100);
        var season = BATTLE_PASS_MANAGER.get().get_free_pass_event()!;

        Host.Now = season.EndTime;
        WaitUntil(() => BATTLE_PASS_MANAGER.get().get_free_pass_event()!.StartTime == season.EndTime);
        Step(2);

        // The 100 tokens had reached level 2; in the new season only level 1 is claimable, so they
        // no longer count.
        Assert.Equal([CLAIMABLE, UNLOCKED, UNLOCKED, UNLOCKED], LookOf(premium: false));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_leaves_right_after_a_claim_finds_no_lesson_in_the_way_when_they_come_back()
    {
        // Only this lesson is left unseen, so it is the one that could get in the way on the
        // return.
        OpenPass(tokens: 60, TUTORIAL_ID.TUT77_BATTLEPASS_PREMIUM);
        Click(SlotOf(level: 1, premium: false).claim_button);
        WaitUntil(() => SlotOf(level: 1, premium: false).get_state() == CLAIMED && Menus.interaction_is_enabled());
        Click(Menus.top_bar.obj.back_button.obj.Node);
        Step(120);
        Click(Menus.daily_goals_screen.obj.battle_pass_game_object.Find("open")!);
        WaitUntil(() => Pass.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

        Assert.False(Pass.tut77_battlepass_premium.Node.IsActive || TUTORIAL_MANAGER.any_active_popup);
        Assert.Empty(Errors);
    }

    static BATTLE_PASS_REWARD_SLOT SlotOf(int level, bool premium)
    {
        // Levels count from 1, children from 0.
        var row = Pass.content.Children[level - 1].Get<BATTLE_PASS_ENTRY>()!;
        return premium ? row.premium_reward_slot : row.free_reward_slot;
    }

    static IEnumerable<BATTLE_PASS_REWARD_SLOT.STATE> LookOf(bool premium) =>
        Enumerable.Range(1, 4).Select(level => SlotOf(level, premium).get_state());

    static long Owned(string currency) => BACKEND_MANAGER.get().get_currency_amount(currency);

    /// <summary>
    /// OpenMenusAsOldHand won't do here, as it would mark the given lessons as shown too. The
    /// balances must be in place before the menus open.
    /// </summary>
    void OpenPass(int tokens, params TUTORIAL_ID[] lessons)
    {
        SignIn();
        TUTORIAL_DATA.set_all_tutorials_shown_except(lessons);
        Give(account =>
        {
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpForLevel7);
            account.Wallet.Add(CURRENCIES.GOLD_ID, 2 * PremiumPrice);
            account.Wallet.Add(CURRENCIES.BATTLE_PASS_TOKEN_ID, tokens);
        });
        OpenSignedIn();
        Click(Home.Node.Find("goals")!.Find("button")!);
        WaitUntil(() => Menus.daily_goals_screen.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Click(Menus.daily_goals_screen.obj.battle_pass_game_object.Find("open")!);
        WaitUntil(() => Pass.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }
}
