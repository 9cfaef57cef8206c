/*
 * Offers two switches of the question bank as properties of the cheat manager, with a button
 * method and a label for each. The values live in shared holders on QUESTION_MANAGER, and the
 * toggles in show_cheat_hud write to the same holders, so both ways of switching see one state.
 */
namespace Kelvo.Game;

/// <remarks>Developers can read through the whole bank, and needn't look for the right answer.</remarks>
public partial class CHEAT_MANAGER
{
    /// <summary>
    /// While this is on, draw also shows the buttons for stepping through the bank, unless the
    /// object list takes their place.
    /// </summary>
    public bool show_all_questions
    {
        get => QUESTION_MANAGER.cheat_all_questions.value;
        set => QUESTION_MANAGER.cheat_all_questions.value = value;
    }

    public bool show_answers_in_order
    {
        get => QUESTION_MANAGER.cheat_non_shuffled_answers.value;
        set => QUESTION_MANAGER.cheat_non_shuffled_answers.value = value;
    }

    [Cheat(label_method_name: nameof(toggle_cheat_all_questions_label))]
    public void toggle_cheat_all_questions() => show_all_questions = !show_all_questions;

    public string toggle_cheat_all_questions_label() => cheat_label_bool(show_all_questions, "All Questions");

    [Cheat(label_method_name: nameof(toggle_cheat_non_shuffled_answers_label))]
    public void toggle_cheat_non_shuffled_answers() => show_answers_in_order = !show_answers_in_order;

    public string toggle_cheat_non_shuffled_answers_label() => cheat_label_bool(show_answers_in_order, "Answers in Order");
}
