/*
 * Plays cash builder rounds through PlayedCashBuilder and checks what is paid, how clock, menu and
 * popups behave and from when on an answer counts. Each test makes its own round, drives it by
 * touches, clicks and keys, and lets time pass with Wait or WaitUntil before it looks at the
 * result. WaitUntil also returns how many seconds it took, which the tests of timing compare with
 * a range. The outcome is read partly from the round and partly from static holders such as
 * GAMEPLAY_DATA and F2P_SAVE_MANAGER.
 */
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests.Sound;

namespace Kelvo.Tests.Gameplay;

public class CashBuilderTests : GameTest
{
    [Theory]
    [InlineData("right")]
    [InlineData("wrong")]
    [InlineData("every second")]
    [InlineData("nothing")]
    public void A_minute_of_answers_pays_for_each_right_one(string answers)
    {
        using var game = new PlayedCashBuilder();
        var right = 0;
        // Without an answer the round is only waited out, so right stays 0 and so does the
        // expected pay. For "every second" the answers with an even number are the right ones.
        if (answers == "nothing")
            game.WaitUntil(() => game.HasLeft);
        else
            right = game.AnswerUntilTheEnd(number => answers == "right" || (answers == "every second" && number % 2 == 0));

        var reply = GAMEPLAY_DATA.get().cash_builder_apply_results_response;
        var paid = right * STAGE_DATA.get_cash_builder_per_q_for_player_level(1);
        Assert.Equal((paid, paid, game.CashBefore + paid), (reply.winnings, GAMEPLAY_DATA.get().active_cash, game.Cash));
        Assert.Equal(GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER, GAMEPLAY_DATA.get().last_game_type);
        // This holds both ways: whoever is right throughout must get beyond 20, and whoever is
        // right every second time must not.
        Assert.Equal(answers == "right", right > 20);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_result_whose_reply_is_lost_is_paid_once()
    {
        using var game = new PlayedCashBuilder();
        game.WaitUntil(() => game.CanAnswer);
        game.Touch(game.Answer(isRight: true).Node);
        game.WaitUntil(() => game.Clock == "0:00");
        // Set only when the time is up and no result has been sent yet, so that the losses hit the
        // result. It then has to be sent again, and the cash may still grow by the pay for one
        // answer only.
        game.Backend.LostReplies = 3;

        game.WaitUntil(() => game.HasLeft);
        Assert.True(game.SentResults > 1);
        Assert.Equal(game.CashBefore + STAGE_DATA.get_cash_builder_per_q_for_player_level(1), game.Cash);
    }

    [Fact]
    public void Who_closes_the_game_as_soon_as_the_time_is_up_is_paid()
    {
        using var game = new PlayedCashBuilder();
        game.WaitUntil(() => game.CanAnswer);
        game.Touch(game.Answer(isRight: true).Node);

        // Until then, who closes it has lost the pot, and is told so.
        Assert.Equal(APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_CASH_BUILDER, F2P_SAVE_MANAGER.get_app_data().individual_prowle_state);
        game.WaitUntil(() => game.Clock == "0:00");
        // The clock shows 0:00 but nothing has been sent, so the request to close falls into the
        // gap between the end of the time and the payment.
        Assert.Equal(0, game.SentResults);

        ((HeadlessHost)game.World.Host).Raise(new CloseRequested());
        game.WaitUntil(() => game.World.Application.IsClosed);

        Assert.Equal(game.CashBefore + STAGE_DATA.get_cash_builder_per_q_for_player_level(1), game.Cash);
        Assert.Equal(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED, F2P_SAVE_MANAGER.get_app_data().individual_prowle_state);
    }

    [Fact]
    public void The_clock_runs_on_behind_the_pause_menu_and_no_answer_counts_there_nor_by_a_shortcut()
    {
        using var game = new PlayedCashBuilder();
        game.WaitUntil(() => game.CanAnswer);
        game.Press(Key.Escape);
        game.Wait(2);
        // Read two seconds into the pause and compared after two more, which is enough for a
        // running clock to show another second.
        var time = game.Clock;
        game.Press(Key.Digit1);
        game.Wait(2);
        Assert.NotEqual(time, game.Clock);
        // The digit pressed behind the menu has not been taken as an answer, as the question is
        // still open.
        Assert.True(game.CanAnswer);

        game.Click(game.PauseMenu.resume_button.Node);
        game.WaitUntil(() => !game.PauseMenu.Node.IsActive);
        // With a modifier held, neither the digit nor the letter may count. The plain digit
        // afterwards proves that the question would have taken the key.
        game.Press(Key.Digit1, KeyModifiers.Command);
        game.Press(Key.A, KeyModifiers.Alt);
        Assert.True(game.CanAnswer);
        game.Press(Key.Digit1);
        Assert.False(game.CanAnswer);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_back_key_never_opens_the_pause_menu_behind_an_offer()
    {
        using var game = new PlayedCashBuilder();
        game.WaitUntil(() => game.CanAnswer);
        // The offer is put together by hand, so that it can be open at a moment when the round
        // itself shows none.
        var offer = new Node(game.World, "offer");
        offer.Add(new Animator());
        offer.MoveTo(game.World.Scenes.Active);
        offer.Add(new F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS()).show();

        game.Press(Key.Escape);
        game.Wait(.5);
        Assert.False(game.PauseMenu.Node.IsActive);
    }

    [Fact]
    public void Who_leaves_a_round_is_asked_first_and_gets_nothing()
    {
        using var game = new PlayedCashBuilder();
        game.WaitUntil(() => game.CanAnswer);
        // One right answer comes first, so that there is something to lose. The cash must still
        // end where it began.
        game.Touch(game.Answer(isRight: true).Node);
        game.Click(game.Round.Node.Find("pause")!);
        game.Wait(.5);
        game.Click(game.PauseMenu.quit_button.Node);
        game.Wait(.5);
        // The quit button only brings up the message. Its left button is what leaves the round.
        Assert.False(game.HasLeft);

        game.Click(game.Message.left_button!.Node);
        game.WaitUntil(() => game.HasLeft);
        Assert.Equal((0, game.CashBefore), (game.SentResults, game.Cash));
        Assert.True(GAMEPLAY_DATA.get() is { game_quit: true, game_finished: false, last_game_type: GAMEPLAY_DATA.GAME_TYPE.NONE });
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_pause_menu_that_is_open_when_the_time_is_up_closes_by_itself()
    {
        using var game = new PlayedCashBuilder();
        game.WaitUntil(() => game.CanAnswer);
        game.Press(Key.Escape);
        game.Wait(1);
        // This puts the message on top of the pause menu, so there are two things that have to
        // close when the time is up.
        game.Click(game.PauseMenu.quit_button.Node);
        Assert.True(GENERIC_POPUP_SLIDE.any_active_popup);

        game.WaitUntil(() => game.Clock == "0:00");
        game.Wait(.5);
        Assert.Equal((false, false), (GENERIC_POPUP_SLIDE.any_active_popup, game.PauseMenu.Node.IsActive));

        game.WaitUntil(() => game.HasLeft);
        // The interrupted player still gets the normal end of the round, with its result sent
        // once.
        Assert.Equal(1, game.SentResults);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_result_that_the_service_will_never_take_does_not_keep_the_player_in_the_round()
    {
        using var game = new PlayedCashBuilder();
        // Fixed before the round ends, so that the first result sent already meets this reply.
        // Nobody answers, and the popup waited for next is the one that tells of the refusal.
        game.Backend.FixedReplies["energy_cash_builder_apply_results_with_params"] = """{"code":6}""";
        game.WaitUntil(() => GENERIC_POPUP_SLIDE.any_active_popup);
        game.Wait(1);

        game.Click(game.Message.only_button!.Node);
        game.WaitUntil(() => game.HasLeft);
        // Unlike a result whose reply is lost, a refused one is not sent again, and the round does
        // not count as the last game played.
        Assert.Equal((1, GAMEPLAY_DATA.GAME_TYPE.NONE), (game.SentResults, GAMEPLAY_DATA.get().last_game_type));
    }

    [Fact]
    public void The_round_waits_for_a_new_player_who_reads_the_rules()
    {
        using var game = new PlayedCashBuilder(isNewPlayer: true);
        game.WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT2_CASHBUILDER_RULES));
        // Twenty seconds would show clearly on a clock that runs, so 1:00 means that it has not
        // started behind the rules.
        game.Wait(20);
        Assert.Equal("1:00", game.Clock);

        game.Click(game.Round.tut2_cashbuilder_rules.dismiss_button!.Node);
        // The round has to go on within two seconds of the dismissal.
        Assert.InRange(game.WaitUntil(() => game.CanAnswer), 0, 2);
        Assert.True(TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT2_CASHBUILDER_RULES));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Both keys must mean staying, so Enter may not confirm the closing either.
    /// </summary>
    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    public void Who_stays_after_all_reads_on_where_the_rules_were_and_goes_on_by_key(Key stay)
    {
        using var game = new PlayedCashBuilder(isNewPlayer: true);
        game.WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT2_CASHBUILDER_RULES));
        game.Wait(1);
        ((HeadlessHost)game.World.Host).Raise(new CloseRequested());
        game.WaitUntil(() => game.Message.Node.IsActive);
        game.Wait(1);

        game.Press(stay);
        game.WaitUntil(() => !game.Message.Node.IsActive);
        game.Wait(1);
        Assert.True(TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT2_CASHBUILDER_RULES));

        // With the message gone, the keys belong to the rules again, and Enter dismisses them.
        game.Press(Key.Enter);
        game.WaitUntil(() => game.CanAnswer);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_first_question_comes_with_the_last_beat_of_the_sting()
    {
        using var game = new PlayedCashBuilder();
        // The group above the question box fades the question in, so this stops at the first
        // moment at which anything of it can be seen. The intro must still be playing then, and
        // the clock must not have moved.
        game.WaitUntil(() => game.Questions.question_box.Node.Parent!.Get<CanvasGroup>()!.Alpha > 0);

        Assert.True(SOUND_MANAGER.get().is_intro_music_playing(SOUND_STYLE.MUSIC_ID.CASH_BUILDER_BED));
        Assert.Equal("1:00", game.Clock);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_next_question_can_be_read_a_moment_after_a_right_answer_and_fast_mode_makes_no_cash(bool isFast)
    {
        using var game = new PlayedCashBuilder(isFast: isFast);
        game.WaitUntil(() => game.CanAnswer);
        var question = game.Questions.question_text;
        // The digits follow the order of the buttons: index 0 is Digit1 and index 2 is Digit3.
        game.Press(Key.Digit1 + Array.IndexOf(game.Questions.answer_buttons, game.Answer(isRight: true)));
        Assert.False(game.CanAnswer);

        var isReadable = false;
        // Added only after the press, so that the text noted is that of the next question. Note is
        // a local function because remove needs a delegate equal to the one added, which a second
        // lambda would not be.
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_text_appeared.add(Note);
        var seconds = game.WaitUntil(() => isReadable);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_text_appeared.remove(Note);

        // The same range holds for both modes, which is how the test shows that fast mode gains no
        // time here.
        Assert.InRange(seconds, .8, 1);
        Assert.NotEqual(question, game.Questions.question_text);

        void Note() => isReadable = true;
    }

    [Fact]
    public void Who_hammers_a_key_is_not_heard_before_the_question_could_be_read()
    {
        using var game = new PlayedCashBuilder();
        var (isReadable, isAnswered) = (false, false);
        // Both handlers are there before the first question appears, so neither signal can be
        // missed.
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_text_appeared.add(() => isReadable = true);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_answer_selected.add(_ => isAnswered = true);
        game.WaitUntil(() => isReadable);

        // The condition itself presses the key whenever it is checked, so the hammering goes on
        // until an answer is taken. The seconds count from the moment the text became readable.
        var seconds = game.WaitUntil(() =>
        {
            game.Press(Key.Digit1);
            return isAnswered;
        });
        Assert.InRange(seconds, 1.2, 1.6);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_knows_the_answer_before_it_can_be_pressed_presses_once(bool byKey)
    {
        using var game = new PlayedCashBuilder();
        ANSWER_BUTTON? selected = null;
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_answer_selected.add(sender => selected = sender);
        var button = game.Questions.answer_buttons[1];
        // The button can already be reached while its "asleep" cover still shows. A press in this
        // span is too early to count at once.
        game.WaitUntil(() => game.World.Input.IsInReach(button) && button.Node.Find("asleep")!.Get<CanvasGroup>()!.Alpha > 0);
        game.Wait(.3);

        if (byKey)
            game.Press(Key.Digit2);
        else
            game.Touch(button.Node);

        // The early press has not been taken yet. It has to be remembered, as the selection waited
        // for next must come without a second press.
        Assert.Null(selected);
        game.WaitUntil(() => selected != null);
        Assert.Same(button, selected);
    }

    [Fact]
    public void After_a_wrong_answer_the_right_one_stays_and_something_moves_towards_the_next_question()
    {
        using var game = new PlayedCashBuilder();
        game.WaitUntil(() => game.CanAnswer);
        var question = game.Questions.question_text;
        game.Touch(game.Answer(isRight: false).Node);

        var bulbs = game.Questions.waiting_bulbs!;
        game.WaitUntil(() => bulbs.IsActiveAndEnabled);
        // A function rather than a value, so that each call reads the shade as it is at that
        // moment.
        var shade = (bool isRight) => game.Answer(isRight).Node.Find("shade")!.Get<CanvasGroup>()!.Alpha;
        // By the time the bulbs are more than half lit, the wrong answer is fully shaded, the
        // right one is not, and the old question still stands.
        game.WaitUntil(() => bulbs.Lit > .5f);
        Assert.Equal((0, 1, question), (shade(true), shade(false), game.Questions.question_text));
        Assert.InRange(game.WaitUntil(() => game.Questions.question_text != question), 1, 2.5);
    }

    [Fact]
    public void The_players_face_takes_part()
    {
        using var game = new PlayedCashBuilder();
        var face = game.Round.player.expression_fader!.fader_image;
        // The expression is whatever follows the last underscore of the picture's name, so a name
        // ending in "_HAPPY" gives HAPPY.
        var shown = () => face.Picture!.Name.Split('_')[^1];
        game.WaitUntil(() => game.CanAnswer);
        Assert.Equal("NEUTRAL", shown());

        game.Touch(game.Answer(isRight: true).Node);
        // Leaves the face time to change before it is looked at.
        game.Wait(.6);
        Assert.Equal("HAPPY", shown());

        game.WaitUntil(() => game.CanAnswer);
        game.Touch(game.Answer(isRight: false).Node);
        game.Wait(.6);
        Assert.Equal("SAD", shown());

        game.WaitUntil(() => game.Clock == "0:09");
        Assert.Equal("WORRIED", shown());
        // At least seven of the last nine seconds are gone by then, so the worried look has to
        // last and not calm down by itself.
        game.Wait(7);
        Assert.Equal("WORRIED", shown());
    }

    [Fact]
    public void A_press_is_seen_and_heard_in_the_same_frame()
    {
        var speakers = new RecordedOutput();
        using var game = new PlayedCashBuilder(speakers: speakers);
        game.WaitUntil(() => game.CanAnswer);
        speakers.Listen(5);
        // This is the number of samples recorded so far, not a length of time. The last of them is
        // 0, so a sound found beyond this index began after the touch.
        var silence = speakers.Left.Count;
        Assert.Equal(0, speakers.Left[^1]);

        var answer = game.Answer(isRight: false);
        var chosen = answer.Node.Find("chosen")!.Get<CanvasGroup>()!;
        Assert.Equal(0, chosen.Alpha);

        game.Touch(answer.Node);
        // Only .02 of a second is listened to, so a sound that starts later is missed and fails
        // the test.
        speakers.Listen(.02f);
        Assert.True(chosen.Alpha >= .5f);
        Assert.Contains(speakers.Left.Skip(silence), sample => sample != 0);
    }

    [Fact]
    public void Without_questions_there_is_a_message_and_the_way_back()
    {
        using var game = new PlayedCashBuilder();
        // The property is not public and is found by its name. If it is renamed this still
        // compiles, but fails with a null reference when run.
        var bank = (QUESTION_DATA)typeof(QUESTION_MANAGER).GetProperty("question_data", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!
            .GetValue(KELVO_QUESTION_MANAGER.get())!;
        // Clear empties the manager's own list, so a copy is needed to fill it again. That happens
        // in finally, since the manager is shared and a failed test could otherwise leave the
        // later ones without questions.
        var questions = bank.questions.ToArray();
        bank.questions.Clear();

        try
        {
            game.WaitUntil(() => GENERIC_POPUP_SLIDE.any_active_popup);
            game.Wait(1);
            game.Click(game.Message.only_button!.Node);
            game.WaitUntil(() => game.HasLeft);
        }
        finally
        {
            bank.questions.AddRange(questions);
        }
    }
}
