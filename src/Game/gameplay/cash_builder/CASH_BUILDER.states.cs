/*
 * Defines the states of the cash builder round and what happens in each. The usual path is
 * SHOWING_BOXES, SHOWING_QUESTION, WAITING_FOR_QUESTION_APPEARED, SHOWING_ANSWERS,
 * WAITING_FOR_ANSWER, HIDING_QUESTION, WAITING_FOR_NEXT_QUESTION and back to SHOWING_QUESTION; a
 * new player passes SHOWING_TUT2 after the boxes. The waiting states have no handler here:
 * question_appeared, question_revealed and question_finished lead out of them.
 */
namespace Kelvo.Game;

/// <remarks>The course of the round.</remarks>
public partial class CASH_BUILDER
{
    CLOCKWORK<STATE> clockwork = null!;

    public enum STATE
    {
        APPEARING,
        SHOWING_TUT2,
        SHOWING_BOXES,
        PLAYING_INTRO_SPEECH,
        SHOWING_QUESTION,
        WAITING_FOR_QUESTION_APPEARED,
        SHOWING_ANSWERS,
        WAITING_FOR_ANSWER,
        HIDING_QUESTION,
        WAITING_FOR_NEXT_QUESTION,
        FINISHED,
        MAKING_A_PAUSE,
        SHOWING_PAUSE_MENU,
        INVALID,
    }

    // Once the time is up, it only goes on to its end.
    void set_up_clockwork() =>
        clockwork = new CLOCKWORK<STATE>(STATE.APPEARING, STATE.MAKING_A_PAUSE, state => !time_expired() || state == STATE.FINISHED)
            .on(STATE.SHOWING_BOXES, show_boxes)
            .on(STATE.SHOWING_TUT2, show_rules)
            .on(STATE.SHOWING_QUESTION, show_question)
            .on(STATE.SHOWING_ANSWERS, () => gameplay_question_answers_group.show_answers(), then: STATE.WAITING_FOR_ANSWER)
            .on(STATE.HIDING_QUESTION, () => gameplay_question_answers_group.hide_question(play_sfx: false), then: STATE.WAITING_FOR_NEXT_QUESTION)
            .on(STATE.FINISHED, finish);

    void show_boxes()
    {
        // Chosen while the boxes appear, so the first question is already set when
        // SHOWING_QUESTION comes; later ones are set in question_finished.
        set_next_question_with_difficulty();
        gameplay_question_answers_group.set_scene_state(get_gameplay_state(), new_prowler_turn: false);
        SOUND_MANAGER.get().play_sfx(cash_builder_so.boxes_appear_sfx);
        player_name_box.set_label(GAMEPLAY_DATA.get().current_player_name);
        player_name_box.appear();
        cash_time_box.appear();

        if (can_show_rules)
        {
            clockwork.make_a_pause(STATE.SHOWING_TUT2, cash_builder_so.seconds_before_showing_tut2);
            return;
        }

        title_box.appear();
        clockwork.make_a_pause(STATE.SHOWING_QUESTION, cash_builder_so.seconds_before_first_question);
    }

    void show_rules()
    {
        // Asked again because another popup may have opened during the pause since show_boxes.
        if (can_show_rules)
            explain(tut2_cashbuilder_rules, tut2_finished_or_ignored);
    }

    void tut2_finished_or_ignored() => clockwork.set_state(STATE.SHOWING_QUESTION);

    /// <summary>
    /// Returning without a change of state leaves SHOWING_QUESTION in place, so a later step tries
    /// again until the sting's intro is over.
    /// </summary>
    void show_question()
    {
        // The home screen has started it; the first question comes with its last beat.
        if (is_playing_music_sting())
            return;

        // first_question_shown keeps later questions from restarting the music bed.
        if (!first_question_shown)
            SOUND_MANAGER.get().play_music(music_track);

        show_new_question();
        clockwork.set_state(STATE.WAITING_FOR_QUESTION_APPEARED);
    }

    static bool is_playing_music_sting() =>
        SOUND_MANAGER.get().is_music_playing(SOUND_STYLE.MUSIC_GROUP.GENERIC)
        && SOUND_MANAGER.get().is_intro_music_playing(SOUND_STYLE.MUSIC_ID.CASH_BUILDER_STING);
}
