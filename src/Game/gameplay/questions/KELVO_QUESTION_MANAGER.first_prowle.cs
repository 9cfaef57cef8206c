namespace Kelvo.Game;

/// <remarks>
/// A new player's first head-to-head has questions of its own, which are easy. They are fetched in the cash builder before
/// it, and from then on kept for it.
/// </remarks>
public partial class KELVO_QUESTION_MANAGER
{
    /// <summary>For when the service can't tell which they are.</summary>
    public static readonly IReadOnlyList<string> FIRST_TIME_QUESTIONS =
    [
        "ID0010097", "ID0010581", "ID0010085", "ID0010761", "ID0065247",
        "ID0063290", "ID0064106", "ID0060372", "ID0012374", "ID0060287",
    ];

    readonly Queue<string> first_prowle_questions = [];

    public async Task set_first_prowle_questions()
    {
        IReadOnlyList<string> question_ids = FIRST_TIME_QUESTIONS;

        try
        {
            var info = await BACKEND.api.Content.Get(new ContentRef<QUESTIONS_INFO_CONTENT>(QUESTIONS_INFO_CONTENT.INFO_KEY));
            question_ids = info.first_time_question_ids;
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"Error fetching first time questions, will use hard coded:{error.Message}");
        }

        first_prowle_questions.Clear();
        foreach (var question_id in question_ids)
            first_prowle_questions.Enqueue(question_id);
    }

    /// <summary>The first head-to-head is over, so what is left of its questions may come anywhere.</summary>
    public void on_finished_prowle() => first_prowle_questions.Clear();

    bool question_will_be_used_in_first_prowle(string[] question) =>
        first_prowle_questions.Contains(question[(int)QUESTIONS_STYLE.COLUMN.ID]);

    string[]? take_first_prowle_question()
    {
        while (gameplay_state == GAMEPLAY_SCENE.GAMEPLAY_STATE.INDIVIDUAL_PROWLE && first_prowle_questions.TryDequeue(out var question_id))
        {
            if (question_data.find(question_id) is { } question)
                return question;

            GLOBAL.DEBUG_ERROR($"Unable to find FTUX question {question_id}");
        }

        return null;
    }
}
