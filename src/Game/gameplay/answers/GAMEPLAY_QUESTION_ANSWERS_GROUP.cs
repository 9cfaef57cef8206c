/*
 * Carries one question of a round from its entrance to its exit, as a chain of animations.
 * set_scene_state has to run before show_answers and hide_question, because both pick their
 * animation by the state and turn stored there. The animations call back into methods such as
 * answers_appeared and question_finished, which pass the progress on to the round through static
 * signals. Meanwhile OnStep counts down the reading time and turns pointer or key presses into
 * answers. A press that belongs to this group locks the answers and is passed on as the selected
 * answer.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

public delegate void QUESTION_ANSWERS_GROUP_QUESTION_TEXT_APPEARED();

public delegate void QUESTION_ANSWERS_GROUP_QUESTION_APPEARED();

public delegate void QUESTION_ANSWERS_GROUP_ANSWERS_APPEARED();

public delegate void QUESTION_ANSWERS_GROUP_ANSWER_SELECTED(ANSWER_BUTTON sender);

public delegate void QUESTION_ANSWERS_GROUP_QUESTION_FINISHED();

/// <summary>
/// The question of a round: it comes, is answered and goes by animations that differ with the kind of round, and its
/// animations tell the round how far it is.
/// </summary>
public partial class GAMEPLAY_QUESTION_ANSWERS_GROUP : QUESTION_ANSWERS_GROUP
{
    const string QUESTION_APPEAR_ANIM_NAME = "QuestionAppear";
    const string HIDDEN_ANIM_NAME = "Hidden";
    const string ANSWERS_APPEAR_PORTRAIT_ANIM_NAME = "AnswersAppearPortrait";
    const string ANSWERS_APPEAR_PORTRAIT_1x3_ANIM_NAME = "AnswersAppearPortrait1x3";
    const string ANSWERS_APPEAR_PROWLER_BUTTON_ANIM_NAME = "AnswersAppearProwler";
    const string DISAPPEAR_ANIM_NAME = "Disappear";
    const float DOUBLE_SPEED = 2;

    public ANIMATED_BOX question_box = null!;

    Animator animator = null!;
    GAMEPLAY_SCENE.GAMEPLAY_STATE current_scene_state = GAMEPLAY_SCENE.GAMEPLAY_STATE.INVALID;
    bool initialised;
    bool prowler_turn;

    /// <summary>From the moment that it begins to appear.</summary>
    public bool is_question_shown { get; private set; }

    /// <summary>The question can be read.</summary>
    public static readonly SIGNAL<QUESTION_ANSWERS_GROUP_QUESTION_TEXT_APPEARED> question_answers_group_question_text_appeared = new();

    public static readonly SIGNAL<QUESTION_ANSWERS_GROUP_QUESTION_APPEARED> question_answers_group_question_appeared = new();

    public static readonly SIGNAL<QUESTION_ANSWERS_GROUP_ANSWERS_APPEARED> question_answers_group_answers_appeared = new();

    public static readonly SIGNAL<QUESTION_ANSWERS_GROUP_ANSWER_SELECTED> question_answers_group_answer_selected = new();

    /// <summary>The question has gone.</summary>
    public static readonly SIGNAL<QUESTION_ANSWERS_GROUP_QUESTION_FINISHED> question_answers_group_question_finished = new();

    /// <summary>
    /// May be called before OnCreated by whoever needs the animator sooner; a second call returns
    /// at once.
    /// </summary>
    public void init()
    {
        if (initialised)
            return;

        initialised = true;
        animator = Node.Get<Animator>()!;
    }

    public void set_scene_state(GAMEPLAY_SCENE.GAMEPLAY_STATE new_state, bool new_prowler_turn)
    {
        current_scene_state = new_state;
        prowler_turn = new_prowler_turn;
        // Without the automatic reveal, the end of this button's selected animation raises
        // nothing, so its answer stays unjudged until reveal_prowler_answer_button is called.
        prowler_button?.disable_automatic_reveal();
    }

    public void show_question()
    {
        play(QUESTION_APPEAR_ANIM_NAME);
        disable_all_answers();
        // Restarts the countdown from seconds_before_answers_open and drops an early choice left
        // from the question before.
        begin_reading();
        is_question_shown = true;
    }

    /// <param name="anim_fraction">1: as if they had been there for long.</param>
    public void show_answers(float anim_fraction = 0)
    {
        // The closed look is only for answers that arrive before the reading time is over. With 3
        // seconds to read and answers coming after 2, they look closed until update_reading opens
        // them.
        if (seconds_left_to_read > 0)
            for_all_buttons(button => button.play_closed_anim());

        // From here a press on a disabled answer is remembered. On the opponent's turn it stays
        // false, and choose_early ignores such presses.
        can_choose_early = !prowler_turn;

        // Tested before the turn, so this state gets its 1x3 entrance whoever's turn it is.
        if (current_scene_state == GAMEPLAY_SCENE.GAMEPLAY_STATE.INDIVIDUAL_PROWLE)
            play(ANSWERS_APPEAR_PORTRAIT_1x3_ANIM_NAME, anim_fraction);
        else if (prowler_turn)
            play(ANSWERS_APPEAR_PROWLER_BUTTON_ANIM_NAME, anim_fraction);
        else
            play(ANSWERS_APPEAR_PORTRAIT_ANIM_NAME, anim_fraction);
    }

    public void hide_question(bool play_sfx)
    {
        // The exit has to match what is visible: if the answers never came in, only the question
        // box leaves.
        if (prowler_turn)
            hide_prowler_question();
        else if (is_shown(answer_buttons[0]))
            play(DISAPPEAR_ANIM_NAME);
        else
            question_box.disappear();

        if (play_sfx)
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.HIDE_QUESTION);

        is_question_shown = false;
        // Otherwise the countdown could still run out afterwards and enable the answers of a
        // question that has gone.
        answers_wait = false;
        forget_early_choice();
    }

    /// <summary>
    /// Changes only the looks; is_question_shown and the reading countdown stay as they were.
    /// </summary>
    public void play_hidden_anim()
    {
        play(HIDDEN_ANIM_NAME);
        question_box.hidden();
    }

    public void set_double_speed() => set_speed(DOUBLE_SPEED);

    public void set_speed(float speed)
    {
        animator.Speed = speed;
        question_box.set_animator_speed((int)speed);
        for_all_buttons(button => button.set_animator_speed(speed));
    }

    [CalledByAnimation(QUESTION_APPEAR_ANIM_NAME)]
    public void question_text_appeared() => question_answers_group_question_text_appeared.raise?.Invoke();

    [CalledByAnimation(QUESTION_APPEAR_ANIM_NAME)]
    public void question_appeared() => question_answers_group_question_appeared.raise?.Invoke();

    [CalledByAnimation(ANSWERS_APPEAR_PORTRAIT_ANIM_NAME, ANSWERS_APPEAR_PORTRAIT_1x3_ANIM_NAME, ANSWERS_APPEAR_PROWLER_BUTTON_ANIM_NAME)]
    public void answers_appeared()
    {
        // Opened before the signal, so that listeners find the buttons enabled if the reading time
        // is over. If it isn't, or on the opponent's turn, the signal comes while they are still
        // disabled.
        if (!prowler_turn)
            open_answers_when_read();

        question_answers_group_answers_appeared.raise?.Invoke();
    }

    public void question_disappeared()
    {
        reset_answer_buttons_anim();
        prowler_button?.play_default_anim();
    }

    /// <summary>
    /// The animation of hide_prowler_button isn't among these, so hiding that button alone doesn't
    /// report the question as finished.
    /// </summary>
    [CalledByAnimation(DISAPPEAR_ANIM_NAME, DISAPPEAR_PROWLER_BUTTON_ANIM_NAME)]
    public void question_finished() => question_answers_group_question_finished.raise?.Invoke();

    protected override void answer_button_pressed(ANSWER_BUTTON sender)
    {
        // The signal is static and brings presses from other groups' buttons too.
        if (!is_our_button(sender))
            return;

        base.answer_button_pressed(sender);
        // The base call has just disabled the answers, and choose_early accepts disabled buttons.
        // Without this, a further press would be kept as the next choice.
        forget_early_choice();
        question_answers_group_answer_selected.raise?.Invoke(sender);
    }

    protected override bool is_our_button(ANSWER_BUTTON sender) => sender == prowler_button || base.is_our_button(sender);

    protected override void OnCreated() => init();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Comes after the base call, which disables the answers and starts listening. With no
        // saved states it does nothing.
        restore_previous_question_state();
        prowler_button?.disable_automatic_reveal();
    }

    protected override void OnStep()
    {
        // Goes first, so that an early choice is taken in the same step in which the reading time
        // runs out and its button is enabled.
        update_reading();
        update_early_choice();
        answer_by_keyboard();
    }

    protected override void OnResized()
    {
        // Jumps to the entrance's end, so that answers already standing don't come in again.
        // Disabled ones, still arriving or already taken, are left alone.
        if (is_question_shown && answer_buttons[0].Enabled)
            show_answers(anim_fraction: 1);
    }

    /// <summary>
    /// A button without a CanvasGroup counts as shown.
    /// </summary>
    static bool is_shown(ANSWER_BUTTON button) => button.Node.Get<CanvasGroup>() is not { Alpha: GLOBAL.NO_ALPHA };

    void play(string anim_name, float normalised_time = 0) =>
        UTILITIES.play_anim(animator, anim_name, normalised_time, GLOBAL.ANIMATION_DEFAULT_LAYER);
}
