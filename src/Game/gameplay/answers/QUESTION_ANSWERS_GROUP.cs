/*
 * Judges a pressed answer by comparing its button's text with correct_answer. Once enabled, a
 * group listens to the static signals of ANSWER_BUTTON and uses is_our_button to pass over buttons
 * of other groups. A press disables the answers; when the selected animation ends and the
 * automatic reveal is on, the ready signal leads to reveal_answer_button, which plays the result
 * and raises it for listeners. The button texts and correct_answer have to be set before then.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void QUESTION_ANSWERS_GROUP_QUESTION_REVEALED(QUESTION_ANSWERS_GROUP sender, bool answer_correct);

/// <summary>A question with its answers. The first answer that is pressed counts, and shows whether it is right.</summary>
public class QUESTION_ANSWERS_GROUP : Component
{
    public Label question_label = null!;
    public ANSWER_BUTTON[] answer_buttons = [];

    public static readonly SIGNAL<QUESTION_ANSWERS_GROUP_QUESTION_REVEALED> question_answers_group_question_revealed = new();

    protected string correct_answer = "";

    public string question_text { get; protected set; } = "";

    /// <summary>All answers, each with a comma behind it.</summary>
    public string answers_text { get; protected set; } = "";

    public void set_question_label(string question_string) => question_label.Text = question_string.Replace('\n', ' ');

    public void enable_all_answers() => for_all_buttons(button => button.Enabled = true);

    public void disable_all_answers() => for_all_buttons(button => button.Enabled = false);

    public void for_all_buttons(Action<ANSWER_BUTTON> action) => Array.ForEach(answer_buttons, action);

    public void reset_answer_buttons_anim() => for_all_buttons(button => button.play_default_anim());

    /// <summary>
    /// After this the end of the selected animation no longer leads to a reveal; the caller has to
    /// call reveal_answer_button itself.
    /// </summary>
    public void disable_automatic_reveal() => for_all_buttons(button => button.disable_automatic_reveal());

    public void set_correct_answer(string text) => correct_answer = text;

    public ANSWER_BUTTON get_correct_answer_button() => get_answer_button(correct_answer);

    /// <summary>
    /// Takes the first button with exactly this text. Without a match it asserts and falls back to
    /// the first button, so answer_buttons must not be empty.
    /// </summary>
    public ANSWER_BUTTON get_answer_button(string answer)
    {
        var button = Array.Find(answer_buttons, button => button.get_text() == answer);
        GLOBAL.ASSERT_MESSAGE(button != null, "Unable to find matching answer button");
        return button ?? answer_buttons[0];
    }

    public void reveal_correct_answer() => get_correct_answer_button().play_correct_anim();

    public virtual void reveal_incorrect_answer(ANSWER_BUTTON answer_button) => answer_button.play_incorrect_anim();

    public void reveal_answer_button(ANSWER_BUTTON answer_button)
    {
        // Goes by text and not by position, so a button outside answer_buttons can be judged as
        // well.
        var answer_correct = answer_button.get_text() == correct_answer;

        if (answer_correct)
        {
            answer_button.play_correct_anim();
            answer_button.play_cheered_anim();
        }
        else
        {
            reveal_incorrect_answer(answer_button);
        }

        // Raised after the animations have been started, so listeners can play something else over
        // them.
        question_answers_group_question_revealed.raise?.Invoke(this, answer_correct);
    }

    protected virtual void answer_button_pressed(ANSWER_BUTTON sender)
    {
        // Disabling them all is what makes the first press the only one that counts.
        if (is_our_button(sender))
            disable_all_answers();
    }

    protected virtual bool is_our_button(ANSWER_BUTTON sender) => ARRAY.contains(answer_buttons, sender);

    protected override void OnEnabled()
    {
        // Answers start locked each time the group is enabled; somebody has to call
        // enable_all_answers before one can be pressed.
        disable_all_answers();
        answer_buttons.FirstOrDefault()?.IsFirst = true;
        ANSWER_BUTTON.answer_button_pressed.listen(this, answer_button_pressed);
        ANSWER_BUTTON.answer_button_ready_to_reveal.listen(this, answer_button_ready_to_reveal);
    }

    void answer_button_ready_to_reveal(ANSWER_BUTTON sender)
    {
        if (is_our_button(sender))
            reveal_answer_button(sender);
    }
}
