namespace Kelvo.Game;

/// <remarks>The course of a question.</remarks>
public partial class INDIVIDUAL_PROWLE
{
    /// <summary>On the chord of the music.</summary>
    const float SECONDS_BEFORE_LIGHTS = 1;

    const float FAST_SECONDS_BEFORE_ANSWERS = 0.7f;
    const float SECONDS_BEFORE_ANSWERS_WITH_SPEECH = 5;
    const float DELAY_BEFORE_HIDING_ANSWERED_BOXES = 1;
    const float DELAY_BEFORE_REVEALING_ANSWERS = 1;

    /// <summary>Each question takes some of the house light, until there is only half of it.</summary>
    const float LIGHT_PER_QUESTION = 0.1f;
    const float LEAST_LIGHT = 0.5f;
    const float LIGHT_BEFORE_REVEAL = 0.4f;

    const float SPEED_PER_QUESTION = 0.1f;
    const float MOST_SPEED = 1.5f;

    CLOCKWORK<STATE> clockwork = null!;
    int question_number;

    public enum STATE
    {
        APPEARING,
        SHOWING_PLAYERS,
        SHOWING_QUESTION,
        WAITING_FOR_QUESTION_APPEARED,
        SHOWING_ANSWERS,
        WAITING_FOR_ANSWERS,
        HIDING_ANSWERED_BOXES,
        WAIT_BEFORE_ANNOUNCING_ANSWER,
        REVEALING_ANSWERS,
        REVEALING_PROWLER_ANSWER,
        HIDING_QUESTION,
        WAITING_FOR_NEXT_QUESTION,
        FINISHED,
        MAKING_A_PAUSE,
    }

    static PROWLE_PACE pace => PROWLE_PACE.current;

    float house_light => Math.Max(LEAST_LIGHT, 1 - LIGHT_PER_QUESTION * (question_number - 1));

    void set_up_clockwork() =>
        clockwork = new CLOCKWORK<STATE>(STATE.APPEARING, STATE.MAKING_A_PAUSE)
            .on(STATE.SHOWING_PLAYERS, show_players)
            .on(STATE.SHOWING_QUESTION, show_new_question, then: STATE.WAITING_FOR_QUESTION_APPEARED)
            .on(STATE.SHOWING_ANSWERS, show_answers, then: STATE.WAITING_FOR_ANSWERS)
            .on(STATE.WAITING_FOR_ANSWERS, wait_for_answers)
            .on(STATE.HIDING_ANSWERED_BOXES, hide_answered_boxes)
            .on(STATE.WAIT_BEFORE_ANNOUNCING_ANSWER, hold_breath, then: STATE.REVEALING_ANSWERS, after: DELAY_BEFORE_REVEALING_ANSWERS)
            .on(STATE.REVEALING_ANSWERS, reveal_players_answer)
            .on(STATE.REVEALING_PROWLER_ANSWER, reveal_prowlers_answer)
            .on(STATE.HIDING_QUESTION, hide_question, then: STATE.WAITING_FOR_NEXT_QUESTION)
            .on(STATE.FINISHED, hand_over_to_ladder);

    void show_players()
    {
        player.show_player_name_box(immediately: false);
        clockwork.do_later(Math.Min(SECONDS_BEFORE_LIGHTS, pace.before_first_question), stage.light_up);
        clockwork.make_a_pause(STATE.SHOWING_QUESTION, pace.before_first_question);
    }

    protected override void show_new_question()
    {
        question_number++;
        background?.set_house_light(house_light);
        stage.set_tension(tension, player_is_about_to_win);
        stage.light_up();
        player.set_worried(tension.player_is_worried);

        (player_answer_button, prowler_answer_button) = (null, null);
        gameplay_question_answers_group.disable_automatic_reveal();
        gameplay_question_answers_group.reset_answer_buttons_anim();
        gameplay_question_answers_group.set_speed(Math.Min(MOST_SPEED, 1 + SPEED_PER_QUESTION * (question_number - 1)));
        prowler_reading_question_seconds = seconds_to_read(gameplay_question_answers_group.question_text);
        base.show_new_question();
    }

    protected override void question_text_appeared() => speak_question(and_answers: fast_mode_enabled);

    // The question is read before there is anything to choose.
    protected override void question_appeared()
    {
        base.question_appeared();
        clockwork.make_a_pause(STATE.SHOWING_ANSWERS,
            fast_mode_enabled ? FAST_SECONDS_BEFORE_ANSWERS
            : Vantrel_TTS_Singleton.speechOn ? SECONDS_BEFORE_ANSWERS_WITH_SPEECH
            : seconds_to_read(gameplay_question_answers_group.question_text));
    }

    void show_answers()
    {
        gameplay_question_answers_group.show_answers();
        prowler_reading_answers_seconds = seconds_to_read(gameplay_question_answers_group.answers_text);
    }

    protected override void answers_appeared()
    {
        start_question_timer();

        // They come back with the screen when the ladder has gone.
        if (finished_state != FINISHED_STATE.PLAYER_MOVES && !fast_mode_enabled)
            speak_answers();
    }

    void close_answers()
    {
        SOUND_MANAGER.get().stop_stoppable_sfx();
        background?.stop_overlay_anims();
        countdown.hide();
        time_up_seconds = 0;
        gameplay_question_answers_group.disable_all_answers();
        clockwork.make_a_pause(STATE.HIDING_ANSWERED_BOXES, DELAY_BEFORE_HIDING_ANSWERED_BOXES);
    }

    void hide_answered_boxes()
    {
        foreach (var box in new[] { player_answered_box, prowler_answered_box, times_up_box })
            box.disappear();

        background?.set_house_light(LIGHT_BEFORE_REVEAL);
        stage.cross_beams();
        clockwork.make_a_pause(STATE.WAIT_BEFORE_ANNOUNCING_ANSWER, pace.before_announcing_answer);
    }

    // Only the player's answer can still be seen, and nobody plays.
    void hold_breath()
    {
        SOUND_MANAGER.get().duck_music();
        stage.hold_breath();

        foreach (var button in gameplay_question_answers_group.answer_buttons.Where(button => button != player_answer_button))
            button.play_aside_anim();
    }

    void breathe_on()
    {
        SOUND_MANAGER.get().unduck_music();
        background?.set_house_light(house_light);
        stage.breathe_on();
        gameplay_question_answers_group.for_all_buttons(button => button.play_plain_anim());
    }

    void hide_question()
    {
        too_late_box.disappear();
        gameplay_question_answers_group.hide_question(play_sfx: true);
    }

    void hand_over_to_ladder()
    {
        if (finished_state == FINISHED_STATE.PLAYER_MOVES)
            gameplay_question_answers_group.save_current_question_state();

        clockwork.set_state(STATE.APPEARING);
        post_finished_event();
    }
}
