/*
 * Plays the list of goals: claiming, double presses, refusals, order and the way to a round.
 * Progress is held twice, in the game's ACHIEVEMENT and in the Deeds record of the service, and a
 * claim succeeds only if the service agrees. OpenGoals sets both to the same number, and the test
 * of a refusal lets them differ on purpose.
 */
using Kelvo.Game;
using Kelvo.Model.Content;
using Kelvo.Service.Rules;

namespace Kelvo.Tests.Menus;

public class GoalsTests : PlayedMenus
{
    const string SecondProwler = "items.prowlers.Zesska";

    /// <summary>
    /// Looked up at each use, because which goal answers to this id depends on the region of the
    /// starter case that OpenGoals sets.
    /// </summary>
    static ACHIEVEMENT HeadToHeadsWon => ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH2_WIN_PROWLES);

    static IEnumerable<ACHIEVEMENT_LIST_ENTRY> Rows => Menus.achievements_list.obj.Node.GetAllBelow<ACHIEVEMENT_LIST_ENTRY>();

    static ACHIEVEMENT_LIST_ENTRY Row => Rows.Single(row => row.achievement == HeadToHeadsWon);

    static (long Cash, long Pieces) Wallet =>
        (SaveManager.player_cash, SaveManager.get_subscribed_prowler_pieces(SecondProwler));

    [Fact]
    public void The_first_win_brings_the_second_prowler_once_however_often_it_is_pressed()
    {
        OpenGoals(headToHeadsWon: 1);
        var cash = Wallet.Cash;
        Backend.LostReplies = 1;

        // Three presses and a lost reply may bring 5,000 cash and 30 pieces only once. The 30 is
        // the whole amount owned, not an increase.
        Click(Row.claim_visibility!);
        Click(Row.claim_visibility!);
        Click(Row.claim_visibility!);
        WaitUntil(() => F2P_POPUP.any_active_popup);

        Assert.Equal((cash + 5_000, 30), Wallet);
        Assert.Equal(1, HeadToHeadsWon.get_level());
        Assert.Contains("Zesska", Menus.prowler_ready_popup.obj.name_label.Text);
        Assert.True(Menus.interaction_is_enabled());
    }

    [Fact]
    public void Where_a_reward_has_been_claimed_a_press_too_many_leads_nowhere()
    {
        OpenGoals(headToHeadsWon: 0);
        Give(account => account.Records.Get<Deeds>().CashBuilders = 1);
        // The game and the service must both know of the progress, or the claim would be refused.
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH1_COMPLETE_CASH_BUILDERS).add_progress(1);
        Step(10);
        var place = Rows.First();

        while (place.achievement.is_ready_to_claim())
        {
            // Kept before the press, since the row may show another goal once the list is sorted
            // again.
            var (goal, level) = (place.achievement, place.achievement.get_level());
            Click(place.claim_visibility!);
            WaitUntil(() => goal.get_level() > level && Menus.interaction_is_enabled());
        }

        // Right after the last claim the way to the round appears in the same row, and a press
        // meant for the claim must not set off. Sixty steps later the same press does lead away.
        Click(place.go_visibility!);
        Assert.Equal(MENUS_SCENE.STATE.ACHIEVEMENTS, MENUS_SCENE.current_state);
        Assert.All(Rows, row => Assert.Distinct(row.slots.Where(slot => slot.Node.ActiveSelf).Select(slot => slot.Placement.SceneCentre.Y)));

        Step(60);
        Click(place.go_visibility!);
        Assert.NotEqual(MENUS_SCENE.STATE.ACHIEVEMENTS, MENUS_SCENE.current_state);
    }

    [Fact]
    public void A_reward_that_is_refused_stays_to_be_claimed()
    {
        OpenGoals(headToHeadsWon: 0);
        // Only the game counts this win; the service still has none and refuses. Once its record
        // says 1, the same press succeeds.
        HeadToHeadsWon.increment_progress();
        Step(10);
        var before = Wallet;

        Click(Row.claim_visibility!);
        WaitUntil(() => Errors.Any());
        Step(10);

        Assert.Equal(before, Wallet);
        Assert.Equal(0, HeadToHeadsWon.get_level());
        Give(account => account.Records.Get<Deeds>().HeadToHeadsWon = 1);
        Click(Row.claim_visibility!);
        WaitUntil(() => HeadToHeadsWon.get_level() == 1);
    }

    [Fact]
    public void Each_goal_is_listed_once_and_those_that_can_be_claimed_come_first()
    {
        OpenGoals(headToHeadsWon: 1);

        Assert.Equal(13, Rows.Count());
        Assert.All(Rows, row => Assert.True(row.name_label!.Text != "" && row.icon!.Picture != null, $"{row.achievement.id}"));
        // True sorts before false when descending, so the rows that can be claimed must all stand
        // above the others.
        Assert.Equal(Rows.Select(row => row.achievement.is_ready_to_claim()).OrderDescending(), Rows.Select(row => row.achievement.is_ready_to_claim()));

        // The won head-to-head can be claimed as well, yet the goal that has just become ready
        // must rise to the very top.
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH3_WIN_FINAL_PROWLES).add_progress(1_000);
        Step();
        Assert.Equal(ACHIEVEMENT_ID.ACH3_WIN_FINAL_PROWLES, Rows.First().achievement.id);
    }

    [Fact]
    public void A_goal_leads_home_to_the_round_that_it_asks_for()
    {
        OpenGoals(headToHeadsWon: 0);
        Rows.Single(row => row.achievement.id == ACHIEVEMENT_ID.ACH3_WIN_FINAL_PROWLES).go_button_pressed();
        WaitUntil(() => Home.final_prowle_button_animator.IsIn("Beckon", layer: 1));
    }

    /// <summary>
    /// The region is set while the menus open, before HeadToHeadsWon is first looked up, so that
    /// progress goes to the right goal. With 0 both sides stay without a win.
    /// </summary>
    void OpenGoals(int headToHeadsWon)
    {
        OpenMenusAsOldHand(() => Document.starter_case_region = "AU");
        Give(account => account.Records.Get<Deeds>().HeadToHeadsWon = headToHeadsWon);
        HeadToHeadsWon.add_progress(headToHeadsWon);
        MENU_SCREEN.invoke_button_pressed_delegate(MENUS_SCENE.STATE.ACHIEVEMENTS);
        WaitUntil(() => Menus.achievements_list.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }
}
