/*
 * Drives a timed question round through a clockwork of states. OnCreated builds the clockwork,
 * OnEnabled resets the round, and enable_all_interaction starts it from APPEARING. After that
 * update_body runs the clock and steps the clockwork, while question_appeared, question_revealed
 * and question_finished move it on as the question group gets that far. Each question goes from
 * showing, over answering and hiding, to the next one, until the time runs out.
 */
namespace Kelvo.Game;

/// <summary>
/// The cash builder: as many questions as the player can answer within a minute, and cash for each right answer. The clock
/// starts with the first question.
/// </summary>
public partial class CASH_BUILDER : GAMEPLAY_QUESTIONS_SCREEN
{
    const SOUND_STYLE.MUSIC_ID music_track = SOUND_STYLE.MUSIC_ID.CASH_BUILDER_BED;

    public CASH_BUILDER_SO cash_builder_so = null!;
    public ANIMATED_BOX cash_time_box = null!;
    public ANIMATED_BOX player_name_box = null!;
    public VS_MODE_PLAYER player = null!;

    /// <summary>Says what is played, until the first question comes. A new player reads the rules instead.</summary>
    public ANIMATED_BOX title_box = null!;

    /// <summary>Explains the rules to a new player.</summary>
    public TUTORIAL_POPUP tut2_cashbuilder_rules = null!;

    int difficulty_index;

    bool can_show_rules => !TUTORIAL_MANAGER.any_active_popup && TUTORIAL_DATA.can_show_tutorial(tut2_cashbuilder_rules.tutorial_id);

    public override GAMEPLAY_SCENE.GAMEPLAY_STATE get_gameplay_state() => GAMEPLAY_SCENE.GAMEPLAY_STATE.CASH_BUILDER;

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        // Only APPEARING starts the round, so enabling interaction again later, in another state,
        // doesn't restart it.
        if (clockwork.current_state == STATE.APPEARING)
            clockwork.make_a_pause(STATE.SHOWING_BOXES, cash_builder_so.seconds_before_showing_boxes);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        set_up_clockwork();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        if (PARENT_SCENE.is_loading)
            return;

        log_round_start();
        difficulty_index = 0;
        reset_time_left();
        init_cash_counting_number();
        gameplay_question_answers_group.play_hidden_anim();
        gameplay_question_answers_group.seconds_before_answers_open = cash_builder_so.seconds_before_answers_open;

        if (can_show_rules)
            World.MainThread.Forget(KELVO_QUESTION_MANAGER.get().set_first_prowle_questions());

        init_speech(cash_builder_so.tts_speech_remove_commas);
    }

    protected override void update_body()
    {
        // Checked before the clock is updated: the frame that uses up the time goes to end_time,
        // and the UI is hidden from the next update on.
        if (time_expired())
            time_up_hide_ui();

        if (update_time_left())
            end_time();

        clockwork.step();
    }

    protected override void question_appeared()
    {
        base.question_appeared();

        // The question lies over it by now.
        UTILITIES.hide_object(title_box);
        clockwork.set_state(STATE.SHOWING_ANSWERS);
    }

    protected override void question_revealed(QUESTION_ANSWERS_GROUP sender, bool answer_correct)
    {
        if (sender != gameplay_question_answers_group)
            return;

        count_players_answer(answer_correct);

        if (answer_correct)
        {
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.CB_CORRECT_ANSWER_SELECTED);
            player.set_happy_action(should_disable_auto_idle: false);
            increase_cash_won();
            // The pause leaves the revealed answer on screen; HIDING_QUESTION then hides it and
            // the clockwork waits for question_finished.
            clockwork.make_a_pause(STATE.HIDING_QUESTION, cash_builder_so.delay_for_correct_answer);
        }
        else
        {
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.CB_INCORRECT_ANSWER_SELECTED);
            player.set_sad_action();
            clockwork.make_a_pause(STATE.HIDING_QUESTION, cash_builder_so.delay_for_incorrect_answer);
            gameplay_question_answers_group.teach_correct_answer(cash_builder_so.delay_for_incorrect_answer);
        }
    }

    protected override void question_finished()
    {
        // Acts only after HIDING_QUESTION has run, so a question that ends in any other state
        // neither counts as asked nor uses up a step of the difficulty sequence.
        if (clockwork.current_state != STATE.WAITING_FOR_NEXT_QUESTION)
            return;

        base.question_finished();
        total_questions_asked++;
        set_next_question_with_difficulty();
        clockwork.set_state(STATE.SHOWING_QUESTION);
    }

    void set_next_question_with_difficulty()
    {
        var sequence = cash_builder_so.difficulty_sequence;
        // The level has to be set before set_next_question picks the question. The index wraps:
        // with a sequence of three it goes 0, 1, 2, 0. The sequence needs at least one entry, or
        // this lookup throws.
        KELVO_QUESTION_MANAGER.get().next_question_difficulty_level = sequence[difficulty_index];
        difficulty_index = (difficulty_index + 1) % sequence.Length;
        set_next_question(use_prowler_category: false);
    }
}
