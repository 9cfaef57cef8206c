/*
 * Brings each question on and takes it away again, as a chain of states on the clockwork.
 * set_next_question chooses it and hands it to the opponent, show_new_question resets the stage
 * and shows it, and the answers follow after a pause that question_appeared sets. Once the round
 * waits for the next question, question_finished prepares it and starts the chain again.
 * question_number rises in show_new_question, so during set_next_question it still counts the
 * questions shown before.
 */
namespace Kelvo.Game;

/// <remarks>How a question comes and goes. The house light goes with each, and everything gets a little faster.</remarks>
public partial class INDIVIDUAL_PROWLE
{
    /// <summary>
    /// Holds for each question of a first game, not just its opening one: set_next_question looks
    /// at playing_first_game alone.
    /// </summary>
    const int FIRST_QUESTION_DIFFICULTY = 1;

    /// <summary>On the chord of the music.</summary>
    const float SECONDS_BEFORE_LIGHTS = 1;

    const float FAST_SECONDS_BEFORE_ANSWERS = 0.7f;
    const float SECONDS_BEFORE_ANSWERS_WITH_SPEECH = 5;

    /// <summary>Each question takes some of the house light, until there is only half of it.</summary>
    const float LIGHT_PER_QUESTION = 0.1f;
    /// <summary>
    /// Reached at question 6, where 1 - 0.1 * 5 is 0.5.
    /// </summary>
    const float LEAST_LIGHT = 0.5f;
    const float LIGHT_BEFORE_REVEAL = 0.4f;

    const float SPEED_PER_QUESTION = 0.1f;
    const float MOST_SPEED = 1.5f;

    int question_number;

    /// <summary>
    /// Question 1 has the full light and question 4 has 0.7. It has to be read after
    /// question_number has been raised, or it is one step too bright.
    /// </summary>
    float house_light => Math.Max(LEAST_LIGHT, 1 - LIGHT_PER_QUESTION * (question_number - 1));

    void show_players()
    {
        player.show_player_name_box(immediately: false);
        // The smaller of the two, so that the lights are never later than the first question when
        // the pace is quick.
        clockwork.do_later(Math.Min(SECONDS_BEFORE_LIGHTS, pace.before_first_question), stage.light_up);
        clockwork.make_a_pause(STATE.SHOWING_QUESTION, pace.before_first_question);
    }

    protected override void set_next_question(bool use_prowler_category)
    {
        var difficulty = prowler.get_individual_prowle_question_difficulty(GAMEPLAY_DATA.get().current_offer_type);
        var questions = KELVO_QUESTION_MANAGER.get();
        questions.next_question_difficulty_level = playing_first_game ? FIRST_QUESTION_DIFFICULTY : difficulty;

        if (use_prowler_category)
            questions.set_category_to_use(GAMEPLAY_DATA.get().prowler_category);

        base.set_next_question(use_prowler_category);
        // Left at PLAYER_MOVES, it would keep answers_appeared from speaking the new answers.
        finished_state = FINISHED_STATE.INVALID;
        prowler.set_new_question(current_question);
        thinking.begin(has_all_the_time: playing_first_game && question_number == 0);
    }

    protected override void show_new_question()
    {
        question_number++;
        // Lifts the cap on waiting that a skip has set, so that this question gets its full pauses
        // again.
        stop_skipping();
        background?.set_house_light(house_light);
        stage.set_tension(tension, player_is_about_to_win);
        stage.light_up();
        player.set_worried(tension.player_is_worried);

        (player_answer_button, prowler_answer_button) = (null, null);
        gameplay_question_answers_group.disable_automatic_reveal();
        gameplay_question_answers_group.reset_answer_buttons_anim();
        // Question 3 runs at 1.2, and from question 6 on it stays at 1.5.
        gameplay_question_answers_group.set_speed(Math.Min(MOST_SPEED, 1 + SPEED_PER_QUESTION * (question_number - 1)));
        thinking.read_question(gameplay_question_answers_group.question_text);
        base.show_new_question();
    }

    /// <summary>
    /// Fast mode speaks the answers along with the question, which is why answers_appeared is
    /// silent then.
    /// </summary>
    protected override void question_text_appeared() => speak_question(and_answers: fast_mode_enabled);

    // The question is read before there is anything to choose.
    protected override void question_appeared()
    {
        base.question_appeared();
        // Fast mode goes before speech: with both on, the pause is 0.7 seconds and not 5.
        clockwork.make_a_pause(STATE.SHOWING_ANSWERS,
            fast_mode_enabled ? FAST_SECONDS_BEFORE_ANSWERS
            : Vantrel_TTS_Singleton.speechOn ? SECONDS_BEFORE_ANSWERS_WITH_SPEECH
            : seconds_to_read(gameplay_question_answers_group.question_text));
    }

    void show_answers()
    {
        gameplay_question_answers_group.show_answers();
        thinking.read_answers(gameplay_question_answers_group.answers_text);
    }

    protected override void answers_appeared()
    {
        start_question_timer();

        // They come back with the screen when the ladder has gone.
        if (finished_state != FINISHED_STATE.PLAYER_MOVES && !fast_mode_enabled)
            speak_answers();
    }

    void hide_question()
    {
        too_late_box.disappear();
        gameplay_question_answers_group.hide_question(play_sfx: true);
    }

    // Once for each question: its answers are shown again when the ladder has gone.
    protected override void question_finished()
    {
        if (clockwork.current_state != STATE.WAITING_FOR_NEXT_QUESTION)
            return;

        reset_question_flags();
        set_next_question(use_prowler_category: GAMEPLAY_DATA.get().is_shootout);
        // With this the state is no longer WAITING_FOR_NEXT_QUESTION, so a second call is turned
        // away above.
        clockwork.set_state(STATE.SHOWING_QUESTION);
    }
}
