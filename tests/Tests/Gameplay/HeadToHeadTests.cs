/*
 * Plays whole head-to-head rounds against the opponent the way a player would, and checks timing,
 * ladder, statistics and what is sent. A test makes its own PlayedHeadToHead, sets switches or
 * saved data, calls StartOn to take a rung, and then touches, clicks and waits. WaitUntil runs the
 * game until a condition holds and returns the time that took, which is why its result is often
 * checked against a range. IsSeen and Shows, at the end, decide when a box or a face counts as
 * visible.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Tests.Economy;

namespace Kelvo.Tests.Gameplay;

public class HeadToHeadTests
{
    const int MiddleRung = LADDER.INITIAL_OFFER_LADDER_STEP_INDEX;
    const string ResultsEndpoint = "energy_individual_prowle_apply_results_with_params";

    [Theory]
    [InlineData(false, .8)]
    [InlineData(true, .5)]
    public void The_opponent_does_not_let_a_player_wait_who_has_answered(bool isFast, double longest)
    {
        using var game = new PlayedHeadToHead();
        F2P_SAVE_MANAGER.get_app_data().prowle_fast_mode_enabled = isFast;
        game.StartOn(MiddleRung);
        game.WaitUntil(() => game.CanAnswer);
        // The opponent may use the time it takes to read the answers, so the limit grows with
        // their text. In fast mode it gets none, and the limit is 0 + 0.5 + 0.1 = 0.6 seconds.
        var reading = isFast ? 0 : GAMEPLAY_QUESTIONS_SCREEN.seconds_to_read(game.Questions.answers_text);

        game.Touch(game.Answer(isRight: true).Node);
        Assert.InRange(game.WaitUntil(() => IsSeen(game.Controller!.individual_prowle.obj.prowler_answered_box)), 0, reading + longest + .1);
    }

    /// <summary>"Skip" is there from the last answer to the next question, also while one screen gives way to the other.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(5.7)]
    public void One_press_leads_to_the_next_question_from_wherever_it_comes(double secondsAfterAnswers)
    {
        using var game = new PlayedHeadToHead();
        game.StartOn(MiddleRung);
        game.WaitUntil(() => game.CanAnswer);
        // Question and steps are read before the touch, because they are what the later state is
        // compared with.
        var question = game.Questions.question_text;
        var steps = game.Ladder.get_contestant_num_steps_away_from_home();
        game.Touch(game.Answer(isRight: true).Node);
        game.WaitUntil(() => game.Skip.IsActive);
        game.Wait(secondsAfterAnswers);

        game.Click(game.Skip);
        // The lower limit matters too: a press may shorten the way to the next question, but a
        // change within the first second fails as well.
        Assert.InRange(game.WaitUntil(() => game.Questions.question_text != question), 1, 5);
        // The right answer is worth exactly one step, however early the press cuts off the
        // ladder's move.
        Assert.Equal(steps - 1, game.Ladder.get_contestant_num_steps_away_from_home());
        Assert.False(game.Skip.IsActive);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Fast_mode_takes_the_short_way_without_a_press()
    {
        using var game = new PlayedHeadToHead();
        F2P_SAVE_MANAGER.get_app_data().prowle_fast_mode_enabled = true;
        game.StartOn(MiddleRung);

        // The second pass starts from the state the first one left, so it also shows that a
        // question reached the short way can be answered normally.
        for (var i = 0; i < 2; i++)
        {
            game.WaitUntil(() => game.CanAnswer);
            var question = game.Questions.question_text;
            game.Touch(game.Answer(isRight: true).Node);
            // A new text alone is not enough, as the answers may not accept a touch yet.
            Assert.InRange(game.WaitUntil(() => game.Questions.question_text != question && game.CanAnswer), 2, 6);
        }

        Assert.Empty(game.Errors);
    }

    [Fact]
    public void After_an_answer_of_the_last_second_the_opponent_reads_the_next_question_all_the_same()
    {
        using var game = new PlayedHeadToHead();
        game.StartOn(MiddleRung);
        // The wait that follows is measured from the opponent's answer, so both conditions must
        // hold before it starts.
        game.WaitUntil(() => game.CanAnswer && IsSeen(game.Controller!.individual_prowle.obj.prowler_answered_box));
        game.Wait(4.5);
        game.Touch(game.Answer(isRight: false).Node);

        var question = game.Questions.question_text;
        game.WaitUntil(() => game.Questions.question_text != question && game.CanAnswer);
        // A box left over from the question before would be seen at once and give a time near 0,
        // which the lower limit of 1 rejects.
        Assert.InRange(game.WaitUntil(() => IsSeen(game.Controller!.individual_prowle.obj.prowler_answered_box)), 1, 10);
    }

    [Fact]
    public void A_question_that_is_let_go_counts_as_asked_and_moves_nobody_but_the_opponent()
    {
        using var game = new PlayedHeadToHead();
        game.StartOn(MiddleRung);
        var stepsHome = game.Ladder.get_contestant_num_steps_away_from_home();
        // Nobody touches an answer here, so the two boxes must come one after the other: first
        // that time is up, then that it is too late.
        game.WaitUntil(() => IsSeen(game.Controller!.individual_prowle.obj.times_up_box));
        game.WaitUntil(() => IsSeen(game.Controller!.individual_prowle.obj.too_late_box));
        var question = game.Questions.question_text;
        game.WaitUntil(() => game.Questions.question_text != question);
        Assert.False(IsSeen(game.Controller!.individual_prowle.obj.too_late_box));

        var stats = F2P_SAVE_MANAGER.get().user_data.user_category_stats;
        // The list holds two numbers for each category, one after the other. The odd places are
        // summed for questions asked and the even ones for right answers, so 0, 0, 0, 1 gives (1,
        // 0).
        Assert.Equal((1, 0), (stats.Where((_, i) => i % 2 == 1).Sum(), stats.Where((_, i) => i % 2 == 0).Sum()));
        Assert.Equal(0, game.Controller!.individual_prowle.obj.get_total_correct_answers());
        Assert.Equal(stepsHome, game.Ladder.get_contestant_num_steps_away_from_home());
        Assert.Empty(game.Errors);
    }

    /// <summary>Who quits has lost against this opponent, but no result is sent.</summary>
    [Fact]
    public void Who_leaves_in_the_middle_is_asked_first_and_has_lost()
    {
        using var game = new PlayedHeadToHead();
        game.StartOn(MiddleRung);
        game.WaitUntil(() => game.CanAnswer);
        // Leaving takes three steps: Escape opens the pause menu, its quit button brings up a
        // question, and the left button of that confirms.
        game.Press(Key.Escape);
        game.Wait(.5);
        game.Click(game.PauseMenu.quit_button.Node);
        game.Wait(.5);
        game.Click(game.Message.left_button!.Node);

        game.WaitUntil(() => game.HasLeft);
        Assert.Equal(0, game.CountSent(ResultsEndpoint));
        // This counter belongs to the opponent, so 1 means that the player has lost. Single also
        // fails if more than one opponent has an entry.
        Assert.Equal(1, F2P_SAVE_MANAGER.get().user_data.prowler_game_stats.Single().wins_the_prowle);
        Assert.Equal(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED, F2P_SAVE_MANAGER.get_app_data().individual_prowle_state);
    }

    /// <summary>Also one of which nothing is heard leads on to the menus in the end.</summary>
    [Theory]
    [InlineData(3, false, false)]
    [InlineData(4, true, false)]
    [InlineData(4, false, true)]
    public void After_a_win_an_advert_may_come_before_the_menus(int rounds, bool isSwitchedOff, bool comes)
    {
        using var game = new PlayedHeadToHead();
        var adverts = new SentAdverts();
        AD_MANAGER.provider.value = adverts;
        // The loop below starts at 2 for the round played before and the one to come. With 4
        // rounds it adds two results, with 3 only one, which is too few for an advert.
        var document = F2P_SAVE_MANAGER.get().user_data;
        document.disable_adverts = isSwitchedOff;

        // One was played before, and this one counts as well.
        for (var played = 2; played < rounds; played++)
            document.get_individual_prowle_game_results_data(INDIVIDUAL_PROWLE_OFFER_TYPE.LOW).add_game_result(true);

        game.StartOn(MiddleRung);
        game.AnswerUntil(() => game.HasLeft, isRight: true);

        if (comes)
        {
            Assert.Equal("InterstitialAd", game.World.Scenes.Active.Name);
            // The advert's scene is already there, but for almost two seconds nothing may be shown
            // in it.
            game.Wait(1.9);
            Assert.Equal(0, adverts.Shown);
            game.WaitUntil(() => adverts.Shown == 1);
        }

        game.WaitUntil(() => game.World.Scenes.Active.Name == "Menus");
        Assert.Equal(comes ? 1 : 0, document.num_interstitial_ads_seen);
    }

    /// <summary>It says its answer aloud only in the final round.</summary>
    [Fact]
    public void The_opponent_shows_all_its_faces_within_a_few_rounds()
    {
        // Faces are struck off as they are seen, over all rounds together, and the loop ends early
        // once none is left.
        var missing = Enum.GetValues<EXPRESSION_FADER.EXPRESSION_TYPE>().Except([EXPRESSION_FADER.EXPRESSION_TYPE.ANSWER]).ToHashSet();
        for (var round = 0; round < 6 && missing.Count > 0; round++)
        {
            using var game = new PlayedHeadToHead();
            BUY_POWERUP_POPUP.init_costs_content(new());
            // Drawing a few numbers first shifts the random sequence, so that the rounds don't all
            // play out alike: none in the first, five in the sixth.
            for (var i = 0; i < round; i++)
                game.World.Random.Next();
            game.StartOn(MiddleRung);
            // The condition is also the observer: it looks at the opponent of the round and at the
            // one on the ladder whenever it is checked. Rounds are answered rightly and wrongly in
            // turn, so that faces for winning and for losing both get their chance.
            game.AnswerUntil(
                () =>
                {
                    if (game.Controller is { } scene)
                        missing.RemoveWhere(face => Shows(scene.individual_prowle.obj.prowler, face) || Shows(scene.ladder.obj.prowler, face));
                    return game.HasLeft;
                },
                isRight: round % 2 == 0);
        }

        Assert.Empty(missing);
    }

    /// <summary>
    /// A box that is still fading in or out has an alpha below 1 and doesn't count. The node must
    /// have a CanvasGroup.
    /// </summary>
    static bool IsSeen(CANVAS_GROUP_BOX box) => box.IsActiveAndEnabled && box.Node.Get<CanvasGroup>()!.Alpha == 1;

    /// <summary>
    /// While one face blends into another, neither counts as shown.
    /// </summary>
    static bool Shows(PROWLER prowler, EXPRESSION_FADER.EXPRESSION_TYPE face) =>
        prowler.IsActiveAndEnabled && prowler.expression_fader!.fader_image is { IsBlending: false } image && image.Picture == prowler.get_face(face);
}
