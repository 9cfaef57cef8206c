/*
 * Plays the final through PlayedFinal: in the first turn the player gathers steps, in the second
 * the prowler runs after them. Tests of the second turn get there with PlayFirstTurn and then
 * WaitForAnswers, which in that turn waits until the prowler has erred and the player may answer.
 * Most compare the bar, with its blue steps, red steps and steps between, before and after an
 * action. Others follow the round to its end and check what was sent, paid and saved.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Gameplay;

public class FinalTests : GameTest
{
    /// <summary>A final that is won brings the second level, too.</summary>
    const int CashOfSecondLevel = 6_000;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_gets_away_wins_the_jackpot_and_who_is_caught_loses_it(bool knowsEverything)
    {
        using var game = new PlayedFinal();
        game.AnswerUntil(knowsEverything, () => game.HasLeft);

        var results = F2P_SAVE_MANAGER.get().user_data.get_final_prowle_game_results_data();
        // Single also makes sure that exactly one prowler has been counted as appearing.
        var stats = F2P_SAVE_MANAGER.get().user_data.prowler_game_stats.Single(prowler => prowler.appears_the_final_prowle > 0);
        Assert.Equal((1, game.CashBefore + (knowsEverything ? game.Jackpot + CashOfSecondLevel : 0)), (game.SentResults, game.Cash));
        Assert.Equal((1, knowsEverything ? 1 : 0), (results.all_time_num_games_played, results.all_time_num_games_won));
        // These are the prowler's wins, so they are the reverse of the player's.
        Assert.Equal((1, knowsEverything ? 0 : 1), (stats.appears_the_final_prowle, stats.wins_the_final_prowle));
        Assert.Equal(GAMEPLAY_DATA.GAME_TYPE.FINAL_PROWLE, GAMEPLAY_DATA.get().last_game_type);

        // Who answers as soon as that is possible has only read, however long the prowler runs.
        Assert.Equal(1, F2P_ANALYTICS_MANAGER.queued_events.Single(logged => logged.event_name == "roundEnd").parameters["avgTimePerQuestion"]);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Each_right_answer_is_a_step_and_the_next_question_can_be_read_at_once()
    {
        using var game = new PlayedFinal();
        game.WaitForAnswers();
        game.Touch(game.Answer(isRight: false).Node);
        game.WaitForAnswers();
        // One step stands without any right answer, so the first right one makes two.
        Assert.Equal(1, game.Bar.get_num_blue_steps());

        var (isRevealed, isReadable) = (false, false);
        // Added after the first questions, so that only the signals of the coming one are noted.
        QUESTION_ANSWERS_GROUP.question_answers_group_question_revealed.add((_, _) => isRevealed = true);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_text_appeared.add(() => isReadable = true);
        game.Touch(game.Answer(isRight: true).Node);
        game.WaitUntil(() => isRevealed);
        Assert.Equal(2, game.Bar.get_num_blue_steps());
        // The two spans follow each other: the text is readable .3 to .7 seconds after the reveal,
        // and answers are possible 1.5 to 1.8 seconds after that.
        Assert.InRange(game.WaitUntil(() => isReadable), .3, .7);
        Assert.InRange(game.WaitUntil(() => game.CanAnswer), 1.5, 1.8);
    }

    [Fact]
    public void The_sign_for_the_end_of_the_time_covers_the_question()
    {
        using var game = new PlayedFinal();
        game.WaitForAnswers();
        // Roots without a BG give null, which OfType drops. Single then insists on exactly one in
        // the scene.
        var sign = game.World.Scenes.Active.Roots.Select(root => root.GetBelow<BG>()).OfType<BG>().Single().Node.Find("time_up")!.Placement;
        var question = game.Questions.question_box.Node.Placement;
        Assert.Equal(question.SceneCentre, sign.SceneCentre);
        Assert.Equal((question.Width, question.Height), (sign.Width, sign.Height));
    }

    [Fact]
    public void When_the_prowler_errs_its_clock_stands_until_the_player_has_had_a_go()
    {
        using var game = new PlayedFinal();
        game.PlayFirstTurn(isRight: true);
        game.WaitForAnswers();
        // The prowler has just erred, so the clock read here already stands. It must show the same
        // after two seconds and an answer.
        var (steps, between, clock) = (game.Bar.get_num_blue_steps(), game.Bar.get_num_steps_between(), game.Clock);
        game.Wait(2);
        game.Touch(game.Answer(isRight: true).Node);
        game.WaitUntil(() => game.Bar.get_num_steps_between() == between + 1);
        Assert.Equal(clock, game.Clock);
        // The lead grows by one in either of two ways: a red step is taken off and the blue ones
        // stay as they are, or there is none and a blue one is added.
        Assert.InRange(game.Bar.get_num_blue_steps(), steps, steps + 1);

        game.WaitForAnswers();
        Assert.NotEqual(clock, game.Clock);
    }

    [Fact]
    public void A_step_is_out_of_danger_when_a_pushback_has_put_another_before_it()
    {
        using var game = new PlayedFinal();
        game.WaitForAnswers();
        game.Bar.show_danger(is_close: true);
        game.Wait(.2);
        // There is no red step in the first turn, so this adds a blue one instead and the count
        // goes from 1 to 2.
        game.Bar.remove_red_step();
        game.Wait(.3);
        Assert.Equal(2, game.Bar.get_num_blue_steps());
        // A step still caught in the danger effect would not be back at its full scale.
        Assert.All(game.Bar.Node.GetAllBelow<FINAL_PROWLE_BAR_STEP>(), step => Assert.Equal(1, step.Node.Find("block")!.Placement.Scale.X));
    }

    /// <summary>
    /// With no red step the player gains a blue one, say from 5 to 6. With one red step that goes,
    /// and the blue ones stay at 5.
    /// </summary>
    [Theory]
    [InlineData(0, "One more step?", 1)]
    [InlineData(1, "Take a step off it?", 0)]
    public void A_pushback_promises_the_player_a_step_while_the_prowler_has_none_to_lose(int redSteps, string title, int stepsGiven)
    {
        using var game = new PlayedFinal();
        game.PlayFirstTurn(isRight: true);
        game.WaitForAnswers();
        // The prowler may have made any number of steps by now. One of the two loops brings the
        // number to the wanted one, and the other does nothing.
        while (game.Bar.get_num_red_steps() < redSteps)
            game.Bar.add_red_step();
        while (game.Bar.get_num_red_steps() > redSteps)
            game.Bar.remove_red_step();
        var steps = game.Bar.get_num_blue_steps();

        game.Touch(game.Answer(isRight: false).Node);
        // In the prowler's turn it is a wrong answer of the player that brings the offer.
        game.WaitUntil(() => game.HasOffer);
        Assert.Equal(title, game.Offer.title_label.Text);

        game.Click(game.Offer.ok_button.Node);
        game.WaitUntil(() => !game.Offer.is_popup_active);
        Assert.Equal((steps + stepsGiven, 0), (game.Bar.get_num_blue_steps(), game.Bar.get_num_red_steps()));
    }

    [Fact]
    public void A_question_that_the_player_lets_go_was_the_prowlers()
    {
        using var game = new PlayedFinal();
        game.PlayFirstTurn(isRight: true);
        game.WaitForAnswers();
        var between = game.Bar.get_num_steps_between();
        var asked = CountAsked();

        // Nobody answers, so this measures how long the player is given: four to five seconds.
        Assert.InRange(game.WaitUntil(() => !game.CanAnswer), 4, 5);
        game.WaitForAnswers();
        // The prowler has gone on to another question and erred again, yet none of this is counted
        // as asked of the player.
        Assert.Equal(asked, CountAsked());
        // The prowler may have come closer in the meantime, but has not caught the player.
        Assert.InRange(game.Bar.get_num_steps_between(), 1, between);
        game.Click(game.Round.Node.Find("pause")!);
        game.Wait(.5);
        game.Click(game.PauseMenu.quit_button.Node);
        game.Wait(.5);
        game.Click(game.Message.left_button!.Node);
        game.WaitUntil(() => game.HasLeft);
        Assert.Equal((0, game.CashBefore), (game.SentResults, game.Cash));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void While_the_prowler_is_introduced_there_is_nothing_but_the_way_on()
    {
        using var game = new PlayedFinal();
        game.PlayFirstTurn(isRight: true);
        var menu = game.Round.Node.Find("pause")!;
        game.Wait(1);
        // The button is still invisible, and a click on its place must not open the menu.
        game.Click(menu);
        Assert.Equal((0, false), (menu.Get<CanvasGroup>()!.Alpha, game.PauseMenu.is_active));

        game.Click(game.Round.skip_button.Node);
        // Checked with no wait after the click, so the transition has to start at once.
        Assert.True(game.Controller!.background.obj.animator.IsIn(BG.get_animation_name(BG.ANIMATION.OVERLAY_TRANSITION), layer: 1));
        game.WaitUntil(() => menu.Get<CanvasGroup>()!.Alpha == 1);
        game.Click(menu);
        Assert.True(game.PauseMenu.is_active);
    }

    [Fact]
    public void A_question_for_which_no_time_is_left_makes_way_for_the_jackpot()
    {
        using var game = new PlayedFinal();
        game.PlayFirstTurn(isRight: true);
        game.WaitForAnswers();
        // The cheat is found by the title of its button, so a new title makes Single throw. It
        // skips the section while the question is open, and the touch that follows comes when no
        // time is left.
        CHEAT_MANAGER.get_cheats(game.Round).Single(found => found.cheat.button_title == "Skip Section").operation.Invoke(game.Round, null);
        game.Touch(game.Answer(isRight: true).Node);
        game.WaitUntil(() => GAMEPLAY_DATA.get().game_finished);
        game.Wait(1);

        var card = game.Questions.question_box.Node;
        // Either the card or its parent may be what is hidden. A node without a CanvasGroup gives
        // null, which does not pass for 0.
        Assert.Contains(0, new[] { card, card.Parent! }.Select(node => node.Get<CanvasGroup>()?.Alpha));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_closes_the_game_while_the_prowler_sulks_or_gloats_has_played_all_the_same(bool knowsEverything)
    {
        using var game = new PlayedFinal();
        // Stops as soon as the game counts as finished and not when the round is left, so that the
        // request to close comes during the prowler's last scene.
        game.AnswerUntil(knowsEverything, () => GAMEPLAY_DATA.get().game_finished);
        ((HeadlessHost)game.World.Host).Raise(new CloseRequested());
        game.WaitUntil(() => game.World.Application.IsClosed);
        Assert.Equal(game.CashBefore + (knowsEverything ? game.Jackpot + CashOfSecondLevel : 0), game.Cash);
        // Summed over all prowlers, so it does not matter which one was met.
        Assert.Equal(knowsEverything ? 0 : 1, F2P_SAVE_MANAGER.get().user_data.prowler_game_stats.Sum(prowler => prowler.wins_the_final_prowle));
    }

    [Fact]
    public void A_head_start_can_be_bought_and_the_back_key_refuses_it_without_opening_the_pause_menu()
    {
        using var game = new PlayedFinal();
        game.WaitUntil(() => game.Offer.is_popup_active);
        // The offer is active but does not take clicks yet. The first click must therefore buy
        // nothing, and only after HasOffer does the same click count.
        game.Wait(.5);

        // It came over what the player wanted to press.
        game.Click(game.Offer.ok_button.Node);
        game.WaitUntil(() => game.HasOffer);
        Assert.Equal(0, game.CountSent("buy_powerup"));

        // Who has one prowler only knows whom it will be.
        Assert.Equal((default, false), (game.Offer.prowler_image.Silhouette, game.Offer.unknown_mark.ActiveSelf));
        game.Click(game.Offer.ok_button.Node);
        game.WaitForAnswers();
        // The bought step comes on top of the one that stands anyway.
        Assert.Equal((2, 1), (game.Bar.get_num_blue_steps(), game.CountSent("buy_powerup")));

        game.PlayFirstTurn(isRight: true);
        game.WaitForAnswers();
        var between = game.Bar.get_num_steps_between();
        game.Touch(game.Answer(isRight: false).Node);
        game.WaitUntil(() => game.HasOffer);
        game.Press(Key.Escape);
        game.Wait(.5);
        // One press of the key closes the offer and must not reach the pause menu as well.
        Assert.False(game.HasOffer || game.PauseMenu.Node.IsActive);

        game.WaitForAnswers();
        // A refused pushback gives nothing, so the lead cannot have grown.
        Assert.True(game.Bar.get_num_steps_between() <= between);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_new_player_is_told_the_rules_before_each_turn()
    {
        using var game = new PlayedFinal(isNewPlayer: true);
        game.WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT35A_GOLD));
        game.Wait(1);
        // The offer of a head start comes first and has to be answered before the rules of the
        // first turn appear.
        game.Click(game.Offer.ok_button.Node);
        game.WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT36_FINAL_PROWLE_PART_1));
        game.Wait(20);
        Assert.Equal("1:00", game.Clock);
        game.Click(game.Round.tut36_final_prowle_part_1.dismiss_button!.Node);

        // Right answers carry the player through the whole first turn, up to the rules of the
        // second.
        game.AnswerUntil(isRight: true, () => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT37_FINAL_PROWLE_PART_2));
        game.Wait(20);
        // The second turn has a minute of its own, which must not start while its rules are being
        // read.
        Assert.Equal("1:00", game.Clock);
        game.Click(game.Round.tut37_final_prowle_part_2.dismiss_button!.Node);
        game.WaitForAnswers();
        Assert.Empty(game.Errors);
    }

    /// <summary>In all categories, as the player's document has it.</summary>
    static int CountAsked() => F2P_SAVE_MANAGER.get().user_data.user_category_stats.Where((_, i) => i % 2 == 1).Sum();
}
