/*
 * Lists the states of the round and ties them to their actions. An entry with a then moves on by
 * itself, after a delay if one is given; without it, the action or a callback must choose the next
 * state. Both turns share the question states, and is_prowler_turn tells them apart. may_enter
 * narrows the way once the time has expired, and set_up_clockwork has to run before anything uses
 * clockwork.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>The course of the round.</remarks>
public partial class FINAL_PROWLE
{
    CLOCKWORK<STATE> clockwork = null!;

    public enum STATE
    {
        APPEARING,

        // The player's turn.
        SHOWING_BOXES,
        EXTRA_HEADSTART_OFFER,
        /// <summary>
        /// Has no action in the table: the clockwork stays here until a callback of the headstart
        /// offer moves it on.
        /// </summary>
        WAITING_FOR_HEADSTART_RESPONSE,
        SHOWING_TUT36_FINAL_PROWLE_PART1,

        // Each question.
        SHOWING_QUESTION,
        WAITING_FOR_QUESTION_APPEARED,
        SHOWING_ANSWERS,
        WAITING_FOR_ANSWER,
        /// <summary>
        /// Reached from both turns once an answer has been revealed, except when the prowler wins
        /// or a rebound follows.
        /// </summary>
        HIDING_QUESTION,
        WAITING_FOR_NEXT_QUESTION,

        // The prowler's turn.
        PLAYERS_TURN_FINISHED,
        /// <summary>
        /// Must be open to a round whose time is up, because the player's time is set back only by
        /// its action, introduce_prowler.
        /// </summary>
        PROWLER_TURN_INTRO_TITLE,
        PROWLER_TURN_INTRO_FINISHED,
        SHOWING_TUT37_FINAL_PROWLE_PART2,
        STARTING_PROWLER_TURN,
        SHOWING_PROWLER,
        PROWLER_TURN_REVEAL_ANSWER,

        // It has erred, and the player may push it back.
        REBOUND_TO_PLAYERS_SHOW_ANSWERS,
        REBOUND_TO_PLAYERS_WAIT_ANSWER,
        REBOUND_TO_PLAYERS_HIDE_QUESTION_BEFORE_BUY_POPUP,
        REBOUND_TO_PLAYERS_SHOW_BUY_PUSHBACK_POPUP,
        REBOUND_TO_PLAYERS_WAITING_FOR_BUY_PUSHBACK_RESPONSE,
        /// <summary>
        /// A right answer, an offer taken or declined, and a lack of pushbacks all meet here.
        /// </summary>
        REBOUND_TO_PLAYERS_FINISHED,

        FINISHED,
        /// <summary>
        /// Where the clockwork is during make_a_pause. Its next_state names what comes after, and
        /// the skip button relies on that.
        /// </summary>
        MAKING_A_PAUSE,
    }

    /// <summary>
    /// Reads final_prowle_so and gameplay_question_answers_group while it builds the table, so both
    /// must be set by then. The delays are read once, here, and a later change to them does not
    /// reach the table.
    /// </summary>
    void set_up_clockwork() => clockwork = new CLOCKWORK<STATE>(STATE.APPEARING, STATE.MAKING_A_PAUSE, may_enter)
        .on(STATE.SHOWING_BOXES, show_boxes, then: STATE.EXTRA_HEADSTART_OFFER, after: final_prowle_so.delay_before_showing_headstart_offer)
        .on(STATE.EXTRA_HEADSTART_OFFER, offer_headstart)
        .on(STATE.SHOWING_QUESTION, show_new_question, then: STATE.WAITING_FOR_QUESTION_APPEARED)
        .on(STATE.SHOWING_ANSWERS, () => gameplay_question_answers_group.show_answers(), then: STATE.WAITING_FOR_ANSWER)
        .on(STATE.WAITING_FOR_ANSWER, wait_for_prowler)
        .on(STATE.HIDING_QUESTION, hide_question, then: STATE.WAITING_FOR_NEXT_QUESTION)
        .on(STATE.PLAYERS_TURN_FINISHED, clear_stage, then: STATE.PROWLER_TURN_INTRO_TITLE, after: final_prowle_so.delay_before_prowler_turn_intro_title)
        .on(STATE.PROWLER_TURN_INTRO_TITLE, introduce_prowler, then: STATE.PROWLER_TURN_INTRO_FINISHED, after: final_prowle_so.delay_before_prowler_turn_intro_finished)
        .on(STATE.PROWLER_TURN_INTRO_FINISHED, finish_introduction)
        .on(STATE.STARTING_PROWLER_TURN, start_prowlers_turn, then: STATE.SHOWING_PROWLER, after: final_prowle_so.seconds_before_showing_boxes)
        .on(STATE.SHOWING_PROWLER, show_prowler, then: STATE.SHOWING_QUESTION, after: final_prowle_so.seconds_before_first_question)
        .on(STATE.PROWLER_TURN_REVEAL_ANSWER, gameplay_question_answers_group.reveal_prowler_answer_button)
        .on(STATE.REBOUND_TO_PLAYERS_SHOW_ANSWERS, start_rebound, then: STATE.REBOUND_TO_PLAYERS_WAIT_ANSWER)
        .on(STATE.REBOUND_TO_PLAYERS_WAIT_ANSWER, count_down)
        .on(STATE.REBOUND_TO_PLAYERS_HIDE_QUESTION_BEFORE_BUY_POPUP, miss_rebound)
        .on(STATE.REBOUND_TO_PLAYERS_SHOW_BUY_PUSHBACK_POPUP, offer_pushback)
        .on(STATE.REBOUND_TO_PLAYERS_FINISHED, finish_rebound, then: STATE.SHOWING_PROWLER, after: final_prowle_so.seconds_before_showing_boxes);

    // Once the time of a turn is up, it only goes on to its end.
    bool may_enter(STATE state) => !time_expired() || state is STATE.PLAYERS_TURN_FINISHED or STATE.PROWLER_TURN_INTRO_TITLE or STATE.FINISHED;

    protected override void show_new_question()
    {
        // Once a question has been shown the music is left alone, so that it does not begin anew
        // with each one.
        if (!first_question_shown)
            SOUND_MANAGER.get().play_music(MUSIC_ID.FINAL_PROWLE_THEME);

        // The clock was stopped when the prowler erred. It runs on only now, so the rebound and
        // its offer cost the prowler no time.
        if (clock_is_stopped)
            resume_clock();

        if (is_prowler_turn)
            show_tension();

        base.show_new_question();
    }

    /// <summary>
    /// Does not look whether a question is up. clear_stage and finish_rebound check that first,
    /// which spares a needless sound.
    /// </summary>
    void hide_question() => gameplay_question_answers_group.hide_question(play_sfx: true);
}
