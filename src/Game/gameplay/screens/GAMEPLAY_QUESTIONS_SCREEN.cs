/*
 * Takes questions from the question manager to the answers group, and turns the group's signals
 * into steps that a round can override. OnEnabled connects the signals and OnStarted prepares the
 * manager; after that set_next_question fills the group and show_new_question brings it into view.
 * The flags question_shown and any_answer_selected follow the question on screen, and
 * time_up_hide_ui reads them to take away only a question that is still open.
 */
namespace Kelvo.Game;

/// <summary>
/// A screen on which questions are asked, one after the other. Each round decides when the next one comes and what an
/// answer means; what they share is here.
/// </summary>
public abstract partial class GAMEPLAY_QUESTIONS_SCREEN : GAMEPLAY_SCREEN
{
    protected const float CANVAS_GROUP_FADE_NUM_SECONDS = 0.5f;

    public GAMEPLAY_QUESTION_ANSWERS_GROUP gameplay_question_answers_group = null!;

    /// <summary>
    /// Has to match what the answers group shows, because count_players_answer takes the category
    /// from here. It is empty until the first question is set.
    /// </summary>
    protected string[] current_question = [];
    protected bool question_shown;
    protected bool any_answer_selected;

    protected BG? background;

    public void set_background(BG? new_background) => background = new_background;

    public override void pause_button_pressed()
    {
        // The base call does the pausing. If the game is already paused it changes nothing, but
        // the sound is still played.
        base.pause_button_pressed();
        SOUND_MANAGER.get().play_button_pressed_sfx();
    }

    public abstract GAMEPLAY_SCENE.GAMEPLAY_STATE get_gameplay_state();

    /// <summary>An answer shows whether it is right.</summary>
    protected abstract void question_revealed(QUESTION_ANSWERS_GROUP sender, bool answer_correct);

    protected virtual void set_next_question(bool use_prowler_category)
    {
        current_question = KELVO_QUESTION_MANAGER.get().get_next_question(use_prowler_category);
        gameplay_question_answers_group.set_question(current_question);
    }

    protected virtual void show_new_question()
    {
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.CB_QUESTION_ON);
        gameplay_question_answers_group.show_question();
    }

    protected virtual void question_text_appeared()
    {
        // A round without a clock stays at exactly 0 and must still be read out, so 0 passes. A
        // clock that runs out usually ends below it, for example 0.01 - 0.02 = -0.01, and then
        // nothing is spoken.
        if (time_left_seconds >= 0)
            speak_question(and_answers: true);
    }

    /// <summary>
    /// Setting first_question_shown lets update_time_left count down. Unlike question_shown it
    /// stays set between questions, until reset_time_left clears it.
    /// </summary>
    protected virtual void question_appeared() => question_shown = first_question_shown = true;

    protected virtual void answers_appeared()
    {
    }

    protected virtual void answer_selected(ANSWER_BUTTON sender)
    {
        // From here on time_up_hide_ui leaves the question alone, so an answer given just before
        // the end can still be revealed.
        any_answer_selected = true;
        Vantrel_TTS_Singleton.StopSpeech();
    }

    /// <summary>The question has gone.</summary>
    protected virtual void question_finished() => reset_question_flags();

    protected void reset_question_flags() => question_shown = any_answer_selected = false;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The screen may have been switched off in the middle of a question, whose flags must not
        // carry over.
        reset_question_flags();
        QUESTION_ANSWERS_GROUP.question_answers_group_question_revealed.listen(this, question_revealed);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_text_appeared.listen(this, question_text_appeared);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_appeared.listen(this, question_appeared);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_answers_appeared.listen(this, answers_appeared);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_answer_selected.listen(this, answer_selected);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_finished.listen(this, question_finished);
        KELVO_QUESTION_MANAGER.question_pack_data_log_question_repeat_delegate.listen(this, log_question_repeat);
        CHEAT_MANAGER.set_new_question.listen(this, set_new_question);
    }

    protected override void OnStarted() => KELVO_QUESTION_MANAGER.get().init_before_game();
}
