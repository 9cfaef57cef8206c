using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <remarks>
/// What an opponent does with the question. In the final round it has a button of its own, on which its answer stands.
/// </remarks>
public partial class GAMEPLAY_QUESTION_ANSWERS_GROUP
{
    const string DISAPPEAR_PROWLER_BUTTON_ANIM_NAME = "DisappearProwler";
    const string DISAPPEAR_PROWLER_ONLY_ANIM_NAME = "DisappearProwlerOnly";

    public ANSWER_BUTTON? prowler_button;

    // They mark who has chosen which answer.
    public Animator? player_animator;
    public Animator? prowler_animator;

    public bool showing_prowler_button() => prowler_turn;

    /// <summary>Whether somebody who doesn't know the answer guesses it.</summary>
    public static bool guesses_right(bool force_wrong) => !force_wrong && BASE_UTILITIES.get_random_index(QUESTIONS_STYLE.NUM_ANSWERS) == 0;

    /// <summary>The right answer or the plausible wrong one.</summary>
    public ANSWER_BUTTON get_random_answer_button(bool force_wrong)
    {
        var wrong = Array.Find(answer_buttons, button => button.get_text() == plausible_incorrect_answer)
            ?? Array.Find(answer_buttons, button => button.get_text() != correct_answer)
            ?? answer_buttons[0];

        return guesses_right(force_wrong) ? get_correct_answer_button() : wrong;
    }

    public void set_prowler_answer(string answer_string) => prowler_button?.set_text(answer_string);

    public void select_prowler_answer() => prowler_button?.play_prowler_selected_anim();

    public void reveal_prowler_answer_button()
    {
        if (GLOBAL.PTR_IS_VALID_ELSE_ASSERT(prowler_button, "Invalid ptr?"))
            reveal_answer_button(prowler_button);
    }

    public void hide_prowler_button() => play(DISAPPEAR_PROWLER_ONLY_ANIM_NAME);

    /// <summary>Beside a wrong answer of the player, the right one lights up.</summary>
    public override void reveal_incorrect_answer(ANSWER_BUTTON answer_button)
    {
        base.reveal_incorrect_answer(answer_button);

        if (answer_button != prowler_button)
            reveal_correct_answer();
    }

    public void clear_prowler_selection()
    {
        player_animator?.Play(HIDDEN_ANIM_NAME, start: 1);
        prowler_animator?.Play(HIDDEN_ANIM_NAME, start: 1);
        for_all_buttons(button => button.play_no_highlight_anim());
    }

    void hide_prowler_question()
    {
        if (prowler_button == null || !is_shown(prowler_button))
        {
            question_box.disappear();
            return;
        }

        play(DISAPPEAR_PROWLER_BUTTON_ANIM_NAME);
    }
}
