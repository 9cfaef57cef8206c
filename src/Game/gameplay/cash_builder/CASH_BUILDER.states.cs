namespace Kelvo.Game;

/// <remarks>How the round goes on from frame to frame.</remarks>
public partial class CASH_BUILDER
{
    STATE current_state;
    STATE next_state = STATE.INVALID;

    /// <summary>In fast mode everything between the questions takes half the time, from the next question on.</summary>
    float pace = 1;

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

    void update_state()
    {
        switch (current_state)
        {
            case STATE.SHOWING_BOXES:
                show_boxes();
                break;
            case STATE.SHOWING_TUT2 when can_show_rules:
                show_tutorial_popup_delegate.raise?.Invoke(
                    tut2_cashbuilder_rules, tut2_finished_or_ignored, tut2_finished_or_ignored, GLOBAL.INVALID_INT);
                break;
            case STATE.SHOWING_QUESTION when !is_playing_music_sting():
                show_question();
                break;
            case STATE.SHOWING_ANSWERS:
                gameplay_question_answers_group.show_answers();
                set_state(STATE.WAITING_FOR_ANSWER);
                break;
            case STATE.HIDING_QUESTION:
                gameplay_question_answers_group.hide_question(play_sfx: false);
                set_state(STATE.WAITING_FOR_NEXT_QUESTION);
                break;
            case STATE.FINISHED:
                finish();
                break;
            case STATE.MAKING_A_PAUSE when UTILITIES.timer_done(ref making_a_pause_seconds):
                (current_state, next_state) = (next_state, STATE.INVALID);
                break;
        }
    }

    // Once the time is up, the round only goes on to its end.
    void set_state(STATE new_current_state)
    {
        if (!time_expired() || new_current_state == STATE.FINISHED)
            current_state = new_current_state;
    }

    void make_a_pause(STATE new_next_state, float pause_seconds)
    {
        if (time_expired() && new_next_state != STATE.FINISHED)
            return;

        next_state = new_next_state;
        making_a_pause_seconds = pause_seconds;
        current_state = STATE.MAKING_A_PAUSE;
    }

    void show_boxes()
    {
        set_next_question_with_difficulty();
        gameplay_question_answers_group.set_scene_state(get_gameplay_state(), new_prowler_turn: false);
        SOUND_MANAGER.get().play_sfx(cash_builder_so.boxes_appear_sfx);
        player_name_box.set_label(GAMEPLAY_DATA.get().current_player_name);
        player_name_box.appear();
        cash_time_box.appear();

        if (can_show_rules)
        {
            make_a_pause(STATE.SHOWING_TUT2, cash_builder_so.seconds_before_showing_tut2);
            return;
        }

        title_box.appear();
        make_a_pause(STATE.SHOWING_QUESTION, cash_builder_so.seconds_before_first_question);
    }

    void tut2_finished_or_ignored() => set_state(STATE.SHOWING_QUESTION);

    // The home screen has started it; the first question comes with its last beat.
    static bool is_playing_music_sting() =>
        SOUND_MANAGER.get().is_music_playing(SOUND_STYLE.MUSIC_GROUP.GENERIC)
        && SOUND_MANAGER.get().is_intro_music_playing(SOUND_STYLE.MUSIC_ID.CASH_BUILDER_STING);

    void show_question()
    {
        if (!first_question_shown)
            SOUND_MANAGER.get().play_music(music_track);

        pace = F2P_SAVE_MANAGER.get_app_data().prowle_fast_mode_enabled ? 2 : 1;
        gameplay_question_answers_group.set_speed(pace);
        show_new_question();
        set_state(STATE.WAITING_FOR_QUESTION_APPEARED);
    }
}
