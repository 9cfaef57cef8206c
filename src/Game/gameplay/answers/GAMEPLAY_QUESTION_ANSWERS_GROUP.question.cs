using static Kelvo.Model.Content.QUESTIONS_STYLE;

namespace Kelvo.Game;

public partial class GAMEPLAY_QUESTION_ANSWERS_GROUP
{
    public const string TTS_ANSWERS_SEPARATOR = ".\n";

    // In the order of the columns: the plausible wrong answer is the one that an opponent gives.
    static readonly int[] answer_columns = [(int)COLUMN.CORRECT_ANSWER, (int)COLUMN.INCORRECT_ANSWER_1, (int)COLUMN.INCORRECT_ANSWER_2];

    string plausible_incorrect_answer = "";

    /// <summary>The answers as they are read out.</summary>
    public string tts_answers_text { get; private set; } = "";

    public void set_question(string[] row)
    {
        question_text = row[(int)COLUMN.TITLE];
        set_question_label(KELVO_CHEAT_MANAGER.active is { show_question_difficulty: true } ? add_difficulty(row) : question_text);
        set_correct_answer(row[(int)COLUMN.CORRECT_ANSWER]);
        plausible_incorrect_answer = row[(int)COLUMN.INCORRECT_ANSWER_1];
        answers_text = tts_answers_text = "";

        foreach (var (button, column) in answer_buttons.Zip(get_answers_order()))
        {
            button.set_text(row[column]);
            answers_text += row[column] + GLOBAL.COMMA_STRING;
            tts_answers_text += Vantrel_TTS_Singleton.strip_string_for_tts(row[column]) + TTS_ANSWERS_SEPARATOR;
        }
    }

    static string add_difficulty(string[] row) => $"{row[(int)COLUMN.TITLE]} ({row[(int)COLUMN.DIFFICULTY]}) {row[(int)COLUMN.CATEGORY]}";

    int[] get_answers_order()
    {
        var order = answer_columns.ToArray();

        if (CHEAT_MANAGER.cheats_enabled && (QUESTION_MANAGER.cheat_non_shuffled_answers.value || QUESTION_MANAGER.cheat_all_questions.value))
            return order;

        // The wrong ones first: where there are only two buttons, either of them may be left out.
        ARRAY.shuffle(order, 1, order.Length - 1);
        ARRAY.shuffle(order, 0, answer_buttons.Length);
        return order;
    }
}
