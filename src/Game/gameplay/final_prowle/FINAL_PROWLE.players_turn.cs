/*
 * Runs the player's side of the round. show_boxes sets the first question and fills the bar,
 * start_players_turn brings in the clock, and players_answer_revealed scores each answer and
 * pauses before HIDING_QUESTION. The blue steps gathered here are the distance that the prowler
 * has to run later.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>The player runs ahead: each right answer is a step.</remarks>
public partial class FINAL_PROWLE
{
    public WINNING_STREAK streak = null!;

    void show_boxes()
    {
        set_next_question(use_prowler_category: false);
        gameplay_question_answers_group.set_scene_state(get_gameplay_state(), new_prowler_turn: false);

        // The bar begins with one step.
        for (var step = 1; step < GAMEPLAY_DATA.get().initial_num_steps; step++)
            final_prowle_bar.add_blue_step(should_animate: false);

        SOUND_MANAGER.get().play_sfx(SFX_ID.FC_SHOW_CLOCK);
        stage.player_light.rest();
        final_prowle_bar.appear();
        player.show_player_name_box(immediately: false);
    }

    void start_players_turn()
    {
        animator.Play(final_prowle_so.hide_titles_anim_name);
        clock_box.appear();
        clockwork.make_a_pause(STATE.SHOWING_QUESTION, final_prowle_so.seconds_before_first_question);
    }

    void players_answer_revealed(bool answer_correct)
    {
        count_players_answer(answer_correct);

        if (answer_correct)
        {
            streak.go_on();
            SOUND_MANAGER.get().play_sfx(SFX_ID.CORRECT_ANSWER_SELECTED);
            player.set_happy_action(should_disable_auto_idle: false);
            final_prowle_bar.add_blue_step(should_animate: true);
            clockwork.make_a_pause(STATE.HIDING_QUESTION, final_prowle_so.delay_for_correct_answer);
        }
        else
        {
            // A wrong answer takes no step away. It costs the streak and the time that the lesson
            // lasts.
            streak.end();
            SOUND_MANAGER.get().play_sfx(SFX_ID.INCORRECT_ANSWER_SELECTED);
            player.set_sad_action();
            // The pause and the lesson get the same delay, so the question is not hidden before
            // the right answer has been taught.
            clockwork.make_a_pause(STATE.HIDING_QUESTION, final_prowle_so.delay_for_lesson);
            gameplay_question_answers_group.teach_correct_answer(final_prowle_so.delay_for_lesson);
        }
    }
}
