/*
 * Compares two views of the player's money, the digits on the top bar (Shown) and the amounts in
 * the save (Owned), while a reward flies to its counter. WatchItLand holds the common course: it
 * notes a counter, runs the action that earns something, and demands that the counter stands still
 * during the flight and agrees with Owned afterwards. The tests of a reward that is interrupted or
 * refused do without it and only check that both views agree in the end. OpenGoals has to run
 * before Claim, which looks through the rows of that screen.
 */
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Service.Rules;
using static Kelvo.Model.Content.ACHIEVEMENT_ID;

namespace Kelvo.Tests.Menus;

/// <summary>What flies to a counter is counted when it lands, frame by frame.</summary>
public class RewardFlightTests : PlayedMenus
{
    const int XpForLevel7 = 2_210;
    const int FramesOfFlight = 34;

    static DAILY_GOALS_SCREEN Goals => Menus.daily_goals_screen.obj;

    /// <summary>
    /// A reward in flight is a direct child of the top bar with an active RESULTS_REWARD; deeper
    /// nodes are not searched.
    /// </summary>
    static bool AreFlying => Menus.top_bar.obj.Node.Children.Any(node => node.Get<RESULTS_REWARD>() is { IsActiveAndEnabled: true });

    static (long Cash, long Gold) Shown
    {
        get
        {
            var counters = Menus.top_bar.obj.Node.GetBelow<CURRENCY_DISPLAY>()!;
            return (Read(counters.cash_label), Read(counters.gold_label!));
        }
    }

    static (long Cash, long Gold) Owned => (SaveManager.player_cash, SaveManager.player_gold);

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Rewards_of_goals_that_are_claimed_one_after_the_other(int lostReplies)
    {
        OpenGoals();
        // Set only once the goals are open, so that the losses hit the claims and not the way
        // there.
        Backend.LostReplies = lostReplies;
        WatchItLand(amounts => amounts.Cash, () => Claim(DAILY1_IN_THE_MONEY));
        WatchItLand(amounts => amounts.Gold, () => Claim(DAILY4_GET_LUCKY));
    }

    [Fact]
    public void A_reward_that_is_still_flying_when_the_player_leaves_is_there_when_they_are_back()
    {
        OpenGoals();
        Claim(DAILY1_IN_THE_MONEY);
        WaitUntil(() => AreFlying);
        GoHome();
        // Five frames are far fewer than the 34 of a flight, so the counter has to be right
        // without waiting for a landing.
        Step(5);
        Assert.Equal(Owned, Shown);
    }

    [Fact]
    public void A_reward_that_is_refused_holds_nothing_back()
    {
        // Progress is made only in the client here. The deeds in the account are not set, and so
        // the claim ends in an error.
        OpenGoals(isDone: false);
        ACHIEVEMENT_MANAGER.get().get_achievement(DAILY1_IN_THE_MONEY).increment_progress();
        Step(40);
        Claim(DAILY1_IN_THE_MONEY);
        WaitUntil(() => Errors.Any());
        // This gain has to reach the counter, which it would not if the refused claim still held
        // the number back.
        Give(account => account.Wallet.Add(CURRENCIES.GOLD_ID, 10));
        Step(70);
        Assert.Equal(Owned, Shown);
    }

    [Fact]
    public void Gold_that_is_bought()
    {
        OpenMenusAsOldHand();
        Give(account => account.Wallet.Add(CURRENCIES.CASH_ID, 9_000));
        Click(Menus.top_bar.obj.gold_plus_button.obj.Node);
        WaitUntil(() => Menus.shop_menu.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        var button = Menus.shop_menu.obj.Node.GetAllBelow<PURCHASE_LISTING_BUTTON>().Single(each => each.get_listing_id() == "listings.gold_for_cash_A").button!;
        WaitUntil(() => button.Interactable);
        Click(button.Node);
        Step(60);
        // The click on the listing only brings up a question. The left button confirms it, so the
        // watch begins there.
        WatchItLand(amounts => amounts.Gold, () => Click(Menus.generic_popup.obj.left_button!.Node));
    }

    [Fact]
    public void Cash_of_the_pass()
    {
        OpenMenusAsOldHand(() => Give(account =>
        {
            account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpForLevel7);
            account.Wallet.Add(CURRENCIES.BATTLE_PASS_TOKEN_ID, 250);
        }));
        MENU_SCREEN.invoke_button_pressed_delegate(MENUS_SCENE.STATE.BATTLE_PASS);
        var pass = Menus.battle_pass_menu.obj;
        WaitUntil(() => pass.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        WatchItLand(amounts => amounts.Cash, () =>
        {
            var (cash, list) = (Shown.Cash, Menus.purchased_popup.obj);
            Click(pass.free_claim_button.Node);
            WaitUntil(() => list.Node.IsActive);
            // What was claimed is listed first. The counter must keep its number while the list is
            // open, and the flight begins only when it is closed.
            Step(60);
            Assert.Equal(cash, Shown.Cash);
            Click(list.close_button!.Node);
        });
    }

    /// <summary>
    /// The action has to raise the owned amount above the number on the counter, and this is
    /// checked with the reward still in the air: the wallet is ahead of the display.
    /// </summary>
    void WatchItLand(Func<(long Cash, long Gold), long> counter, Action start)
    {
        var before = counter(Shown);
        start();
        WaitUntil(() => IsStillThere() && AreFlying);
        Assert.True(counter(Owned) > before);

        // Until the first of them is there.
        for (var frame = 0; frame < FramesOfFlight; frame++, Step())
            Assert.True(IsStillThere() && AreFlying);

        Step(90);
        Assert.Equal(Owned, Shown);

        // Asserts instead of returning false, so a counter that moves too early fails at that very
        // poll and not after a long wait.
        bool IsStillThere()
        {
            Assert.Equal(before, counter(Shown));
            return true;
        }
    }

    static long Read(Label counter) => long.Parse(counter.ShownText, System.Globalization.NumberStyles.AllowThousands);

    void OpenGoals(bool isDone = true)
    {
        OpenMenusAsOldHand();
        Click(Home.Node.Find("goals")!.Find("button")!);
        WaitUntil(() => Goals.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

        if (!isDone)
            return;

        // The deeds are set in the account and the progress, further down, in the client. With the
        // second alone a claim ends in an error, as the refused reward shows.
        Give(account =>
        {
            var deeds = account.Records.Get<Deeds>();
            (deeds.CashBuilders, deeds.CasesOpened) = (1, 1);
        });

        foreach (var id in new[] { DAILY1_IN_THE_MONEY, DAILY4_GET_LUCKY })
            ACHIEVEMENT_MANAGER.get().get_achievement(id).increment_progress();

        Step(40);
    }

    void Claim(ACHIEVEMENT_ID id)
    {
        // The row has to be chosen first, because the button that claims sits in the one entry at
        // the bottom and not in the row.
        Click(Goals.content.GetAllBelow<DAILY_REWARD_ROW>().Single(row => row.achievement.id == id).Node);
        Click(Goals.bottom_achievement_list_entry.claim_visibility!);
    }
}
