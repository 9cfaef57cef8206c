/*
 * Lets a developer walk through the question bank by index instead of by the game's own choice.
 * The static steps only move a shared index and check nothing; get_next_question calls
 * get_cheat_question while the cheats are on, and that brings the index back into range before it
 * reads.
 */
namespace Kelvo.Game;

/// <remarks>Developers can go through the whole bank, question by question.</remarks>
public abstract partial class QUESTION_MANAGER
{
    const int CHEAT_LONG_STEP = 100;

    public static readonly SHARED<bool> cheat_all_questions = new();

    /// <summary>The right answer comes first.</summary>
    public static readonly SHARED<bool> cheat_non_shuffled_answers = new();

    public static int cheat_current_question_index => cheat_current_question_index_now.value;
    static readonly SHARED<int> cheat_current_question_index_now = new();

    public static void cheat_go_to_next_question() => cheat_current_question_index_now.value++;

    public static void cheat_go_to_previous_question() => cheat_current_question_index_now.value--;

    public static void cheat_go_to_next_100_question() => cheat_current_question_index_now.value += CHEAT_LONG_STEP;

    string[] get_cheat_question()
    {
        var num_questions = question_data.questions.Count;

        // Past an end, the index starts at the other one and the overshoot is dropped: with 250
        // questions, 240 + 100 = 340 becomes 0, not 90.
        if (cheat_current_question_index < 0)
            cheat_current_question_index_now.value = num_questions - 1;
        else if (cheat_current_question_index >= num_questions)
            cheat_current_question_index_now.value = 0;

        return question_data.questions[cheat_current_question_index];
    }
}
