/*
 * Plays the prowler's turn, question by question. run chooses the difficulty, hears the question
 * and says when it has decided; prowler_answer_selected then shows the answer and pauses before
 * the reveal. prowlers_answer_revealed either adds a red step, which can end the round, or gives
 * the question to the player if enough time is left. introduce_prowler creates run, so nothing
 * that uses it may be called earlier.
 */
using Kelvo.Engine.Text;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>The prowler runs: each right answer is a step, and after a wrong one the player has the question.</remarks>
public partial class FINAL_PROWLE
{
    /// <summary>With less on its clock, a wrong answer of the prowler is not worth stopping it.</summary>
    const float LEAST_SECONDS_FOR_REBOUND = 1;

    /// <summary>On the prowler's desk.</summary>
    public Label steps_behind_label = null!;

    PROWLER_RUN run = null!;

    bool is_about_to_be_caught => final_prowle_bar.get_num_steps_between() == 1;

    void start_prowlers_turn()
    {
        clock_box.appear();
        fade_pause_button(GLOBAL.FULL_ALPHA);
        player.show_player_name_box(immediately: false);
        // The label and the danger mark otherwise change only when the prowler steps or is pushed
        // back, so they need a first value here.
        show_steps_behind();
    }

    void show_prowler()
    {
        // Runs before the first question and again after each rebound, which has moved the scene
        // to the player's places and left its own flags behind.
        reset_question_flags();
        animator.Play(PROWLERS_PLACES_ANIM_NAME);
        prowler.set_default_texture();
        gameplay_question_answers_group.set_scene_state(get_gameplay_state(), new_prowler_turn: true);
        set_next_question(use_prowler_category: false);
    }

    void set_prowlers_next_question()
    {
        // The order matters: the level must be set before the base picks a question by it, and run
        // can hear the question only once it is the current one.
        KELVO_QUESTION_MANAGER.get().next_question_difficulty_level = run.choose_difficulty(final_prowle_bar.get_num_steps_between());
        base.set_next_question(use_prowler_category: false);
        run.hear_question(current_question);
        user_data.final_prowle_prowler_had_perfect_run_last_game &= prowler.knows_the_answer;
        gameplay_question_answers_group.set_prowler_answer("");
        show_prowlers_odds();
    }

    void wait_for_prowler()
    {
        // Both turns wait for an answer in the same state. In the player's turn run does not exist
        // yet, so the turn has to be tested first.
        if (is_prowler_turn && run.has_decided())
            prowler_answer_selected();
    }

    void prowler_answer_selected()
    {
        prowler.set_answer_action();
        gameplay_question_answers_group.set_prowler_answer(choose_prowlers_answer());
        gameplay_question_answers_group.select_prowler_answer();
        SOUND_MANAGER.get().play_sfx(SFX_ID.ANSWER_SELECTED);

        // Asked before the step is added: with a gap of 1, this answer can decide the round.
        // prowlers_answer_revealed lets the stage breathe again, whatever the answer was.
        if (is_about_to_be_caught)
            stage.hold_breath();

        clockwork.make_a_pause(STATE.PROWLER_TURN_REVEAL_ANSWER, final_prowle_so.prowler_answer_suspense_num_seconds);
    }

    /// <returns>What it says.</returns>
    string choose_prowlers_answer() =>
        prowler.knows_the_answer ? gameplay_question_answers_group.get_correct_answer_button().get_text()
        : prowler.should_pass ? final_prowle_so.prowler_pass_answer_string
        : gameplay_question_answers_group.get_random_answer_button(prowler.forcing_wrong_answer).get_text();

    void prowlers_answer_revealed(bool answer_correct)
    {
        run.count_answer(answer_correct);
        Vantrel_TTS_Singleton.StopSpeech();
        stage.breathe_on();
        SOUND_MANAGER.get().play_sfx(answer_correct ? SFX_ID.CORRECT_ANSWER_SELECTED : SFX_ID.INCORRECT_ANSWER_SELECTED);

        if (answer_correct)
        {
            let_prowler_step();
            return;
        }

        stage.prowler_light.go_out();

        // Who lets a question go has not been wrong.
        if (!prowler.should_pass)
            prowler.set_sad_action(should_disable_auto_idle: true);

        // With 1.5 seconds left the clock stops and the player gets the question. With exactly 1
        // or less the question is only hidden, and the clock is not stopped.
        if (time_left_seconds > LEAST_SECONDS_FOR_REBOUND)
            give_question_back();
        else
            clockwork.make_a_pause(STATE.HIDING_QUESTION, final_prowle_so.delay_for_incorrect_answer);
    }

    void let_prowler_step()
    {
        stage.prowler_light.flare();
        final_prowle_bar.add_red_step();
        show_steps_behind();

        // Checked before the next pause is set, so that no further question follows the winning
        // step.
        if (prowler_has_won())
        {
            end_round();
            return;
        }

        prowler.set_happy_action(should_disable_auto_idle: false);
        clockwork.make_a_pause(STATE.HIDING_QUESTION, final_prowle_so.delay_for_correct_answer);
    }

    void give_question_back()
    {
        // Stays stopped for the whole rebound, until show_new_question resumes it.
        stop_clock();
        clockwork.make_a_pause(STATE.REBOUND_TO_PLAYERS_SHOW_ANSWERS, final_prowle_so.delay_for_incorrect_prowler_answer);
    }

    void show_steps_behind()
    {
        var num_steps = final_prowle_bar.get_num_steps_between();
        steps_behind_label.Text = prowler_has_won()
            ? ""
            : string.Format(final_prowle_so.steps_behind_localised_string.Text, num_steps, get_suffix(num_steps));
        // Works both ways: the mark lights at a gap of 1 and goes out when a pushback has widened
        // it.
        final_prowle_bar.show_danger(is_about_to_be_caught);
    }

    /// <summary>
    /// Called for each question of the prowler, so light and worry follow the gap, also when it has
    /// grown again.
    /// </summary>
    void show_tension()
    {
        var tension = TENSION.of_final(final_prowle_bar.get_num_steps_between());
        stage.set_tension(tension);
        stage.light_up();
        player.set_worried(tension.player_is_worried);
    }

    /// <summary>
    /// Only 1 takes the singular; 0 takes the plural like the rest.
    /// </summary>
    string get_suffix(int num_steps) =>
        num_steps == 1 ? final_prowle_so.prowler_needs_step_suffix : final_prowle_so.prowler_needs_steps_suffix;
}
