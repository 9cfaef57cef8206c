/*
 * Runs the two turns of the final round on one clock, one question group and one clockwork.
 * OnEnabled prepares the prowler, the player and the difficulty, and enable_all_interaction starts
 * the round. update_body then runs the clock and steps the clockwork. is_prowler_turn decides how
 * questions are picked, read aloud and judged; clock_is_stopped and is_over hold the clock. When
 * the time runs out, end_turn leads on to the prowler's turn or, if that was it, to end_round.
 */
namespace Kelvo.Game;

/// <summary>
/// The final round, for the jackpot. In a minute the player makes a step with each right answer; then the prowler has a minute
/// to catch up. Whenever it errs its clock stops, and the player can push it back.
/// </summary>
public partial class FINAL_PROWLE : GAMEPLAY_QUESTIONS_SCREEN
{
    public FINAL_PROWLE_SO final_prowle_so = null!;
    public FINAL_PROWLE_BAR final_prowle_bar = null!;
    public VS_MODE_PLAYER player = null!;
    public PROWLER prowler = null!;
    public ROUND_STAGE stage = null!;

    bool is_prowler_turn;

    /// <summary>The round is decided.</summary>
    bool is_over;

    static USER_DATA user_data => F2P_SAVE_MANAGER.get().user_data;

    public override GAMEPLAY_SCENE.GAMEPLAY_STATE get_gameplay_state() => GAMEPLAY_SCENE.GAMEPLAY_STATE.FINAL_PROWLE;

    public bool prowler_has_won() => final_prowle_bar.prowler_has_won();

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (clockwork.current_state != STATE.APPEARING)
            return;

        show_jackpot(final_prowle_so.player_plays_for_localised_string, JACKPOT_ANIM_NAME);
        clockwork.make_a_pause(STATE.SHOWING_BOXES, final_prowle_so.seconds_before_showing_boxes);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        set_up_clockwork();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Both listeners are added before the loading check, so they are in place even when the
        // rest of the setup is skipped.
        PROWLER_REVEAL_FINAL_PROWLE_ANIM_TRIGGER.prowler_reveal_anim_flash_trigger_delegate.listen(this, reveal_prowler_during_flash);
        PROWLER_REVEAL_FINAL_PROWLE_ANIM_TRIGGER.prowler_reveal_anim_end_trigger_delegate.listen(this, prowler_revealed_end);

        if (PARENT_SCENE.is_loading)
            return;

        DIFFICULTY_ADJUSTER.adjust_final_prowle();
        prowler.set_final_prowle_game_difficulty(GAMEPLAY_DATA.get().final_prowle_game_difficulty);
        prowler.reset_question_difficulty_sequence();
        prowler.set_id(GAMEPLAY_DATA.get().current_prowler_id, start_black: true);
        player.play_default_bg_animation();
        player.player_name_box!.set_label(GAMEPLAY_DATA.get().current_player_name);
        gameplay_question_answers_group.play_hidden_anim();
        gameplay_question_answers_group.set_double_speed();
        gameplay_question_answers_group.seconds_before_answers_open = final_prowle_so.seconds_before_answers_open;
        show_difficulty();
        reset_time_left();
        init_speech(final_prowle_so.tts_speech_remove_commas);
    }

    protected override void update_body()
    {
        if (!is_prowler_turn && time_expired())
            time_up_hide_ui();

        // update_time_left comes last, so it isn't called while the clock is stopped or once the
        // round is over; after end_round, end_turn can't come from here again.
        if (!clock_is_stopped && !is_over && update_time_left())
            end_turn();

        if (is_prowler_turn)
            run.sprint_if_needed(time_left_seconds, final_prowle_bar.get_num_steps_between());

        // Stepped even while the clock is stopped, so the states of a push-back can go on.
        clockwork.step();
    }

    protected override void set_next_question(bool use_prowler_category)
    {
        if (is_prowler_turn)
        {
            set_prowlers_next_question();
            return;
        }

        // Set before the base picks a question, so that it can apply to this one.
        KELVO_QUESTION_MANAGER.get().next_question_difficulty_level = prowler.get_final_prowle_question_difficulty(is_prowler: false);
        base.set_next_question(use_prowler_category);
    }

    protected override void question_text_appeared()
    {
        // No speech once the time has gone below zero. In the prowler's turn only the question is
        // read, without the answers.
        if (time_left_seconds >= 0)
            speak_question(and_answers: !is_prowler_turn);
    }

    protected override void question_appeared()
    {
        base.question_appeared();
        clockwork.set_state(STATE.SHOWING_ANSWERS);
    }

    protected override void question_revealed(QUESTION_ANSWERS_GROUP sender, bool answer_correct)
    {
        if (sender != gameplay_question_answers_group)
            return;

        // The player's turn is tested first, so is_rebound matters only in the prowler's turn,
        // where it sends the answer to the push-back's own handler.
        if (!is_prowler_turn)
            players_answer_revealed(answer_correct);
        else if (is_rebound)
            rebound_answer_revealed(answer_correct);
        else
            prowlers_answer_revealed(answer_correct);
    }

    protected override void question_finished()
    {
        if (clockwork.current_state != STATE.WAITING_FOR_NEXT_QUESTION)
            return;

        base.question_finished();
        set_next_question(use_prowler_category: false);
        clockwork.set_state(STATE.SHOWING_QUESTION);
    }
}
