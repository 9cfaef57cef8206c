/*
 * Plays rounds of the cash builder against the service and checks how the results menu counts them
 * up, celebrates new levels and lets the player go. A test signs in, usually calls PlayCashBuilder
 * once or more, and then OpenResults. What links these steps is GAMEPLAY_DATA, where a round
 * leaves the service's response and the type of game. The counters are compared at several
 * moments, because the wallet is paid before the labels show it.
 */
using System.Globalization;
using Kelvo.Engine.Animation;
using Kelvo.Game;

namespace Kelvo.Tests.Menus;

public class ResultsTests : PlayedResults
{
    const long CashOfNewPlayer = 5_000;
    const int XpOfARound = 60;

    static CASH_BUILDER_RESULTS_MENU Results => Menus.cash_builder_results.obj;

    /// <summary>
    /// Seven right answers at 600 each make 4,200, which lifts the 5,000 of a new player to 9,200.
    /// With none, the amount is a plain 0 without the × sign and the cash stays as it was.
    /// </summary>
    [Theory]
    [InlineData(0, "0", "5,000")]
    [InlineData(7, "×4,200", "9,200")]
    public void A_round_is_counted_up_and_leads_home(int rightAnswers, string amount, string cashAfterwards)
    {
        SignInAsOldHand();
        PlayCashBuilder(rightAnswers);
        OpenResults();

        WaitUntil(() => Results.cash_reward.Node.IsActive);
        // The reward is visible but not yet counted, so the label still has the old cash.
        Assert.Equal("5,000", Counters.cash_label.Text);
        WaitUntil(() => ContinueButton.IsActive);
        Step(FramesOfASecond);

        Assert.Equal(($"<sprite=2> {amount}", $"×{XpOfARound}"), (Results.cash_reward.amount!.Text, Results.player_xp_reward.amount!.Text));
        Assert.Equal(cashAfterwards, Counters.cash_label.Text);
        GoHomeBy(ContinueButton);
        Assert.False(Menus.cash_builder_results.is_valid);
    }

    /// <summary>
    /// Four rounds with one right answer give 4 × 600 = 2,400 cash and 240 XP, enough for level 2.
    /// With 6,000 more for the level, 5,000 becomes 13,400, and 50 gold lift 100 to 150.
    /// </summary>
    [Theory]
    [InlineData(4, "2", 6_000, new[] { "6,000", "50", "200", "3" }, "13,400", "150")]
    [InlineData(9, "3", 12_000, new[] { "12,000", "100", "400", "6" }, "22,400", "200")]
    public void New_levels_are_celebrated_with_what_the_service_has_paid(
        int rounds, string level, int levelUpCash, string[] rewards, string cashAfterwards, string goldAfterwards)
    {
        SignInAsOldHand();
        for (var round = 0; round < rounds; round++)
            PlayCashBuilder(rightAnswers: 1);
        // A round replaces the stored response, so only the last one is left. Its XP is set to the
        // sum of all rounds, 9 × 60 = 540 in the second case.
        GAMEPLAY_DATA.get().cash_builder_apply_results_response.player_xp = rounds * XpOfARound;
        OpenResults();
        WaitUntil(() => Results.cash_reward.Node.IsActive);
        // Only the last round is held back from the label: after four rounds it starts at 5,000 +
        // 3 × 600 = 6,800.
        Assert.Equal((Written(CashOfNewPlayer + (rounds - 1) * 600), "100"), (Counters.cash_label.Text, Counters.gold_label!.Text));

        WaitUntil(() => LevelUp.is_popup_active);
        Step(2 * FramesOfASecond);
        Assert.Equal((Written(CashOfNewPlayer + rounds * 600), "100"), (Counters.cash_label.Text, Counters.gold_label.Text));

        Assert.Equal((level, level), (LevelUp.level_value_label.Text, Level.level_label.Text));
        Assert.Equal(rewards, LevelUp.content_parent.GetAllBelow<DESCRIBE_TYPED>().Select(reward => reward.default_describe.amount_tmp!.Text));
        // The wallet already has the cash for the level while the label does not show it; the
        // label follows by the time the player is home.
        Assert.Equal(CashOfNewPlayer + rounds * 600 + levelUpCash, SaveManager.player_cash);
        OpenMapBy(LevelUp.Node.Find("ok")!);
        GoHomeBy(Map.Node.Find("continue")!);
        Assert.Equal((cashAfterwards, goldAfterwards), (Counters.cash_label.Text, Counters.gold_label.Text));

        static string Written(long amount) => amount.ToString("N0", CultureInfo.InvariantCulture);
    }

    [Fact]
    public void Who_leaves_in_the_middle_has_everything()
    {
        SignInAsOldHand();
        PlayCashBuilder(rightAnswers: 7);
        OpenResults();
        WaitUntil(() => Results.cash_reward.Node.IsActive);

        // Leaves by the bottom bar while the reward is still on show. The label must catch up with
        // the wallet all the same.
        BOTTOM_BAR.bottom_bar_button_pressed_delegate.raise!(MENUS_SCENE.STATE.MAIN_MENU);
        Step(2 * FramesOfASecond);

        Assert.Equal("9,200", Counters.cash_label.Text);
        PlayCashBuilder(rightAnswers: 1);
        Step(2 * FramesOfASecond);
        Assert.Equal("9,800", Counters.cash_label.Text);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Who_presses_early_sees_at_once_where_it_leads(int rounds)
    {
        SignInAsOldHand();
        for (var round = 0; round < rounds; round++)
            PlayCashBuilder(rightAnswers: 5);
        OpenResults();
        WaitUntil(Menus.interaction_is_enabled);

        // The clicks cut the counting short, so a third of a second is enough for the final
        // amount, 5 × 600 = 3,000.
        Click(Results.cash_reward.Node);
        Click(Results.cash_reward.Node);
        Step(FramesOfASecond / 3);

        Assert.Equal("<sprite=2> ×3,000", Results.cash_reward.amount!.Text);
        // One round gives 60 XP and leads to the button. The fourth brings the sum to 240 and with
        // it a level, whose popup comes before the button.
        Assert.Equal(rounds == 4, LevelUp.is_popup_active);
        Assert.Equal(rounds == 1, ContinueButton.IsActive);
    }

    [Fact]
    public void The_first_result_of_all_is_explained()
    {
        SignIn();
        TUTORIAL_DATA.set_tutorial_been_shown(TUTORIAL_ID.TUT0_WELCOME);
        PlayCashBuilder(rightAnswers: 3);
        OpenResults();

        WaitUntil(() => Results.tut2a_cash.Node.IsActive);
        Step(FramesOfASecond);
        // The XP must stay hidden while the first lesson explains the cash.
        Assert.False(Results.player_xp_reward_root.IsActive);
        Click(Results.tut2a_cash.dismiss_button!.Node);
        WaitUntil(() => Results.tut2b_continue.Node.IsActive);
        Step(FramesOfASecond);
        GoHomeBy(ContinueButton);
    }

    [Fact]
    public void Nobody_waits_for_what_is_missing()
    {
        SignInAsOldHand();
        PlayCashBuilder(rightAnswers: 2);
        OpenResults();

        // Without their animators these rewards cannot play anything that the menu could wait for,
        // and it has to reach its button regardless.
        foreach (var reward in new[] { Results.cash_reward, Results.cash_reward_sequence, Results.player_xp_reward, Results.xp_top_bar_award_position })
            reward.Node.Get<Animator>()!.Destroy();
        Level.Enabled = false;

        WaitUntil(() => ContinueButton.IsActive);
    }

    [Fact]
    public void Without_an_answer_of_the_service_there_is_nothing_to_count()
    {
        SignInAsOldHand();
        // The game type says that a round was played, but there is no response to go with it. The
        // menu then leaves out the cash and stays at level 1.
        GAMEPLAY_DATA.get().cash_builder_apply_results_response = null;
        GAMEPLAY_DATA.get().last_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER;
        OpenResults();

        WaitUntil(() => ContinueButton.IsActive);

        Assert.False(Results.cash_reward.Node.IsActive);
        Assert.Equal("1", Level.level_label.Text);
    }

    /// <summary>
    /// Starts a round and hands in its results, with a minute passing between the two on the host's
    /// clock. The new Guid keeps the ids of both calls apart from those of other rounds. The score
    /// sent is 600 for each right answer. Response and game type of the round before are
    /// overwritten.
    /// </summary>
    void PlayCashBuilder(int rightAnswers)
    {
        var client = new KelvoMicroserviceClient();
        var round = Guid.NewGuid();
        Finish(client.energy_start_cash_builder(new(PURCHASE_LISTING_MICROSERVICE_BUTTON.ENERGY_CASH_BUILDER_LISTING_REF_ID), $"start {round}"));
        Host.Now += TimeSpan.FromMinutes(1);
        GAMEPLAY_DATA.get().cash_builder_apply_results_response =
            Finish(client.energy_cash_builder_apply_results_with_params(new(600 * rightAnswers, rightAnswers), $"results {round}"));
        GAMEPLAY_DATA.get().last_game_type = GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER;
        Step(2);
    }
}
