/*
 * Gives the player a countdown to answer what the prowler got wrong. start_rebound opens it and
 * count_down runs until an answer is selected or the time is up. A right answer pushes the prowler
 * back; a wrong or missing one goes through think_about_pushback and miss_rebound to the pushback
 * offer, if there are any left. Each way ends in finish_rebound, and SHOWING_PROWLER then sets the
 * next question.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>The prowler was wrong, so the player may answer the same question. Who knows it pushes the prowler back.</remarks>
public partial class FINAL_PROWLE
{
    const float SECONDS_UNTIL_PROWLER_HAS_GONE = 0.5f;

    public COUNTDOWN_CLOCK countdown = null!;

    /// <summary>Lies on the countdown, which stays at zero with it.</summary>
    public CANVAS_GROUP_BOX times_up_box = null!;

    bool is_rebound;

    void start_rebound()
    {
        is_rebound = true;
        // Left true, it would make count_down stop the countdown at once.
        any_answer_selected = false;
        countdown.start(final_prowle_so.rebound_to_player_times_up_num_seconds);
        gameplay_question_answers_group.hide_prowler_button();
        animator.Play(PLAYERS_PLACES_ANIM_NAME);
        clockwork.do_later(SECONDS_UNTIL_PROWLER_HAS_GONE, show_answers_again);
    }

    void show_answers_again()
    {
        gameplay_question_answers_group.set_scene_state(get_gameplay_state(), new_prowler_turn: false);
        gameplay_question_answers_group.show_answers();
        speak_question(and_answers: true);
    }

    void count_down()
    {
        // Looked at before the time, so an answer selected just as the countdown ends still
        // counts.
        if (any_answer_selected)
            countdown.stop();
        else if (countdown.count_down(is_seen: true))
            let_question_go();
    }

    void let_question_go()
    {
        countdown.show(0);
        times_up_box.appear_immediately(CANVAS_GROUP_BOX.CALLING_REASON.TIMES_UP);
        // Comes before the reveal, so that nobody can pick the right answer once it is shown.
        gameplay_question_answers_group.disable_all_answers();
        gameplay_question_answers_group.reveal_correct_answer();
        think_about_pushback(final_prowle_so.delay_after_rebound_to_player_times_up);
    }

    void rebound_answer_revealed(bool answer_correct)
    {
        count_players_answer(answer_correct);

        if (answer_correct)
        {
            push_prowler_back();
            clockwork.make_a_pause(STATE.REBOUND_TO_PLAYERS_FINISHED, final_prowle_so.delay_for_correct_answer);
            return;
        }

        SOUND_MANAGER.get().play_sfx(SFX_ID.INCORRECT_ANSWER_SELECTED);
        player.set_sad_action();
        think_about_pushback(final_prowle_so.delay_for_incorrect_answer);
    }

    void push_prowler_back()
    {
        SOUND_MANAGER.get().stop_music_group(MUSIC_GROUP.SECONDARY);
        player.set_happy_action(should_disable_auto_idle: false);
        // Where there is no red step the bar adds a blue one, so the gap grows either way. The
        // label is written afterwards because it reads the new gap.
        final_prowle_bar.remove_red_step();
        show_steps_behind();
    }

    void think_about_pushback(float seconds)
    {
        SOUND_MANAGER.get().stop_music_group(MUSIC_GROUP.SECONDARY);
        SOUND_MANAGER.get().play_secondary_music(MUSIC_ID.DECISION_BED);
        clockwork.make_a_pause(STATE.REBOUND_TO_PLAYERS_HIDE_QUESTION_BEFORE_BUY_POPUP, seconds);
    }

    void miss_rebound()
    {
        hide_question();
        // Tells finish_rebound that the question has gone, or it would hide it again, with the
        // sound.
        question_shown = false;
        countdown.hide();
        times_up_box.disappear();

        if (offers.has_pushbacks_left)
            clockwork.make_a_pause(STATE.REBOUND_TO_PLAYERS_SHOW_BUY_PUSHBACK_POPUP, final_prowle_so.delay_before_showing_pushback_offer_popup);
        else
            clockwork.set_state(STATE.REBOUND_TO_PLAYERS_FINISHED);
    }

    void finish_rebound()
    {
        is_rebound = false;

        // Still shown after a right answer, which skips miss_rebound.
        if (question_shown)
            hide_question();
    }
}
