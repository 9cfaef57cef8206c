namespace Kelvo.Game;

/// <remarks>Developers can go through the whole bank, question by question.</remarks>
public abstract partial class QUESTION_MANAGER
{
    const int CHEAT_LONG_STEP = 100;

    public static bool cheat_all_questions;

    /// <summary>The right answer comes first.</summary>
    public static bool cheat_non_shuffled_answers;

    public static int cheat_current_question_index { get; private set; }

    public static void cheat_go_to_next_question() => cheat_current_question_index++;

    public static void cheat_go_to_previous_question() => cheat_current_question_index--;

    public static void cheat_go_to_next_100_question() => cheat_current_question_index += CHEAT_LONG_STEP;

    string[] get_cheat_question()
    {
        var num_questions = question_data.questions.Count;

        if (cheat_current_question_index < 0)
            cheat_current_question_index = num_questions - 1;
        else if (cheat_current_question_index >= num_questions)
            cheat_current_question_index = 0;

        return question_data.questions[cheat_current_question_index];
    }
}
