/*
 * Follows the results menus from the settled round to the way out: counted rewards, jackpot sign,
 * head starts, lessons, and the buttons that start another round or lead home. The tests settle
 * rounds with the helpers of the base class, open the results, wait for the continue button and
 * compare the labels with the service's answer. Some change the answer in GAMEPLAY_DATA between
 * settling and opening, which works because the menu reads it from there.
 */
using System.Globalization;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

/// <summary>What follows a head-to-head, and a final round.</summary>
public class ProwleResultsTests : PlayedResults
{
    static INDIVIDUAL_PROWLE_RESULTS_MENU HeadToHead => Menus.individual_prowle_results.obj;

    static JACKPOT_AND_HEADSTARTS Sign => HeadToHead.Node.GetBelow<JACKPOT_AND_HEADSTARTS>()!;

    static GENERIC_POPUP Popup => Menus.generic_popup.obj;

    /// <summary>
    /// Reads the answer of the round settled last, so its value changes with the next
    /// SettleHeadToHead and is of no use after SettleFinal. Tests copy it before they settle again.
    /// </summary>
    static long WonJackpot => GAMEPLAY_DATA.get().individual_prowle_apply_results_response.winnings;

    /// <summary>
    /// Keeps the order of the nodes and leaves out rewards that are hidden or have no amount, so
    /// the comparisons also notice a reward too many.
    /// </summary>
    static string[] ShownRewards => [.. HeadToHead.Node.GetAllBelow<RESULTS_REWARD>()
        .Where(reward => reward is { IsActiveAndEnabled: true, amount: not null }).Select(reward => reward.amount!.Text)];

    [Fact]
    public void Winnings_are_counted_into_the_jackpot()
    {
        SignInWithDrusk();
        SettleHeadToHead(won: true);
        // Kept now, because the second round replaces the answer from which WonJackpot reads.
        var before = WonJackpot;
        SettleHeadToHead(won: true);
        OpenResults();

        WaitUntil(() => HeadToHead.cash_reward.Node.IsActive);
        // When the cash reward appears the sign still shows the state before this round: the first
        // win and one head start. The second win is added afterwards, giving the sum and two head
        // starts.
        Assert.Equal((Written(before), 1), (Sign.jackpot_label.Text, LitHeadStarts()));
        WaitUntil(() => ContinueButton.IsActive);
        Step(FramesOfASecond);

        Assert.Equal((Written(before + WonJackpot), 2), (Sign.jackpot_label.Text, LitHeadStarts()));
        Assert.Equal(WonJackpot, Document.individual_prowle_max_win);
        GoHomeBy(ContinueButton.Find("continue")!);
    }

    [Fact]
    public void Nobody_climbs_in_the_league_by_a_defeat()
    {
        SignInWithDrusk();
        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, 2_000));
        Finish(new KelvoMicroserviceClient().get_leaderboards_1_0_2());
        SettleHeadToHead(won: true);
        // Taken before the defeat, whose answer takes this one's place in GAMEPLAY_DATA.
        var board = GAMEPLAY_DATA.get().individual_prowle_apply_results_response.leaderboard_response!;
        Assert.NotEmpty(board.current_entries);

        // Others have gone by since the game has seen the board.
        SettleHeadToHead(won: false);
        // A former rank of 100 makes the board that comes with the defeat look like a climb, which
        // would bring up the popup if defeats were not left out.
        GAMEPLAY_DATA.get().individual_prowle_apply_results_response.leaderboard_response!.previous_player_entry!.rank = 100;
        OpenResults();
        LEADERBOARDS_MANAGER.get().process_leaderboard_response(board);

        // Waits for either outcome, so that a popup shown by mistake fails at the assertion below
        // and not by the wait running out.
        WaitUntil(() => ContinueButton.IsActive || Menus.leaderboard_results_popup.obj.is_popup_active);
        Assert.False(Menus.leaderboard_results_popup.obj.is_popup_active);
    }

    [Fact]
    public void Who_was_caught_keeps_the_jackpot_and_has_learnt_something()
    {
        SignInWithDrusk();
        SettleHeadToHead(won: true);
        // Written down before the defeat, since WonJackpot would afterwards read the answer of the
        // lost round.
        var jackpot = Written(WonJackpot);
        SettleHeadToHead(won: false);
        OpenResults();

        WaitUntil(() => ContinueButton.IsActive);

        Assert.Equal("Drusk keeps your stake", HeadToHead.defeat!.loss_label.Text);
        // The 3,000 and the 4 are the cost and the right answers that SettleHeadToHead has put
        // into GAMEPLAY_DATA; the experience is earned even in defeat.
        Assert.Equal(["<sprite=2> 3,000", "<sprite=42> 4", "<sprite=41> ×60"], ShownRewards);
        Assert.Equal((jackpot, 1), (Sign.jackpot_label.Text, LitHeadStarts()));
        Press(Key.Escape);
        WaitUntil(() => MENUS_SCENE.current_state == MENUS_SCENE.STATE.MAIN_MENU);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Experience_that_an_event_has_multiplied_stands_out(bool won)
    {
        SignInWithDrusk();
        SettleHeadToHead(won);
        // Set on the answer after the round is settled, so it changes the look and not the amount:
        // a defeat shows ×60 here just as it does without an event.
        GAMEPLAY_DATA.get().individual_prowle_apply_results_response.player_xp_multiplier = 2;
        OpenResults();

        WaitUntil(() => ContinueButton.IsActive);

        var experience = HeadToHead.player_xp_reward;
        Assert.EndsWith(won ? "×90" : "×60", experience.event_multiplied_xp_value!.Text);
        // Exactly one label may contain the sign ×, and it has to be the event's. The plain label
        // must not show the amount a second time.
        Assert.Same(experience.event_multiplied_xp_value, Assert.Single(experience.Node.GetAllBelow<Label>(), label => label.Text.Contains('×')));
    }

    [Fact]
    public void Who_wins_with_a_full_jackpot_is_told_why_it_does_not_grow()
    {
        SignInWithDrusk();
        // Added before the round, so that the win meets a jackpot that is already at its limit.
        Give(account => account.Wallet.Add(CURRENCIES.JACKPOT_ID, KELVO_UTILITIES.MAX_JACKPOT_FROM_WINS));
        SettleHeadToHead(won: true);
        OpenResults();

        WaitUntil(() => ContinueButton.IsActive);

        Assert.Equal("Your jackpot is full: play for it!", HeadToHead.winnings_caption.Text);
        // Spelled out, because the sign shortens this amount while Written would give all its
        // digits.
        Assert.Equal("100K", Sign.jackpot_label.Text);
    }

    [Fact]
    public void Who_presses_early_sees_everything_at_once()
    {
        SignInWithDrusk();
        SettleHeadToHead(won: true);
        OpenResults();
        WaitUntil(Menus.interaction_is_enabled);

        Click(HeadToHead.cash_reward.Node);
        // The second click comes while the first is taking effect, and must neither count anything
        // twice nor lead out of the menu.
        Click(HeadToHead.cash_reward.Node);
        Step(2 * FramesOfASecond);

        var won = GAMEPLAY_DATA.get().individual_prowle_apply_results_response;
        Assert.True(ContinueButton.IsActive);
        Assert.Equal((Written(won.winnings), 1), (Sign.jackpot_label.Text, LitHeadStarts()));
        Assert.Equal([$"<sprite=2> ×{Written(won.winnings)}", "×1", $"×{won.prowler_xp}", $"×{won.player_xp}"], ShownRewards);
    }

    [Theory]
    [InlineData(TUTORIAL_ID.TUT13_HEADSTARTS, 1)]
    [InlineData(TUTORIAL_ID.TUT49_MAXED_OUT_HEADSTARTS, 3)]
    public void Head_starts_are_explained_before_it_goes_on(TUTORIAL_ID lesson, int headStarts)
    {
        SignInWithDrusk();
        // Comes after signing in, which marks the lessons as shown and would undo this.
        Document.tutorial_shown_array[(int)lesson] = false;
        // The win brings the last head start itself: 0 + 1 makes the first lesson due, 2 + 1 the
        // one about the full number.
        Give(account => account.Wallet.Add(CURRENCIES.HEADSTARTS_ID, headStarts - 1));
        SettleHeadToHead(won: true);
        OpenResults();

        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(lesson));
        Step(FramesOfASecond);
        // Even a second later there is no way on; the button comes only once the lesson has been
        // dismissed.
        Assert.False(ContinueButton.IsActive);
        Click(HeadToHead.Node.GetAllBelow<TUTORIAL_POPUP>().Single().dismiss_button!.Node);

        WaitUntil(() => ContinueButton.IsActive);
        GoHomeBy(ContinueButton.Find("continue")!);
    }

    [Fact]
    public void Nobody_is_shown_a_head_start_that_is_not_there()
    {
        SignInWithDrusk();
        // The lesson is still due, but a defeat brings no head start, so there is nothing it could
        // explain.
        Document.tutorial_shown_array[(int)TUTORIAL_ID.TUT13_HEADSTARTS] = false;
        SettleHeadToHead(won: false);
        OpenResults();

        WaitUntil(() => ContinueButton.IsActive);

        Assert.False(TUTORIAL_MANAGER.any_active_popup);
    }

    [Fact]
    public void The_next_head_to_head_can_be_started_at_once()
    {
        SignInWithDrusk();
        SettleHeadToHead(won: false);
        OpenResults();
        WaitUntil(() => ContinueButton.IsActive);
        Step(FramesOfASecond);
        // Read once the results are shown, so that the costs of the settled round are already in
        // both figures and only those of the new one are measured: 3,000 cash and one energy.
        var (cash, energy) = (SaveManager.player_cash, BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.ENERGY_ID));

        Click(HeadToHead.play_again_button.Node);

        WaitUntil(() => Round != "");
        Assert.Equal("IndividualProwleParent", Round);
        Assert.Equal((cash - 3_000, energy - 1), (SaveManager.player_cash, BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.ENERGY_ID)));
    }

    [Fact]
    public void Who_has_too_little_for_another_one_can_only_go_on()
    {
        SignInWithDrusk();
        SettleHeadToHead(won: false);
        // Taken after the round is settled, so that the stake is missing only for the next one.
        Give(account => account.Wallet.TakeAll(CURRENCIES.CASH_ID));
        OpenResults();

        WaitUntil(() => ContinueButton.IsActive);
        Step(FramesOfASecond);

        Assert.False(HeadToHead.play_again_button.button!.Interactable);
        // With no second round to choose, the continue button takes on the look of the main one.
        Assert.Equal("Gold", HeadToHead.continue_look.Current().Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_final_round_brings_the_whole_jackpot_or_nothing(bool won)
    {
        SignInWithDrusk();
        SettleHeadToHead(won: true);
        // Worked out before the final round, which pays into player_cash and replaces the answer
        // that WonJackpot reads. With a single win the jackpot is just that round's winnings; a
        // defeat adds nothing.
        var cash = SaveManager.player_cash + (won ? WonJackpot : 0);
        SettleFinal(won);
        OpenResults();

        WaitUntil(() => ContinueButton.IsActive);
        Step(FramesOfASecond);

        Assert.Equal(Written(cash), Counters.cash_label.Text);
        GoHomeBy(ContinueButton);
    }

    [Fact]
    public void Who_has_lost_the_jackpot_is_told_who_keeps_it()
    {
        SignInWithDrusk();
        SettleHeadToHead(won: true);
        var jackpot = Written(WonJackpot);
        SettleFinal(won: false);
        OpenResults();
        WaitUntil(Menus.interaction_is_enabled);

        // Who is in a hurry, too.
        Press(Key.Escape);

        var defeat = Menus.final_prowle_results.obj.defeat!;
        Assert.Equal(("Drusk keeps the jackpot", $"<sprite=2> {jackpot}"), (defeat.loss_label.Text, defeat.loss.amount!.Text));
        // SettleFinal reports 12 right answers, yet after a defeat they are not listed.
        Assert.False(defeat.right_answers.Node.IsActive);

        WaitUntil(() => ContinueButton.IsActive);
        Step(FramesOfASecond);
        Click(ContinueButton);
        // Either of the two round buttons will do; the point is that the home screen invites the
        // player to play again.
        WaitUntil(() => Array.Exists(
            [Home.cash_builder_button_animator, Home.prowle_button_animator], round => UTILITIES.is_anim_playing(round, "Beckon", layer: 1)));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Winners_of_the_jackpot_are_asked_once_how_they_like_the_game(bool theyDo)
    {
        const string StorePage = "https://example.com/store";
        // A known address, so that the one the host is asked to open can be compared with it.
        KELVO_UTILITIES.store_page.value = StorePage;
        SignInWithDrusk();
        SettleHeadToHead(won: true);
        SettleFinal(won: true);
        OpenResults();

        WaitUntil(() => GENERIC_POPUP.any_active_popup);
        Step(FramesOfASecond);
        Click((theyDo ? Popup.left_button : Popup.right_button)!.Node);
        Step(FramesOfASecond);
        // A yes leads to a second question in the same popup, a no ends the matter.
        Assert.Equal(theyDo, GENERIC_POPUP.any_active_popup);

        if (theyDo)
            Click(Popup.left_button!.Node);

        Step(FramesOfASecond);
        // The page is opened only after two times yes. Whatever the answer was, the question
        // counts as asked and does not come again.
        Assert.Equal(theyDo ? [StorePage] : [], Host.OpenedAddresses);
        Assert.False(F2P_SAVE_MANAGER.get_app_data().should_ask_to_review_application());
        GoHomeBy(ContinueButton);
    }

    /// <summary>
    /// A marker counts as lit in any state but the off one, so one that is still playing its
    /// lighting animation is included.
    /// </summary>
    static int LitHeadStarts() => Sign.headstarts_animators.Count(marker => marker.Current().Name != Sign.headstart_off_anim);

    /// <summary>
    /// The invariant culture gives 3,000 with a comma on every machine, whatever its settings.
    /// </summary>
    static string Written(long amount) => amount.ToString("N0", CultureInfo.InvariantCulture);
}
